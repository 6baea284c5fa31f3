/*
 * Makes sounds by arithmetic and returns them as WAV bytes. drawSound finds the first row of a
 * table whose pattern fits the name; that row fills a Track with tones, plucks, noise and drums,
 * which all add into one array of samples, and wave then limits and packs the sum. Chance comes
 * from dice seeded with the name or with the sound's own numbers, so the result can be repeated.
 * Music tracks wrap round at their end, while effects are cut off there.
 */
import { Dice } from '../Dice';

/** Samples a second. */
const RATE = 22050;
/** Steps of the five-note scale, in half tones. */
const SCALE = [0, 2, 4, 7, 9];

type Wave = (turns: number) => number;

const sine: Wave = (t) => Math.sin(t * 2 * Math.PI);
const soft: Wave = (t) => sine(t) + 0.3 * sine(2 * t) + 0.12 * sine(3 * t);

/**
 * Steps below 0 work too, since the remainder is made positive and the octave is rounded down.
 * Step 5 is an octave above step 0; step -1 takes 9 half tones less 12, which is -3, or about 220
 * hertz.
 */
const pitch = (step: number) => 261.63 * 2 ** ((SCALE[((step % 5) + 5) % 5]! + 12 * Math.floor(step / 5)) / 12);

/** A sound in the making. What rings on past the end of a loop is heard at its beginning. */
class Track {
  readonly samples: Float32Array;

