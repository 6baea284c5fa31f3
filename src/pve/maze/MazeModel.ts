import type { maze } from '../../../build/types/messages';
import type { MazeChapter, MazePass } from '../../../build/types/tables';
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { CellType, MAZE_FIGHT, MazeTypeInfoKey, type PassInfo } from './MazeConst';

/** What a treasure is worth among the qualities of things: blue, purple, orange. */
const QUALITIES = [2, 4, 6];

/** The way through the maze: the room, and what the party has gathered. */
export class MazeModel extends BaseModel {
  /** As the server has told it last. */
  mainTemp: maze.S2c_maze_Chapter | null = null;
  /** The cell that the player looks at. */
  currentPassId = 0;
  /** Who can be hired at that cell. */
  offer: readonly HeroItemInfo[] = [];
  /** A battle has ended since. */
  isOld = false;

  override init(): void {
    this.mainTemp = null;
  }

  override onInitAssociatedRP(): void {
    this.associated(this.fightEnded, ...FightModel.ins().on('EVENT_FIGHT_RESULT'));
  }

  setChapter(reply: maze.S2c_maze_Chapter): void {
    this.mainTemp = reply;
    this.isOld = false;
    this.dispatch('CHAPTER');
  }

  setStarReward(starReward: readonly number[] = []): void {
    if (this.mainTemp) this.mainTemp.starReward = [...starReward];
    this.dispatch('STARREWARDBACK');
  }

  setOffer({ offer = [] }: Partial<maze.S2c_maze_Hire>): void {
    this.offer = offer.map((hero) => HeroItemInfo.trans2Struct(hero, undefined, 1));
    this.dispatch('OFFER');
  }

  private fightEnded(fid: string) {
    if (FightModel.ins().getFightResult(MAZE_FIGHT)?.fid === fid) this.isOld = true;
  }

  // The way

  get chapterId(): number {
    return this.mainTemp?.chapterId ?? 0;
  }

  get chapter(): MazeChapter | undefined {
    return Conf.MazeChapter[this.chapterId];
  }

  /** The cell that the party has reached. */
  get passId(): number {
    return this.mainTemp?.passId ?? 0;
  }

  /** The treasures to choose from, and where they lie. */
  get buffPool(): { passId: number; buff: readonly number[] } {
    const { passId = 0, buff = [] } = this.mainTemp?.buffPool ?? {};
    return { passId, buff };
  }

  /** Are rewards doubled? */
  get limitIsOpen(): boolean {
    return !!this.mainTemp?.isHard;
  }

  /** The cells of the room, in the order in which the party meets them. */
  get passes(): MazePass[] {
    const { chapterId, mainTemp } = this, rows: MazePass[] = Object.values(Conf.MazePass[chapterId] ?? {});
    return rows.filter(({ Room }) => Room === mainTemp?.roomId);
  }

  /** Those that the player can turn to now: his treasure, and once he has chosen it all up to the next enemy. */
  get openPasses(): MazePass[] {
    const { passes, passId, buffPool } = this;
    if (buffPool.buff.length) return passes.filter(({ PassId }) => PassId === buffPool.passId);
    const ahead = passes.filter(({ PassId }) => PassId > passId);
    return ahead.slice(0, ahead.findIndex(({ Type }) => Type >= CellType.BOSS) + 1);
  }

  /** Nobody stands between the party and the door. */
  get isCleared(): boolean {
    return !this.buffPool.buff.length && this.passes.every(({ PassId }) => PassId <= this.passId);
  }

  /** Who stands on a cell, as the fight window shows him. */
  getBattle(passId: number): maze.Cell | undefined {
    return this.mainTemp?.cells?.find((cell) => cell.passId === passId);
  }

  /** What is known of a cell; without an entry there is nothing on it any more. */
  infoOf({ PassId, Type }: MazePass): PassInfo {
    const cell = this.getBattle(PassId);
    if (!cell || (cell.isDone && Type !== CellType.MERCENARIES)) return {};
    return { [MazeTypeInfoKey[Type]!]: cell };
  }

  // Treasures

  findRare(id: number): number {
    return Conf.ExtraSkillData[id]?.Rare ?? 1;
  }

  getBuffColor(rare: number): number {
    return QUALITIES[rare - 1] ?? QUALITIES[0]!;
  }

  getColorByQuality(quality: number): number {
    return ColorUtil.getColorByQuality(quality);
  }
}
