import { Component, type ErrorInfo, type ReactNode } from 'react';
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { captureException } from '#utils/captureException.ts';

interface Props {
  /** Details of the page, for the crash report. */
  facts?: Record<string, unknown>;
  children: ReactNode;
}

/** Shows the error view when its page throws during render, and reports the error. */
export class PageErrorBoundary extends Component<Props, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError(): { failed: boolean } {
    return { failed: true };
  }

  componentDidCatch(error: Error, { componentStack: info }: ErrorInfo): void {
    captureException(error, { captureContext: { extra: { ...this.props.facts, info } } });
  }

  render(): ReactNode {
    return this.state.failed ? <PageErrorPrompt /> : this.props.children;
  }
}
