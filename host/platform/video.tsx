import { useEffect, useRef } from 'react';
import type { ReactVideoProps } from 'react-native-video';
import { View } from 'react-native-web';

/** The phone's video view, played by the browser. An "ad" event on its element calls `onReceiveAdEvent`. */
export default function Video({ source, muted, repeat, paused, style, ...events }: ReactVideoProps) {
  const view = useRef<HTMLVideoElement>(null);
  const uri = source?.uri ? String(source.uri) : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new source has to be started again
  useEffect(() => {
    if (paused) view.current?.pause();
    else view.current?.play().catch(() => {});
  }, [paused, uri]);
  const latest = useRef(events);
  latest.current = events;
  useEffect(() => {
    view.current?.addEventListener('ad', (event) => {
      latest.current.onReceiveAdEvent?.({ event: (event as CustomEvent).detail });
    });
  }, []);
  return (
    <View style={style}>
      <video
        ref={view}
        src={uri}
        muted={muted}
        loop={repeat}
        playsInline
        style={{ width: '100%', height: '100%', objectFit: 'cover' }}
        onLoadedData={() => events.onLoad?.({} as never)}
        onError={() => events.onError?.({ error: {} })}
        onWaiting={() => events.onBuffer?.({ isBuffering: true })}
        onPlaying={() => events.onBuffer?.({ isBuffering: false })}
      />
    </View>
  );
}
