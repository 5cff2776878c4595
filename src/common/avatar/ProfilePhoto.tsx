import { type ReactNode, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { EmptyProfile } from '#img/empty_profile.tsx';

/** The back end may send a missing photo as the string "null". */
export const photoOf = (user?: Partial<UserRecord> | null) =>
  user?.profile_image === 'null' ? '' : user?.profile_image;

interface Props {
  uri?: string;
  size: number;
  imageStyle?: StyleProp<ImageStyle>;
}

/** Fills its parent, which rounds it. The empty-profile image shows until the photo has loaded. */
export function ProfilePhoto({ uri, size, imageStyle }: Props): ReactNode {
  const [loadedUri, setLoadedUri] = useState<string>();
  return (
    <>
      {uri && (
        <ResizeImage source={{ uri }} style={[StyleSheet.absoluteFill, imageStyle]} onLoad={() => setLoadedUri(uri)} />
      )}
      {(!uri || loadedUri !== uri) && <EmptyProfile width={size} height={size} />}
    </>
  );
}
