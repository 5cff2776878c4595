/** On Android a control with an elevation shines through any layer that has a lower one. */
export const LAYER_ELEVATION = 5;
