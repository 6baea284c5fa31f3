import type { Sound, SoundPlay } from '../../engine';
import { BaseSound } from './BaseSound';

/** The channel of the music: one piece at a time. */
export class SoundBg extends BaseSound {
  private _currBg = '';
  private loops = 0;
  private playing: SoundPlay | null = null;

  constructor(private _volume: number) {
    super();
  }

  /** Plays a piece from its start that many times, 0 for ever. */
  play(key: string, loops: number): void {
    this.stop();
    this._currBg = key;
    this.loops = loops;
    const sound = this.getSound(key);
    if (sound) this.begin(sound);
  }

  /** Does it play, or load, that piece? */
  isPlaying(key: string, loops: number): boolean {
    return key === this._currBg && loops === this.loops;
  }

  stop(): void {
    this.playing?.stop();
    this.playing = null;
    this._currBg = '';
  }

  setVolume(volume: number): void {
    this._volume = volume;
    if (this.playing) this.playing.volume = volume;
  }

  getVolume(): number {
    return this._volume;
  }

  protected override loadedPlay(key: string, sound: Sound | null): void {
    if (key !== this._currBg || this.playing) return;
    if (sound) this.begin(sound);
    else this.stop();
  }

  protected override checkCanClear(key: string): boolean {
    return key !== this._currBg;
  }

  private begin(sound: Sound) {
    this.playing = sound.play(0, this.loops);
    this.playing.volume = this._volume;
    this.playing.onEnd = () => this.stop();
  }
}
