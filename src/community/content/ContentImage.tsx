import { StyleSheet } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Image } from '#components/j6/J6Image.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { followLink } from '#utils/contentLinks.ts';

interface Props {
  src: string;
  /** Width over height, used until the image has loaded. */
  aspectRatio: number;
  /** The target of the link around the image. */
  href?: string;
  /** All images of the body, for the photo viewer. */
  images: string[];
}

/** An image in a body. A tap follows its link, or opens the photo viewer. */
export function ContentImage({ src, aspectRatio, href, images }: Props) {
  const component = useAnalyticsComponent();
  const isLink = href !== undefined;
  const press = () => {
    if (!isLink) {
      const pageSource = AppInfo.currentPageName(component);
      PageNav.openPhotoViewer({ imgList: images, index: images.indexOf(src), pageSource });
    } else {
      followLink(href, NativeNavigator.openURL);
    }
  };
  return (
    <Touchable
      accessibilityRole={isLink ? 'link' : 'imagebutton'}
      accessibilityLabel="Picture"
      activeOpacity={0.7}
      onPress={press}
    >
      <J6Image source={{ uri: src }} defaultAspectRatio={aspectRatio} restrictAspectRatio style={styles.picture} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ picture: { borderRadius: 4, overflow: 'hidden' } });
