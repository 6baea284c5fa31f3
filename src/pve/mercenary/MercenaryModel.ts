import type { mercenary } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { feature } from '../../framework/event/features';
import type { HeroOwner } from '../../hero/collection/others/OthersHeroHelper';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { InformationModel } from '../../social/information/InformationModel';
import { Toast } from '../../ui/toast/Toast';
import { MercenaryConfHelper } from './MercenaryConfHelper';
import { MercenaryHeroData } from './MercenaryHeroData';

const ENDLESS_CAMP = 41;
/** What the owner of a hero says to those who apply for him. */
export const Handle = { REFUSE: 0, AGREE: 1, REFUSE_ALL: 2, AGREE_ALL: 3 } as const;

type Entries = readonly mercenary.MercenaryHero[];
type Deal = Pick<mercenary.S2c_return, 'heroNo' | 'ouid'>;

/** The player whose hero is looked at. */
export interface MercenaryOwner extends HeroOwner {
  Uid: number;
  Sex: number;
  Grade: number;
  TotalScore: number;
  ClubName: string;
}

/** The heroes that players lend to each other: those whom the player hires, and those of his own that others want. */
export class MercenaryModel extends BaseModel {
  /** Those on offer, one of each number. */
  mercenary: MercenaryHeroData[] = [];
  hiredList: MercenaryHeroData[] = [];
  /** All go home then, in seconds. */
  endTime = 0;
  /** The offers of one hero, as they came, and with the best first. */
  brokersList: Entries = [];
  brokersHeroList: MercenaryHeroData[] = [];
  /** So many applications wait for an answer. */
  hadApplyNum = 0;
  /** Those that others have sent to the player. */
  applyList: MercenaryHeroData[] = [];
  /** His heroes who are with others. */
  leaseList: MercenaryHeroData[] = [];
  /** By fight type and hero: how often he has fought there. */
  mercenaryFight = new Map<number, Map<number, mercenary.HeroFights>>();
  /** The hired heroes who can fight. */
  fightList: MercenaryHeroData[] = [];
  /** The one who is to be looked at, what the server has told of one, and his owner. */
  curPlayHeroData: MercenaryHeroData | null = null;
  playHeroData: mercenary.S2c_view_hero | null = null;
  otherHeroData: MercenaryOwner | null = null;
  selectOuid = 0;

  // The lobby

  refreshMainMercenaryInfo({ endTime, hired = [], mercenary: offer = [] }: Partial<mercenary.S2c_hire_lobby>): void {
    this.endTime = endTime ?? 0;
    this.hiredList = hired.map(MercenaryHeroData.from);
    this.mercenary = offer.map(MercenaryHeroData.from);
    this.dispatch('MERCENARY_FRESH_VIEW', true);
  }

  updateMercenaryTopHeroData({ hired = [] }: Partial<mercenary.S2c_hired>): void {
    this.hiredList = hired.map(MercenaryHeroData.from);
    this.mercenary = this.mercenary.filter(({ Id }) => !this.hiredList.some((one) => one.Id === Id));
    this.dispatch('MERCENARY_HERO_TOP_UPDATE', true);
  }

  refreshMercenaryHeroReturnInfo({ heroNo, ouid }: Deal): void {
    removeFirst(this.hiredList, (one) => one.ouid === ouid && one.HeroNo === heroNo);
    Toast.popTip(Lang.MERCENARY_RETURN_HERO_SUCESS);
    this.dispatch('MERCENARY_RETURNHERO_BACK', true);
  }

  getEndTime(): number {
    return this.endTime;
  }

  getHiredList(): readonly MercenaryHeroData[] {
    return this.hiredList;
  }

  getMercenary(): readonly MercenaryHeroData[] {
    return this.mercenary;
  }

  /** Those of a camp, a career and a rarity; 0 stands for any. */
  getMercenaryByType(camp = 0, career = 0, rarity = 0): MercenaryHeroData[] {
    return HeroItemInfo.filterInfos(this.mercenary, camp, career, rarity);
  }

  // Applying

  refreshMercenaryBrokersInfo({ brokers, applies = 0 }: Partial<mercenary.S2c_hero_brokers>): void {
    if (!brokers) return;
    this.brokersList = brokers;
    this.brokersHeroList = brokers.map(MercenaryHeroData.from).sort((a, b) => b.Rare - a.Rare || b.Score - a.Score);
    this.hadApplyNum = applies;
    this.dispatch('MERCENARY_BROKERS_LIST', true);
  }

  refreshMercenaryApplyInfo(deal: Deal): void {
    this.markApplied(deal, 1);
  }

  refreshMercenaryApplyCancelInfo(deal: Deal): void {
    this.markApplied(deal, 0);
  }

  private markApplied({ heroNo, ouid }: Deal, apply: 0 | 1) {
    const broker = this.brokersHeroList.find((one) => one.ouid === ouid && one.HeroNo === heroNo);
    const offer = this.mercenary.find(({ HeroNo }) => HeroNo === heroNo);
    for (const one of [broker, offer]) if (one) one.apply = apply;
    this.hadApplyNum += apply || -1;
    this.dispatch('MERCENARY_BROKERS_LIST', true);
  }

  getHadApplyNum(): number {
    return this.hadApplyNum;
  }

  getBrokerHeroList(): readonly MercenaryHeroData[] {
    return this.brokersHeroList;
  }

  // The player's own heroes

