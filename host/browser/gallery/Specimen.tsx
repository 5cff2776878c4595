import type { ReactNode } from 'react';

/** One control in one state. A wide one gets the whole width, as on a page. */
export function Specimen({ name, wide, children }: { name: string; wide?: boolean; children: ReactNode }) {
  return (
    <figure className={wide ? 'specimen wide' : 'specimen'}>
      <figcaption>{name}</figcaption>
      <div className="shown">{children}</div>
    </figure>
  );
}
