import { type Picture, Tween, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { bringPictures, inPatience } from '../../framework/view/bringPictures';
import { flyCopy } from '../../ui/item/flyCopy';
import { placeOf, TILES } from './board';
import type { DungeonFloorMapView } from './DungeonFloorMapView';
import type { DungeonFloorObj } from './DungeonFloorObj';
import { TileState } from './DungeonFloorTileVo';

/** What the keeper of the dungeon does when its boss has fallen, and when he has won. */
export const DFRoleActionName = { fail: 'behit', win: 'attack' } as const;
export type DFRoleAction = (typeof DFRoleActionName)[keyof typeof DFRoleActionName];

const KEEPER = { dbName: '5005', aniName: STAND };
const SHAPES = ['dungeon_tile_open_png', 'dungeon_tile_shut_png', 'dungeon_portal_png'];
const CLOUDS = 500;
/** From one tile to its neighbour, and until the last one lies. */
const STEP = 45;
const LIE = 260;
const LIFT = 700;
const SWEEP = 520;
const SHOWN = 260;

/** How far a tile lies from another one. */
function steps(from: number, to: number): number {
  const one = placeOf(from), other = placeOf(to);
  return Math.max(Math.abs(one.row - other.row), Math.abs(one.col - other.col));
}

const MIDDLE = 13;

/** What moves on the board. Whoever waits for an end hears of it, also when an animation is missing. */
export class DungeonFloorMapEffectCtrl {
  private keeper: BaseUIEntity | null = null;
  private readonly moved = new Set<Visual>();

  constructor(private readonly view: DungeonFloorMapView) {}

  private get board() {
    return this.view.ui.board;
  }

  close(): void {
    for (const part of this.moved) Tween.stop(part);
    this.moved.clear();
    this.keeper?.release();
    this.keeper = null;
  }

  private move<T extends Visual>(part: T) {
    this.moved.add(part);
    Tween.stop(part);
    return Tween.of<Visual>(part);
  }

  /** Clouds cover the screen until the board is there, and then part. */
  playCloudEffect(effect: 'effect2' | 'effect3'): void {
    const { grpClouds, imgCloud0, imgCloud1, imgCloud2 } = this.view.ui, isPart = effect === 'effect3';
    const clouds: readonly (readonly [Picture, number])[] = [[imgCloud0, -500], [imgCloud1, 500], [imgCloud2, -500]];
    Object.assign(grpClouds, { visible: true, alpha: 1 });
    for (const [cloud, far] of clouds) {
      if (isPart) this.move(cloud).to({ offsetX: far }, CLOUDS, 'sineIn');
      else cloud.offsetX = 0;
    }
    if (isPart) this.move(grpClouds).to({ alpha: 0 }, CLOUDS, 'sineIn').call(() => (grpClouds.visible = false));
  }

  preloadEnterEffect(ready: () => void): void {
    void inPatience(bringPictures(SHAPES)).then(() => this.view.stage && ready());
  }

  /** A new floor: its tiles come from the middle, then the monsters, then all else. */
  playEnterEffect(): void {
    const { view, board } = this, last = STEP * steps(1, MIDDLE) + LIE;
    view.drawFloor();
    for (const no of TILES) {
      const tile = board.tileOf(no);
      this.move(tile).set({ alpha: 0, offsetY: 40 }).wait(STEP * steps(no, MIDDLE)).to({ alpha: 1, offsetY: 0 }, LIE, 'sineOut');
    }
    for (const monster of board.monsters) {
      monster.setVis(false);
      const wait = last + STEP * 3 * (monster.monsterSeq - 1);
      this.move(monster).wait(wait).call(() => monster.updateMonsterView()).set({ offsetY: -50 }).to({ offsetY: 0 }, LIE, 'backOut');
    }
    this.playDisplayTween();
  }

  /** What stands around the board comes into sight. */
  playDisplayTween(): void {
    for (const part of this.view.around) this.move(part).to({ alpha: 1 }, SHOWN);
  }

  playGridEffect(): void {
    this.move(this.board.ui.imgGrid).to({ alpha: 1 }, SHOWN);
  }

  initRoleEffect(): void {
    this.keeper ??= createDB(KEEPER, 0, 0, this.board.ui.grpRole, -0.4, 0.4);
  }

  playRoleEffect(action: DFRoleAction, times: number): void {
    const { keeper } = this;
    if (!keeper?.isReady) return;
    keeper.play(action, times);
    const { grpRole } = this.board.ui;
    this.move(grpRole).wait(keeper.dbAni!.lengthOf(action) * times).call(() => keeper.play(KEEPER.aniName));
  }

  /** The tiles around a fallen guard open one after the other. */
  playTilesDisappear(seq: number, done: () => void): void {
    const { board } = this, from = board.monsters.find(({ monsterSeq }) => monsterSeq === seq)?.tileNo ?? MIDDLE;
    this.openTiles(from);
    this.move(board.ui.grpTiles).wait(LIFT).call(done);
  }

  private openTiles(from: number) {
    const { board } = this, shut = board.mapDatas.filter(({ tileState }) => tileState === TileState.SHUT);
    board.updateTiles();
    for (const { tileNo, tileState } of shut) if (tileState === TileState.OPEN) board.tileOf(tileNo).lift(STEP * steps(tileNo, from));
  }

  /** All monsters are driven away at once. */
  playSweepEffect(done: () => void): void {
    for (const monster of this.board.monsters) monster.playHurtEffect();
    this.openTiles(MIDDLE);
    this.move(this.board.ui.grpTiles).wait(SWEEP).call(done);
  }

  /** A thing flies to where the player keeps it. */
  playBuffStarEff(object: DungeonFloorObj, target: Visual): void {
    flyCopy(object, target, undefined, { curved: true });
  }
}
