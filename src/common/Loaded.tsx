import type { ReactNode } from 'react';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import type { Load } from '#utils/hooks/useLoad.ts';
import { NetworkErrorView } from './NetworkErrorView.tsx';
import { Spinner } from './Spinner.tsx';

interface Props<Data> {
  load: Load<Data>;
  /** Replaces the spinner. */
  loading?: ReactNode;
  /** Gives the error view a close button, for pages without a title bar. */
  showClose?: boolean;
  children: (data: Data) => ReactNode;
}

/**
 * Renders the three states of a `useLoad`: a spinner, the error view with its retry, or the content. Content that throws
 * while rendering gives way to the error view too.
 */
export function Loaded<Data>({ load, loading = <Spinner />, showClose, children }: Props<Data>): ReactNode {
  if (load.status === 'loading') return loading;
  const failed = <NetworkErrorView showClose={showClose} onRefresh={load.retry} />;
  if (load.status === 'failed') return failed;
  return (
    <RowBoundary record={load.data} fallback={failed}>
      <Content data={load.data} render={children} />
    </RowBoundary>
  );
}

/** A component of its own, because a boundary catches only what is thrown below it. */
const Content = <Data,>({ data, render }: { data: Data; render: (data: Data) => ReactNode }) => render(data);
