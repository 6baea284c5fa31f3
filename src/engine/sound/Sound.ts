import { soundLength } from './soundLength';
import { SoundPlay } from './SoundPlay';
import { speaker } from './speaker';

/** A loaded sound. Where nothing can be heard it plays silently and takes as long. */
export class Sound {
  private readonly plays = new Set<SoundPlay>();

  constructor(
    /** How long it is, in seconds. */
    readonly seconds: number,
    private samples: AudioBuffer | null = null,
  ) {}

  /** Makes a sound of the bytes of its file. Bytes that nobody understands give a silent one. */
  static async read(bytes: ArrayBuffer): Promise<Sound> {
    const seconds = soundLength(bytes);
    const samples = await speaker.decode(bytes);
    return new Sound(samples?.duration ?? seconds, samples);
  }

  /** Plays it from that second on, so many times, 0 for ever; each later time begins at the start. */
  play(from = 0, times = 1): SoundPlay {
    const play = new SoundPlay(this.seconds, this.samples, from, times);
    this.plays.add(play);
    play.$gone = () => this.plays.delete(play);
    return play;
  }

  /** Stops what plays of it and gives its memory back. */
  dispose(): void {
    for (const play of this.plays) play.stop();
    this.samples = null;
  }
}
