export interface Point {
  x: number;
  y: number;
}

export interface Area extends Point {
  width: number;
  height: number;
}

export type Align = 'start' | 'middle' | 'end';

/** Four rows of five: what each of red, green, blue and alpha becomes; the fifth column adds 0 to 255. */
export type ColourMatrix = readonly number[];
