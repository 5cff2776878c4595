/*
 * Plays a looping video with a sound button, a label and, on request, a button to watch more.
 * `usePlayback` decides whether the player is paused, and the lifecycle context whether its page
 * is active; the video runs only if both allow it. Events from the native view drive the spinner,
 * the error text and the ad state. While an ad plays, the overlay is removed and taps are
 * disabled.
 */
import { useContext, useEffect, useMemo, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  UIManager,
  View,
  type ViewStyle,
} from 'react-native';
import VideoView from 'react-native-video';
import { LifecycleContext } from '#app/contexts.ts';
import { touchAreaOf } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { BoxNoneView } from '#components/j6/BoxNoneView.tsx';
import { Text } from '#components/j6/Text.tsx';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { DARK_BACKGROUND, HEIGHT } from './controls.ts';
import { usePlayback } from './usePlayback.ts';
import { useWatchMoreText, WatchMoreButton } from './WatchMoreButton.tsx';

export interface VideoProps {
  source: { uri: string };
  /** Shown until the video has loaded. */
  poster?: string;
  /** Changing it later starts or stops the video. */
  autoplay?: boolean;
  /**
   * Stands at the right end of the bottom row.
   */
  labelText?: string;
  /**
   * Puts the watch-more button in the bottom row and moves the sound button to the top. Its press
   * goes to `onPress`, so the owner has to pass that too.
   */
  showMoreButton?: boolean;
  /**
   * Part of the memoized source, so another tag reloads the video.
   */
  adTag?: string;
  /** Amazon's slot for the ads, for hosts whose video view requests them. */
  apsSlotUUID?: string;
  /** Called for a tap on the video, instead of toggling the sound, and on the watch-more button. */
  onPress?: () => void;
  /** Every `onPlay` is followed by one stop, at the latest on unmount. */
  onPlay?: () => void;
  /**
   * Also called when the page becomes inactive, not just when the player itself is paused.
   */
  onPause?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Whether an ad is playing after each ad event. */
const AD_PLAYS: Record<string, boolean> = {
  STARTED: true,
  SKIPPED: false,
  COMPLETED: false,
  ALL_ADS_COMPLETED: false,
  ERROR: false,
};

/** Plays a video in a loop, muted at first. */
export function Video(props: VideoProps) {
  // The hooks are in `Player`, so this early return cannot change their order between renders.
  if (UIManager.hasViewManagerConfig('RCTVideo')) return <Player {...props} />;
  return (
    <View style={[styles.box, styles.centred, props.style]}>
      <Text style={styles.notSupported}>
        Your app does not support video topic, please upgrade to the latest version when it's available.
      </Text>
    </View>
  );
}

function Player(props: VideoProps) {
  const { poster, autoplay = true, labelText, showMoreButton = false, adTag, apsSlotUUID, onPress } = props;
  // A player outside a lifecycle provider counts as being on an active page.
  const active = useContext(LifecycleContext)?.active ?? true;
  const paused = usePlayback(autoplay, active);
  const [muted, setMuted] = useState(true);
  // A failure outlasts buffer events, which would otherwise replace the error text by a spinner;
  // only a successful load clears it.
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  // Kept apart from `state`, which returns to 'loading' whenever the video buffers. The poster
  // must not cover the picture again then.
  const [loaded, setLoaded] = useState(false);
  // An ad event without an entry in `AD_PLAYS` keeps the present value.
  const [playingAd, setPlayingAd] = useState(false);
  const watchMoreText = useWatchMoreText(showMoreButton);

  // A covered page stops the video without touching `paused`, so it resumes by itself when the
  // page is active again.
  const playing = active && !paused;
  // Lets the effect call the newest callbacks without depending on them. As dependencies, inline
  // callbacks would report a stop and a new start on every render.
  const latest = useLatest(props);
  useEffect(() => {
    if (!playing) return;
    latest.current.onPlay?.();
    // Runs when `playing` turns false and on unmount, which gives each start its one stop.
    return () => latest.current.onPause?.();
  }, [playing, latest]);

  // The native view reloads on every new `source` object, even an equal one.
  const { uri } = props.source;
  // Depends on the two strings, so a caller may pass a fresh `{ uri }` on each render without
  // causing a reload.
  const source = useMemo(
    () => ({ uri, ad: adTag ? ({ type: 'csai', adTagUrl: adTag } as const) : undefined }),
    [uri, adTag],
  );

  const toggleMute = () => setMuted(!muted);
  // One element for two places: the top row when there is a watch-more button, else the bottom
  // row.
  const muteButton = (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={muted ? 'Turn sound on' : 'Turn sound off'}
      onPress={toggleMute}
      hitSlop={touchAreaOf(styles.mute, { width: 16, height: 16 })}
      style={styles.mute}
    >
      <Icon name={muted ? 'mute' : 'unmute'} size={16} color="white" />
    </Pressable>
  );
  // The wrapper is not an accessibility element itself, as it would hide the buttons inside it
  // from screen readers. The silent switch is overridden only while the video plays with sound; a
  // muted or stopped one obeys it.
  return (
    <Pressable
      accessible={false}
      disabled={playingAd}
      onPress={onPress ?? toggleMute}
      style={[styles.box, props.style]}
    >
      <VideoView
        // react-native-video does not declare this prop; a host may add it to the view.
        {...{ apsSlotUUID }}
        source={source}
        muted={muted}
        repeat
        paused={!playing}
        resizeMode="cover"
        ignoreSilentSwitch={muted || !playing ? 'obey' : 'ignore'}
        onLoad={() => {
          setLoaded(true);
          setState('ready');
        }}
        onError={() => setState('failed')}
        onBuffer={({ isBuffering }) => setState((now) => (now === 'failed' ? now : isBuffering ? 'loading' : 'ready'))}
        onReceiveAdEvent={({ event }) => setPlayingAd((plays) => AD_PLAYS[event ?? ''] ?? plays)}
        style={[StyleSheet.absoluteFill, styles.black]}
      />
      {!playingAd && (
        <>
          <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.centred]}>
            {poster && !loaded && <Image source={{ uri: poster }} style={StyleSheet.absoluteFill} />}
            {state === 'loading' && <ActivityIndicator color="white" />}
            {state === 'failed' && <Text style={styles.text}>Failed to load the video</Text>}
          </View>
          <BoxNoneView style={[StyleSheet.absoluteFill, styles.controls]}>
            <BoxNoneView style={styles.row}>{showMoreButton && muteButton}</BoxNoneView>
            <BoxNoneView style={styles.row}>
              {showMoreButton ? <WatchMoreButton shown={watchMoreText} onPress={() => onPress?.()} /> : muteButton}
              {labelText ? <Text style={[styles.text, styles.label]}>{labelText}</Text> : null}
            </BoxNoneView>
          </BoxNoneView>
        </>
      )}
    </Pressable>
  );
}

/**
 * `controls` pushes its two rows to opposite edges. The top row is therefore rendered even when
 * empty, as a single row would land at the top.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: 'black' },
  black: { backgroundColor: 'black' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  notSupported: { padding: 16, fontSize: 16, lineHeight: 20, textAlign: 'center', color: 'white' },
  text: {
    color: 'white',
    textShadowColor: 'rgba(0, 0, 0, 0.5)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  controls: { justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  label: { marginLeft: 'auto' },
  mute: {
    minWidth: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEIGHT / 2,
    backgroundColor: DARK_BACKGROUND,
  },
});
