/*
 * Scales design lengths drawn for a 375 by 812 screen.
 */
import { scaledKit } from './scaledKit.tsx';

export const { scaleW, scaleH, MSize, MView, MImage, MText, MLightText, MSemiBoldText, MBoldText } = scaledKit(
  375,
  812,
);
