import { useState } from 'react';
import type { Backend, Fault, RequestEntry } from '../../backend/index.ts';
import { useChanges } from './useChanges.ts';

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

/** What the pages have asked the back ends, and how these answer from now on. */
export function Requests({ backend }: { backend: Backend }) {
  useChanges(backend);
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
