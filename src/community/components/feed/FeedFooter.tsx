import { View } from 'react-native';
import { Spinner } from '#common/Spinner.tsx';

const SPINNER_HEIGHT = 52;

/**
 * The end of a feed, above `space` for floating buttons. Its height never changes: that would fire `onEndReached`
 * again, and repeat a failed request endlessly.
 */
export const FeedFooter = ({ loading, space }: { loading: boolean; space: number }) => (
  <View style={{ height: SPINNER_HEIGHT + space, paddingBottom: space }}>{loading && <Spinner />}</View>
);
