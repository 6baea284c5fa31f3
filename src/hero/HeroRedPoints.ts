/*
 * Works out, for the heroes of the main line-up, where something waits for the player. Each
 * numbered method builds one map, mostly keyed by hero, and hearRedPoints ties it to the events
 * and other maps that make it out of date. Some maps are computed here, others are fetched by name
 * from the feature that owns them. postHeroBagSlot comes last in the chain, since it sums up the
 * others into one answer for each hero. The marks for void and linked heroes stand apart: they go
 * by hero number and remember what the player has seen.
 */
import { BagModel } from '../bag/BagModel';
import { FightModel } from '../battle/flow/FightModel';
import { storage } from '../engine';
import { Conf } from '../framework/config/Conf';
import { call, feature } from '../framework/event/features';
import { post, postRedPoint } from '../framework/event/marks';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { ActivateModel } from '../gate/ActivateModel';
import { Func } from '../gate/Func';
import { HeroConfigsHelper } from '../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../records/HeroItemInfo';
import { BREAK_STONE } from '../records/itemKinds';
import { RedPointModel } from '../role/RedPointModel';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { ePotentialRedType } from './equip/potential/PotentialHelp';
import { GearRed } from './GearRed';
import { showsRuneRed } from './hiddenRed';
import { HeroReturns } from './HeroReturns';
import { HolyRed } from './HolyRed';

/**
 * The key holds the hero number, not the Id, so all copies of one hero share the mark.
 */
const seenKey = (heroNo: number) => `LianDong_${heroNo}`;

/** What waits for the heroes of the main line-up. Features of their own say what they have for them. */
export class HeroRedPoints extends HeroReturns {
  /** By hero number: void heroes that can be bound. */
  readonly xuKongRed: Record<number, { isclick: boolean; isbing: boolean }> = {};
  /**
   * One instance is kept for good because it carries what the player has seen; the GearRed in
   * postHeroTab is made anew on each run.
   */
  private readonly holy = new HolyRed();

  /**
   * The first argument of associated is the method to run again, the rest are its triggers.
   * Triggers of other features are given as "Model.method" strings, so those models need not be
   * imported here. A method that starts to read a new source needs that source added to its
   * triggers, or its red point stays as it was.
   */
  protected hearRedPoints(): void {
    const [role, bag, fight] = [RoleModel.ins(), BagModel.ins(), FightModel.ins()];
    const roster = this.on('HERO_DEL_BAKC', 'HERO_ADD_CHANGE', 'HERO_FRAME_BAKC');
    const lineUp = fight.on('EVENT_GET_ON_HERO');
    const things = bag.on('BAG_INFO_CAHNGE');
    const worn = this.on('HERO_EQUIP_CHANGE', 'HERO_EXEQUI_CLICK');
    const grown = this.on('HERO_GRADE_CHANGE', 'HERO_SHOWITEMRED_CHANGE');
    const immortal = ['postImmortalDataBack', 'postHeroUpImmortalBack', 'postRuneResetBack', 'postLightRuneBack', 'postTakeTRewardBack']
      .map((name) => `ImmortalModel.${name}`);
    // postHeroHolyTab is among the triggers because group 4 of postHeroTab is read from its
    // result.
    this.associated(
      this.postHeroTab, this.postHeroHolyTab, bag.postUpdateItem, 'BagModel.postUpdateEquipItem', 'BagModel.postUpdateGodEquipItem',
      role.postCash, role.postHeroExp, role.postGrade, 'HeroCrystalModel.postUpdateCrystal', 'ExclusiveEquModel.postExclusiveUpdate',
      'GodEquipModel.postUpdateStrengthRP', ...roster, ...worn, ...grown, ...this.on('HERO_PROP_CHANGE'), ...lineUp,
    );
    this.associated(this.postSkillTab, ...roster, ...lineUp, ...this.on('HERO_ADD_SKILL_RED', 'HERO_REM_SKILL_RED'));
    // isWaiting reads the results of these methods, so they have to trigger the summary when they
    // change.
    this.associated(
      this.postHeroBagSlot, this.postHeroHolyTab, this.postHeroTab, this.postSkillTab, this.postHeroSoulJadeTab, this.postHeroFashion,
      this.postLifeRune, this.postImmorTal, 'PotentialModel.postTotal', 'PotentialModel.postSlot', 'HeroRareModel.postUpRareRP',
      'MagicCanonModel.postHeroRed', 'GodStarModel.postUnlockRP', ...immortal, ...things, ...this.on('HERO_SHOWITEMRED_CHANGE'),
    );
    this.associated(
      this.postHeroHolyTab, 'BagModel.postUpdateEquipItem', bag.postUpdateItem, ActivateModel.ins().postNewOpenFunc, ...roster, ...worn, ...lineUp,
    );
    this.associated(this.postHeroSoulJadeTab, role.postGrade, ...roster, ...this.on('HERO_GRADE_CHANGE'), ...things, ...lineUp);
    this.associated(this.postHeroFashion, 'FashionModel.postUpdateRed', ...roster, ...this.on('HERO_DIS_SUC'));
    this.associated(this.postLifeRune, 'LifeRuneModel.postLifeRuneUpdate', role.postCash, role.postHeroExp, bag.postUpdateItem, ...roster, ...grown);
    this.associated(
      this.postImmorTal, 'MagicCanonModel.postHeroRed', 'HeroRareModel.postUpRareRP', bag.postUpdateItem, ...immortal, ...roster, ...things, ...lineUp,
    );
    this.associated(this.postDestinyUpStar, 'DestinyModel.postWear', 'DestinyModel.postOff', 'DestinyModel.postUpStar', ...things);
    const red = RedPointModel.ins();
    this.associated(
      this.postShenPoPoint, 'UniverseModel.showResetReward', 'UniverseModel.godsoulOff', 'UniverseModel.godsoulWear',
      'UniverseModel.changeCoreGodSoulInfoPush', 'UniverseModel.changeGodSoulGradeInfoPush', 'UniverseModel.coreSuit',
      'UniverseModel.coreUpRare', red.postServerRPUpdate, red.postNewFuncRPUpdate, ...roster, ...lineUp,
      ...bag.on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'), ...role.on('EVENT_ATTR_UPDATE'),
    );
  }

