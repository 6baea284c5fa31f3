import { Signal } from '../core/Emitter';
import type { Press } from './Touches';
import type { Visual } from './Visual';

const types = ['down', 'move', 'up', 'upOutside', 'lost', 'tap'] as const;

export type TouchType = (typeof types)[number];

export const isTouch = (type: string): type is TouchType => types.includes(type as TouchType);

/** What a finger did, told to the object it concerns and to all that hold it. */
export class Touch extends Signal<void> {
  /** The object whose listeners are being called. */
  declare at: Visual;

  constructor(
    type: TouchType,
    /** The object that was hit. */
    readonly hit: Visual,
    readonly finger: number,
    readonly stageX: number,
    readonly stageY: number,
    private readonly press: Press | null = null,
  ) {
    super(type, hit, undefined);
  }

  /**
   * Takes the finger for a drag: what was pressed hears "lost" and there will be no tap. The moves and the end
   * then go to the new owner. False when somebody else has taken it.
   */
  claim(owner: Visual): boolean {
    return this.press?.claim(owner) ?? false;
  }
}

declare module '../core/Emitter' {
  interface Signals {
    /** A finger was set down on it. */
    down: Touch;
    /** That finger moved, wherever it is now. */
    move: Touch;
    /** A finger was lifted over it. */
    up: Touch;
    /** The finger that was set down on it was lifted elsewhere. */
    upOutside: Touch;
    /** The finger was taken away: by a drag, or by the device. */
    lost: Touch;
    /** A finger was set down and lifted on it. */
    tap: Touch;
  }
}
