import type { SoundPlay } from './SoundPlay';

const GESTURES = ['pointerup', 'touchend', 'keydown'] as const;

/**
 * What is heard. Browsers allow it from the first tap on: what plays until then plays silently and is heard from
 * there. Nothing is heard in the background.
 */
class Speaker {
  private context: AudioContext | null = null;
  private readonly plays = new Set<SoundPlay>();
  private listening = false;

  /** The samples of a file, or null where they cannot be read. */
  async decode(bytes: ArrayBuffer): Promise<AudioBuffer | null> {
    if (typeof OfflineAudioContext === 'undefined') return null;
    try {
      return await new OfflineAudioContext(1, 1, 44100).decodeAudioData(bytes);
    } catch {
      return null;
    }
  }

  add(play: SoundPlay): void {
    this.plays.add(play);
    this.listen();
    if (this.context) play.$hear(this.context);
    else if (navigator.userActivation?.hasBeenActive) this.open();
  }

  remove(play: SoundPlay): void {
    this.plays.delete(play);
  }

  private listen() {
    if (this.listening) return;
    this.listening = true;
    for (const gesture of GESTURES) window.addEventListener(gesture, this.open, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) void this.context?.suspend();
      else if (this.context) this.open();
    });
  }

  private readonly open = () => {
    if (this.context?.state === 'running' || typeof AudioContext === 'undefined') return;
    if (this.context) {
      // Refused until the next tap on some devices; that one tries again.
      this.context.resume().catch(() => {});
      return;
    }
    this.context = new AudioContext();
    for (const play of this.plays) play.$hear(this.context);
  };
}

export const speaker = new Speaker();
