import { memo, useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { ChatRelationStatus } from '#utils/recordValues.ts';
import { defaultSettings, type HostSettings, type PageContainer } from '../modules/StandInHost.ts';
import { samplePropsOf } from '../sampleRoutes.ts';
import type { Sample } from '../samples/Sample.ts';
import { APPS, BUILDS, type Choices, PHONES, readChoices, sampleOf, writeChoices } from './choices.ts';
import { PhoneFrame } from './PhoneFrame.tsx';
import type { ScreenApi } from './phone.tsx';
import { Records, Row } from './Records.tsx';
import { Requests } from './Requests.tsx';
import { SampleList } from './SampleList.tsx';
import { useChanges } from './useChanges.ts';

const CHAT_CHANGE = {
  user: { firebaseId: 'u102', firstName: 'Ines' },
  moved: {
    firebaseID: 'u102',
    status: ChatRelationStatus.NORMAL,
    timeModified: Date.now(),
    unread: 1,
    lastMessage: { textPreview: 'Hello!', timeCreated: Date.now() },
  },
};

/** Events that the host sends, with data where pages read some. */
const HOST_EVENTS: Record<string, unknown> = {
  [J6PubSubEvents.SYNC_FINISHED]: undefined,
  event_notification_updated: undefined,
  event_chat_requests_pulled: undefined,
  event_following_status_updated: undefined,
  [J6PubSubEvents.CHAT_MENU_UPDATED]: true,
  [J6PubSubEvents.BR_ITEM_ADDED]: undefined,
  [J6PubSubEvents.TOPICDETAIL_REFRESH_SELF]: undefined,
  event_click_topic_detail_share: undefined,
  event_double_tap_community_tab: undefined,
  event_double_tap_recommend_tab: undefined,
  event_double_tap_registry_tab: undefined,
  event_show_my_registry: undefined,
  [J6PubSubEvents.EVENT_RETAP_HOME_TAB]: { tab_name: 'community' },
  [J6PubSubEvents.EVENT_SWITCH_HOME_TAB]: { tab_name: 'registry' },
  [J6PubSubEvents.BABY_NAME_CHANGED]: { baby_name: 'Robin' },
  [J6PubSubEvents.ANDROID_GROUP_CREATED]: undefined,
  [J6PubSubEvents.EVENT_CHAT_V2_MESSAGE_RECEIVED_NEW_EVENT]: undefined,
  // Android reads the change at the top level, iOS under `relationEvent`.
  [J6PubSubEvents.EVENT_CHAT_V2_RELATION_RECEIVED_NEW_EVENT]: { ...CHAT_CHANGE, relationEvent: CHAT_CHANGE },
  QXRNNotificationBundleDownloadProgress: { percent: 40 },
  QXRNNotificationBundleDidUpdate: undefined,
  QXRNNotificationBundleFailedUpdate: 'The bundle is damaged',
};

const REGISTRIES = { inUse: 'In use', wishlist: 'Wishlist', notOnboarded: 'Not onboarded', none: 'None' };
const KEYBOARDS = { off: 'Hidden', on: 'Covers the page' };
const ACCOUNTS = { member: 'Member', guest: 'Guest', other: 'Another member', newcomer: 'New member' };
const APPEARANCES = { light: 'Light', dark: 'Dark' };

function Desk() {
  // Changing the phone, app, keyboard or registry needs a restart, which reloads the frame.
  const [start, setStart] = useState({ count: 0, search: window.location.search });
  const [screen, setScreen] = useState<ScreenApi>();
  const host = screen?.host;
  useChanges(host);

  const search = screen?.address() ?? start.search;
  const choices = readChoices(search);
  const [address, setAddress] = useState(choices.url);
  useEffect(() => {
    window.history.replaceState(null, '', search);
    setAddress(readChoices(search).url);
  }, [search]);

  const restart = (change: Partial<Choices>) => {
    setScreen(undefined);
    setStart({ count: start.count + 1, search: writeChoices({ ...choices, ...change }) });
  };
  const openSample = (sample: Sample) => {
    // The previous sample's settings are reset.
    const previous = Object.keys(sampleOf(choices)?.settings ?? {}) as (keyof HostSettings)[];
    const settings = {
      ...Object.fromEntries(previous.map((name) => [name, defaultSettings[name]])),
      ...sample.settings,
    };
    const isRunning = Object.entries(settings).every(([name, value]) => choices[name as keyof Choices] === value);
    if (screen && isRunning) screen.openSample(sample);
    else restart({ ...settings, url: sample.url, sample: sample.name });
  };
  const open = (kind: PageContainer['kind']) => {
    if (kind === 'root') host?.closeAll();
    host?.open(address, samplePropsOf(address), kind);
  };

  return (
    <main>
      <SampleList current={sampleOf(choices)} onSelect={openSample} />
      <PhoneFrame phone={choices.phone}>
        <iframe
          key={start.count}
          title="Phone"
          src={`./phone.html${start.search}`}
          onLoad={(event) =>
            setScreen((event.currentTarget.contentWindow as unknown as { standIn: ScreenApi }).standIn)
          }
        />
      </PhoneFrame>
      <aside>
        <a href={`./gallery.html${search}`}>Gallery of controls</a>
        <form
          className="address"
          onSubmit={(event) => {
            event.preventDefault();
            open('root');
          }}
        >
          <input
            aria-label="Address"
            value={address}
            onFocus={(event) => event.currentTarget.select()}
            onChange={(event) => setAddress(event.currentTarget.value)}
          />
          <button type="submit">Open</button>
          <button type="button" onClick={() => open('pushed')}>
            Push
          </button>
          <button type="button" onClick={() => open('presented')}>
            Present
          </button>
        </form>
        <Options label="Phone" options={PHONES} value={choices.phone} onChange={(phone) => restart({ phone })} />
        <Options label="App" options={APPS} value={choices.app} onChange={(app) => restart({ app })} />
        <Options label="Build" options={BUILDS} value={choices.build} onChange={(build) => restart({ build })} />
        <Options
          label="User"
          options={ACCOUNTS}
          value={choices.account}
          onChange={(account) => host?.signIn(account)}
        />
        <Options
          label="Appearance"
          options={APPEARANCES}
          value={choices.appearance}
          onChange={(appearance) => host?.setAppearance(appearance)}
        />
        <Options
          label="Registry"
          options={REGISTRIES}
          value={choices.registry}
          onChange={(registry) => restart({ registry })}
        />
        <Options
          label="Keyboard"
          options={KEYBOARDS}
          value={choices.keyboard}
          onChange={(keyboard) => restart({ keyboard })}
        />
        <div className="keys">
          <button type="button" onClick={() => screen?.pressBackKey()} disabled={choices.phone === 'ios'}>
            Back key
          </button>
          <button type="button" onClick={() => host?.close('presented')}>
            Swipe down
          </button>
          <button type="button" onClick={() => host?.close()}>
            Host closes the page
          </button>
        </div>
        <details>
          <summary>Events of the host</summary>
          {Object.entries(HOST_EVENTS).map(([name, data]) => (
            <button type="button" key={name} onClick={() => host?.publish(name, data)}>
              {name}
            </button>
          ))}
        </details>
        <Records title="Open pages">
          {host?.containers.toReversed().map(({ rootTag, url, kind }) => (
            <li key={rootTag}>
              {url} <small>{kind}</small>
            </li>
          ))}
        </Records>
        <Records title="Analytics events">
          {host?.events.toReversed().map((event, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: equal events follow each other
            <Row key={host.events.length - index} title={event.name}>
              {() => <pre>{JSON.stringify(event.params, null, 2)}</pre>}
            </Row>
          ))}
        </Records>
        {screen && <Requests backend={screen.backend} />}
        {screen && <Store store={screen.store} />}
      </aside>
    </main>
  );
}

const Slice = memo(function Slice({ name, value }: { name: string; value: unknown }) {
  const text = JSON.stringify(value, null, 2);
  const title = (
    <>
      {name} <small>{text.slice(0, 200)}</small>
    </>
  );
  return <Row title={title}>{() => <pre>{text}</pre>}</Row>;
});

function Store({ store }: { store: ScreenApi['store'] }) {
  useChanges(store);
  return (
    <Records title="Store">
      {Object.entries(store.read()).map(([name, value]) => (
        <Slice key={name} name={name} value={value} />
      ))}
    </Records>
  );
}

function Options<Value extends string>(props: {
  label: string;
  options: Record<Value, string>;
  value: Value;
  onChange(value: Value): void;
}) {
  return (
    <fieldset>
      <legend>{props.label}</legend>
      {(Object.entries(props.options) as [Value, string][]).map(([value, text]) => (
        <label key={value}>
          <input
            type="radio"
            name={props.label}
            checked={value === props.value}
            onChange={() => props.onChange(value)}
          />
          {text}
        </label>
      ))}
    </fieldset>
  );
}

createRoot(document.getElementById('root') as HTMLElement).render(<Desk />);