  /** By hero, in groups: 1 he can rise a level, 2 to 7 there is something better to wear. */
  @postRedPoint(1)
  postHeroTab() {
    const gear = new GearRed();
    // Group 4 is written last and replaces a group 4 from gear.of as a whole, as the spread does
    // not merge inner objects.
    const groups = (hero: HeroItemInfo) => ({ 1: { 1: this.heroUpRed(hero) }, ...gear.of(hero), 4: { 306: this.holyEquipRed(hero.Id) } });
    return Object.fromEntries(this.lineUp.map((hero) => [hero.Id, groups(hero)]));
  }

  /** By hero, then by the place of the skill: there is something new to read. */
  @postRedPoint(2)
  postSkillTab() {
    // The place is the index in HeroSkill, while Stips goes by skill number: with HeroSkill [11,
    // 12] and a mark for 12 alone, the hero gets { 0: false, 1: true }.
    const isNew = ({ config, Stips }: HeroItemInfo) => (config?.HeroSkill ?? []).map((skill) => !!Stips[skill]);
    return Object.fromEntries(this.lineUp.map((hero) => [hero.Id, { ...isNew(hero) }]));
  }

  /** By hero: anything at all. The hero list shows it. */
  @postRedPoint(4)
  postHeroBagSlot() {
    return Object.fromEntries(this.lineUp.map((hero) => [hero.Id, this.isWaiting(hero)]));
  }

  /**
   * One hit is enough. A feature that is not there counts as nothing waiting. Slot 8 and the
   * potential slots count only when showsRuneRed lets this hero show them.
   */
  private isWaiting(hero: HeroItemInfo): boolean {
    const { Id } = hero;
    // The slots are the numbers given to postRedPoint on the methods of this class, such as 1 for
    // postHeroTab and 5 for postHeroHolyTab.
    const isOn = (...slots: number[]) => slots.some((slot) => this.getRedPoint(slot, Id));
    const mayShow = showsRuneRed(hero);
    return isOn(1, 2, 5, 6, 9) || (mayShow && (isOn(8) || !!feature('PotentialModel')?.getRedPoint(ePotentialRedType.slot, Id))) ||
      !!feature('MagicCanonModel')?.getRedPoint(1, Id) || !!feature('HeroRareModel')?.rpHeroTabUpRare[Id] ||
      !!feature('GodStarModel')?.rpMap4Unlock[Id];
  }

  /** By hero: 1 his holy weapon can be strengthened, 2 remade, 3 put on, 4 refined. */
  @postRedPoint(5)
  postHeroHolyTab() {
    // Asked once for the whole line-up. While the function is closed each hero gets an empty
    // group, which clears what was lit before.
    const isOpen = ActivateUtils.checkIdAndTip(Func.HOLY_TEMPLE, false);
    return Object.fromEntries(this.lineUp.map(({ Id }) => [Id, isOpen ? this.holy.of(Id) : {}]));
  }

