import type { ById } from '../../build/types/tables';
import { getBreakLv, getMonsterBreakLv, lastUnlocked } from '../battle/sim/data/skills';
import { FightModel } from '../battle/flow/FightModel';
import { Conf } from '../framework/config/Conf';
import { feature } from '../framework/event/features';
import { utilHooks } from '../framework/util/utilHooks';
import { CommonUtils } from '../framework/util/CommonUtils';
import { HeroCamp } from '../framework/util/constants';
import { RoleModel } from '../role/RoleModel';
import { HeroConfigsHelper } from '../records/HeroConfigsHelper';
import { HeroItemInfo } from '../records/HeroItemInfo';
import { SHOWN_ASSIST } from '../records/places';
import { HeroRoster } from './HeroRoster';
import { HeroTrialModel } from './HeroTrialModel';
import { HoTemCnf } from './holy/HoTemCnf';

const lastKey = (rows: object = {}) => Number(Object.keys(rows).at(-1) ?? 0);
const campOf = (heroNo?: number) => Conf.HeroData[heroNo ?? 0]?.Camp ?? 0;

/** What other features ask about the player's heroes. */
export class HeroRules extends HeroRoster {
  constructor() {
    super();
    HeroItemInfo.judgeCamp = (hero) => this.judgeCamp(hero);
  }

  /** All of them, in the order of their ids. */
  get heroes(): HeroItemInfo[] {
    return Object.values(this.heroInfo);
  }

  // Camps

  /** The camp that a hero counts for. */
  judgeCamp({ HeroNo, BingNormalSId, LinkCamp }: HeroItemInfo): number {
    const camp = campOf(HeroNo);
    if (camp === HeroCamp.VOID && BingNormalSId) return this.getCampById(BingNormalSId) || camp;
    return camp === HeroCamp.LINKED ? (LinkCamp ?? 0) : camp;
  }

  getCampById(id: number): number {
    return campOf(this.heroInfo[id]?.HeroNo);
  }

  judgeIsXk(heroNo: number): boolean {
    return campOf(heroNo) === HeroCamp.VOID;
  }

  /** Is it a void hero that is bound to nobody? */
  judgeXkHero({ HeroNo, Camp, isTrial, BingNormalSId }: HeroItemInfo): boolean {
    return (isTrial && Camp === HeroCamp.VOID) || (this.judgeIsXk(HeroNo) && !BingNormalSId && !Camp);
  }

  /** Is a void hero bound to it? */
  judgeLinkHero({ BingTheVoidSId }: HeroItemInfo): boolean {
    return !!BingTheVoidSId;
  }

  /** May it not enter a line-up? */
  judgeHeroState(hero: HeroItemInfo): boolean {
    return this.judgeLinkHero(hero) || this.judgeXkHero(hero);
  }

  /** May a void hero show that its star rank can rise? It cannot before the hero that it is bound to. */
  judgeXkRed({ HeroNo, Rare, BingNormalSId }: HeroItemInfo): boolean {
    if (!this.judgeIsXk(HeroNo)) return true;
    if (!BingNormalSId) return false;
    return Math.max(Rare, this.heroInfo[BingNormalSId]?.Rare ?? 0) > this.rare14;
  }

  /** Does a place for material want the same linked hero? */
  judgeLinkageHero(place: { index: number; HeroNo: number; Rare: number; currRare?: number }): boolean {
    const { index, HeroNo, Rare, currRare = Rare } = place;
    const camp = campOf(HeroNo);
    return camp === HeroCamp.LINKED && HeroConfigsHelper.getUpRareCnf(currRare, camp)?.NeedHero?.[index]?.[0] === 1;
  }

  /** The seconds until a linked hero may choose another camp. */
  computeTime(changedAt = 0): number {
    return changedAt + Conf.HeroCfgData.LinkChange - utilHooks.serverTime();
  }

  /** The highest star rank of void heroes by themselves. */
  get rare14(): number {
    return Conf.HeroCfgData.TheVoidMaxRare;
  }

  get rare4(): number {
    return 4;
  }

  // Lists and counts

  /** Those of a camp, a career and a rarity, among all or among these; 0 stands for any. */
  getHeroListByCampAndCareer(camp = 0, career = 0, rarity = 0, heroes: readonly HeroItemInfo[] = this.heroes) {
    this.setHeroItemsRune();
    return HeroItemInfo.filterInfos(heroes, camp, career, rarity);
  }

  /** The heroes of the main line-up in its order, and its assist. */
  get heroIdList(): readonly number[] {
    return FightModel.ins().formationIds;
  }

  /** The same as records, those who are there. */
  get lineUp(): HeroItemInfo[] {
    return this.heroIdList.flatMap((id) => this.heroInfo[id] ?? []);
  }

  get upHeroNoList(): number[] {
    return this.lineUp.map(({ HeroNo }) => HeroNo);
  }

  get currentScore(): number {
    return this.lineUp.reduce((sum, { Score }) => sum + (Score || 0), 0);
  }

