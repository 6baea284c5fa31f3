import type { ActType } from './eActType';

/** An action: its code, then its values. */
export type Act = [code: ActType, ...values: unknown[]];

/** What happened in one frame, in order. */
export interface FrameEntry {
  /** The whole battle milliseconds of the frame. */
  readonly t: number;
  readonly a: readonly Act[];
}

/** Gathers the actions of the running frame. */
export class FrameRecord {
  private acts: Act[] = [];

  setActData(act: Act): void {
    this.acts.push(act);
  }

  /** The frame's entry; null when nothing happened. */
  getData(time: number): FrameEntry | null {
    return this.acts.length ? { t: time, a: this.acts } : null;
  }

  clear(): void {
    if (this.acts.length) this.acts = [];
  }
}
