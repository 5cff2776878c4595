import { type ReactNode, useState } from 'react';

/** A titled list that changes while one looks at it. */
export function Records({ title, controls, children }: { title: string; controls?: ReactNode; children: ReactNode }) {
  return (
    <section>
      <h2>{title}</h2>
      {controls}
      <ol>{children}</ol>
    </section>
  );
}

/** One line of it; what it holds can be long, and is drawn only when somebody looks. */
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