  /** The main line-up as the player's page shows it, also with heroes on trial. */
  getMaxFiveFightHero(): HeroItemInfo[] {
    const { owarlist = [], assist_id = 0 } = RoleModel.ins().getAllSettingData() ?? {};
    const all = [...this.getHeroListByCampAndCareer(), ...HeroTrialModel.ins().getHeroItemInfos()];
    const posOf = ({ Id }: HeroItemInfo) => owarlist.find(({ hero_id }) => hero_id === Id)?.pos ?? 0;
    const fighters = all.filter(posOf).sort((a, b) => posOf(a) - posOf(b));
    const assists = all.filter(({ Id }) => assist_id && Id === assist_id);
    return [...fighters, ...assists.map((one) => Object.assign(CommonUtils.deepCopy(one, HeroItemInfo), { assistType: SHOWN_ASSIST }))];
  }

  /** The highest power of a hero. */
  getMaxFight(): number {
    return this.heroes.reduce((most, { Score }) => Math.max(most, Score || 0), 0);
  }

  getWarHeroAry(): HeroItemInfo[] {
    return this.heroes.filter(({ IsWar }) => IsWar);
  }

  getHeroAry(heroNo: number): HeroItemInfo[] {
    return this.heroes.filter((hero) => hero.HeroNo === heroNo);
  }

  /** The highest star rank of a hero that the player has several times; -1 where he has none. */
  getHeroRare(heroNo: number): number {
    return this.getHeroAry(heroNo).reduce((most, { Rare }) => Math.max(most, Rare), -1);
  }

  /** How many have at least that star rank. */
  getHeroByRare(rare: number): number {
    return this.heroes.filter(({ Rare }) => Rare >= rare).length;
  }

  /** Each hero number once, with its highest star rank. */
  getHeroNoAry(): HeroItemInfo[] {
    const best = new Map<number, HeroItemInfo>();
    for (const hero of this.heroes) {
      const known = best.get(hero.HeroNo);
      if (!known || hero.Rare > known.Rare) best.set(hero.HeroNo, hero);
    }
    return [...best.values()];
  }

  /** The order of hero lists: the main line-up, then the strongest. */
  static sortFight(this: void, a: HeroItemInfo, b: HeroItemInfo): number {
    const ids = FightModel.ins().formationIds;
    return Number(ids.includes(b.Id)) - Number(ids.includes(a.Id)) || b.Rare - a.Rare ||
      (b.Score || 0) - (a.Score || 0) || b.Grade - a.Grade || campOf(a.HeroNo) - campOf(b.HeroNo) || a.HeroNo - b.HeroNo;
  }

  // Levels, skills and limits

  /** How many breaks a hero of that level has behind him. */
  getBreakLv(grade: number): number {
    return getBreakLv(grade);
  }

  getMonsterBreakLv(grade: number): number {
    return getMonsterBreakLv(grade);
  }

  /** The levels that are followed by a break. */
  getbreakNeedGradeArr(): number[] {
    return Object.values(Conf.HeroBreak).map(({ Grade }) => Grade);
  }

  /** What a table by break level and star rank has unlocked last. */
  getSkillGroup<T>(table: ById<ById<T>> | undefined, breakLv: number, rare: number): T | undefined {
    return lastUnlocked(table, breakLv, rare);
  }

  getMaxHeroGrade(rare: number, camp: number): number {
    return HeroConfigsHelper.getUpRareCnf(rare, camp)?.GradeMax ?? 0;
  }

  getHeroIsMaxRare({ Rare, config }: HeroItemInfo): boolean {
    return Rare === config?.MaxRare;
  }

  /** May heroes of that level rise? Some levels want enough others who have come as far. */
  canUpGrade(grade: number): boolean {
    const from = Object.keys(Conf.HeroUpGradeConf).map(Number).findLast((key) => key <= grade);
    if (from === undefined) return true;
    const { Hero } = Conf.HeroUpGradeConf[from]!;
    return this.heroes.filter(({ Grade }) => Grade >= Hero.grade).length >= Hero.amount;
  }

  /** Against the bosses of the league a hero who helps there fights at a higher star rank; nothing where he does not. */
  specialRare(fightType: number, id: unknown, rare: number): number | undefined {
    const isBoss = feature('LegionBossCtrl')?.fightTypes?.includes(fightType);
    const difficulty = feature('LegionBossModel')?.mainUIData?.hard_no;
    if (!isBoss || !difficulty || !this.heroInfo[Number(id)]?.ArmyHeroUpPos) return undefined;
    return Math.max(rare, Conf.ArmyGroupSpeedUp[difficulty]?.GetRare ?? 0);
  }

  /** How far a piece of holy equipment can come. */
  getHolyMaxStr(itemNo: number): number {
    return lastKey(Conf.PyxStrengData[itemNo]);
  }

  getHolyMaxRare(itemNo: number): number {
    return lastKey(HoTemCnf.remoulCnf(itemNo));
  }

  getHolyMaxRefine(itemNo: number): number {
    return lastKey(Conf.PyxRefineData[itemNo]);
  }

  /** Is it the best that the forge makes? */
  getEquiptMaxLevel(itemNo: number): boolean {
    return Object.values(Conf.EquipForgeData).some(({ MaxEquip, ForgeItemNo }) => MaxEquip && ForgeItemNo === itemNo);
  }

  getEquipMaxAll(items: readonly { ItemNo: number }[]): number {
    return items.filter(({ ItemNo }) => this.getEquiptMaxLevel(ItemNo)).length;
  }

  /** The step of a rank, from 1 to 6: what stands for a hero that is not there has its colour. */
  getRarityBg(rare: number): number {
    return 1 + [2, 4, 6, 9, 12].filter((from) => rare >= from).length;
  }
}
