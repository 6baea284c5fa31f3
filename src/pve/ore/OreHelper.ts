import type { ore_battle } from '../../../build/types/messages';
import type { OreBattleTier } from '../../../build/types/tables';
import { Label } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ChatHelper } from '../../social/chat/ChatHelper';
import { Func } from '../../gate/Func';
import { SHOWN_ASSIST } from '../../records/places';
import { OreConst } from './OreConst';
import { OreModel } from './OreModel';
import { hasPassed, hourly, isPlunderTime, mayBuy } from './oreRules';

/** What a tier is for the player. */
export const Access = { LOCKED: 1, SAFE: 2, PLUNDER: 3, OCCUPY: 4, TOO_HIGH: 5 } as const;

const FIRST_EDITION = 1;
const LAYERS = 4;
/** Qualities of titles, each up to the grade before which it ends. */
const QUALITIES = [[3, 1], [8, 2], [12, 4], [16, 6], [20, 8]] as const;

/** How rows of the record are laid out. */
const LOG = { size: 16, maxWidth: 476, lineGap: 6 };
const LOG_EDGE = 15;
const FACE_HEIGHT = 115;
const SHORT_HEIGHT = 86;
const LONG = 5;
const SHORT = [1, 2, 3];

/** Answers what the rules of the contest for pillars say. */
export class OreHelper {
  /** Measures rows of the record while they are shown. */
  static logLable: Label | null = null;

  // Tiers

  static getOreTierCnf(): Readonly<Record<number, OreBattleTier>> {
    return Conf.OreBattleTier[OreModel.ins().mainInfo?.act_type ?? FIRST_EDITION] ?? {};
  }

  static getShowTierAry(): number[] {
    return Object.keys(OreHelper.getOreTierCnf()).map(Number);
  }

  static getTierType(tier: number): number {
    return OreHelper.getOreTierCnf()[tier]?.TierType ?? 1;
  }

  static getLayer(tier: number): number {
    return ((tier - 1) % LAYERS) + 1;
  }

  /** "化灵境2层" */
  static getTierName(tier: number, withLayer = true, names: readonly string[] = Lang.ORE_AREA_TYPE_NAME2): string {
    const layer = withLayer ? StringUtils.format(Lang.TOWER_LAYER_SHOW, OreHelper.getLayer(tier)) : '';
    return `${names[OreHelper.getTierType(tier)] ?? ''}${layer}`;
  }

  /** What a tier is for the player, and what it says where he cannot enter it. */
  static getAccess(tier: number): { access: number; tip: string; told: string } {
    const { mainInfo, tierInfo } = OreModel.ins(), row = OreHelper.getOreTierCnf()[tier], own = tierInfo?.tier_cnt ?? 1;
    const says = (access: number, tip = '', told = '', value = '') =>
      ({ access, tip: StringUtils.format(tip, value), told: StringUtils.format(told, value) });
    if (row && !hasPassed(mainInfo?.f_chapter_no ?? 0, mainInfo?.f_gate_no ?? 0, row)) {
      return says(Access.LOCKED, Lang.ORE_PASS, Lang.ORE_PASS2, `${row.ChapterNo}-${row.GateNo}`);
    }
    if (tier === 1) return says(Access.SAFE);
    if (tier <= own) return says(Access.PLUNDER);
    if (tier <= own + OreConst.TIER_SHOW_TOP_NUM) return says(Access.OCCUPY);
    return says(Access.TOO_HIGH, Lang.ORE_TIER_TIPS4, Lang.ORE_TIER_TIPS5, OreHelper.getTierName(tier - OreConst.TIER_SHOW_TOP_NUM));
  }

  /** The function of the edition that runs. */
  static getFuncId(): number {
    return (OreModel.ins().mainInfo?.act_type ?? FIRST_EDITION) === FIRST_EDITION ? Func.ORE : Func.ORE_SECOND;
  }

  // What a spot yields in an hour

  static getTierPutEarn(tier: number): number {
    return hourly(Conf.OreBattleBase, OreHelper.rateOf(tier));
  }

  static getTitlePutEarn(tier: number, grade: number): number {
    return hourly(Conf.OreBattleBase, OreHelper.rateOf(tier), Conf.OreBattleGrade[grade]?.AddRate ?? 0);
  }

  static getGuildPutEarn(tier: number, level: number): number {
    const { BonusesNo = 0 } = OreHelper.getOreTierCnf()[tier] ?? {};
    return hourly(Conf.OreBattleBase, OreHelper.rateOf(tier), Conf.OreBattleBonuses[BonusesNo]?.[level]?.AddRate ?? 0);
  }

  private static rateOf(tier: number): number {
    return OreHelper.getOreTierCnf()[tier]?.OreRate ?? 0;
  }

  // Plunder and purchases

  /** Why nobody can be plundered now; empty where it is the time for it. */
  static getPlunderTip(): string {
    if (isPlunderTime(Conf.OreBattleBase, utilHooks.serverTime(), DateUtils.dayStart())) return '';
    const { StartHour, StartMin, EndHour, EndMin } = Conf.OreBattleBase.BarryTime;
    return StringUtils.format(Lang.ORE_PLUNDER_TIPS, DateUtils.getTimeStr(StartHour, StartMin), DateUtils.getTimeStr(EndHour, EndMin));
  }

  /** The occupations that the player may still buy today; below 0 where his rank has fallen. */
  static getBuyLeft(): number {
    return mayBuy(Conf.OreBattleBuy, RoleModel.ins().getAttrValue(RoleAttr.Vip)) - (OreModel.ins().tierInfo?.buy_cnt ?? 0);
  }

  // Titles: grades in a row with the same picture

  /** The first grade of each title. */
  static getTitles(): number[] {
    const icon = (grade: number) => Conf.OreBattleGrade[grade]?.NameIcon;
    return Object.keys(Conf.OreBattleGrade).map(Number).filter((grade, i, all) => icon(grade) !== icon(all[i - 1] ?? 0));
  }

  /** The grades of the title that begins with that one. */
  static getTitleGradeSecion(grade: number): number[] {
    const titles = OreHelper.getTitles(), at = titles.indexOf(grade), end = titles[at + 1] ?? Infinity;
    return at < 0 ? [] : Object.keys(Conf.OreBattleGrade).map(Number).filter((one) => one >= grade && one < end);
  }

  static getTitleGradeQuality(grade: number): number {
    return QUALITIES.find(([end]) => grade < end)?.[1] ?? 1;
  }

  // Line-ups and records

  /** The heads of a line-up, the assist behind the others. */
  static disposeHero(heroes: readonly ore_battle.Hero[] = [], assist?: ore_battle.Hero): HeroItemInfo[] {
    const infoOf = ({ hero_no, hero_grade: Grade, hero_rare: Rare, fashion_no: FashionNo = 0 }: ore_battle.Hero) =>
      Object.assign(new HeroItemInfo(hero_no), { Grade, Rare, FashionNo });
    return [...heroes.map(infoOf), ...(assist ? [Object.assign(infoOf(assist), { assistType: SHOWN_ASSIST })] : [])];
  }

  /** How high a row of the record is. */
  static getRecordLogHeight(text: string, state: number): number {
    if (SHORT.includes(state)) return SHORT_HEIGHT;
    if (state !== LONG) return 0;
    if (ChatHelper.checkIsEmoji(text)) return FACE_HEIGHT;
    const label = (OreHelper.logLable ??= Object.assign(new Label(), LOG));
    label.runs = TextFlow(text);
    return label.height + LOG_EDGE;
  }
}
