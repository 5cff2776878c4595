/*
 * Draws what the host holds: its open pages as stacked layers, then its prompts, then its latest
 * notice. The host owns this state; the components subscribe to it and send answers back through
 * it. Pages stay mounted while others cover them, so they keep their state until the host drops
 * their container.
 */
import { type ComponentType, useSyncExternalStore } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { HostPrompt, PageContainer, StandInHost } from '../modules/StandInHost.ts';

type Root = ComponentType<Record<string, unknown>>;

/** The room taken by the status bar and the home indicator. */
const INSETS = {
  ios: { top: 44, right: 0, bottom: 34, left: 0 },
  iosSheet: { top: 0, right: 0, bottom: 34, left: 0 },
  android: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * React compares the results of read by identity, so read must return the same object until
 * something has changed. A getter that built a new array on each call would make React render
 * without end.
 */
function useHostValue<Value>(host: StandInHost, read: () => Value): Value {
  return useSyncExternalStore((changed) => host.watch(changed), read);
}

/** The phone's screen: the stack of containers, the host's prompts and its latest notice. */
export function PhoneScreen({ host, Root }: { host: StandInHost; Root: Root }) {
  const containers = useHostValue(host, () => host.containers);
  const prompts = useHostValue(host, () => host.prompts);
  const notice = useHostValue(host, () => host.notice);
  // Only the last container is active: of three, those at 0 and 1 are hidden. A container with a
  // top other than 0 is a sheet that starts below the status bar, so its top inset is 0. The
  // notice is keyed by its count, so the same text shown twice still mounts a new element.
  return (
    <div className={`screen ${host.settings.phone}`}>
      {containers.map((container, index) => (
        <SafeAreaInsetsContext key={container.rootTag} value={INSETS[container.top ? 'iosSheet' : host.settings.phone]}>
          <Container container={container} Root={Root} hidden={index < containers.length - 1} />
        </SafeAreaInsetsContext>
      ))}
      {prompts.map((prompt) => (
        <Prompt key={prompt.title ?? ''} prompt={prompt} host={host} />
      ))}
      {notice.count > 0 && (
        <div key={notice.count} className="message">
          {notice.text}
        </div>
      )}
    </div>
  );
}

function Container({ container, Root, hidden }: { container: PageContainer; Root: Root; hidden: boolean }) {
  const { kind, url, top } = container;
  // `measure` ignores a translation, so it gives positions inside the container, as on a phone.
  const sheet = { translate: `0 ${top}px`, bottom: top };
  // The translation moves the sheet down by its top, and an equal bottom offset makes up for that
  // at the lower edge. A top of 0 sets no style at all.
  return (
    // On a phone the covered page gets no touches while the new one slides in.
    <section
      className={`container ${kind}${top ? ' in-sheet' : ''}`}
      style={top ? sheet : undefined}
      aria-label={url}
      aria-hidden={hidden}
      inert={hidden}
    >
      <Root {...container.launchProps} rootTag={container.rootTag} />
    </section>
  );
}

/**
 * A dialog for one prompt. Each button answers with itself, while Cancel, which only a sheet
 * shows, answers with nothing.
 */
function Prompt({ prompt, host }: { prompt: HostPrompt; host: StandInHost }) {
  const { date } = prompt;
  return (
    <div className={`prompt ${prompt.kind}`} role="dialog" aria-label={prompt.title}>
      <div className="prompt-box">
        {prompt.title && <strong>{prompt.title}</strong>}
        {prompt.message && <p>{prompt.message}</p>}
        {date && (
          <input
            type="date"
            aria-label="Date"
            defaultValue={date.value}
            min={date.min}
            max={date.max}
            onChange={(event) => {
              // The picked day is written into the prompt's own object, where the holder of the
              // prompt can read it. No render is needed, as the input keeps its own value.
              date.value = event.currentTarget.value;
            }}
          />
        )}
        {prompt.buttons.map((button) => (
          <button type="button" key={button.title} className={button.style} onClick={() => host.answer(button)}>
            {button.title}
          </button>
        ))}
        {prompt.cancel && prompt.kind === 'sheet' && (
          <button type="button" className="cancel" onClick={() => host.answer()}>
            Cancel
          </button>
        )}
      </div>
    </div>
  );
}
