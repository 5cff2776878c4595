/*
 * Shows the backend's requests with the newest on top, and lets the user choose a fault for an
 * endpoint, either by its name or from a request's row. Faults live in the backend, and this
 * component keeps only the text of the search field.
 */
import { useState } from 'react';
import type { Backend } from '../../backend/index.ts';
import { FAULT_LABELS, faultOf, setFault } from './faults.ts';
import { Records, Row } from './Records.tsx';
import { useChanges } from './useChanges.ts';

/**
 * The choice holds no state of its own but reads the fault from the backend, so the same endpoint
 * shows the same fault above the list and in a row.
 */
function FaultChoice({ backend, endpoint }: { backend: Backend; endpoint: string }) {
  return (
    <label>
      {endpoint}{' '}
      <select
        value={faultOf(backend, endpoint)}
        onChange={(event) => setFault(backend, endpoint, event.currentTarget.value)}
      >
        {FAULT_LABELS.map(({ name, label }) => (
          <option key={name} value={name}>
            {label}
          </option>
        ))}
      </select>
    </label>
  );
}

/** The pages' requests, and the faults that endpoints can be given. */
export function Requests({ backend }: { backend: Backend }) {
  useChanges(backend);
  const [endpoint, setEndpoint] = useState('');
  // Endpoints with a fault stay listed whatever is typed. Another one joins only when the text
  // equals its whole name, and the set keeps it from appearing twice.
  const shown = new Set([...backend.faults.keys(), ...backend.endpoints.filter((known) => known === endpoint)]);
  const controls = (
    <>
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
    </>
  );
  // Keys count from the oldest request, so an open row keeps its request when a new one arrives on
  // top.
  return (
    <Records title="Requests" controls={controls}>
      {backend.requests.toReversed().map((request, index) => (
        <Row
          // biome-ignore lint/suspicious/noArrayIndexKey: equal requests follow each other
          key={backend.requests.length - index}
          title={`${request.method} ${request.path} · ${request.status} · ${request.milliseconds} ms`}
        >
          {() => (
            <>
              <FaultChoice backend={backend} endpoint={request.endpoint} />
              {request.sent && <pre>{pretty(request.sent)}</pre>}
              <pre>{pretty(request.received)}</pre>
            </>
          )}
        </Row>
      ))}
    </Records>
  );
}

/**
 * Indents a body for reading. One that is not JSON, an empty one included, makes the parser throw
 * and is shown as it came.
 */
function pretty(body: string): string {
  try {
    return JSON.stringify(JSON.parse(body), null, 2);
  } catch {
    return body;
  }
}
