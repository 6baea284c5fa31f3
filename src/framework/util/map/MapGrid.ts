/** Where one can walk. `x` counts columns, `y` rows downwards; the flags lie column by column. */
export class MapGrid {
  static readonly WALKABLE = 1;
  static readonly HIDDEN = 2;

  /** Pixels of a cell's side. */
  gridSize = 64;
  protected flags: number[] = [];
  private rows = 0;
  private cols = 0;

  get numRows(): number {
    return this.rows;
  }

  get numCols(): number {
    return this.cols;
  }

  initGrid(rows: number, cols: number, flags: readonly number[]): void {
    this.rows = rows;
    this.cols = cols;
    this.flags = flags.slice();
  }

  validGrid(x: number, y: number): boolean {
    return x >= 0 && x < this.cols && y >= 0 && y < this.rows;
  }

  isWalkable(x: number, y: number): boolean {
    return this.checkFlag(x, y, MapGrid.WALKABLE);
  }

  isHidden(x: number, y: number): boolean {
    return this.checkFlag(x, y, MapGrid.HIDDEN);
  }

  /** Has the cell any of these flags? */
  checkFlag(x: number, y: number, mask: number): boolean {
    return this.validGrid(x, y) && (this.flags[x * this.rows + y]! & mask) !== 0;
  }
}
