import { useState } from 'react';
import type { Backend, Fault } from '../../backend/index.ts';
import { Records, Row } from './Records.tsx';
import { useChanges } from './useChanges.ts';

const FAULTS: Record<string, Fault | null> = {
  'responds normally': null,
  'is offline': 'offline',
  'fails (status 500)': { status: 500 },
  'refuses (outer rc)': { rc: 1, message: 'The service says no' },
  'refuses (inner rc)': { innerRc: 1, message: 'Not today' },
  'responds 5 s late': { delay: 5000 },
  'responds the next time 5 s late': { delay: 5000, once: true },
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

/** The pages' requests, and the faults that endpoints can be given. */
export function Requests({ backend }: { backend: Backend }) {
  useChanges(backend);
  const [endpoint, setEndpoint] = useState('');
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

function pretty(body: string): string {
  try {
    return JSON.stringify(JSON.parse(body), null, 2);
  } catch {
    return body;
  }
}
