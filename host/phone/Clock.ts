interface Timer {
  due: number;
  run(): void;
}

/**
 * The script's virtual clock. It advances only on demand, so waiting costs nothing and a busy machine changes no
 * result.
 */
export class Clock {
  /** In milliseconds. It starts above 0, where a scroll view would take a touch for the end of a fling. */
  now = 1000;
  private lastId = 0;
  private readonly timers = new Map<number, Timer>();

  after(ms: number | undefined, run: () => void): number {
    this.lastId += 1;
    this.timers.set(this.lastId, { due: this.now + Math.max(ms || 0, 1), run });
    return this.lastId;
  }

  every(ms: number | undefined, run: () => void): number {
    const repeat = () => {
      this.timers.set(id, { due: this.now + Math.max(ms || 0, 1), run: repeat });
      run();
    };
    const id = this.after(ms, repeat);
    return id;
  }

  cancel = (id: number): void => void this.timers.delete(id);

  cancelAll(): void {
    this.timers.clear();
  }

  /** Moves to the next timer and runs it, unless it is due after `limit`. */
  runNext(limit: number): boolean {
    let next: [number, Timer] | undefined;
    for (const entry of this.timers) {
      if (entry[1].due <= limit && (!next || entry[1].due < next[1].due)) next = entry;
    }
    if (!next) return false;
    const [id, { due, run }] = next;
    this.timers.delete(id);
    this.now = due;
    run();
    return true;
  }

  /** A `Date` class, derived from the script's own, that reads this clock. */
  dateClass(RealDate: DateConstructor): DateConstructor {
    const start = Date.now() - this.now;
    const now = () => start + Math.floor(this.now);
    RealDate.now = now;
    return new Proxy(RealDate, {
      construct: (target, args, newTarget) => Reflect.construct(target, args.length ? args : [now()], newTarget),
    });
  }
}
