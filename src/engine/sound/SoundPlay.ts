import { clamp } from '../core/clamp';
import { frames } from '../core/FrameClock';
import { speaker } from './speaker';

/** One playing of a sound. It runs on the clock of the screen, heard or not, so that its end always comes. */
export class SoundPlay {
  /** Called when it has played to its end, and not when it was stopped. */
  onEnd: (() => void) | null = null;
  $gone = () => {};
  private readonly begun = frames.now;
  private readonly lasts: number;
  private readonly task: number | null;
  private loudness = 1;
  private over = false;
  private voice: { source: AudioBufferSourceNode; gain: GainNode } | null = null;

  constructor(
    private readonly seconds: number,
    private samples: AudioBuffer | null,
    private readonly from: number,
    times: number,
  ) {
    this.lasts = times > 0 ? Math.max(0, seconds * times - from) : Infinity;
    this.task = times > 0 ? frames.after(this.lasts * 1000, this.end, this) : null;
    if (samples) speaker.add(this);
  }

  /** From 0 to 1. */
  get volume() {
    return this.loudness;
  }
  set volume(value: number) {
    this.loudness = clamp(value, 0, 1);
    if (this.voice) this.voice.gain.gain.value = this.loudness;
  }

  /** The second of the sound that plays now. */
  get position(): number {
    const at = this.from + this.passed;
    if (this.passed >= this.lasts) return this.seconds;
    return this.seconds ? at % this.seconds : 0;
  }

  /** Ends it at once. */
  stop(): void {
    if (this.over) return;
    this.over = true;
    if (this.task !== null) frames.cancel(this.task);
    speaker.remove(this);
    this.voice?.source.stop();
    this.voice?.gain.disconnect();
    this.voice = null;
    this.samples = null;
    this.$gone();
  }

  /** Can be heard from now on, from where it has come to. */
  $hear(context: AudioContext) {
    if (this.voice || !this.samples || this.passed >= this.lasts) return;
    const source = context.createBufferSource();
    const gain = context.createGain();
    source.buffer = this.samples;
    source.loop = this.lasts > this.seconds;
    gain.gain.value = this.loudness;
    source.connect(gain).connect(context.destination);
    source.start(0, this.position);
    if (this.lasts < Infinity) source.stop(context.currentTime + this.lasts - this.passed);
    this.voice = { source, gain };
  }

  private get passed(): number {
    return (frames.now - this.begun) / 1000;
  }

  private end() {
    this.stop();
    this.onEnd?.();
  }
}
