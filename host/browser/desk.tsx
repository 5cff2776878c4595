import { useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import type { Backend, Fault, RequestEntry } from '../../backend/index.ts';
import { J6PubSubEvents } from '../../src/native-modules/J6PubSubEvents.ts';
import type { PageContainer } from '../modules/StandInHost.ts';
import { samplePropsOf, sampleRoutes } from '../sampleRoutes.ts';
import { type Choices, readChoices, writeChoices } from './choices.ts';
import type { ScreenApi } from './phone.tsx';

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

function useChanges(source: { watch(watcher: () => void): () => void } | undefined): void {
  const [, redraw] = useState(0);
  useEffect(() => source?.watch(() => redraw((count) => count + 1)), [source]);
}

function Desk() {
  const [choices, setChoices] = useState(() => readChoices(window.location.search));
  const [screen, setScreen] = useState<ScreenApi>();
  const [address, setAddress] = useState(choices.url);
  const host = screen?.host;
  useChanges(host);
  useChanges(screen?.backend);

  const account = host?.settings.account ?? choices.account;
  const remember = (change: Partial<Choices>) => {
    const next = { ...choices, url: address, account, ...change };
    window.history.replaceState(null, '', writeChoices(next));
    return next;
  };
  /** Another phone starts anew; what people have changed is forgotten then. */
  const choose = (change: Partial<Choices>) => setChoices(remember(change));
  const open = (kind: PageContainer['kind']) => host?.open(address, samplePropsOf(address), kind);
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
            remember({});
            host?.closeAll();
            open('root');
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
          <button type="button" onClick={() => open('pushed')}>
            Push
          </button>
          <button type="button" onClick={() => open('presented')}>
            Present
          </button>
        </form>
        <Options label="Phone" options={PHONES} value={choices.phone} onChange={(phone) => choose({ phone })} />
        <Options label="App" options={APPS} value={choices.app} onChange={(app) => choose({ app })} />
        <Options
          label="User"
          options={ACCOUNTS}
          value={account}
          onChange={(next) => {
            remember({ account: next });
            host?.signIn(next);
          }}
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

const FAULTS: Record<string, Fault | null> = {
  'answers normally': null,
  'is offline': 'offline',
  'fails (status 500)': { status: 500 },
  'refuses (outer rc)': { rc: 1, message: 'The service says no' },
  'refuses (inner rc)': { innerRc: 1, message: 'Not today' },
  'answers 5 s late': { delay: 5000 },
  'answers the next time 5 s late': { delay: 5000, once: true },
};

function FaultChoice({ backend, endpoint }: { backend: Backend; endpoint: string }) {
  const fault = backend.faults.get(endpoint) ?? null;
  return (
    <label>
      {endpoint}{' '}
      <select
        value={Object.keys(FAULTS).find((name) => FAULTS[name] === fault)}
        onChange={(event) => backend.fault(endpoint, FAULTS[event.currentTarget.value] ?? null)}
      >
        {Object.keys(FAULTS).map((name) => (
          <option key={name}>{name}</option>
        ))}
      </select>
    </label>
  );
}

function Requests({ backend }: { backend: Backend }) {
  const [endpoint, setEndpoint] = useState('');
  const shown = new Set([...backend.faults.keys(), ...backend.endpoints.filter((known) => known === endpoint)]);
  return (
    <section>
      <h2>Requests</h2>
      <input
        aria-label="Endpoint"
        placeholder="An endpoint, to make it misbehave"
        list="endpoints"
        value={endpoint}
        onChange={(event) => setEndpoint(event.currentTarget.value)}
      />
      <datalist id="endpoints">
        {backend.endpoints.map((name) => (
          <option key={name} value={name} />
        ))}
      </datalist>
      {[...shown].map((name) => (
        <FaultChoice key={name} backend={backend} endpoint={name} />
      ))}
      <ol>
        {backend.requests.toReversed().map((request, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: equal requests follow each other
          <li key={backend.requests.length - index}>
            <Exchange backend={backend} request={request} />
          </li>
        ))}
      </ol>
    </section>
  );
}

/** One line of the list; the bodies are long, and drawn only when somebody looks. */
function Exchange({ backend, request }: { backend: Backend; request: RequestEntry }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <details onToggle={(event) => setIsOpen(event.currentTarget.open)}>
      <summary>
        {request.method} {request.path} · {request.status} · {request.milliseconds} ms
      </summary>
      {isOpen && (
        <>
          <FaultChoice backend={backend} endpoint={request.endpoint} />
          {request.sent && <pre>{pretty(request.sent)}</pre>}
          <pre>{pretty(request.answered)}</pre>
        </>
      )}
    </details>
  );
}

function pretty(body: string): string {
  try {
    return JSON.stringify(JSON.parse(body), null, 2);
  } catch {
    return body;
  }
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
