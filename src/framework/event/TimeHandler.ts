import type { Visual } from '../../engine';
import type { TimerMethod } from './TimerMgr';

/** One timer of `TimerMgr`. */
export class TimeHandler {
  /** Does it count frames, not milliseconds? */
  userFrame = false;
  /** Does it run until it is removed? */
  repeat = false;
  repeatCount = 0;
  delay = 0;
  /** Null once it has ended. */
  method: TimerMethod | null = null;
  methodObj: object | null = null;
  complateMethod: (() => void) | null = null;
  complateMethodObj: object | null = null;
  /** The frame or the time from which it may run next. */
  exeTime = 0;
  /** When it ran last. */
  dealTime = 0;
  /** The owner, where its runs off the stage are passed over. */
  stage: Visual | null = null;

  clear(): void {
    this.method = this.methodObj = this.complateMethod = this.complateMethodObj = this.stage = null;
  }
}
