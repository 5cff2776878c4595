/*
 * Filters the samples as the user types and reports the chosen one to the parent, which decides
 * how to open it. Groups without a match are left out.
 */
import { useState } from 'react';
import { sampleRoutes } from '../sampleRoutes.ts';
import type { Sample } from '../samples/Sample.ts';

/** Every sample by feature, with a filter over features, names and URLs. */
export function SampleList({ current, onSelect }: { current?: Sample; onSelect(sample: Sample): void }) {
  const [filter, setFilter] = useState('');
  // An empty filter gives one empty word, which every text includes, so all samples show.
  const words = filter.toLowerCase().split(/\s+/);
  const found = Object.entries(sampleRoutes).map(([feature, samples]) => ({
    feature,
    samples: samples.filter(({ name, url }) => {
      const text = `${feature} ${name} ${url}`.toLowerCase();
      // The words may match in any order and in different parts, such as one in the feature and
      // one in the URL.
      return words.every((word) => text.includes(word));
    }),
  }));
  // Enter acts only if others is empty and only is set: with two matches it would be unclear which
  // one is meant.
  const [only, ...others] = found.flatMap(({ samples }) => samples);
  return (
    <nav className="samples" aria-label="Samples">
      <input
        type="search"
        placeholder="Find a sample"
        value={filter}
        onChange={(event) => setFilter(event.currentTarget.value)}
        onKeyDown={({ key }) => key === 'Enter' && only && !others.length && onSelect(only)}
      />
      {found.map(
        ({ feature, samples }) =>
          samples.length > 0 && (
            <section key={feature}>
              <h2>{feature}</h2>
              {samples.map((sample) => (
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
          ),
      )}
    </nav>
  );
}
