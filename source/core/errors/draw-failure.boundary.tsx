import { Component, type PropsWithChildren, type ReactNode } from 'react';

// A screen that fails again this soon would go on failing, and drawing it anew would never end.
const SAME_FAILURE_MILLISECONDS = 60_000;

type DrawFailureBoundaryProps = PropsWithChildren<{
  /** The part will be drawn once more. */
  onFailure: (error: unknown) => void;
  /** Drawing it once more did not help. */
  onLastFailure: (error: unknown) => void;
  /** Stands in the place of what can't be drawn. */
  fallback?: ReactNode;
}>;

/** Keeps a failure while drawing to the part of the app in which it happened. */
export class DrawFailureBoundary extends Component<DrawFailureBoundaryProps, { isFailed: boolean }> {
  static getDerivedStateFromError = () => ({ isFailed: true });

  state = { isFailed: false };
  private failedAt = -Infinity;

  componentDidCatch(error: unknown) {
    const now = Date.now();
    const isRepeated = now - this.failedAt < SAME_FAILURE_MILLISECONDS;
    this.failedAt = now;
    if (isRepeated) {
      this.props.onLastFailure(error);
    } else {
      this.props.onFailure(error);
      this.setState({ isFailed: false });
    }
  }

  render() {
    return this.state.isFailed ? this.props.fallback : this.props.children;
  }
}
