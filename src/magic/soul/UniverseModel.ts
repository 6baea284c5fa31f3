import type { god_soul, hero, search_star } from '../../../build/types/messages';
import type { GodPlateUpGrade } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { Func } from '../../gate/Func';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { ItemKind } from '../../records/itemKinds';
import {
  type Disk, ELEMENTS, gradeOf, isLineLit, openRings, type Placed, type RingState, ringState, type Spent, spentOnPiece, spentOnPlate,
} from './disk';
import { subKindOfType, typeOfSubKind, UniverRedType } from './elements';

/** The red points of soul disks among those of heroes. */
const RED = 11;
/** The system whose red point says that the star domain has a free draw. */
const STAR_DOMAIN = 32402;

type Rewards = readonly PropItemInfo[];
type Costs = Pick<GodPlateUpGrade, 'NeedItem' | 'Virtual'>;

/** What lies in the bag, looked through once for all heroes. */
interface Pieces {
  all: readonly BagItemInfo[];
  wornBy: ReadonlyMap<string, BagItemInfo[]>;
  /** The score of the best piece that nobody wears. */
  best: number;
}

/** Knows the soul disks of heroes, and the star domain that their pieces come from. */
export class UniverseModel extends BaseModel {
  /** The place that the player has tapped last: there a piece is put on. */
  recordPos = 0;
  readonly typeNum = ELEMENTS;
  /** By piece that a hero of the line-up wears: can it be strengthened? Is there a better one? */
  canUpRpMap: Record<number, true> = {};
  repleaceRpMap: Record<number, true> = {};
  /** What the last draws in the star domain have brought. */
  rinfo: readonly search_star.FoundSoul[] = [];
  ui_data: Partial<search_star.S2c_search_star_ui> | null = null;

  // What the server answers

  @post
  showGetReward(rewards: Rewards) {
    show(rewards);
  }

  @post
  showResetReward(rewards: Rewards) {
    show(rewards);
  }

  /** The rarities that the player has chosen to melt at one press. */
  @post
  setSelectRare(rares: readonly number[]) {
    return rares;
  }

  /** What a hero wears has changed; `$arg` is what came back for it. */
  @post
  godsoulOff({ $arg }: { $arg?: Rewards }) {
    show($arg);
  }

  @post
  godsoulWear({ pos }: god_soul.S2c_god_soul_Wear) {
    return pos;
  }

  @post
  coreRotate({ heroId, cinfo = [] }: Partial<god_soul.S2c_core_rotate>) {
    const core = HeroModel.ins().heroInfo[heroId ?? 0]?.core_godsoul_info;
    for (const { pos, kind } of cinfo) {
      const slot = core?.pinfo?.find((one) => one.pos === pos);
      if (slot) slot.kind = kind;
    }
  }

  @post
  coreSuit({ heroId, core_godsoul_info }: god_soul.S2c_core_suit) {
    this.setCore(heroId, core_godsoul_info);
  }

  /** The core itself has come before. */
  @post
  coreUpRare() {}

  @post
  changeCoreGodSoulInfoPush({ hero_id, core_godsoul_info }: hero.S2c_ChangeCoreGodSoulInfo) {
    this.setCore(hero_id, core_godsoul_info);
  }

  @post
  changeGodSoulGradeInfoPush({ hero_id, godsoul_grade_info = [] }: Partial<hero.S2c_ChangeGodSoulGradeInfo>) {
    const hero = HeroModel.ins().heroInfo[hero_id ?? 0];
    if (hero) hero.godsoul_grade_info = godsoul_grade_info;
  }

  @post
  searchstarMake({ rinfo = [], ui_data }: Partial<search_star.S2c_search_star_make>) {
    this.rinfo = rinfo;
    this.ui_data = ui_data ?? null;
  }

  @post
  searchstarUi(reply: Partial<search_star.S2c_search_star_ui>) {
    this.ui_data = { ...this.ui_data, ...reply };
  }

  private setCore(heroId: number, core: hero.CoreGodSoul) {
    const hero = HeroModel.ins().heroInfo[heroId];
    if (hero) hero.core_godsoul_info = core;
  }

  // What follows from the tables

  /** An element as its pictures have it, from the sub-kind of its pieces; and the other way round. */
  getEnumByType(subKind: number | string): number | undefined {
    return typeOfSubKind(Number(subKind));
  }

  getTypeByEnum(type: number): number | undefined {
    return subKindOfType(type);
  }

  /** What comes back for the levels of a piece. */
  getJadeResetProp({ ItemNo, Streng = 0 }: Pick<BagItemInfo, 'ItemNo' | 'Streng'>): PropItemInfo[] {
    return iconsOf(spentOnPiece(Conf.ItemData[ItemNo]?.Rare ?? 0, Streng));
  }

  /** What comes back for a plate. */
  getPanResetProp(grade: number): PropItemInfo[] {
    return iconsOf(spentOnPlate(grade));
  }

  judgeIsActivation<P extends Placed>(ring: number, grade: number, heroNo: number, pieces: readonly P[]): RingState<P> {
    return ringState(ring, { heroNo, grade, pieces, slots: [] });
  }

  judgeLineIsActivation(from: number, to: number, grade: number, heroNo: number, slots: Disk['slots'], pieces: readonly Placed[]): boolean {
    return isLineLit([from, to], { heroNo, grade, slots, pieces });
  }

  /** The element of the core there. */
  getHeXinPosAttr(pos: number, slots: Disk['slots']): number | undefined {
    return slots.find((slot) => slot.pos === pos)?.kind;
  }

