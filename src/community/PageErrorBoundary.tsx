import { Component, type ErrorInfo, type ReactNode } from 'react';
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { CrashFactsContext } from '#components/list/RowBoundary.tsx';
import { captureException } from '#utils/captureException.ts';

interface Props {
  /** Details of the page, for its crash reports and those of its rows. */
  facts?: Record<string, unknown>;
  children: ReactNode;
}

/** Shows the error view when its page throws during render, and reports the error. */
export class PageErrorBoundary extends Component<Props, { failed: boolean }> {
  state = { failed: false };
  private readonly facts = () => this.props.facts;

  static getDerivedStateFromError(): { failed: boolean } {
    return { failed: true };
  }

  componentDidCatch(error: Error, { componentStack: info }: ErrorInfo): void {
    captureException(error, { captureContext: { extra: { ...this.props.facts, info } } });
  }

  render(): ReactNode {
    if (this.state.failed) return <PageErrorPrompt />;
    return <CrashFactsContext value={this.facts}>{this.props.children}</CrashFactsContext>;
  }
}
