/*
 * Builds the ways to share a registry and keeps those that can be used on this phone.
 * `offeredOptions` puts the community options, for the vertical layout only, before the app
 * options, runs the checks in parallel and returns the survivors. Each option has its own action,
 * which opens an app's URL, calls the host's sharing or goes to a community composer.
 */
import { Linking, Platform, Share } from 'react-native';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { NewTag } from '#baby-registry/img/new_tag.tsx';
import * as icons from '#baby-registry/img/share_targets.tsx';
import type { PictureSource } from '#components/base/PictureView.tsx';
import type { Picture } from '#img/picture.tsx';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import type { ShareTexts } from './shareTexts.ts';

/** The panel's values at the time of the tap. */
interface ShareContext extends ShareTexts {
  pageSource?: string;
  onDismiss?: () => void;
}

export interface ShareOption {
  title: string;
  boldTitle?: string;
  tag?: Picture;
  source: PictureSource;
  /** The option is offered only if the system can open this URL. */
  url?: string;
  /**
   * The texts arrive as an argument because options outlive the values they were built with: the
   * `url` above serves the check, and the action uses the context's current URL.
   */
  action(context: ShareContext): void;
}

const COMMUNITY_TITLE = 'Share to Community in:';

/**
 * A URL that cannot be opened is ignored, and the catch keeps it from becoming an unhandled
 * rejection.
 */
const open = (url: string) => void Linking.openURL(url).catch(() => {});

/** Falls back to the system's share sheet on a host without sharing of its own. */
function shareTo(channel: string, { message, link }: ShareTexts): void {
  // The fallback has no use for `channel`, and needs no separate link because the message already
  // contains it.
  if (ForumBridge.supportNativeSharing()) ForumBridge.shareTo(channel, '', message, link);
  else Share.share({ message }).catch(() => {});
}

function appOptions(texts: ShareTexts, verticalLayout: boolean): ShareOption[] {
  const titleFor = (short: string, long: string) => (verticalLayout ? long : short);
  return [
    {
      title: titleFor('SMS', 'Send in SMS'),
      source: icons.SmsIcon,
      url: texts.smsUrl,
      action: ({ smsUrl }) => open(smsUrl),
    },
    {
      title: titleFor('Messenger', 'Send in Messenger'),
      source: icons.MessengerIcon,
      url: texts.messengerUrl,
      // On iOS the URL carries just the link; elsewhere the host gets the message as well. The
      // check of the `fb-messenger` URL applies in both cases.
      action: (context) => (Platform.OS === 'ios' ? open(context.messengerUrl) : shareTo('fbmessenger', context)),
    },
    {
      title: titleFor('WhatsApp', 'Send in WhatsApp'),
      source: icons.WhatsAppIcon,
      url: texts.whatsAppUrl,
      action: ({ whatsAppUrl }) => open(whatsAppUrl),
    },
    {
      title: titleFor('Mail', 'Send an email'),
      source: icons.MailIcon,
      url: 'mailto:',
      action: ({ mailUrl }) => open(mailUrl),
    },
    {
      title: titleFor('More', 'More Options...'),
      source: icons.MoreIcon,
      // This option has no `url`, so it passes the check on every phone.
      action: (context) => shareTo('more', context),
    },
  ];
}

const giftExchangeOption = (): ShareOption => ({
  title: COMMUNITY_TITLE,
  boldTitle: 'Nivo Gift Exchange',
  tag: NewTag,
  source: icons.CommunityIcon,
  action({ onDismiss }) {
    // The composer gets the fixed source "share", not the panel's `pageSource`.
    PageNav.createTopic(undefined, 'share', true, true);
    onDismiss?.();
  },
});

async function dueDateGroupOption(): Promise<ShareOption | undefined> {
  // An empty result leaves the option out, and so does a rejected request, which `offeredOptions`
  // catches.
  const { result } = await BR_APIClient.fetchShareBRTopicInfo();
  if (!result) return undefined;
  const { group_name, group_image, topic_id } = result;
  return {
    title: COMMUNITY_TITLE,
    boldTitle: group_name,
    tag: NewTag,
    source: group_image ? { uri: group_image } : icons.CommunityIcon,
    action({ pageSource, onDismiss }) {
      // Without a topic there is nothing to reply to, so no page opens and `onDismiss` is not
      // called.
      if (!topic_id) return;
      PageNav.createReply({ topic: { id: topic_id }, shareRegistry: true, forwardToTopic: true, pageSource });
      onDismiss?.();
    },
  };
}

const optionEnable = async ({ url }: ShareOption) => !url || Linking.canOpenURL(url);

/** The options that this phone supports, in order. One whose check fails is left out. */
export async function offeredOptions(texts: ShareTexts, verticalLayout: boolean): Promise<ShareOption[]> {
  // The ready option is wrapped in a promise so that it can go through the same `catch` as the
  // others.
  const community = verticalLayout ? [Promise.resolve(giftExchangeOption()), dueDateGroupOption()] : [];
  const apps = appOptions(texts, verticalLayout).map(async (option) => (await optionEnable(option)) && option);
  // The catch sits on each promise, since one rejection would otherwise reject the whole list.
  // `Promise.all` keeps the order given here, whichever check ends first.
  const tested = await Promise.all([...community, ...apps].map((test) => test.catch(() => undefined)));
  // Turns `false` and `undefined` into empty arrays, which `flatMap` removes.
  return tested.flatMap((option) => option || []);
}