  constructor(
    seconds: number,
    private readonly loops = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  /** A tone that glides from one pitch to another and dies away. */
  tone(at: number, seconds: number, from: number, to = from, loud = 0.5, wave = soft) {
    let turns = 0;
    this.add(at, seconds, (part) => {
      // Turns are summed sample by sample, so the wave stays unbroken while its pitch moves. The
      // glide is even in ratio, not in hertz: from 130 to 45 it passes about 76 halfway. Both ends
      // must be above 0.
      turns += (from * (to / from) ** part) / RATE;
      // The first 5 milliseconds fade in, which avoids a click, and the square brings the end down
      // to silence.
      return wave(turns) * Math.min(1, part * seconds * 200) * (1 - part) ** 2 * loud;
    });
  }

  /** A plucked string. */
  pluck(at: number, hertz: number, loud = 0.5, seconds = 1.6) {
    const dice = new Dice(`pluck ${hertz}`);
    // One lap of random samples is the string, and its length sets the pitch: 440 hertz gives 50
    // samples. The seed is the pitch alone, so a repeated note starts from the same noise.
    const string = Float32Array.from({ length: Math.round(RATE / hertz) }, () => dice.between(-1, 1));
    // A string of whole samples is a little off: it is played faster or slower by that much.
    const off = (hertz * (string.length + 0.48)) / RATE;
    let i = 0;
    let between = 1;
    let [last, value] = [0, 0];
    this.add(at, seconds, (part) => {
      // Moves along the string by whole samples and keeps the remainder in between, which then
      // blends the last two values read.
      for (between += off; between >= 1; between--) {
        const next = (i + 1) % string.length;
        last = value;
        value = string[i]!;
        // Blending with the neighbour wears off the sharp overtones first, and 0.996 makes the
        // whole string fade with every lap.
        string[i] = (value * 0.52 + string[next]! * 0.48) * 0.996;
        i = next;
      }
      return (last + (value - last) * between) * loud * Math.min(1, part * seconds * 400, (1 - part) * 5);
    });
  }

  /** Air: the brighter, the sharper. */
  noise(at: number, seconds: number, loud = 0.5, bright = 0.5, swell = 0) {
    const dice = new Dice(`noise ${at} ${seconds}`);
    let low = 0;
    this.add(at, seconds, (part) => {
      // Follows the random value by a share of the distance: a small bright smooths it to a
      // rumble, and 1 would leave it raw.
      low += (dice.between(-1, 1) - low) * bright;
      // Rises in a straight line until swell, then falls by a square. With swell 0 the first
      // branch is not taken, so nothing is divided by 0.
      const shape = part < swell ? part / swell : ((1 - part) / (1 - swell)) ** 2;
      return low * loud * shape;
    });
  }

  drum(at: number, loud = 0.7) {
    this.tone(at, 0.35, 130, 45, loud, sine);
    this.noise(at, 0.05, loud * 0.4, 0.3);
  }

  private add(at: number, seconds: number, value: (part: number) => number) {
    const from = Math.round(at * RATE);
    const count = Math.round(seconds * RATE);
    const { length } = this.samples;
    // Calls value once for every sample and in order, which the callers need, because their
    // closures carry phase, filter or string from one call to the next.
    for (let i = 0; i < count; i++) {
      const place = from + i;
      // An effect drops what runs past its end; a loop goes on to the modulo below and adds the
      // rest to its beginning, so a note on the last beat rings over the seam.
      if (place >= length && !this.loops) return;
      this.samples[place % length]! += value(i / count);
    }
  }
}

function effect(seconds: number, play: (track: Track) => void): Track {
  const track = new Track(seconds);
  play(track);
  return track;
}

/** A melody that wanders up and down the scale over slow low strings. */
function music(name: string, beat: number, loud: number, drums: boolean): Track {
  const dice = new Dice(name);
  const beats = 32;
  const track = new Track(beats * beat, true);
  let step = 5;
  // A walk of 16 steps held between 2 and 10, played twice over the 32 beats. It draws from the
  // same dice as the chances below, so one draw more or less here changes the rest of the melody.
  const theme = Array.from({ length: 16 }, () => (step = Math.max(2, Math.min(10, step + dice.pick([-2, -1, -1, 1, 1, 2])))));
  for (let i = 0; i < beats; i++) {
    const bar = Math.floor(i / 4);
    // Low notes open each bar of four beats. The second row, two beats later, is two steps higher
    // throughout.
    if (i % 4 === 0) track.pluck(i * beat, pitch([0, 3, 1, 2, 0, 3, 2, 0][bar]! - 5), loud, 3);
    if (i % 4 === 2) track.pluck(i * beat, pitch([2, 5, 3, 4, 2, 5, 4, 2][bar]! - 5), loud * 0.6, 2);
    // The last beat of every eight rests. Dice are thrown for odd beats only, because the even
    // ones play anyway.
    if (i % 8 !== 7 && (i % 2 === 0 || dice.chance(0.45))) track.pluck(i * beat, pitch(theme[i % 16]!), loud * 0.9, 2);
    if (dice.chance(0.2)) track.pluck((i + 0.5) * beat, pitch(theme[i % 16]! + 1), loud * 0.5, 1.2);
    if (drums) {
      if (i % 2 === 0) track.drum(i * beat, loud * (i % 4 ? 0.7 : 1.1));
      track.noise((i + 0.5) * beat, 0.06, loud * 0.35, 0.9);
    }
  }
  return track;
}

/** What each power sounds like, from a time on. */
const powers: Readonly<Record<string, (track: Track, at: number, loud: number) => void>> = {
  // A power may start at any time in a track, as rage uses it twice. The longest, light, ends 0.78
  // seconds after its start, which still fits the 0.8 of a skill and the 1.3 of rage, where the
  // second one begins at 0.52.
  wave(t, at, loud) {
    t.noise(at, 0.7, loud * 1.3, 0.12, 0.45);
    [420, 560, 720].forEach((hertz, i) => t.tone(at + 0.16 + i * 0.09, 0.14, hertz, hertz * 1.7, loud * 0.3, sine));
  },
  fire(t, at, loud) {
    t.noise(at, 0.6, loud * 1.1, 0.22, 0.2);
    [0, 0.07, 0.11, 0.2, 0.26, 0.37].forEach((later) => t.noise(at + 0.08 + later, 0.03, loud * 0.8, 0.9));
  },
  gale(t, at, loud) {
    t.noise(at, 0.6, loud * 0.9, 0.4, 0.6);
    t.tone(at, 0.5, 680, 1320, loud * 0.22, sine);
    t.tone(at + 0.12, 0.4, 900, 1700, loud * 0.14, sine);
  },
  rock(t, at, loud) {
    [0, 0.09, 0.21].forEach((later, i) => t.drum(at + later, loud * (1 - i * 0.22)));
    t.noise(at, 0.55, loud * 1.4, 0.07);
  },
  light(t, at, loud) {
    [10, 12, 14, 17].forEach((step, i) => t.tone(at + i * 0.06, 0.6, pitch(step), undefined, loud * 0.3));
  },
  dark(t, at, loud) {
    t.tone(at, 0.6, 210, 62, loud * 0.6);
    // Begins 12 hertz above the tone before it and ends 4 below, so the two beat against each
    // other.
    t.tone(at, 0.6, 222, 58, loud * 0.5);
    t.noise(at, 0.5, loud * 0.7, 0.1, 0.85);
  },
};
/**
 * Takes the ending after an underscore, so skill_fire gives fire. A name without one, or with one
 * not listed, gets gale.
 */
const powerIn = (name: string) => powers[/_(\w+)$/.exec(name)?.[1] ?? ''] ?? powers.gale!;

/**
 * Order matters, as the first match wins. Narrow patterns stand before wide ones: battle music
 * before other bg names, hit_hard before hit, and back before ack, which it contains.
 */
const sounds: readonly (readonly [RegExp, (name: string) => Track])[] = [
  [/bg\w*_(battle|boss|fight)/, (name) => music(name, 0.3, 0.3, true)],
  [/bg_fair/, (name) => music(name, 0.36, 0.28, true)],
  [/bg\w*_/, (name) => music(name, 0.5, 0.28, false)],
  [/tap|click/, () => effect(0.12, (t) => (t.tone(0, 0.1, 900, 620, 0.4), t.noise(0, 0.015, 0.3, 0.6)))],
  [/tab/, () => effect(0.12, (t) => t.tone(0, 0.11, 620, 840, 0.35))],
  [/back|close/, () => effect(0.2, (t) => (t.tone(0, 0.1, 700, 520, 0.35), t.tone(0.06, 0.13, 520, 390, 0.3)))],
  [/open/, () => effect(0.28, (t) => (t.noise(0, 0.22, 0.25, 0.25, 0.5), t.tone(0.04, 0.2, 440, 660, 0.25)))],
  [/level|upgrade|win/, () => effect(1.5, (t) => [5, 7, 8, 10].forEach((step, i) => (t.tone(i * 0.11, 0.9, pitch(step), undefined, 0.24), t.pluck(i * 0.11, pitch(step), 0.25))))],
  [/lose/, () => effect(1.6, (t) => [7, 5, 4, 2].forEach((step, i) => t.tone(i * 0.24, 0.9, pitch(step - 2), undefined, 0.26)))],
  [/reward|coin|draw/, () => effect(0.9, (t) => [8, 10, 12].forEach((step, i) => t.tone(i * 0.07, 0.6, pitch(step), undefined, 0.26)))],
  [/rage|big/, (name) => effect(1.3, (t) => (powerIn(name)(t, 0, 0.3), t.tone(0, 0.5, 120, 480, 0.2), t.drum(0.5, 0.9), t.noise(0.5, 0.3, 0.4, 0.5), powerIn(name)(t, 0.52, 0.6)))],
  [/skill/, (name) => effect(0.8, (t) => (powerIn(name)(t, 0, 0.55), t.noise(0.3, 0.2, 0.3, 0.3)))],
  [/effect_start/, () => effect(1.6, (t) => (t.drum(0, 0.8), t.drum(0.22, 0.8), t.drum(0.44, 1), [262, 393, 590, 1047].forEach((hertz) => t.tone(0.44, 1.1, hertz, hertz * 0.985, 0.17))))],
  [/effect_count/, () => effect(0.3, (t) => (t.drum(0, 0.5), t.tone(0, 0.25, 660, undefined, 0.3)))],
  [/hit_shield/, () => effect(0.5, (t) => (t.noise(0, 0.03, 0.3, 0.8), [1180, 1770, 2640].forEach((hertz, i) => t.tone(0, 0.45 - i * 0.1, hertz, undefined, 0.16 / (i + 1), sine))))],
  [/hit_hard/, () => effect(0.4, (t) => (t.drum(0, 0.8), t.noise(0, 0.06, 0.6, 0.9), t.noise(0.04, 0.22, 0.35, 0.35), t.tone(0, 0.12, 520, 120, 0.3)))],
  [/hit_fall/, () => effect(0.6, (t) => (t.tone(0, 0.3, 260, 90, 0.3), t.drum(0.24, 0.7), t.noise(0.24, 0.2, 0.35, 0.2)))],
  [/effect_pop/, () => effect(0.3, (t) => (t.tone(0, 0.05, 420, 1500, 0.35, sine), t.tone(0.03, 0.24, pitch(12), undefined, 0.24), t.pluck(0.02, pitch(12), 0.2)))],
  [/effect_blast/, () => effect(0.9, (t) => (t.drum(0, 1), t.noise(0, 0.5, 0.8, 0.2), t.noise(0.02, 0.08, 0.6, 0.9), t.tone(0, 0.6, 160, 38, 0.5)))],
  [/effect_hit/, () => effect(0.16, (t) => (t.tone(0, 0.12, 170, 70, 0.45, sine), t.noise(0, 0.05, 0.35, 0.6)))],
  [/ack_sword/, () => effect(0.32, (t) => (t.noise(0, 0.14, 0.4, 0.8, 0.7), [1900, 2870].forEach((hertz) => t.tone(0.1, 0.2, hertz, undefined, 0.1, sine)), t.noise(0.1, 0.08, 0.4, 0.6)))],
  [/ack_shield/, () => effect(0.4, (t) => (t.drum(0.06, 0.8), [520, 790].forEach((hertz) => t.tone(0.06, 0.3, hertz, undefined, 0.15)), t.noise(0.06, 0.1, 0.4, 0.3)))],
  [/ack_(staff|charm)/, () => effect(0.4, (t) => (t.tone(0, 0.26, 380, 980, 0.26), t.noise(0.04, 0.26, 0.25, 0.5, 0.5)))],
  [/ack|hit|fight/, () => effect(0.35, (t) => (t.noise(0, 0.12, 0.4, 0.7, 0.7), t.drum(0.08, 0.6), t.noise(0.08, 0.12, 0.6, 0.5)))],
];

/** A short sound or a loop for a name, as the bytes of a WAV file; always the same for the same name. */
export function drawSound(name: string): Uint8Array {
  // Voices skip the table, so that a word such as win inside a voice's name does not pick an
  // effect.
  const isVoice = /\bhv_/.test(name);
  const known = isVoice ? undefined : sounds.find(([word]) => word.test(name));
  // Voices, and what has no sound of its own, get a little call in their own pitch.
  const step = new Dice(name).upTo(6) + 3;
  const track = known?.[1](name) ?? effect(0.6, (t) => (t.tone(0, 0.3, pitch(step), pitch(step + 1), 0.3), t.tone(0.16, 0.4, pitch(step + 2), undefined, 0.26)));
  return wave(track.samples);
}

/** A sample in eight bits, soft ones finer than loud ones. Browsers know it as µ-law. */
function packed(value: number): number {
  // The added 132 makes size at least 132, so power runs from 0 to 7, and the cap keeps the sum at
  // 32767. For 1000, size is 1132, power 3 and the four fine bits 1, which gives 49 and, inverted,
  // 206. Silence becomes 255.
  const size = Math.min(32635, Math.abs(value)) + 132, power = 24 - Math.clz32(size);
  return ~((value < 0 ? 128 : 0) | (power << 4) | ((size >> (power + 3)) & 15)) & 255;
}

function wave(samples: Float32Array): Uint8Array {
  const bytes = Buffer.alloc(44 + samples.length);
  bytes.write('RIFF', 0);
  bytes.writeUInt32LE(bytes.length - 8, 4);
  bytes.write('WAVEfmt ', 8);
  bytes.writeUInt32LE(16, 16);
  // Format 7 is µ-law. With one channel and one byte a sample, the bytes per second below equal
  // RATE.
  bytes.writeUInt16LE(7, 20);
  bytes.writeUInt16LE(1, 22);
  bytes.writeUInt32LE(RATE, 24);
  bytes.writeUInt32LE(RATE, 28);
  bytes.writeUInt16LE(1, 32);
  bytes.writeUInt16LE(8, 34);
  bytes.write('data', 36);
  bytes.writeUInt32LE(samples.length, 40);
  // Overlapping sounds may add up beyond 1; tanh bends them back instead of clipping. A sum of 0.5
  // becomes 14788 and a sum of 2 becomes 30849.
  samples.forEach((value, i) => (bytes[44 + i] = packed(Math.round(Math.tanh(value) * 32000))));
  return bytes;
}
