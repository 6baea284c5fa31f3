import { host, Snapshot } from '../../engine';
import { genv } from './genv';

const WEAK = ['2013022', 'Lenovo A630t', 'SM-G3818', 'vivo X3t', 'GT-I9100'];
const MOST_ON_WEAK = 18;

/** Lends out snapshots: on weak devices there are only so many. */
export class RenderTextureManager {
  private static readonly _pool: Snapshot[] = [];
  private static _useNum = 0;
  private static _maxNum = 0;

  /** Nothing when all are lent out. */
  static pop(): Snapshot | undefined {
    const idle = this._pool.pop();
    if (idle) return idle;
    this._maxNum ||= this.isLowerQQBrowser ? MOST_ON_WEAK : Infinity;
    if (this._useNum >= this._maxNum) return undefined;
    this._useNum++;
    return new Snapshot();
  }

  /** Takes one back, and its memory with it. */
  static push(snapshot: Snapshot): void {
    if (this._pool.includes(snapshot)) return;
    snapshot.dispose();
    this._pool.push(snapshot);
  }

  static get isLowerQQBrowser(): boolean {
    return genv.isQQBrowser && WEAK.some((device) => host.agent.includes(device));
  }
}
