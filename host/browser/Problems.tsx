/*
 * Lists the recorded problems with the newest on top, and takes no room on the desk while there
 * are none.
 */
import { Records, Row } from './Records.tsx';
import type { recordProblems } from './recordProblems.ts';
import { useChanges } from './useChanges.ts';

/** The page's exceptions, errors and warnings. */
export function Problems({ problems }: { problems: ReturnType<typeof recordProblems> }) {
  useChanges(problems);
  if (!problems.list.length) return null;
  // Keys count from the oldest: of three problems the newest has key 3, so an open row stays with
  // its problem when another is added.
  return (
    <div className="problems">
      <Records title="Exceptions and warnings">
        {problems.list.toReversed().map(({ kind, text, place }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: equal problems follow each other
          <Row key={problems.list.length - index} title={`${place ?? kind} · ${text}`}>
            {() => <pre>{text}</pre>}
          </Row>
        ))}
      </Records>
    </div>
  );
}
