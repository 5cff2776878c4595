import { type ReactNode, useState } from 'react';

/** A titled list on the desk. */
export function Records({ title, controls, children }: { title: string; controls?: ReactNode; children: ReactNode }) {
  return (
    <section>
      <h2>{title}</h2>
      {controls}
      <ol>{children}</ol>
    </section>
  );
}

/** A row of `Records`. Its details can be long, so they are rendered only while it is open. */
export function Row({ title, children }: { title: ReactNode; children: () => ReactNode }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <li>
      <details onToggle={(event) => setIsOpen(event.currentTarget.open)}>
        <summary>{title}</summary>
        {isOpen && children()}
      </details>
    </li>
  );
}
