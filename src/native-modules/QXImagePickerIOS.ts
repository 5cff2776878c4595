/*
 * Forwards to the host's picker module, looked up at each call; without it, `pickImage` does
 * nothing and calls no callback.
 */
import { hostModule, type QXRNImagePickerModule } from './host.ts';

/** The host's own photo picker. */
export const QXImagePickerIOS = {
  supportQXImagePicker: (): boolean => Boolean(hostModule('QXRNImagePicker')),
  pickImage: (...callbacks: Parameters<QXRNImagePickerModule['pickImage']>): void =>
    hostModule('QXRNImagePicker')?.pickImage(...callbacks),
};
