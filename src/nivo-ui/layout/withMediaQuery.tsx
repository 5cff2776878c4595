import type { ComponentType } from 'react';
import { useWindowDimensions } from 'react-native';

type ViewportSizeType = 'small' | 'medium' | 'large' | 'extra-large';

/** Picks `styles[key]`, with its variant for this viewport over it, or in its place when `merge` is false. */
type SelectStyle = <Style>(styles: Record<string, Style>, key: string, merge?: boolean) => Style | Style[];

export interface MediaQueryProps {
  viewportSizeType: ViewportSizeType;
  isMobile: boolean;
  /** The variant `key_D` applies on every viewport but a small one. */
  selectStyle_D: SelectStyle;
  /** The variant `key_M` applies on a small viewport. */
  selectStyle_M: SelectStyle;
}

/** A width between two ranges counts as small. */
function sizeTypeOf(width: number): ViewportSizeType {
  if (width >= 768.1 && width <= 991.98) return 'medium';
  if (width >= 992 && width <= 1199.98) return 'large';
  return width >= 1200 ? 'extra-large' : 'small';
}

const styleSelector =
  (suffix: string, applies: boolean): SelectStyle =>
  (styles, key, merge = true) => {
    if (!applies) return styles[key];
    return merge ? [styles[key], styles[key + suffix]] : styles[key + suffix];
  };

export function withMediaQuery<Props extends Partial<MediaQueryProps>>(Component: ComponentType<Props>) {
  return function WithMediaQuery(props: Omit<Props, keyof MediaQueryProps>) {
    const viewportSizeType = sizeTypeOf(useWindowDimensions().width);
    const isMobile = viewportSizeType === 'small';
    return (
      <Component
        {...(props as Props)}
        viewportSizeType={viewportSizeType}
        isMobile={isMobile}
        selectStyle_D={styleSelector('_D', !isMobile)}
        selectStyle_M={styleSelector('_M', isMobile)}
      />
    );
  };
}
