import { assets, type Sound, type SoundPlay, type Visual } from '../../engine';
import { soundHooks } from './soundHooks';
import { BaseSound } from './BaseSound';
import { SoundPlayType_Start } from './soundKinds';

const SILENT = 0.00001;

/** The kind of a sound, from its address. */
const kindOf = (key: string) => key.slice(key.lastIndexOf('/') + 1).split('_')[0];

interface Effect {
  readonly key: string;
  readonly sound: SoundPlay;
  readonly owner: Visual | undefined;
}

/** A channel of effects or voices, which can sound together. */
export class SoundEffects extends BaseSound {
  private readonly playing = new Set<Effect>();
  /** Sounds that are to play when they are loaded, and who they belong to. */
  private readonly waiting = new Map<string, Visual | undefined>();

  /** With `notPlayFile_V0`, nothing is loaded or played while the volume is 0. */
  constructor(
    private volume: number,
    private readonly notPlayFile_V0 = true,
  ) {
    super();
  }

  /** Plays a sound once. It ends when its owner leaves the stage. */
  play(key: string, owner?: Visual): void {
    if (this.notPlayFile_V0 && this.volume <= SILENT) return;
    const sound = this.getSound(key);
    if (sound) this.begin(key, sound, owner);
    else this.waiting.set(key, owner);
  }

  /** Brings a sound that will be played soon, where it could be heard. */
  async prepare(key: string): Promise<void> {
    if (this.volume > SILENT && !assets.peek(key)) await this.load(key);
  }

  /** Stops everything, also what is still to be loaded. */
  stopSound(): void {
    this.waiting.clear();
    for (const effect of this.playing) this.stop(effect);
  }

  setVolume(volume: number): void {
    this.volume = volume;
    for (const { sound } of this.playing) sound.volume = volume;
  }

  getVolume(): number {
    return this.volume;
  }

  protected override loadedPlay(key: string, sound: Sound | null): void {
    if (!this.waiting.has(key)) return;
    const owner = this.waiting.get(key);
    this.waiting.delete(key);
    if (sound && (!owner || (owner.parent && owner.visible))) this.begin(key, sound, owner);
    else this.ended(key);
  }

  protected override checkCanClear(key: string): boolean {
    for (const effect of this.playing) if (effect.key === key) return false;
    return true;
  }

  private begin(key: string, sound: Sound, owner: Visual | undefined) {
    const effect = { key, sound: sound.play(), owner };
    effect.sound.volume = this.volume;
    effect.sound.onEnd = () => {
      this.stop(effect);
      this.ended(key);
    };
    this.playing.add(effect);
    owner?.on('left', this.ownerLeft, this);
  }

  private ownerLeft({ from }: { from: unknown }) {
    for (const effect of this.playing) if (effect.owner === from) this.stop(effect);
  }

  private stop(effect: Effect) {
    effect.sound.stop();
    this.playing.delete(effect);
  }

  /** The login waits for the end of an opening remark, also of one that nobody could hear. */
  private ended(key: string) {
    if (kindOf(key) === SoundPlayType_Start) soundHooks.remarkEnded();
  }
}
