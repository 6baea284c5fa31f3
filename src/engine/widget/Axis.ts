import { clamp } from '../core/clamp';

/** How long a throw coasts: it loses two thirds of its speed in this time. */
const coastMs = 450;
/** How fast the content comes back from beyond its end, a millisecond. */
const spring = 0.012;
/** How hard the content follows a finger beyond its end. */
const stretch = 0.55;
/** A throw is as fast as the finger was over this time. */
const speedMs = 100;
/** Touches within one frame carry the same time. */
const frameMs = 16;

/** One direction of a scroller: where a finger, a throw and the ends of the content bring it. Lengths are pixels. */
export class Axis {
  /** The furthest position; the first one is 0. */
  max = 0;
  /** How much is to be seen at once. */
  room = 0;
  bounces = true;
  position = 0;

  private way: 'still' | 'finger' | 'coasts' | 'returns' = 'still';
  /** Where the finger would have it, were there no ends. */
  private wanted = 0;
  private from = 0;
  private to = 0;
  private pulled = false;
  private speed = 0;
  private passed = 0;
  private readonly times: number[] = [];
  private readonly places: number[] = [];

  get moving(): boolean {
    return this.way === 'coasts' || this.way === 'returns';
  }

  /** A finger takes hold of it. */
  hold(position: number, now: number): void {
    this.position = position;
    this.way = 'finger';
    this.pulled = false;
    const { end } = this;
    const beyond = Math.abs(position - end);
    const pulled = beyond ? (this.room / stretch) * (1 / Math.max(0.01, 1 - beyond / this.room) - 1) : 0;
    this.wanted = end + Math.sign(position - end) * pulled;
    this.times.length = 0;
    this.places.length = 0;
    this.note(now);
  }

  /** The finger moved the content by so much. */
  pull(by: number): void {
    this.pulled = true;
    this.wanted += by;
    const end = clamp(this.wanted, 0, this.max);
    const beyond = Math.abs(this.wanted - end);
    const given = this.bounces && this.room ? (1 - 1 / ((beyond * stretch) / this.room + 1)) * this.room : 0;
    this.position = end + Math.sign(this.wanted - end) * given;
  }

  /** Lets it go from where it is. `land` may say where a throw shall come to rest. */
  throw(position: number, speed: number, now: number, land: ((from: number, to: number) => number) | null): void {
    if (!this.pulled) this.position = position;
    const from = this.position;
    this.speed = this.fingerSpeed(now) * speed;
    this.from = from;
    this.passed = 0;
    if (from !== this.end) {
      this.way = 'returns';
      return;
    }
    this.to = from + this.speed * coastMs;
    this.way = Math.abs(this.to - from) < 1 ? 'still' : 'coasts';
    if (land && this.way === 'coasts') this.to = land(from, this.to);
  }

  /** Stops it there. */
  stop(position: number): void {
    this.position = position;
    this.way = 'still';
  }

  /** The content itself moved, as when rows above turned out larger. */
  shift(by: number): void {
    this.position += by;
    this.wanted += by;
    this.from += by;
    this.to += by;
    for (let i = 0; i < this.places.length; i++) this.places[i]! += by;
  }

  /** Time passes. */
  step(ms: number, now: number): void {
    if (this.way === 'finger') this.note(now);
    if (!this.moving) return;
    this.passed += ms;
    if (this.way === 'coasts') this.coast();
    if (this.way === 'returns') this.comeBack();
  }

  /** The nearest position within the content. */
  get end(): number {
    return clamp(this.position, 0, this.max);
  }

  private coast() {
    const { from, to, passed } = this;
    this.position = to + (from - to) * Math.exp(-passed / coastMs);
    const { end } = this;
    if (this.position !== end) {
      // The moment in which it passed the end, so that it does not matter when the frames come.
      this.passed = passed + coastMs * Math.log((to - end) / (to - from));
      this.speed = (to - end) / coastMs;
      this.from = end;
      this.way = this.bounces ? 'returns' : 'still';
      if (!this.bounces) this.position = end;
    } else if (Math.abs(to - this.position) < 0.5) {
      this.position = to;
      this.way = 'still';
    }
  }

  private comeBack() {
    const end = this.from <= 0 ? 0 : this.max;
    const off = this.from - end;
    const left = (off + (this.speed + spring * off) * this.passed) * Math.exp(-spring * this.passed);
    this.position = end + left;
    if (this.passed * spring > 1 && Math.abs(left) < 0.5) {
      this.position = end;
      this.way = 'still';
    }
  }

  private note(now: number) {
    const { times, places } = this;
    times.push(now);
    places.push(this.wanted);
    // The last one before that time stays: a slow screen has no other.
    while (times.length > 2 && times[1]! <= now - speedMs) {
      times.shift();
      places.shift();
    }
  }

  private fingerSpeed(now: number): number {
    return (this.wanted - this.places[0]!) / Math.max(frameMs, now - this.times[0]!);
  }
}
