/*
 * Shows image topics in a grid of two columns whose cells are sized from the window. The rows and
 * the paging both come from the images feed, so a pull or the end of the list loads that feed
 * alone.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ProfileImageFeedCell } from '#community/cells/ProfileImageFeedCell.tsx';
import { keyOfRecord } from '#utils/ids.ts';
import type { ProfileFeeds } from '../useProfileFeeds.ts';
import { NoPosts } from './emptyTabs.tsx';
import { ProfileList, type ProfileTabProps } from './ProfileList.tsx';

/** The user's topics with images, in two columns. */
export function ImagesTab({ user, isOwn, frame, images }: ProfileTabProps & Pick<ProfileFeeds, 'images'>) {
  // Follows the window, so a rotation gives new cells: 375 points make (375 - 47) / 2 = 164 for
  // each column. It is in extraData too, because the topics themselves don't change then.
  const width = (useWindowDimensions().width - 47) / 2;
  return (
    <ProfileList
      {...frame}
      paging={images}
      data={images.rows}
      keyExtractor={keyOfRecord}
      numColumns={2}
      columnWrapperStyle={styles.row}
      renderItem={({ item, index }) => <ProfileImageFeedCell topic={item} index={index} width={width} />}
      extraData={width}
      empty={<NoPosts user={user} isOwn={isOwn} />}
    />
  );
}

const styles = StyleSheet.create({ row: { backgroundColor: 'white' } });
