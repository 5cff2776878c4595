/*
 * Joins the desk's controls to a phone that runs in a frame of its own. The frame's window offers
 * an API once it has loaded, and the controls read and drive the phone through it. Choices flow in
 * a circle: the phone's address gives the choices, and a control changes the host or restarts the
 * frame with a new address.
 */
import { useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { defaultSettings, type HostSettings } from '../modules/StandInHost.ts';
import type { Sample } from '../samples/Sample.ts';
import { AddressForm } from './AddressForm.tsx';
import { type Choices, readChoices, sampleOf, writeChoices } from './choices.ts';
import { HostEvents } from './HostEvents.tsx';
import { PhoneFrame } from './PhoneFrame.tsx';
import { Problems } from './Problems.tsx';
import type { ScreenApi } from './phone.tsx';
import { Records, Row } from './Records.tsx';
import { Requests } from './Requests.tsx';
import { SampleList } from './SampleList.tsx';
import { Settings } from './Settings.tsx';
import { Store } from './Store.tsx';
import { useChanges } from './useChanges.ts';

function Desk() {
  // A restart reloads the frame.
  const [start, setStart] = useState({ count: 0, search: window.location.search });
  /** Undefined while the phone loads, and null when it could not start. */
  const [screen, setScreen] = useState<ScreenApi | null>();
  const host = screen?.host;
  // The host and the backend change outside React, so the desk subscribes to both in order to
  // render their current state and address.
  useChanges(host);
  useChanges(screen?.backend);

  // While the frame loads, the address it was started with stands in for the phone's own.
  const search = screen?.address() ?? start.search;
  const choices = readChoices(search);
  // Replacing the entry keeps the URL fit for a reload without adding a step to the browser's
  // history.
  useEffect(() => window.history.replaceState(null, '', search), [search]);

  // Dropping the screen first detaches the controls from the phone that is about to go. The count
  // is the frame's key, so even an unchanged address mounts a new frame. Choices that the change
  // doesn't name, such as the faults, are carried over.
  const restart = (change: Partial<Choices>) => {
    setScreen(undefined);
    setStart({ count: start.count + 1, search: writeChoices({ ...choices, ...change }) });
  };
  const openSample = (sample: Sample) => {
    // The previous sample's settings are reset.
    const previous = Object.keys(sampleOf(choices)?.settings ?? {}) as (keyof HostSettings)[];
    // The new sample comes last and wins. If the previous sample set the phone and the new one
    // sets the app, the phone returns to its default and the app takes the new value.
    const settings = {
      ...Object.fromEntries(previous.map((name) => [name, defaultSettings[name]])),
      ...sample.settings,
    };
    // The running phone can show the sample only if it already has all these settings; one
    // difference needs a restart. Without any settings the check holds.
    const isRunning = Object.entries(settings).every(([name, value]) => choices[name as keyof Choices] === value);
    if (screen && isRunning) screen.openSample(sample);
    else restart({ ...settings, url: sample.url, sample: sample.name });
  };

  // A frame that loads without setting standIn gives null, which shows the message, while
  // undefined means that it is still loading.
  return (
    <main>
      <SampleList current={sampleOf(choices)} onSelect={openSample} />
      <PhoneFrame phone={choices.phone}>
        <iframe
          key={start.count}
          title="Phone"
          src={`./phone.html${start.search}`}
          onLoad={(event) =>
            setScreen((event.currentTarget.contentWindow as { standIn?: ScreenApi } | null)?.standIn ?? null)
          }
        />
      </PhoneFrame>
      <aside>
        {screen === null && <strong>The phone did not start: the browser’s console has the exception.</strong>}
        {screen && <Problems problems={screen.problems} />}
        <a href={`./gallery.html${search}`}>Gallery of controls</a>
        <AddressForm url={choices.url} host={host} />
        <Settings choices={choices} host={host} onRestart={restart} />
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
        <HostEvents host={host} />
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

createRoot(document.getElementById('root') as HTMLElement).render(<Desk />);
