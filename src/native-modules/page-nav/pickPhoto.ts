/*
 * Asks for photo access, then hands one chosen photo to the caller's callback. Both pickers end in
 * the same local function, so the callback gets the same shape from either.
 */
import { Alert, Linking } from 'react-native';
import { hostModule } from '#native-modules/host.ts';
import { QXImagePickerIOS } from '#native-modules/QXImagePickerIOS.ts';

export interface PickedImage {
  filename: string;
  width: number;
  height: number;
  uri: string;
  playableDuration: number;
}

/** Called with all selected images and the one picked last. */
export type OnImagePicked = (images: PickedImage[], image: PickedImage) => void;

function offerSettings(): void {
  Alert.alert(
    'Nivo will only upload and share photos you choose.',
    'Please go to Settings to grant access.',
    [
      { text: 'Go to Settings', onPress: () => Linking.openSettings() },
      { text: 'Cancel', style: 'cancel' },
    ],
    { cancelable: false },
  );
}

/** iOS: lets the user pick one photo, with the host's picker or else the system's. */
export async function pickPhoto(onPicked?: OnImagePicked): Promise<void> {
  const library = hostModule('PhotoLibrary');
  // A host without the module or this method yields undefined, which counts as granted.
  const permission = (await library?.requestPermission?.()) ?? 'granted';
  if (permission !== 'granted' && permission !== 'limited') {
    offerSettings();
    return;
  }
  // Height comes before width here, so keep that order when calling it.
  const done = (uri: string, height: number, width: number) => {
    const image = { filename: '', width, height, uri, playableDuration: 0 };
    onPicked?.([image], image);
  };
  if (QXImagePickerIOS.supportQXImagePicker()) {
    // This picker reports through its callback and isn't awaited, so the promise can resolve
    // before onPicked runs.
    QXImagePickerIOS.pickImage(done, () => {});
  } else {
    const photo = await library?.pickImage?.();
    // Without a photo, onPicked isn't called.
    if (photo) done(photo.uri, photo.height, photo.width);
  }
}
