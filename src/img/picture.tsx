import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { type NumberProp } from 'react-native-svg';

interface Props {
  width?: NumberProp;
  height?: NumberProp;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export type Picture = (props: Props) => ReactNode;

/**
 * A drawn picture of a natural size; `draw` gets the colour of the parts that callers may tint. One picture a file,
 * so that a page loads only its own.
 */
export function picture(
  width: number,
  height: number,
  draw: (color: string) => ReactNode,
  defaultColor = '#000000',
): Picture {
  return function DrawnPicture({ width: shownWidth = width, height: shownHeight = height, color, style }) {
    return (
      <Svg width={shownWidth} height={shownHeight} viewBox={`0 0 ${width} ${height}`} style={style}>
        {draw(color ?? defaultColor)}
      </Svg>
    );
  };
}
