/** On Android a control with an elevation is rendered above any layer that has a lower one. */
export const LAYER_ELEVATION = 5;