  refreshMercenaryApplyListInfo({ applies = [] }: Partial<mercenary.S2c_apply_list>): void {
    // A page that was asked for twice comes twice.
    const isNew = (one: MercenaryHeroData) => !this.applyList.some(({ huid, Id }) => huid === one.huid && Id === one.Id);
    this.applyList.push(...applies.map(MercenaryHeroData.from).filter(isNew));
    this.dispatch('MERCENARY_APPLY_LIST', true);
  }

  refreshMercenaryHandleApplyInfo({ oper, heroNo, huid }: mercenary.S2c_handle_apply): void {
    if (oper === Handle.REFUSE_ALL || oper === Handle.AGREE_ALL) this.applyList = [];
    else removeFirst(this.applyList, (one) => one.huid === huid && one.HeroNo === heroNo);
    Toast.popTip(Lang[`APPLY_TIPS_${oper}` as 'APPLY_TIPS_0']);
    this.dispatch('MERCENARY_HANDLE_APPLY', true);
  }

  refreshMercenaryLeasesLisInfo({ leases = [] }: Partial<mercenary.S2c_lease_list>): void {
    this.leaseList = leases.map(MercenaryHeroData.from);
    this.dispatch('MERCENARY_LEASE_LIST', true);
  }

  getMercenaryApplyList(): readonly MercenaryHeroData[] {
    return this.applyList;
  }

  /** Forgets the applications received, before the first page is asked for. */
  settMercenaryApplyList(): void {
    this.applyList = [];
  }

  getMercenaryLeaseList(): readonly MercenaryHeroData[] {
    return this.leaseList;
  }

  // Looking at one

  setCurPlayHeroData(hero: MercenaryHeroData): void {
    this.curPlayHeroData = hero;
  }

  /** What the server tells of a hero, with the record that was tapped. */
  lookMercenaryHeroData(told: mercenary.S2c_view_hero, { ouid, ownerSex, Grade, Score }: MercenaryHeroData): MercenaryOwner {
    this.playHeroData = told;
    this.selectOuid = ouid;
    this.otherHeroData = {
      Uid: ouid, Name: told.owner, Sex: ownerSex, Grade, Photo: told.ownerPhoto, TotalScore: Score, ClubName: '',
      Heros: [InformationModel.ins().setHeroAttr(told.hero)],
    };
    this.dispatch('LOOK_MERCENARY_HERO_BACK', true);
    return this.otherHeroData;
  }

  /** The owner of the hero last looked at. */
  getPlayOuId(): number {
    return this.selectOuid;
  }

  // Fights

  updateMercenaryHeroData({ infos = [] }: Partial<mercenary.S2c_hero_fights>): void {
    for (const info of infos) {
      const ofType = this.mercenaryFight.get(info.battleType) ?? new Map<number, mercenary.HeroFights>();
      this.mercenaryFight.set(info.battleType, ofType.set(info.id, info));
    }
    this.dispatch('MERCENARY_HERO_FIGHT_BACK', true);
  }

  updateMercenarFightHeroData({ hired = [] }: Partial<mercenary.S2c_hired>): void {
    this.fightList = hired.map(MercenaryHeroData.from);
  }

  getFightList(): readonly MercenaryHeroData[] {
    return this.fightList;
  }

  getFightDataById(id: number): MercenaryHeroData | undefined {
    return this.fightList.find(({ Id }) => Id === id);
  }

  getMercenaryFightData() {
    return this.mercenaryFight;
  }

  getMercenaryFightByType(fightType: number): ReadonlyMap<number, mercenary.HeroFights> | undefined {
    return this.mercenaryFight.get(fightType);
  }

  /** How often hired heroes have fought there, all together. */
  getMercenaryTotalNumByType(fightType: number): number {
    return [...(this.getMercenaryFightByType(fightType)?.values() ?? [])].reduce((sum, { fights }) => sum + fights, 0);
  }

  /** Is a hired hero barred from a line-up, in which another one stands or not? */
  isCanBattelFigtht(fightType: number, id: number, hasOther: boolean): boolean {
    if (fightType === ENDLESS_CAMP) return hasOther || isCampOver();
    const isLimited = !!MercenaryConfHelper.getMercenaryLimitCnfByType(MercenaryConfHelper.getMapFightType(fightType));
    return isLimited && (hasOther || !!this.tiredTip(fightType, id));
  }

  /** Why he is barred. */
  isNoCanBattelFigthtTips(fightType: number, id: number): string {
    if (fightType === ENDLESS_CAMP && isCampOver()) return Lang.FIGHT_MERAY_HERO;
    return this.tiredTip(fightType, id) ?? Lang.FIGHT_MERAY_ID;
  }

  /** Who has fought there often enough: he, or all of them. */
  private tiredTip(fightType: number, id: number): string | undefined {
    const type = MercenaryConfHelper.getMapFightType(fightType), counts = this.getMercenaryFightByType(type);
    const { HeroLimit, ModLimit } = MercenaryConfHelper.getMercenaryLimitCnfByType(type) ?? {};
    if (!counts) return undefined;
    if (HeroLimit && (counts.get(id)?.fights ?? 0) >= HeroLimit) return Lang.FIGHT_MERAY_HERO;
    return ModLimit && this.getMercenaryTotalNumByType(type) >= ModLimit ? Lang.FIGHT_MERAY_TOTAOL : undefined;
  }
}

/** The endless camp counts those who help there itself. */
const isCampOver = () => !!feature('EndLessCampModel')?.isAllyUsedOverLimit;

function removeFirst<T>(list: T[], fits: (one: T) => boolean): void {
  const index = list.findIndex(fits);
  if (index >= 0) list.splice(index, 1);
}
