/*
 * Lets the user type an address and open it in one of three ways. The text is a local draft:
 * typing changes nothing on the phone until a button or Enter hands it to the host.
 */
import { useEffect, useState } from 'react';
import type { PageContainer, StandInHost } from '../modules/StandInHost.ts';
import { samplePropsOf } from '../sampleRoutes.ts';

/** Opens any URL as the host does. The field follows the page on top. */
export function AddressForm({ url, host }: { url: string; host?: StandInHost }) {
  const [address, setAddress] = useState(url);
  useEffect(() => setAddress(url), [url]);
  const open = (kind: PageContainer['kind']) => {
    // A root page starts a new stack, so the open pages are closed first; the other kinds go on
    // top.
    if (kind === 'root') host?.closeAll();
    host?.open(address, samplePropsOf(address), kind);
  };

  return (
    <form
      className="address"
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and reload the whole desk.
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
  );
}
