import type {
  JetExWeapons, JetHardDegree, JetThroneBase, JetThroneDegree,
} from '../../../build/types/tables';
import { FightConst } from '../../battle/sim/FightConst';
import { Conf } from '../../framework/config/Conf';
import { type AttrRow, AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import type { FinalBoss } from './boss/difficulties';
import { type Fire, forceAttrs, slotOf, suitRates, suitStar } from './force/fires';

/** Which suit is asked for: of a fire that is worn, or that is only shown. */
export interface SuitQuery {
  /** 2 worn, 3 shown. */
  type: number;
  slot: number;
  equip: Fire;
  /** All that are worn. */
  equipArr?: readonly Fire[];
  /** Does it count what is worn, and not only the stars of this one? */
  realSuit?: boolean;
  streng?: number;
}

/** An attribute that a suit brings. */
export interface SuitAttr extends AttrRow {
  star: number;
  belong: number;
  state: string;
}

const WORN = 2;

const areas = () => Object.entries(Conf.JetInitDegree);

/** Knows the tables of the relic tower. */
export class RelicHelp {
  static get baseCnf(): JetThroneBase {
    return Conf.JetThroneBase;
  }

  static isRelicTowerFight(fightType: number): boolean {
    return !!Conf.HeroArrayName[fightType]?.InRelic;
  }

  /** So many heroes may fight in a battle of that type. */
  static getLineupSize(fightType: number): number {
    return Conf.HeroArrayName[fightType]?.Most ?? FightConst.FIELD_MAX_NUM;
  }

  // The board

  static getAreaCnf(degree: number): JetThroneDegree | undefined {
    return Conf.JetThroneDegree[degree];
  }

  /** The area for players of that power. */
  static parseScore2Arena(score: number): number {
    const [no = 1] = areas().findLast(([, { Score }]) => score >= Score) ?? [];
    return Number(no);
  }

  /** Its first and its last cell. */
  static getAreaDegreeLimitsByScore(score: number): [first: number, last: number] {
    const { First, Last } = Conf.JetInitDegree[RelicHelp.parseScore2Arena(score)]!;
    return [First, Last];
  }

  /** The cell behind which the boss waits. */
  static getBigBossDegree(score: number): number | undefined {
    return Conf.JetInitDegree[RelicHelp.parseScore2Arena(score)]?.Last;
  }

  static getHardCnf(hardNo: number): JetHardDegree | undefined {
    return Conf.JetHardDegree[hardNo];
  }

  /** The magic wares that help most there, the best one first. */
  static getMagicRecomCnf(): readonly number[] {
    return RelicHelp.baseCnf.MagicWares;
  }

  /** The places for heroes who are lent a weapon. */
  static getExWeapoCnf(): readonly JetExWeapons[] {
    return Object.values(Conf.JetExWeapons);
  }

  // The guardians

  /** The title that goes with a place among them: a row of `NameTitleAttrCnf`. */
  static getTitByRank(rank: number): number | undefined {
    return Conf.JetGuardRank[rank]?.Title;
  }

  /** The star of the trial. */
  static getTrainStar(): number {
    return Math.max(...Object.keys(Conf.JetStarData).map(Number));
  }

  // The boss

  /** He whom the player looks at, and the magic wares that help most against him. */
  private static curData: FinalBoss | undefined;
  private static recomData: readonly number[] = [];

  static setCurData(boss: FinalBoss | undefined): void {
    RelicHelp.curData = boss;
  }

  static getCurData(): FinalBoss | undefined {
    return RelicHelp.curData;
  }

  static setRecomData(wares: readonly number[]): void {
    RelicHelp.recomData = wares;
  }

  static getRecomList(): readonly number[] {
    return RelicHelp.recomData;
  }

  // The relic force

  /** What it wears and has taught; who keeps it fills this in. */
  static force = (): { fires: readonly Fire[]; skills: readonly number[] } => ({ fires: [], skills: [] });

  /** The player's level that opens a slot. */
  static getSlotOpen(slot: number): number {
    return Conf.MagicElfBaseData.Slots[slot]?.Grade ?? 0;
  }

  /** The day of the server that does. */
  static getSlotOpenDay(slot: number): number {
    return Conf.MagicElfBaseData.Slots[slot]?.Day ?? 0;
  }

  static getSlotBySubKind(subKind: number): number {
    return slotOf(subKind);
  }

  static getSlotByItemNo(itemNo: number): number {
    return slotOf(Conf.ItemData[itemNo]?.SubKind);
  }

  /** The most stars that a fire can have. */
  static getMaxSteng(itemNo: number): number {
    return Math.max(0, ...Object.keys(Conf.MagicElfStrengData[itemNo] ?? {}).map(Number));
  }

  /** The suit of a slot, and what it brings at its stars. */
  static getSuitInfo({ type, slot, equip, equipArr = [], realSuit, streng }: SuitQuery): { name: string; info: SuitAttr[] } {
    const { MagicElfBaseData: base } = Conf, belong = base.Slots[slot]?.Belong ?? 0;
    const name = belong === 1 ? base.SuitEffectName1 : base.SuitEffectName2;
    const isCounted = !!realSuit && type === WORN, whole = isCounted ? suitStar(equipArr, belong) : undefined;
    const info = RelicHelp.buildStarAttr(whole ?? streng ?? equip.Streng ?? 0, belong);
    return { name, info: isCounted && whole === undefined ? info.map((row) => ({ ...row, state: 'idleState' })) : info };
  }

  /** What a suit brings when all of it has so many stars; nothing behind the last one. */
  static buildStarAttr(star: number, belong: number): SuitAttr[] {
    const { Attrs = {} } = Conf.MagicElfSuit[belong]?.[star] ?? {};
    return AttrUtil.getAttrArr(Attrs).map((row) => ({ ...row, star, belong, state: 'activeState' }));
  }

  static getStarSuitAttr(): Attrs {
    return suitRates(RelicHelp.force().fires);
  }

  /** What heroes have of the relic force. */
  static getAttrList(asTable?: false): AttrRow[];
  static getAttrList(asTable: true): Attrs;
  static getAttrList(asTable = false): Attrs | AttrRow[] {
    const { fires, skills } = RelicHelp.force(), attrs = forceAttrs(fires, skills);
    return asTable ? attrs : AttrUtil.getAttrArr(attrs);
  }
}
