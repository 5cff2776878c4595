interface CountdownOptions {
  /** Number of ticks. */
  count: number;
  /** Milliseconds between ticks. */
  interval: number;
  /** Called with 1, 2, 3 and so on. */
  onCountChange(count: number): void;
  onCountEnd?(): void;
}

/** The owner must stop the countdown on unmount. */
export class Countdown {
  private count = 0;
  private timer?: ReturnType<typeof setInterval>;

  constructor(private readonly options: CountdownOptions) {}

  start(): void {
    this.stop();
    this.count = 0;
    this.timer = setInterval(() => this.tick(), this.options.interval);
  }

  stop(): void {
    clearInterval(this.timer);
  }

  private tick(): void {
    const { count, onCountChange, onCountEnd } = this.options;
    this.count += 1;
    onCountChange(this.count);
    if (this.count < count) return;
    this.stop();
    onCountEnd?.();
  }
}
