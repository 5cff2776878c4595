import { type ReactNode, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { type NumberProp } from 'react-native-svg';

interface Props {
  width?: NumberProp;
  height?: NumberProp;
  color?: string;
  /** "cover" fills a box of another shape by cropping. */
  resizeMode?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

export type Picture = (props: Props) => ReactNode;
export type SizedPicture = Picture & { size: { width: number; height: number } };

/**
 * Makes an SVG component with a natural size; `render` gets the colour of the parts that callers may tint. Keep one
 * image per file, so that a page loads only the ones that it uses.
 */
export function picture(
  width: number,
  height: number,
  render: (color: string) => ReactNode,
  defaultColor = '#000000',
): SizedPicture {
  function SvgPicture({ width: shownWidth = width, height: shownHeight = height, color, resizeMode, style }: Props) {
    // The same elements let React skip the shapes when the parent renders again.
    const shapes = useMemo(() => render(color ?? defaultColor), [color]);
    return (
      <Svg
        width={shownWidth}
        height={shownHeight}
        viewBox={`0 0 ${width} ${height}`}
        preserveAspectRatio={resizeMode === 'cover' ? 'xMidYMid slice' : undefined}
        style={style}
      >
        {shapes}
      </Svg>
    );
  }
  return Object.assign(SvgPicture, { size: { width, height } });
}
