/*
 * Scales design lengths drawn for a 414 by 896 reference screen.
 */
import { scaledKit } from './scaledKit.tsx';

export const { scaleW, scaleH, MSize, MView, MImage, MText, MLightText, MSemiBoldText, MBoldText } = scaledKit(
  414,
  896,
);

export const MSizeByH = (length = 0): number => length * scaleH;
