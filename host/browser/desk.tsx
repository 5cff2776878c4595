import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { J6PubSubEvents } from '../../src/native-modules/J6PubSubEvents.ts';
import { samplePropsOf, sampleRoutes } from '../sampleRoutes.ts';
import { type Choices, readChoices, writeChoices } from './choices.ts';
import type { ScreenApi } from './phone.tsx';
import { Requests } from './Requests.tsx';
import { useChanges } from './useChanges.ts';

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
};

const PHONES = { ios: 'iOS', android: 'Android' };
const APPS = { osma: 'nivo', tarvo: 'ilo', brinet: 'cavelin', pelk: 'tollan' };
const ACCOUNTS = { member: 'Member', guest: 'Guest', other: 'Another member' };

function Desk() {
  const [choices, setChoices] = useState(() => readChoices(window.location.search));
  const [screen, setScreen] = useState<ScreenApi>();
  const [address, setAddress] = useState(choices.url);
  const host = screen?.host;
  useChanges(host);

  const choose = (change: Partial<Choices>) => {
    const next = { ...choices, ...change };
    window.history.replaceState(null, '', writeChoices(next));
    setChoices(next);
  };
  const search = writeChoices(choices);

  return (
    <main>
      <div className={`frame ${choices.phone}`}>
        <iframe
          key={search}
          title="Phone"
          src={`./phone.html${search}`}
          onLoad={(event) =>
            setScreen((event.currentTarget.contentWindow as unknown as { standIn: ScreenApi }).standIn)
          }
        />
      </div>
      <aside>
        <form
          className="address"
          onSubmit={(event) => {
            event.preventDefault();
            choose({ url: address });
          }}
        >
          <input
            aria-label="Address"
            list="routes"
            value={address}
            onChange={(event) => setAddress(event.currentTarget.value)}
          />
          <datalist id="routes">
            {Object.entries(sampleRoutes).map(([path, { url }]) => (
              <option key={path} value={url} />
            ))}
          </datalist>
          <button type="submit">Open</button>
          <button type="button" onClick={() => host?.open(address, samplePropsOf(address), 'pushed')}>
            Push
          </button>
          <button type="button" onClick={() => host?.open(address, samplePropsOf(address), 'presented')}>
            Present
          </button>
        </form>
        <Options label="Phone" options={PHONES} value={choices.phone} onChange={(phone) => choose({ phone })} />
        <Options label="App" options={APPS} value={choices.app} onChange={(app) => choose({ app })} />
        <Options
          label="User"
          options={ACCOUNTS}
          value={host?.settings.account ?? choices.account}
          onChange={(account) => host?.signIn(account)}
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
        <section>
          <h2>Analytics events</h2>
          <ol>
            {host?.events.toReversed().map((event, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: equal events follow each other
              <li key={host.events.length - index}>
                <details>
                  <summary>{event.name}</summary>
                  <pre>{JSON.stringify(event.params, null, 2)}</pre>
                </details>
              </li>
            ))}
          </ol>
        </section>
        {screen && <Requests backend={screen.backend} />}
      </aside>
    </main>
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
