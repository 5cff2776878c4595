import { useState } from 'react';
import { sampleRoutes } from '../sampleRoutes.ts';
import type { Sample } from '../samples/Sample.ts';

/** Every sample by feature, with a filter over features, names and URLs. */
export function SampleList({ current, onSelect }: { current?: Sample; onSelect(sample: Sample): void }) {
  const [filter, setFilter] = useState('');
  return (
    <nav className="samples" aria-label="Samples">
      <input
        type="search"
        placeholder="Find a sample"
        value={filter}
        onChange={(event) => setFilter(event.currentTarget.value)}
      />
      {Object.entries(sampleRoutes).map(([feature, samples]) => {
        const found = samples.filter(({ name, url }) =>
          `${feature} ${name} ${url}`.toLowerCase().includes(filter.toLowerCase()),
        );
        return (
          found.length > 0 && (
            <section key={feature}>
              <h2>{feature}</h2>
              {found.map((sample) => (
                <button
                  type="button"
                  key={`${sample.name} ${sample.url}`}
                  title={sample.url}
                  aria-current={sample === current}
                  onClick={() => onSelect(sample)}
                >
                  {sample.name}
                </button>
              ))}
            </section>
          )
        );
      })}
    </nav>
  );
}