  holyEquipRed(id: number): boolean {
    // Kind 4, refining, is left out, so it does not light entry 306 of the hero tab.
    return [1, 2, 3].some((kind) => this.getRedPoint(5, id, kind));
  }

  /** By hero: what the player has seen of his holy weapon. */
  get heroIsFirst(): HolyRed['seen'] {
    return this.holy.seen;
  }
  /**
   * Replacing the record sends the event that runs postHeroHolyTab and postHeroTab again. Changing
   * an entry inside it sends nothing.
   */
  set heroIsFirst(seen: HolyRed['seen']) {
    this.holy.seen = seen;
    this.dispatch('HERO_EXEQUI_CLICK');
  }

  /** By hero, then by material: how much of it there was when the player looked last. */
  get heroStrMetNumDic(): HolyRed['counts'] {
    return this.holy.counts;
  }

  /**
   * From here to slot 11 the maps are passed on as the owning feature builds them, so their keys
   * are decided there.
   */
  @postRedPoint(6)
  postHeroSoulJadeTab() {
    return call('SoulJadeModel.getSoulJadeRpMap');
  }

  /** By hero number, then by fashion. */
  @postRedPoint(7)
  postHeroFashion() {
    return call('FashionModel.getRedObj');
  }

  @postRedPoint(8)
  postLifeRune() {
    return call('LifeRuneModel.getLifeRuneRpMap');
  }

  @postRedPoint(9)
  postImmorTal() {
    return call('ImmortalModel.postgetImmorTalRP');
  }

  @postRedPoint(10)
  postDestinyUpStar() {
    return call('DestinyModel.postUpstar');
  }

  @postRedPoint(11)
  postShenPoPoint() {
    return call('UniverseModel.univerRed');
  }

  /** Can the hero rise a level, and can the player pay it? */
  heroUpRed({ BackupGrade, Grade, Rare, config }: HeroItemInfo): boolean {
    // Without a row for this Rare and camp the limit is 0 and the hero cannot rise. With a limit
    // of 60, grade 59 may go on and grade 60 may not.
    if (BackupGrade || Grade >= (HeroConfigsHelper.getUpRareCnf(Rare, config?.Camp ?? 0)?.GradeMax ?? 0)) return false;
    // The row of the present grade holds the price of leaving it. A missing row or field costs
    // nothing.
    const { NeedCash = 0, NeedHeroExp = 0, NeedBreakItemCnt = 0 } = Conf.HeroGrade[Grade] ?? {};
    const role = RoleModel.ins();
    // Having exactly the price is enough. canUpGrade is asked last, only for a hero whose level is
    // already paid for.
    return role.getAttrValue(RoleAttr.Cash) >= NeedCash && role.getAttrValue(RoleAttr.HeroExp) >= NeedHeroExp &&
      BagModel.ins().getItemNum(BREAK_STONE) >= NeedBreakItemCnt && this.canUpGrade(Grade);
  }

  /** Void heroes that are bound, until the player has seen it. */
  postXuKongRed() {
    for (const { HeroNo, BingNormalSId } of this.heroes) {
      // An entry with isclick set is final. The others are written again on each run, so an
      // unbound hero is picked up once he gets a BingNormalSId, and a later unbound copy with the
      // same number does not undo it.
      if (!this.judgeIsXk(HeroNo) || this.xuKongRed[HeroNo]?.isclick) continue;
      this.xuKongRed[HeroNo] = { isclick: !!BingNormalSId, isbing: !!BingNormalSId };
    }
    // This is the same object on each run, so whoever holds it sees later changes.
    return this.xuKongRed;
  }

  @post
  setXuKongRed(heroNo: number) {
    const red = this.xuKongRed[heroNo];
    // A number without an entry, or one already marked, changes nothing.
    if (!red || red.isclick) return;
    red.isclick = red.isbing = true;
    // isclick is set before this run, so the loop leaves the entry as it was just marked.
    this.postXuKongRed();
  }

  /** A linked hero can choose his camp, and the player has not looked yet. */
  getLianDongRed(heroNo: number): boolean {
    // Only the presence of the key counts; the value that setLianDongRed writes is not looked at.
    return storage.read(seenKey(heroNo)) === null;
  }

  @post
  setLianDongRed(heroNo: number) {
    storage.write(seenKey(heroNo), '1');
  }
}