  /** Can the player pay all that? Moneys are always gold. */
  judgeItemEnough(items: Costs['NeedItem'] = [], moneys: Costs['Virtual'] = []): boolean {
    return items.every(({ ItemNo, ItemCnt }) => ItemCnt <= this.getItemCnt(ItemNo, '')) &&
      moneys.every(({ Tag, Cnt }) => Cnt <= this.getItemCnt(Tag, 'Cash'));
  }

  /** How much the player has of an item by its number, or else of his own number of that name. */
  getItemCnt(id: number | string, attr: string): number {
    const no = Number(id);
    return Number.isNaN(no) ? Number(RoleModel.ins().getRoleInfo()[attr] ?? 0) : BagModel.ins().getGoodsNumWithOutAwake(no);
  }

  wornBy(heroId: number): BagItemInfo[] {
    return BagModel.ins().getEquipArrByHeroId(heroId, [ItemKind.SOUL]);
  }

  // Red points

  getRedByType(heroId: number, type: number): boolean {
    return HeroModel.ins().getRedPoint(RED, heroId, type);
  }

  /** By hero of the line-up, then by `UniverRedType`. */
  @post
  univerRed(): Record<number, Record<number, boolean>> {
    this.canUpRpMap = {};
    this.repleaceRpMap = {};
    const isOpen = ActivateUtils.checkIsOpen(Func.SOUL_DISKS), { HeroRare, OpenCondition } = Conf.GodSoulConf;
    const pieces = gather();
    // Until he has come far enough nothing behind his red point can be reached.
    const hasDisk = ({ config, Rare }: HeroItemInfo) => isOpen && (config?.MaxRare ?? 0) >= HeroRare && Rare >= OpenCondition.Rare;
    return Object.fromEntries(HeroModel.ins().lineUp.map((hero) => [hero.Id, hasDisk(hero) ? this.redOf(hero, pieces) : NOTHING]));
  }

  private redOf(hero: HeroItemInfo, pieces: Pieces): Record<number, boolean> {
    const worn = pieces.wornBy.get(`${hero.Id}`) ?? [];
    return {
      [UniverRedType.SHENPAN]: this.shenPanRed(gradeOf(hero)),
      [UniverRedType.SHENPO]: this.shenPoCanUpRare(hero),
      [UniverRedType.CANEQUIP]: this.shenPoCanEquip(hero, worn.length, pieces.all.length),
      [UniverRedType.CANUPEQUIP]: this.shenPoCanUpEquip(worn),
      [UniverRedType.CANREPLACE]: this.shenPoCanReplace(worn, pieces.best),
      [UniverRedType.EXPLORE]: RedPointModel.ins().getSysRP(STAR_DOMAIN),
    };
  }

  shenPanRed(grade: number): boolean {
    const { [grade]: row, [grade + 1]: next } = Conf.GodPlateUpGrade;
    return !!row && !!next && this.judgeItemEnough(row.NeedItem, row.Virtual);
  }

  shenPoCanUpRare({ HeroNo, Rare, core_godsoul_info: core, godsoul_grade_info: grades = [] }: HeroItemInfo): boolean {
    const { NextRare, Condition, NeedItem, Virtual } = Conf.CoreRare[HeroNo]?.[core?.rare ?? 0] ?? {};
    return !!NextRare && !!Condition && Rare >= Condition.HeroRare && grades.some(({ grade }) => grade >= Condition.SoulGrade) &&
      this.judgeItemEnough(NeedItem, Virtual);
  }

  /** Is a place free for which the player has pieces, worn by whomever? */
  shenPoCanEquip(hero: HeroItemInfo, worn: number, all: number): boolean {
    const places = ELEMENTS * Object.keys(openRings(hero.HeroNo, gradeOf(hero))).length;
    return worn < places && worn < all;
  }

  shenPoCanUpEquip(worn: readonly BagItemInfo[]): boolean {
    const ready = worn.filter((piece) => {
      const cost = levelOf(piece)?.Cost;
      return cost && this.judgeItemEnough([{ ItemNo: cost.ItemNo, ItemCnt: cost.Amount }]);
    });
    for (const { Id } of ready) this.canUpRpMap[Id] = true;
    return ready.length > 0;
  }

  shenPoCanReplace(worn: readonly BagItemInfo[], best: number): boolean {
    const weaker = worn.filter(({ Score = 0 }) => Score < best);
    for (const { Id } of weaker) this.repleaceRpMap[Id] = true;
    return weaker.length > 0;
  }
}

const NOTHING = Object.fromEntries(Object.values(UniverRedType).map((type) => [type, false]));

/** The level that a piece has, with the cost of the next one. */
export const levelOf = ({ ItemNo, Streng }: Pick<BagItemInfo, 'ItemNo' | 'Streng'>) =>
  Conf.GodSoulUpGrade[Conf.ItemData[ItemNo]?.Rare ?? 0]?.[Streng || 1];

function gather(): Pieces {
  const all = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.SOUL]);
  const wornBy = new Map<string, BagItemInfo[]>();
  let best = 0;
  for (const piece of all) {
    const { WearId, Score = 0 } = piece;
    if (!WearId) best = Math.max(best, Score);
    else if (wornBy.has(WearId)) wornBy.get(WearId)!.push(piece);
    else wornBy.set(WearId, [piece]);
  }
  return { all, wornBy, best };
}

function show(rewards: Rewards = []) {
  if (rewards.length) Vopen('RewardView', { rewards: [...rewards] });
}

const iconsOf = (spent: readonly Spent[]) => spent.flatMap(({ tagtype, no, count }) => PropItemInfo.createInfo(tagtype, count, no) ?? []);
