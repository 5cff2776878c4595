import { Children, type ReactNode } from 'react';
import { RowBoundary } from './RowBoundary.tsx';

/** The sections of one record's page: one that throws is left out, and the others stay. */
export const Sections = ({ record, children }: { record: unknown; children: ReactNode }) =>
  Children.map(children, (section) => <RowBoundary record={record}>{section}</RowBoundary>);
