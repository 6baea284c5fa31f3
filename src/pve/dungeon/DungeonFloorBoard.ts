/*
 * Lays out the tiles of a floor and puts monsters and drops on them. Monster objects are made
 * once, when the view is built, while drop objects come and go as updateDropItems compares the
 * model with its map by tile. updateTiles reads that map, so it has to run after the drops have
 * changed for the tiles to match them. Taps go to two callbacks that the owner can replace.
 */
import { type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseView } from '../../framework/view/BaseView';
import { full } from '../../ui/kit/look';
import { monsterPos, placeOf, TILE, tileAt, TILES } from './board';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorModel } from './DungeonFloorModel';
import { DungeonFloorObj } from './DungeonFloorObj';
import type { DungeonFloorTile } from './DungeonFloorTile';
import { DungeonFloorTileVo, TileState } from './DungeonFloorTileVo';

const { width, height, gap } = TILE;
/**
 * Five tiles have four gaps between them: a width of 100 and a gap of 4 would give 516.
 */
const SIZE = { width: 5 * width + 4 * gap, height: 5 * height + 4 * gap };

/**
 * The part names carry the tile number, by which tileOf finds them again. Rows and columns count
 * from 1, so the first of each lies at 0.
 */
const tiles: object = Object.fromEntries(TILES.map((no) => {
  const { row, col } = placeOf(no);
  return [`tile${no}`, { is: 'DungeonFloorTile', x: (col - 1) * (width + gap), y: (row - 1) * (height + gap) }];
}));

const skin = {
  self: { is: 'Self', ...SIZE },
  imgGrid: { is: 'Picture', left: -18, right: -18, top: -18, bottom: -22, alpha: 0 },
  grpTiles: { is: 'Group', ...full, parts: tiles as {} },
  grpRole: { is: 'Group', x: SIZE.width - 70, y: -8, width: 0, height: 0, childrenTouchable: false },
  grpObjs: { is: 'Group', ...full, byDepth: true },
  /** Keeps touches away while something moves. */
  rectDisClick: { is: 'Plate', ...full, alpha: 0, visible: false, touchable: true },
} satisfies Parts;

type Tapped = (object: DungeonFloorObj) => void;

/** The tiles of a floor, with its monsters and what lies there. */
export class DungeonFloorBoard extends BaseView<typeof skin> {
  static override skin: object = skin;
  readonly mapDatas = TILES.map((no) => new DungeonFloorTileVo(no));
  /** They stay for as long as the board, also where nobody stands any more. */
  readonly monsters: DungeonFloorObj[] = [];
  /** By tile. */
  readonly objItemDic = new Map<number, DungeonFloorObj>();
  /**
   * Looked up at the moment of the tap, so the owner may set them after the board is built.
   */
  monsterTapped: Tapped = () => {};
  dropTapped: Tapped = () => {};

  protected override built(): void {
    // Keys of an object are text; the plus turns them into numbers, which isBoss needs for its
    // strict comparison.
    for (const [seq, place] of Object.entries(monsterPos)) {
      const object = this.put(new DungeonFloorObj(tileAt(place)));
      object.name = `${seq}_monster`;
      object.isBoss = DungeonFloorConfHelp.isBoss(+seq);
      object.setMonsterSeq(+seq);
      object.setClickEvent(() => this.monsterTapped(object));
      this.monsters.push(object);
    }
  }

  /**
   * The number must be one of TILES, since only those have a part.
   */
  tileOf(no: number): DungeonFloorTile {
    return this.part<DungeonFloorTile>(`tile${no}`)!;
  }

  /** Hidden at first. */
  private put(object: DungeonFloorObj): DungeonFloorObj {
    const { x, y } = this.tileOf(object.tileNo);
    object.setVis(false);
    // The row serves as depth, so the order in grpObjs follows the board and not the time at which
    // something was added.
    return this.ui.grpObjs.add(Object.assign(object, { x, y, depth: placeOf(object.tileNo).row }));
  }

  // Tiles

  /** A tile is open where somebody or something is, and around guards who have fallen. */
  isOpenTile(no: number): boolean {
    // The list of monsters keeps the fallen too, so their own tiles stay open.
    if (this.objItemDic.has(no) || this.monsters.some(({ tileNo }) => tileNo === no)) return true;
    const { row, col } = placeOf(no), standing = DungeonFloorModel.ins().baseInfo?.monsters ?? [];
    // Both ends of a range belong to it: rows 1 to 2 and columns 1 to 2 open four tiles once that
    // guard is missing from the model. Without board info nobody stands, and all the ranges are
    // open.
    return Conf.DungeonCnf.MonsterAroundTiles.some(({ seq, rows: [top, bottom], cols: [left, right] }) => {
      return row >= top && row <= bottom && col >= left && col <= right && !standing.some((one) => one.seq === seq);
    });
  }

  updateTiles(hidesTop = false): void {
    for (const data of this.mapDatas) {
      const tile = this.tileOf(data.tileNo);
      data.tileState = this.isOpenTile(data.tileNo) ? TileState.OPEN : TileState.SHUT;
      tile.data = data;
      if (hidesTop) tile.hideTop();
    }
  }

  // Who and what is there

  updateMonsters(shows: boolean): void {
    for (const monster of this.monsters) monster.updateMonsterView(shows);
  }

  /** `taken` hears of what the player has now. New things are to be seen at once where the flag says so. */
  updateDropItems(shows: boolean, taken: Tapped): void {
    // Without board info this map is empty, and the loop below removes all the old drops.
    const drops = new Map(DungeonFloorModel.ins().baseInfo?.dropItems.map((drop) => [drop.pos, drop]));
    for (const [pos, object] of this.objItemDic) {
      if (drops.has(pos)) continue;
      // The callback runs before the removal, so it can still use the object on its tile. Hidden
      // things go without it.
      if (object.visible) taken(object);
      this.deleteDrop(pos);
    }
    for (const [pos, drop] of drops) {
      // Where a tile already has an object, it is used again and just gets the new drop. A new one
      // starts hidden and stays so unless the flag is set.
      const object = this.objItemDic.get(pos) ?? this.makeDrop(pos);
      if (shows) object.setVis(true);
      object.setDropItem(drop);
    }
  }

  clearDrops(): void {
    for (const pos of [...this.objItemDic.keys()]) this.deleteDrop(pos);
  }

  private makeDrop(pos: number) {
    const object = this.put(new DungeonFloorObj(pos));
    object.setClickEvent(() => this.dropTapped(object));
    this.objItemDic.set(pos, object);
    return object;
  }

  private deleteDrop(pos: number) {
    this.objItemDic.get(pos)?.removeSelf();
    this.objItemDic.delete(pos);
  }
}
