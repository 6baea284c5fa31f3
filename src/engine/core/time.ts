import { frames } from './FrameClock';

/** In the hand: what the time of day, and the time since the start, are ahead of the frames. */
let wall: number | null = null;
let skipped = 0;
let zone: number | null = null;

const now = () => (wall === null ? Date.now() : wall + frames.now);

/** The time of day and of the device. A test takes it in its hand with `set`; then it goes on with the frames. */
export const time = {
  /** Milliseconds since 1970. */
  now,

  /** Milliseconds since the program started, also those in which no frame ran. */
  sinceStart(): number {
    return wall === null ? performance.now() : skipped + frames.now;
  },

  /** A fine clock that only measures how long a piece of work takes; no hand moves it. */
  exact(): number {
    return performance.now();
  },

  /** The device's zone at a moment: minutes from its time of day to that of Greenwich, -480 in Shanghai. */
  zone(at = now()): number {
    return zone ?? new Date(at).getTimezoneOffset();
  },

  /** The device's calendar at a moment, to be read through the UTC fields of the date: `time.local().getUTCHours()`. */
  local(at = now()): Date {
    return new Date(at - time.zone(at) * 60000);
  },

  /** Takes the time in the hand, as milliseconds since 1970; null gives it back to the device. */
  set(to: number | null): void {
    wall = to === null ? null : to - frames.now;
    skipped = 0;
  },

  /** Lets time in the hand pass without frames, as in the background. */
  pass(ms: number): void {
    if (wall === null) return;
    wall += ms;
    skipped += ms;
  },

  /** Sets the zone in minutes; null gives it back to the device. */
  setZone(minutes: number | null): void {
    zone = minutes;
  },
};
