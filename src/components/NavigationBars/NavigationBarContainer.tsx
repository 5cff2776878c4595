/*
 * Stacks an optional background image, the top safe area on iOS and a row of set height that holds
 * the children. Colours and height come from the theme unless props override them.
 */
import { type ReactNode, useContext, useState } from 'react';
import { type LayoutRectangle, Platform, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PageRouteContext } from '#app/contexts.ts';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { NAV_THEME } from './theme.ts';

interface Props {
  bgColor?: string;
  hideBottomBorder?: boolean;
  /**
   * The height of the row alone; on iOS the safe area's inset comes on top of it.
   */
  height?: number;
  paddingHorizontal?: number;
  bgImage?: PictureSource;
  children?: ReactNode;
}

/** The frame of every bar at the top of a page. */
export function NavigationBarContainer(props: Props): ReactNode {
  const { bgColor = NAV_THEME.bgColor, hideBottomBorder = false, paddingHorizontal = 12, bgImage, children } = props;
  const { isPresented } = useContext(PageRouteContext);
  // Undefined until the background layer is laid out. The picture waits for it, because it is
  // given an explicit size, which covers the safe area as well as the row.
  const [background, setBackground] = useState<LayoutRectangle>();
  const isIOS = Platform.OS === 'ios';
  // By default a presented page on iOS gets 44 + 4 = 48, while Android stays at 56.
  const row = {
    height: props.height ?? NAV_THEME.height + (isIOS && isPresented ? 4 : 0),
    paddingHorizontal,
    borderBottomColor: hideBottomBorder ? 'transparent' : NAV_THEME.bottomBorderColor,
  };
  return (
    <View style={[styles.frame, { backgroundColor: bgColor }]}>
      {bgImage && (
        <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setBackground(nativeEvent.layout)}>
          {background && (
            <PictureView source={bgImage} style={{ width: background.width, height: background.height }} />
          )}
        </View>
      )}
      {isIOS && <SafeAreaView edges={['top']} />}
      <View style={[styles.row, row]}>{children}</View>
    </View>
  );
}

/**
 * Both borders keep their width of 1 even when transparent, so the children stay vertically
 * centred and do not shift when the bottom border is hidden.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: 'transparent',
    borderBottomWidth: 1,
  },
});
