/*
 * Turns a link and an optional passcode into a message and the URLs that carry it to other apps.
 * The opening depends on the host app; the ending, with the link and any passcode, is the same for
 * message and mail.
 */
import { Platform } from 'react-native';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { queryStringFromParams } from '#utils/url.ts';

/**
 * `mail` is given only where the mail opens differently; the other apps reuse `message`.
 */
const OPENINGS: Record<NonNullable<typeof AppInfo.appName>, { message: string; mail?: string }> = {
  cavelin: {
    message: 'I just registered my Baby Registry on Nivo, take a look!',
    mail: 'I am so excited to announce that our little one is on the way! Check out my baby registry here:',
  },
  tollan: { message: 'I just registered my Baby Wishlist on Nivo, take a look!' },
  nivo: { message: 'Check out my Nivo Wishlist, a list of my favorite self care products!' },
  ilo: { message: 'Check out my Ilo Wishlist, a list of my favorite self care products!' },
};

export type ShareTexts = ReturnType<typeof shareTexts>;

/** The message that shares a registry's link, and the URLs that pass it to other apps. */
export function shareTexts(link: string, passcode?: string) {
  const opening = OPENINGS[AppInfo.appName ?? 'nivo'];
  // An empty passcode counts as none, so the text then ends with the link.
  const ending = link + (passcode ? `\n\nAccess passcode: ${passcode}` : '');
  const message = `${opening.message}\n${ending}`;
  const mail = {
    subject: `Check out my ${RegistryStr.BabyRegistry} with Nivo`,
    body: `${opening.mail ?? opening.message}\n\n${ending}`,
    cc: '',
    bcc: '',
  };
  // The SMS body follows "&" on iOS and "?" elsewhere. Messenger's URL has no place for the
  // passcode.
  return {
    link,
    message,
    smsUrl: `sms:${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(message)}`,
    messengerUrl: `fb-messenger://share?link=${encodeURIComponent(link)}`,
    whatsAppUrl: `whatsapp://send?text=${encodeURIComponent(message)}`,
    mailUrl: `mailto:?${queryStringFromParams(mail)}`,
  };
}
