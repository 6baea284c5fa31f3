import type { hero } from '../../build/types/messages';
import type { HeroData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { feature } from '../framework/event/features';
import { HERO_LOCK_TYPE2, PROP_NAME } from '../framework/util/constants';
import { ItemKind } from './itemKinds';
import type { BagItemInfo } from './BagItemInfo';
import { HeroConfigsHelper } from './HeroConfigsHelper';
import { ASSIST } from './places';

/** Attributes by name. */
export type Attrs = Record<string, number>;

/** One hero, with its attributes in battle. */
export class HeroItemInfo {
  Id!: number;
  HeroNo!: number;
  /** The star rank. */
  Rare!: number;
  /** The level. */
  Grade!: number;
  /** The fighting power. */
  Score!: number;
  LockType!: number;
  /** Its level before it was put into the jade throne; 0 while it is not there. */
  BackupGrade!: number;
  ExtraPassSkills?: number[];
  IsWar!: number;
  isMercenary = 0;
  FashionNo!: number;
  ExclusiveGrade?: number;
  SkyExclusiveInitGrade!: number;
  SkyExclusiveGrade!: number;
  CJetTrialExclusiveGrade?: number;
  GodMaxStarNo!: number;
  GodMaxAsteriskNo!: number;
  GodFashion?: number;
  GodFashionRed?: number;
  ShowItemRed?: number;
  sort?: number;
  trialBattleCnt!: number;
  sourceInfo?: hero.WornSource[];
  ArmyHeroUpPos?: number;
  /** Of a void hero: the hero that it is bound to. */
  BingNormalSId?: number;
  /** The other way round. */
  BingTheVoidSId?: number;
  UnbindTime?: number;
  core_godsoul_info?: hero.CoreGodSoul;
  GodPlateGrade?: number;
  godsoul_grade_info?: hero.GodSoulGrade[];
  /** The camp that a linked hero has chosen, and when. */
  LinkCamp?: number;
  LinkChangeTime?: number;
  /** The skills that it has chosen in its magic canon. */
  magic_info: readonly hero.CanonInfo[] = [];
  attr: Attrs = {};

  /** Its place in a line-up. */
  Pos?: number;
  /** 1 for the assist of a line-up. */
  assistType = 0;
  Camp?: number;
  /** By skill: is there something new to see? */
  Stips: Record<number, number> = {};
  /** What it wears at its two places for runes. */
  Runes?: (BagItemInfo | undefined)[];
  /** The player only tries it for a while. */
  isTrial?: boolean;
  /** Until then, in seconds. */
  trialEndTime?: number;

  /** The camp that a hero counts for. The player's heroes fill it in: they know who is bound to whom. */
  static judgeCamp = (hero: HeroItemInfo): number => Conf.HeroData[hero.HeroNo]?.Camp ?? 0;

  constructor(heroNo?: number) {
    if (heroNo) this.HeroNo = heroNo;
  }

  /** Writes what the server says of a hero into its record, or into a new one. */
  static trans2Struct(info: Partial<hero.HeroInfo>, target = new HeroItemInfo(), isMercenary: boolean | number = 0) {
    const { Id, HeroNo, Rare, Grade, Score, ExtraPassSkills, ExclusiveGrade, CJetTrialExclusiveGrade } = info;
    const { GodFashion, GodFashionRed, ShowItemRed, sort, ArmyHeroUpPos, BingNormalSId, BingTheVoidSId } = info;
    const { UnbindTime, core_godsoul_info, GodPlateGrade, godsoul_grade_info, LinkCamp, LinkChangeTime } = info;
    return Object.assign(target, {
      Id, HeroNo, Rare, Grade, Score, ExtraPassSkills, ExclusiveGrade, CJetTrialExclusiveGrade,
      GodFashion, GodFashionRed, ShowItemRed, sort, ArmyHeroUpPos, BingNormalSId, BingTheVoidSId,
      UnbindTime, core_godsoul_info, GodPlateGrade, godsoul_grade_info, LinkCamp, LinkChangeTime,
      LockType: info.LockType || HERO_LOCK_TYPE2,
      BackupGrade: info.BackupGrade || 0,
      IsWar: Number(info.IsWar || 0),
      isMercenary: Number(isMercenary),
      FashionNo: info.FashionNo || 0,
      SkyExclusiveInitGrade: info.SkyExclusiveInitGrade || 0,
      SkyExclusiveGrade: info.SkyExclusiveGrade || 0,
      GodMaxStarNo: info.GodMaxStarNo || 0,
      GodMaxAsteriskNo: info.GodMaxAsteriskNo || 0,
      trialBattleCnt: info.BattleCnt || 0,
      sourceInfo: info.source_info,
      magic_info: info.magic_info ?? [],
      attr: Object.fromEntries(PROP_NAME.map((name) => [name, info[name] || 0])),
    });
  }

  /** A hero as it comes, by its number. */
  static getHeroItemData(heroNo: number): HeroItemInfo {
    const info = new HeroItemInfo(heroNo);
    info.Rare = info.config?.Rare ?? 0;
    return info;
  }

  /** Those of a camp, a career and a rarity; 0 stands for any. */
  static filterInfos<T extends HeroItemInfo>(infos: readonly T[], camp = 0, career = 0, rarity = 0): T[] {
    return camp || career || rarity ? infos.filter((info) => info.suits(camp, career, rarity)) : [...infos];
  }

  /** What attributes add to the fighting power. */
  static getScore(attrs: Attrs, extra: Attrs = {}): number {
    const weights = Conf.ScoreCalData;
    return Object.keys(attrs).reduce((sum, key) => sum + (attrs[key]! + (extra[key] ?? 0)) * (weights[key] ?? 0), 0);
  }

  get config(): HeroData | undefined {
    return HeroConfigsHelper.getHeroDataCnf(this.HeroNo);
  }

  setPos(pos: number): void {
    this.Pos = pos;
    this.assistType = pos === ASSIST ? 1 : 0;
  }

  /** Is it of that camp, career and rarity? 0 stands for any. */
  suits(camp: number, career: number, rarity: number): boolean {
    const { config } = this;
    if (!config || (camp && config.Camp !== camp && HeroItemInfo.judgeCamp(this) !== camp)) return false;
    return (!career || config.Career === career) && (!rarity || config.Rarity === rarity);
  }

  get isInJadeThorone(): boolean {
    return !!this.BackupGrade;
  }

  /** Does it wear no potential pieces? Those who do are no material. */
  get isEmptyPotential(): boolean {
    return !feature('BagModel')?.getEquipArrByHeroId(this.Id, [ItemKind.POTENTIAL]).length;
  }
}
