export const TILE = 60;

/** What stands in the rows of a level. */
export const Sign = { GROUND: '#', PLANK: '=', SPIKES: '^', KEY: 'k', DOOR: 'D', PLAYER: 'P', FOE: 'm' } as const;

/** The ground of a level: what is solid, and where things stand. */
export class CLMap {
  readonly columns: number;
  readonly lines: number;
  readonly width: number;
  readonly height: number;

  constructor(private readonly rows: readonly string[]) {
    this.columns = Math.max(...rows.map(({ length }) => length));
    this.lines = rows.length;
    this.width = this.columns * TILE;
    this.height = this.lines * TILE;
  }

  at(column: number, line: number): string {
    return this.rows[line]?.[column] ?? ' ';
  }

  isGround(column: number, line: number): boolean {
    return this.at(column, line) === Sign.GROUND;
  }

  /** Can one stand on it? */
  carries(column: number, line: number): boolean {
    const sign = this.at(column, line);
    return sign === Sign.GROUND || sign === Sign.PLANK;
  }

  /** The feet of all that stand there: the middle of the lower edge of their tiles. */
  find(sign: string): { x: number; y: number }[] {
    return this.rows.flatMap((row, line) =>
      [...row].flatMap((one, column) => (one === sign ? [{ x: (column + 0.5) * TILE, y: (line + 1) * TILE }] : [])));
  }
}
