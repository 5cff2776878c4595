import { Component, createContext, type ErrorInfo, type ReactNode } from 'react';
import { captureException } from '#utils/captureException.ts';

type CrashFacts = () => Record<string, unknown> | undefined;

/** Returns details of the page, for crash reports. */
export const CrashFactsContext = createContext<CrashFacts>(() => undefined);

export interface RowBoundaryProps {
  /** The row's record. When it changes, the row is rendered again. */
  record?: unknown;
  /** Shown in place of a row that has thrown. As a function, it gets a callback that mounts the row anew. */
  fallback?: ReactNode | ((retry: (onMounted?: () => void) => void) => ReactNode);
  children: ReactNode;
}

interface State {
  record: unknown;
  failed: boolean;
}

/**
 * Renders the fallback, or nothing, for a row that throws while rendering, and reports it. `useRowRenderer` puts one
 * around every row.
 */
export class RowBoundary extends Component<RowBoundaryProps, State> {
  static contextType = CrashFactsContext;
  state: State = { record: this.props.record, failed: false };

  private readonly retry = (onMounted?: () => void) => this.setState({ failed: false }, onMounted);

  static getDerivedStateFromProps({ record }: RowBoundaryProps, state: State): State | null {
    return Object.is(record, state.record) ? null : { record, failed: false };
  }

  static getDerivedStateFromError(): Partial<State> {
    return { failed: true };
  }

  componentDidCatch(error: Error, { componentStack: info }: ErrorInfo): void {
    captureException(error, { captureContext: { extra: { ...(this.context as CrashFacts)(), info } } });
  }

  render(): ReactNode {
    const { fallback, children } = this.props;
    if (!this.state.failed) return children;
    return typeof fallback === 'function' ? fallback(this.retry) : fallback;
  }
}
