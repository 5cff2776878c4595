import { StyleSheet, View } from 'react-native';
import type { IgPostRecord } from '#api/people.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';

/** A post's image as a square, over a placeholder. */
export const PostImage = ({ post, side }: { post: IgPostRecord; side: number }) => (
  <View style={[styles.placeholder, { width: side, height: side }]}>
    <Icon name="image" size={side / 3} color={J6Colors.nivoPurple40} />
    {post.display_url ? (
      <ResizeImage source={{ uri: post.display_url }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: J6Colors.nivoPurple3 },
});
