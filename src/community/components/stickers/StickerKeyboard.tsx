/*
 * Shows sticker packs in a modal at the bottom of a page, with a pager and a row of tabs that
 * share `currentIndex`. The page opens it through the ref, and each opening asks `useStickerPacks`
 * to load. A tap on a sticker selects it; "Post" then hands over to the caller or sends the
 * sticker as a comment. After a successful post the new reply is published on the bus and the
 * keyboard hides, while a failure leaves it open.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, Modal, Pressable, StyleSheet, View } from 'react-native';
import { createReplyToTopic } from '#api/posting.ts';
import type { Id } from '#api/records.ts';
import type { StickerRecord } from '#api/stickers.ts';
import { succeeded } from '#api/succeeded.ts';
import { J6Button, PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { Pager, type PagerHandle } from '#components/Pager.tsx';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { stickerComment } from '#utils/ElementUtils.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { StickerUtils } from '#utils/StickerUtils.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { StickerPackPage } from './StickerPackPage.tsx';
import { StickerPackTabs } from './StickerPackTabs.tsx';
import { useStickerPacks } from './useStickerPacks.ts';

export interface StickerKeyboardHandle {
  show(): void;
  hide(): void;
  reSyncFromServer(): Promise<void>;
}

export interface StickerKeyboardProps {
  ref?: Ref<StickerKeyboardHandle>;
  /** Shows "Post", which posts the chosen sticker as a comment and publishes `REPLY_CREATED`. */
  canPost?: boolean;
  /** Required with `canPost`. */
  topicId?: Id;
  /** Called instead of posting. */
  onPostPressed?: () => void;
  /** Called at every tap on a sticker. */
  onSelectedSticker?: (sticker: StickerRecord) => void;
}

/**
 * Resolves to `false` if the post was refused or failed, after `succeeded` has dealt with the
 * message.
 */
async function postSticker(topicId: Id, sticker: StickerRecord): Promise<boolean> {
  // Not awaited, and its failure is swallowed, so the list of recent stickers can neither delay
  // nor stop the post.
  StickerUtils.addStickerToRecent(sticker).catch(() => {});
  const request = createReplyToTopic(topicId, stickerComment(sticker.sticker_url));
  // A missing response is turned into a non-zero `rc`, so that it counts as a failure.
  const outcome = request.then((response) => response ?? { rc: -1 });
  if (!(await succeeded(outcome, { always: 'Failed to post reply.' }))) return false;
  // Awaits the same promise again, which sends no second request. A success without a `result`
  // still returns `true`, but nothing is published.
  const { result } = await request;
  if (result) {
    const { id, topic_id, time_created, time_modified } = result;
    // The host reads the record by these field names.
    const names = { identifier: id, topicId: topic_id, timeCreated: time_created, timeModified: time_modified };
    J6PubSub.publish(J6PubSubEvents.REPLY_CREATED, { reply: { ...result, ...names } });
  }
  return true;
}

const NoPacks = ({ failed, onRetry }: { failed: boolean; onRetry: () => void }) => (
  <View style={[styles.page, styles.centred]}>
    <Text style={styles.message}>{failed ? 'Unable to load stickers :(' : 'Loading Stickers...'}</Text>
    {failed ? (
      <PillButton highlighted text="Try Again" style={styles.retry} onPress={onRetry} />
    ) : (
      <ActivityIndicator />
    )}
  </View>
);

/** The user's sticker packs at the bottom of a page. It is mounted hidden with the page, which opens it by `show`. */
export function StickerKeyboard({ ref, canPost, topicId, onPostPressed, onSelectedSticker }: StickerKeyboardProps) {
  const [isHidden, setHidden] = useState(true);
  // This state and the selection live outside the modal's content, so they outlast hiding: the
  // keyboard reopens at the pack where it was left.
  const { packs, currentIndex, setCurrentIndex, ...stickers } = useStickerPacks();
  const [selected, setSelected] = useState<StickerRecord>();
  const pager = useRef<PagerHandle>(null);

  const hide = () => setHidden(true);
  const show = () => {
    setHidden(false);
    stickers.load();
  };
  // There is no dependency list, so the handle is renewed at each render and its functions do not
  // go stale.
  useImperativeHandle(ref, () => ({ show, hide, reSyncFromServer: stickers.reSyncFromServer }));

  const select = (sticker: StickerRecord) => {
    setSelected(sticker);
    onSelectedSticker?.(sticker);
  };
  // Hides after success alone, so a refused sticker stays selected for another try. Without a
  // `topicId` nothing is sent. `posting` drives the overlay, and further taps are dropped
  // meanwhile.
  const [send, posting] = useAction(async (sticker: StickerRecord) => {
    if (topicId && (await postSticker(topicId, sticker))) hide();
  });
  // Does nothing until a sticker is chosen. With `onPostPressed` the caller takes over, and the
  // keyboard stays open until it calls `hide`.
  const post = () => {
    if (!selected?.sticker_id) return;
    if (onPostPressed) onPostPressed();
    else send(selected);
  };

  // Just the current pack and its neighbours are rendered: at index 3 these are 2, 3 and 4. The
  // others remain as empty pages, so that positions in the pager stay right. `onRequestClose`
  // makes the Android back button hide the keyboard.
  return (
    <Modal
      transparent
      visible={!isHidden}
      animationType="fade"
      supportedOrientations={['portrait']}
      onRequestClose={hide}
    >
      <Pressable accessibilityLabel="Close" style={styles.backdrop} onPress={hide} />
      <View style={styles.area}>
        {packs.length > 0 ? (
          <Pager ref={pager} initialIndex={currentIndex} onSelect={setCurrentIndex}>
            {packs.map((pack, index) => (
              <View key={pack.pack_id} style={styles.page}>
                {Math.abs(index - currentIndex) <= 1 && (
                  <StickerPackPage pack={pack} selected={selected} onSelectSticker={select} />
                )}
              </View>
            ))}
          </Pager>
        ) : (
          <NoPacks failed={stickers.syncError} onRetry={stickers.reSyncFromServer} />
        )}
        {canPost && (
          <J6Button
            text="Post"
            style={styles.post}
            textStyle={{ color: selected ? J6Colors.nivoPurple : '#6E6E6E' }}
            onPress={post}
          />
        )}
      </View>
      <StickerPackTabs
        packs={packs}
        currentIndex={currentIndex}
        onSelect={(index) => {
          // The tab has to move the pager itself, because `initialIndex` merely sets where it
          // starts. Swipes go the other way, through the pager's `onSelect`.
          pager.current?.goTo(index);
          setCurrentIndex(index);
        }}
      />
      <View style={[styles.white, { height: iosSafeBottomPadding() }]} />
      {posting && (
        <View style={[StyleSheet.absoluteFill, styles.centred, styles.posting]}>
          <ActivityIndicator color="white" />
          <Text style={styles.postingText}>Posting...</Text>
        </View>
      )}
    </Modal>
  );
}

/**
 * `area` and `page` share the height of 300 and must change together. The backdrop takes the
 * remaining space above, and `posting` is laid over everything, so taps do not reach the keyboard
 * during a post.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: '#00000044' },
  white: { backgroundColor: 'white' },
  area: { height: 300, backgroundColor: 'white' },
  page: { height: 300 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  message: { marginBottom: 16, fontSize: 18, textAlign: 'center' },
  retry: { width: 100 },
  post: { position: 'absolute', top: 0, right: 0, width: 60, height: 40, backgroundColor: 'white' },
  posting: { backgroundColor: '#000000bb' },
  postingText: { marginTop: 8, color: 'white' },
});
