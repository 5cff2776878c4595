import type { ReactNode } from 'react';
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

/** Renders the three states of a `useLoad`: a spinner, the error view with its retry, or the content. */
export function Loaded<Data>({ load, loading = <Spinner />, showClose, children }: Props<Data>): ReactNode {
  if (load.status === 'loading') return loading;
  if (load.status === 'failed') return <NetworkErrorView showClose={showClose} onRefresh={load.retry} />;
  return children(load.data);
}
