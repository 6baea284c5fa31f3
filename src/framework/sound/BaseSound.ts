import { assets, frames, type Sound } from '../../engine';
import { TimerMgr } from '../event/TimerMgr';
import { Priority } from '../res/Priority';

/** When the sounds that channels loaded were needed last. */
const lastUse = new Map<string, number>();

/** Loads sounds when they are first needed, and releases them when nobody has needed them for a while. */
export abstract class BaseSound {
  static readonly CLEAR_TIME = 180000;
  private readonly loading = new Set<string>();

  constructor() {
    TimerMgr.ins().doTimer(60000, 0, this.clearIdle, this);
  }

  /** The sound where it is in, else null and a later call of `loadedPlay`. */
  protected getSound(key: string): Sound | null {
    const sound = assets.peek<Sound>(key);
    if (!sound) void this.load(key);
    else if (lastUse.has(key)) lastUse.set(key, frames.now);
    return sound;
  }

  /** A sound is in, or null: it could not be had. */
  protected abstract loadedPlay(key: string, sound: Sound | null): void;

  /** May that sound be released? */
  protected abstract checkCanClear(key: string): boolean;

  protected async load(key: string): Promise<void> {
    if (this.loading.has(key)) return;
    this.loading.add(key);
    const sound = await assets.get<Sound>(key, Priority.SOUND).catch(() => null);
    this.loading.delete(key);
    if (sound) lastUse.set(key, frames.now);
    this.loadedPlay(key, sound);
  }

  private clearIdle() {
    for (const [key, used] of lastUse) {
      if (!this.checkCanClear(key)) lastUse.set(key, frames.now);
      else if (frames.now - used >= BaseSound.CLEAR_TIME) {
        lastUse.delete(key);
        assets.release(key);
      }
    }
  }
}
