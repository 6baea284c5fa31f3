import type { Clock } from '../../sandbox/World';

/** The clock of a life: it stands, and the world says how far it is ahead. What was put off comes when the time has passed. */
export class Hours implements Clock {
  private later: { at: number; call: () => void }[] = [];
  /** Milliseconds that have passed. */
  private passed = 0;

  constructor(private readonly begin: number) {}

  readonly now = () => 1000 * this.begin;
  readonly after = (ms: number, call: () => void) => void this.later.push({ at: this.passed + ms, call });
  readonly everyMinute = () => () => {};

  pass(seconds: number): void {
    this.passed += 1000 * seconds;
    const due = this.later.filter(({ at }) => at <= this.passed);
    this.later = this.later.filter(({ at }) => at > this.passed);
    for (const { call } of due) call();
  }
}
