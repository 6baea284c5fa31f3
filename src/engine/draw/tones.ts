import type { ColourMatrix } from '../display/geometry';

/** Grey as the eye weighs it, a little darker than the colours were. */
export const GREY: ColourMatrix = [0.3, 0.6, 0, 0, 0, 0.3, 0.6, 0, 0, 0, 0.3, 0.6, 0, 0, 0, 0, 0, 0, 1, 0];

/** How many tones the graphics card knows at once, the plain one included. */
export const TONES = 32;

/** What colours become: all matrices that apply to a visual, as one. */
export interface Tone {
  /** Its place in the table. 0 is free for what keeps its colours. */
  readonly index: number;
  readonly matrix: ColourMatrix;
  readonly key: string;
  /** How many visuals have it. */
  uses: number;
}

/** The first matrix applies first. */
export function joined(first: ColourMatrix, second: ColourMatrix): ColourMatrix {
  const out: number[] = [];
  for (let row = 0; row < 20; row += 5) {
    for (let column = 0; column < 5; column++) {
      let sum = column === 4 ? second[row + 4]! : 0;
      for (let k = 0; k < 4; k++) sum += second[row + k]! * first[k * 5 + column]!;
      out.push(sum);
    }
  }
  return out;
}

/** The tones that are in use, as the graphics card reads them: for each the four rows, then what is added. */
export class ToneTable {
  readonly values = new Float32Array(TONES * 20);
  /** Counts the changes. */
  version = 0;
  private readonly byKey = new Map<string, Tone>();
  private readonly free = Array.from({ length: TONES - 1 }, (_, i) => TONES - 1 - i);

  /** The tone of something in a surrounding of another tone; undefined when there is no room for it. */
  take(around: Tone | null, greyed: boolean, matrices: readonly ColourMatrix[] | null): Tone | null | undefined {
    if (!greyed && !matrices) {
      if (around) around.uses++;
      return around;
    }
    let matrix: ColourMatrix | null = null;
    for (const own of matrices ?? []) matrix = matrix ? joined(matrix, own) : own;
    if (greyed) matrix = matrix ? joined(matrix, GREY) : GREY;
    if (around) matrix = joined(matrix!, around.matrix);
    return this.find(matrix!);
  }

  give(tone: Tone | null) {
    if (!tone || --tone.uses > 0) return;
    this.byKey.delete(tone.key);
    this.free.push(tone.index);
  }

  private find(matrix: ColourMatrix): Tone | undefined {
    const key = matrix.join();
    let tone = this.byKey.get(key);
    if (!tone) {
      const index = this.free.pop();
      if (index === undefined) return undefined;
      tone = { index, matrix, key, uses: 0 };
      this.byKey.set(key, tone);
      this.write(tone);
    }
    tone.uses++;
    return tone;
  }

  private write({ index, matrix }: Tone) {
    for (let row = 0; row < 4; row++) {
      for (let column = 0; column < 4; column++) this.values[index * 20 + row * 4 + column] = matrix[row * 5 + column]!;
      this.values[index * 20 + 16 + row] = matrix[row * 5 + 4]! / 255;
    }
    this.version++;
  }
}
