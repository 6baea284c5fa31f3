export const TileState = { SHUT: 0, OPEN: 1 } as const;

/** A tile of the board. */
export class DungeonFloorTileVo {
  tileState: number = TileState.SHUT;

  /** 1 to 25, row by row. */
  constructor(readonly tileNo: number) {}
}
