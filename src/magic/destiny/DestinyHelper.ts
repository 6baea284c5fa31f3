import type { hero } from '../../../build/types/messages';
import type { DestinyBaptize, DestinyStar } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroModel } from '../../hero/HeroModel';
import { type AttrRow, AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { ItemKind } from '../../records/itemKinds';
import { DestinyModel } from './DestinyModel';
import { attrRowOf, skillLevelOf, suitsOf, type WashGrade, washGradeOf } from '../../records/destinyRules';

/** So much of an item, or of a money by its key, against what the player has. */
export interface DestinyMaterial {
  itemNo: number | string;
  need: number;
  have: number;
}

export interface DestinySkillEntry {
  skillNo: number;
  /** Can the piece do it already? */
  isAct: boolean;
  /** What it waits for. */
  condition: string;
  icon: string;
  corner?: string | undefined;
  /** Where its name stands. */
  currentState: string;
}

/** A kind of destiny, as a hero chooses among all. */
export interface DestinyEntry {
  /** The piece that stands for the kind. */
  itemId?: number | undefined;
  itemInfo: PropItemInfo;
  /** Who wears one. */
  heroInfo?: HeroItemInfo | undefined;
  /** Does the hero wear it? */
  isCur: boolean;
  /** How much better than what he wears. */
  change: number;
  isHas: boolean;
}

/** The pieces of a kind that the player has, taken together. */
interface Held {
  id: number;
  star: number;
  score: number;
  wearer: string;
  isCur: boolean;
}

/** The red points of `HeroModel` for destiny. */
const UP_STAR = 10;

type Washed = Readonly<{ name: string; value: number; lock?: number }>;

const REACHED = '0x25D84B';
const WAITING = '0x8E8E8E';
/** What the log says of rows that are missing. */
const Missing = { ATTR: 1265, STAR: 1266, WASH: 1267, SKILL: 1268 } as const;

/** Says in the log which row is missing. */
function known<T>(row: T | undefined, text: number, key: unknown): T | undefined {
  if (!row) console.error(Log.LangLog[text], key);
  return row;
}

const starRow = (itemNo: number): DestinyStar | undefined => known(Conf.DestinyStar[itemNo], Missing.STAR, itemNo);
const washRow = (itemNo: number): DestinyBaptize | undefined => known(Conf.DestinyBaptize[itemNo], Missing.WASH, itemNo);
const starOf = ({ DestinyInfo }: BagItemInfo) => DestinyInfo?.DestinyStar ?? 0;

/** Knows how destiny rises, what it can do and what washing makes of it. */
export class DestinyHelper {
  // Stars

  static getAttr(itemNo: number, star: number): AttrRow[] {
    if (star < 0) return [];
    const row = attrRowOf(itemNo, star);
    return AttrUtil.getAttrArr(known(Conf.DestinyAttr[row ?? -1], Missing.ATTR, itemNo) ?? {});
  }

  static getMaxStar(itemNo: number): number {
    return starRow(itemNo)?.Star.length ?? 0;
  }

  static getStarListInfo(most: number, star: number): { curState: 'bright' | 'dark'; skinName: number }[] {
    return Array.from({ length: most }, (_, i) => ({ curState: i < star ? 'bright' : 'dark', skinName: 2 }));
  }

  /** What the star after that one costs. */
  static getMaterial(itemNo: number, star: number): { itemNo: (number | string)[]; list: DestinyMaterial[] } | undefined {
    const step = starRow(itemNo)?.Star[star];
    if (!step) return undefined;
    const list = step.Material.map(({ item, num }) => ({ itemNo: item, need: num, have: heldOf(item) }));
    return { itemNo: list.map((one) => one.itemNo), list };
  }

  /** Can the destiny of that hero gain a star? */
  static isRipe(heroId: number | string = 0): boolean {
    return !!heroId && HeroModel.ins().getRedPoint(UP_STAR, heroId);
  }

  // Washing

  static getWashAttrInfo(itemNo: number, key: string, value: number): WashGrade | undefined {
    return washGradeOf(itemNo, key, value);
  }

  /** Which suits the grades of washed values bring; those with a lower number than `reached` are there in any case. */
  static getSuitTxt(itemNo: number, grades: readonly number[], reached = 0): string | undefined {
    if (!washRow(itemNo)?.Suit) return undefined;
    return suitsOf(itemNo, grades).map(({ no, count, SuitUnlock: { Count, Rare }, SuitAttr = 0, ExSkillDesc }) => {
      const isGiven = reached > no;
      const name = Conf.DestinyBaptizeColor[Rare]?.Name ?? '';
      const bonus = ExSkillDesc || DestinyHelper.getSuitAttr(SuitAttr);
      const line = StringUtils.format(Lang.SPIRIT_BAPTIZE_SUIT, Count, name, isGiven ? Count : Math.min(Count, count), Count, bonus);
      return StringUtils.format(Lang.STRING_FORMAT2, isGiven || count >= Count ? REACHED : WAITING, line);
    }).join('\n');
  }

  static getSuitAttr(row: number): string {
    return AttrUtil.getAttrArr(Conf.DestinyAttr[row] ?? {}).map(({ attrName, attrValue }) => `${attrName}+${attrValue}`).join('、');
  }

  /** What washing costs while so many values are locked. */
  static getWaskMaterial(itemNo: number, locked: number): (CostInfo & { showType: number; showRed: boolean })[] {
    const row = washRow(itemNo);
    if (!row) return [];
    const [money, items] = row.LockCost[locked - 1] ?? [0, 0];
    const shown = { showType: 1, showRed: true };
    return [
      { type: 0, needNum: row.CostMoney + money, ...shown },
      { itemNo: row.CostNo, needNum: row.CostNum + items, ...shown },
    ];
  }

  /** Would washing lose a value that is worth a question? */
  static checkRareNoLock(itemNo: number, attrs: readonly Washed[]): boolean {
    const { TipColor } = Conf.DestinyCfg;
    return attrs.some(({ name, value, lock }) => !lock && (washGradeOf(itemNo, name, value)?.color ?? 0) >= TipColor);
  }

  /** Between which values each attribute can lie. */
  static getMaxPreview(itemNo: number): { Attr: string; min: number; max: number }[] {
    const ranges = new Map<string, { Attr: string; min: number; max: number }>();
    for (const { Attr, Min, Max } of Conf.DestinyBaptizePool[starRow(itemNo)?.Star[0]?.BaptizePool ?? 0] ?? []) {
      const { min, max } = ranges.get(Attr) ?? { min: Math.min(Min, Max), max: Math.max(Min, Max) };
      ranges.set(Attr, { Attr, min: Math.min(min, Max), max: Math.max(max, Max) });
    }
    return [...ranges.values()];
  }

  // Pieces

  static getDestinyEquips(): BagItemInfo[] {
    return BagModel.ins().getBagArrByKindTypeInclueW([ItemKind.DESTINY]);
  }

  static getHeroEquip(heroId: number): BagItemInfo | undefined {
    return DestinyHelper.getDestinyEquips().find(({ WearId }) => WearId === `${heroId}`);
  }

  /** All kinds there are, as a hero chooses among them. */
  static getEquipList(heroId: number): DestinyEntry[] {
    const held = heldKinds(`${heroId}`);
    const worn = [...held.values()].find(({ isCur }) => isCur)?.score ?? 0;
    const entries = Object.entries(Conf.DestinyList).map(([key, { score: usual }]): DestinyEntry => {
      const kind = held.get(Number(key));
      const { id, star = 0, score = usual, wearer = '', isCur = false } = kind ?? {};
      return {
        itemId: id, isCur, isHas: !!kind, change: isCur ? 0 : score - worn, heroInfo: HeroModel.ins().heroInfo[Number(wearer)],
        itemInfo: Object.assign(PropItemInfo.createCfgItem(Number(key), 0)!, { Star: star, Appreisal: score }),
      };
    });
    return DestinyHelper.sortEquipList(entries);
  }

  /** What the hero wears first, then what is free, what others wear, and what the player does not have. */
  static sortEquipList(entries: readonly DestinyEntry[]): DestinyEntry[] {
    const rank = ({ isCur, isHas, heroInfo, itemInfo }: DestinyEntry) =>
      (isCur ? 100_000 : 0) + (isHas && !heroInfo ? 10_000 : 0) + (heroInfo ? 1000 : 0) + 100 - (itemInfo.ItemNo % 17_010_000);
    return entries.toSorted((a, b) => rank(b) - rank(a));
  }

  // Skills

  /** The grades of the soul disk of the hero whose destiny is shown. */
  static getShenPoLv(): hero.GodSoulGrade[] {
    return HeroModel.ins().heroInfo[DestinyModel.ins().heroId]?.godsoul_grade_info ?? [];
  }

  static getMaxHunpoLv(): hero.GodSoulGrade[] {
    const grades = DestinyHelper.getShenPoLv().sort((a, b) => b.grade - a.grade);
    return grades.filter(({ grade }) => grade === grades[0]!.grade);
  }

  /** Those that hang on an element stand behind the others. */
  static getSkillInfo(itemNo: number, star: number, state = 'noName'): DestinySkillEntry[] {
    const first = new Map<number, number>();
    starRow(itemNo)?.Star.forEach(({ SkillNo = [] }, i) => SkillNo.forEach((no) => first.has(no) || first.set(no, i + 1)));
    const entries = [...first].flatMap(([no, from]) => DestinyHelper.skillEntry(no, star >= from, state, from) ?? []);
    const isOfElement = ({ skillNo }: DestinySkillEntry) => !!Conf.DestinySkillLv[skillNo]![1]?.ShenPoType;
    return [...entries.filter((entry) => !isOfElement(entry)), ...entries.filter(isOfElement)];
  }

  /** A skill as it is shown; `from` is the star that brings it. */
  static skillEntry(skillNo: number, isAct: boolean, currentState: string, from = 0): DestinySkillEntry | undefined {
    const levels = known(Conf.DestinySkillLv[skillNo], Missing.SKILL, skillNo);
    const words = levels && known(Conf.HeroSkillDes[skillNo], Missing.SKILL, skillNo);
    if (!words) return undefined;
    const condition = from ? StringUtils.format(Lang.DESTINY_WASH_NO_ACTIVE, from) : '';
    return { skillNo, isAct, condition, icon: `${words.SkillIcon}`, corner: levels[1]?.Corner, currentState };
  }

  static getSkillDesc(skillNo: number): string {
    known(Conf.DestinySkillLv[skillNo], Missing.SKILL, skillNo);
    return skillLevelOf(skillNo, DestinyHelper.getMaxHunpoLv())?.SkillDes ?? '';
  }
}

const heldOf = (item: number | string): number =>
  typeof item === 'number' ? BagModel.ins().getGoodsNumByNo(item) : RoleModel.ins().getMoneyValue(RoleHelper.getMoneyId(item) ?? -1);

/** By item. The piece with the most stars stands for its kind. */
function heldKinds(heroId: string): Map<number, Held> {
  const kinds = new Map<number, Held>();
  for (const piece of DestinyHelper.getDestinyEquips()) {
    const { Id, ItemNo, WearId = '', Appreisal: score = 0 } = piece, star = starOf(piece);
    const before = kinds.get(ItemNo);
    const isBest = !before || star > before.star || (!star && !before.star);
    kinds.set(ItemNo, {
      id: isBest ? Id : before.id, star: isBest ? star : before.star, score,
      wearer: before?.wearer || WearId, isCur: !!before?.isCur || WearId === heroId,
    });
  }
  return kinds;
}
