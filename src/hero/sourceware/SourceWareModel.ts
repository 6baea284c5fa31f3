/*
 * Files what the server answers about wares, the cube, copies and chip research, and works out the
 * red points from it. The controller hands replies to the posting methods; these store them and
 * tell the listeners. `onInitAssociatedRP` ties each red point to the posts after which it is
 * worked out again, so a red point that reads new data needs its source added there. Some red
 * points build on others: that of the tabs reads slots 3, 4 and 8, and the entrance reads those in
 * `ENTRANCE`.
 */
import type { chipcall, source_ware } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { post, postRedPoint } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Cost } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { FreeChips, NONE } from './FreeChips';
import { isAwake, isInUse, kindOf, placeOf, PLACES, SourceWares, type Ware } from './SourceWares';
import { WareState } from './WareState';

/** The player doesn't want to hear any more that wares can be copied. */
export const COPY_NOTICE = 'sw_copy_pen';
/** The slots that make the entrance red. */
const ENTRANCE = [1, 5, 6, 9];

type Progress = chipcall.Progress;
type Flags = Record<number, boolean>;

const canPay = ({ ItemNo, ItemCnt }: { ItemNo: number; ItemCnt: number }) => new Cost(price(ItemNo, ItemCnt)).isEnough;
/**
 * Sorts a copy, because `sort` works in place and the list belongs to the reply. A missing list
 * gives an empty one.
 */
const rising = (list: readonly Progress[] = []) => [...list].sort((a, b) => a.progress - b.progress);
/**
 * Turns a list into flags by number: wares 101 and 105 with just the second on give `{ 101: false,
 * 105: true }`.
 */
const flags = <T>(list: readonly T[], numberOf: (one: T) => number, isOn: (one: T) => boolean): Flags =>
  Object.fromEntries(list.map((one) => [numberOf(one), isOn(one)]));
const ownNo = ({ s_source_no }: Ware) => s_source_no;

/** Knows source wares, their cube, the research of chips, and what waits there. */
export class SourceWareModel extends SourceWares {
  /** The skills of the cube, by their numbers. */
  skillInfo = new Map<number, source_ware.CubeSkill>();
  /**
   * Null until the first answer, which is not the same as closed: `canOpenCopies` wants a plain 0.
   */
  copyInfo: source_ware.S2c_copyinfo | null = null;
  /** Could a ware be copied now? */
  copyBtnRp = false;
  /**
   * Null until the main answer has come; the red point of research stays off until then.
   */
  chipUIData: chipcall.S2c_main | null = null;
  /**
   * In rising order of progress, whichever answer brought it.
   */
  progressList: Progress[] = [];
  /** The level of recycling when chips were recycled last. */
  lastRecyleLv = 0;
  /** What the player has put into them. */
  investInfo: unknown = null;

  /**
   * In each call the first argument is a red point, the others are what it depends on.
   */
  override onInitAssociatedRP(): void {
    const [bag, role, heroes] = [BagModel.ins(), RoleModel.ins(), HeroModel.ins()];
    const wares = [this.postUpdateOneInfo, this.postInitInfo];
    const bagNews = bag.on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE');
    // These three are the slots 3, 4 and 8 that `postSourceTabRed` reads.
    this.associated(this.postSourceTabRed, this.postSourceWearActRed, this.postSourceHeroRed, this.postCompoundRed);
    this.associated(this.postSourceWearUseRed, ...wares, this.postUpdateWearChip);
    this.associated(this.postSourceWearActRed, ...wares, this.postUpdateWearChip, bag.postSourceWareChip);
    this.associated(this.postChipReplaceRed, ...wares, this.postUpdateWearChip, bag.postSourceWareChip);
    // Compounding can cost items as well as chips, so any news of the bag counts, not just news of
    // chips.
    this.associated(this.postCompoundRed, ...wares, this.postUpdateWearChip, ...bagNews);
    this.associated(this.postCubeUpGradeRed, ...bagNews, this.postCubeInfo);
    // How many wares a hero may carry hangs on the cube, and who can carry them on the list of
    // heroes, so both are listened to.
    this.associated(
      this.postSourceHeroRed, ...wares, this.postHeroOnOrOff, role.postSourceMaxCnt, role.postSourceCubeGrade,
      ...heroes.on('HERO_DEL_BAKC', 'HERO_ADD_CHANGE', 'HERO_FRAME_BAKC'),
    );
    this.associated(this.postChipResearchRed, this.getChipMainUiCB, this.getRewardCB);
  }

  // What the server answers

  /** Without an answer the wares are looked at anew. */
  @post
  postInitInfo(reply?: Partial<source_ware.S2c_wareinfo>) {
    // Adds and replaces, but never removes. Wares that are gone must be taken out of the map
    // beforehand, as `fileAll` in the controller does.
    for (const ware of reply?.ware_info ?? []) this.listInfoMap.set(ware.s_source_no, ware);
    this.postCopyRed(this.canCopy());
    // `false` keeps the post silent. That is the case while `sendChange` files the full list,
    // since it posts its own news right after.
    return !call('SourceWareCtrl.stopUpdateAll');
  }

  @post
  postUpdateOneInfo(ware: Ware) {
    this.listInfoMap.set(ware.s_source_no, ware);
  }

  /**
   * Nothing is filed here: the reply is passed on to the listeners, and the red points that depend
   * on chips in use are worked out again.
   */
  @post
  postUpdateWearChip(reply: Partial<source_ware.C2s_wearchip>) {
    return reply;
  }

  /**
   * The call itself is the news; there is nothing to store.
   */
  @post postHeroOnOrOff() {}
  @post postUnLockWare() {}
  @post postCubeUpGrade() {}

  /** Tells what the chips have brought, unless a new level tells it. */
  @post
  postDelChip({ add_exp }: source_ware.S2c_recycle) {
    // `lastRecyleLv` has to be set before the chips are recycled. With 0 remembered and level 0
    // the gain is told; with level 1 by now it isn't.
    if (RoleModel.ins().getAttrValue(RoleAttr.SourceChipGrade) === this.lastRecyleLv) Toast.popTip(`${Lang.SOURCE_WEAR_TIP41}${add_exp}`);
  }

  @post
  postPowerChange(reply: source_ware.S2c_preview) {
    return reply;
  }

  @post
  onChipCompound(reply: source_ware.S2c_compound) {
    return reply;
  }

  @post
  postUpdateCompoundMatrial(chosen: unknown) {
    return chosen;
  }

  @post
  postUpdateRecyleView(data: unknown, addNum: number) {
    return { data, addNum };
  }

  @post
  postCubeInfo({ skill_info = [] }: Partial<source_ware.S2c_cubeinfo>) {
    // Replaces the whole map, so a caller with one changed skill must send the others along, as
    // `fileSkill` does. A call without a list clears it.
    this.skillInfo = new Map(skill_info.map((skill) => [skill.unlock_no, skill]));
    // A skill of grade 0 stays in `skillInfo` but doesn't count as awake.
    this.cubeSkill = skill_info.filter(({ skill_grade }) => skill_grade > 0).map(({ unlock_no }) => unlock_no);
  }

  @post
  onCubeSkillUnlock(reply: source_ware.CubeSkill) {
    return reply;
  }

  @post
  onCubeSkillUpgrade(reply: source_ware.CubeSkill) {
    return reply;
  }

  @post
  postInvestInfo(info: unknown) {
    this.investInfo = info;
  }

  @post
  getChipMainUiCB(info: chipcall.S2c_main) {
    this.chipUIData = info;
    this.progressList = rising(info.pinfo);
    return info;
  }

  @post
  getRewardCB(reply: chipcall.S2c_progress) {
    this.progressList = rising(reply.pinfo);
    // Before the main answer there is nothing to bring up to date; the list of steps is kept all
    // the same.
    if (this.chipUIData) this.chipUIData.progress_value = reply.progress_value;
    return reply;
  }

  @post
  researchRecordCB(reply: Partial<chipcall.S2c_records>) {
    return reply;
  }

  // Copies

  /** The notice is remembered under the player's id, which may still be on its way. */
  @post
  onCopyInfo(info: source_ware.S2c_copyinfo) {
    const role = RoleModel.ins();
    // Stored at once, even if the notice must wait, because the controller reads `canOpenCopies`
    // right after this call.
    this.copyInfo = info;
    if (role.getAttrValue(RoleAttr.Uid)) this.postCopyOpen();
    else role.onEv('EVENT_ATTR_UPDATE', this.hearId, this);
  }

  private hearId({ id }: { id: number }) {
    // The event comes for other attributes too.
    if (id !== RoleAttr.Uid) return;
    // Taken off again, so later changes of attributes don't bring the notice back.
    RoleModel.ins().offEv('EVENT_ATTR_UPDATE', this.hearId, this);
    this.postCopyOpen();
  }

  /** Does the player own what opens them, while the server still holds them closed? */
  get canOpenCopies(): boolean {
    const { CopyRare } = Conf.SourceWareBase;
    // One awake ware of at least the rarity `CopyRare` is enough.
    return this.copyInfo?.is_open === 0 && this.getSourceList().some((ware) => isAwake(ware) && kindOf(ware).Rare >= CopyRare);
  }

  @post
  postCopyRed(isOn: boolean) {
    // Without a change the post stays silent; `undefined` at the end lets it through.
    if (isOn === this.copyBtnRp) return false;
    this.copyBtnRp = isOn;
    return undefined;
  }

  private canCopy(): boolean {
    const { MaxCopyCnt, CopyItemNo } = Conf.SourceWareBase;
    const wares = this.getSourceList(), held = BagModel.ins().getGoodsNumByNo(CopyItemNo);
    // Copies count against the limit whether they sleep or not. Once it is reached, the items held
    // no longer matter.
    if (wares.filter(({ is_copy }) => is_copy).length >= MaxCopyCnt) return false;
    return wares.some((ware) => {
      const { IsCopy, CopyItemCnt = 0 } = kindOf(ware);
      // The original must be in use, of a kind that can be copied, and payable. A kind without
      // `CopyItemCnt` costs 0 and is payable with an empty bag.
      return !ware.is_copy && isInUse(ware) && !!IsCopy && held >= CopyItemCnt;
    });
  }

  // Red points

  override postTotal(): boolean {
    return this.getEntranceRed();
  }

  getEntranceRed(): boolean {
    return ENTRANCE.some((slot) => this.getRedPoint(slot));
  }

  private get isOpen(): boolean {
    return ActivateUtils.checkIsOpen(Func.SOURCE_WARES);
  }

  /** By ware: is there something to do with it? */
  @postRedPoint(1)
  postSourceTabRed() {
    const wares = this.getSourceList();
    // The slots are asked with the ware's own number, since each of them holds flags by ware. A
    // closed function or an empty list gives plain `false`.
    return this.isOpen && !!wares.length && flags(wares, ownNo, (ware) => [3, 4, 8].some((slot) => this.getRedPoint(slot, ownNo(ware))));
  }

  /** By ware that is awake: should it be in use? */
  @postRedPoint(2)
  postSourceWearUseRed() {
    if (!this.isOpen) return false;
    const wares = this.getSourceList(), used = wares.filter(isInUse);
    // There are as many places for use as rows in `SourceWareOpen`.
    const hasRoom = used.length < Object.keys(Conf.SourceWareOpen).length;
    return flags(
      wares.filter(({ ware_state }) => ware_state === WareState.AWAKE), ownNo,
      (ware) => hasRoom || used.some((other) => kindOf(other).Rare < kindOf(ware).Rare),
    );
  }

  /** By ware in use that has room: could a hero carry it? */
  @postRedPoint(3)
  postSourceHeroRed() {
    if (!this.isOpen) return false;
    const heroes = Object.values(HeroModel.ins().heroInfo), { heroTakeonCnt } = this;
    // A ware with as many carriers as places drops out and gets no entry, rather than `false`.
    const roomy = this.getSourceList().filter((ware) => isInUse(ware) && this.getHeroBySNoAndPos(ownNo(ware)).length < PLACES.length);
    // The limit is read once above and handed on, as it is the same for each ware.
    return flags(roomy, ownNo, (ware) => this.getCanUpHero(ownNo(ware), heroes, heroTakeonCnt));
  }

  /** The one ware that should be woken next. */
  @postRedPoint(4)
  postSourceWearActRed() {
    if (!this.isOpen) return false;
    const wares = this.getSourceList(), awake = wares.filter(isAwake);
    // Free chips are gathered once and then asked for each place, instead of going through them
    // again for every ware.
    const free = new FreeChips(this.freeChips), { fittedChips } = this;
    let chosen: Ware | undefined;
    for (const ware of wares) {
      // A later candidate must be no less rare than the chosen one and have a higher `source_no`.
      // If the kinds 1 to 4 can be filled and 5 and 6 can't, the choice ends at 4.
      if (isAwake(ware) || (chosen && (kindOf(ware).Rare < kindOf(chosen).Rare || ware.source_no <= chosen.source_no))) continue;
      const chips = this.getChipBySNoAndPos(ownNo(ware), undefined, fittedChips);
      // A place is served by the chip it already holds or by a free one that fits. One place
      // without either rules the ware out.
      if (PLACES.every((place, i) => chips[i] || free.bestFor(placeOf(ware, place)) > NONE)) chosen = ware;
    }
    // An empty object means that no ware can be filled; the one chosen may still be `false` below
    // for lack of room.
    if (!chosen) return {};
    const hasRoom = awake.length < RoleModel.ins().getAttrValue(RoleAttr.MaxSourceCnt);
    // With nothing awake this is Infinity, which no number exceeds; that is why the return asks
    // for `awake.length` as well. With kind 1 awake and no room, 4 is above 1 and gives `true`;
    // with kind 6 it gives `false`.
    const least = Math.min(...awake.map(({ source_no }) => source_no));
    return { [ownNo(chosen)]: hasRoom || !awake.length || chosen.source_no > least };
  }

  /** 1: the cube can rise; 2 and 3, by skill: it can be unlocked, or rise. */
  @postRedPoint(5)
  postCubeUpGradeRed() {
    const grade = RoleModel.ins().getAttrValue(RoleAttr.SourceCubeGrade);
    if (!this.isOpen || !grade) return false;
    // A level without a row or without a price leaves flag 1 off.
    const { NeedItems } = Conf.SourceCubeGrade[grade] ?? {};
    const skills = Object.keys(Conf.SourceCubeUnlockGrade).map(Number);
    // Skills with grade 0 are among the locked, since `cubeSkill` holds just those above 0.
    const locked = skills.filter((no) => !this.cubeSkill.includes(no));
    return {
      1: !!NeedItems && canPay(NeedItems),
      2: flags(locked, Number, (no) => {
        const { Grade, NeedItems: costs } = Conf.SourceCubeUnlockGrade[no]!;
        return grade >= Grade && canPay(costs);
      }),
      3: flags(this.cubeSkill, Number, (no) => this.canSkillRise(no, grade)),
    };
  }

  private canSkillRise(no: number, cubeGrade: number): boolean {
    const rows = Conf.SourceCubeSkillGrade[no], { skill_grade: grade = 0 } = this.skillInfo.get(no) ?? {};
    // The row of the present grade carries the price and the cube level for the next step. A skill
    // not yet known counts as grade 0.
    const { Grade = 0, NeedItems } = rows?.[grade] ?? {};
    // At the last grade there is no next row, so the skill can't rise, whatever the player holds.
    return !!NeedItems && !!rows?.[grade + 1] && cubeGrade >= Grade && canPay(NeedItems);
  }

  /** A free draw, or a reward on the way. */
  @postRedPoint(6)
  postChipResearchRed() {
    if (!ActivateUtils.checkIsOpen(Func.CHIP_RESEARCH) || !this.chipUIData) return false;
    const { left_freecnt, progress_value } = this.chipUIData;
    // At a progress of 30, a step at 20 that was taken stays dark, while an open one at 30 is red,
    // as reaching it exactly is enough.
    return left_freecnt > 0 || this.progressList.some(({ is_get, progress }) => !is_get && progress_value >= progress);
  }

  /** By ware, for each of its places: does a better chip lie free? */
  @postRedPoint(7)
  postChipReplaceRed() {
    if (!this.isOpen) return false;
    const free = new FreeChips(this.freeChips), { fittedChips } = this;
    // Wares that sleep are included, as they can hold chips too.
    return Object.fromEntries(this.getSourceList().map((ware) => {
      const chips = this.getChipBySNoAndPos(ownNo(ware), undefined, fittedChips);
      return [ownNo(ware), PLACES.map((place, i) => this.chipReplaceRed(chips[i], ownNo(ware), place, free))];
    }));
  }

  /** Without a chip there: does any? */
  chipReplaceRed(
    chip: BagItemInfo | null | undefined, s_source_no: number, position: number, free = new FreeChips(this.freeChips),
  ): boolean {
    const ware = this.getOneSourceBySNo(s_source_no);
    // The free chip must be strictly better: against 8 in place another 8 stays dark and 9 is red.
    // A chip without `Appreisal` counts as 0, and an empty place is beaten by whatever fits. An
    // unknown ware gives `false`.
    return !!ware && free.bestFor(placeOf(ware, position)) > (chip ? (chip.Appreisal ?? 0) : NONE);
  }

  /** By ware in use, for each of its places: can its chip be compounded? The rarest wares go first. */
  @postRedPoint(8)
  postCompoundRed() {
    if (!this.isOpen) return false;
    const { counts } = new FreeChips(this.freeChips), { fittedChips } = this;
    const canRise = (chip: BagItemInfo | null) => {
      // An empty place is looked up as item 0; without a row for it the rarity is 0, and without a
      // compound row for that rarity the answer is `false`.
      const rarity = Conf.ItemData[chip?.ItemNo ?? 0]?.Rare ?? 0;
      const { NeedItems, NeedChips } = Conf.SourceChipCompound[rarity] ?? {};
      // The chip in the place is one of those needed, so one fewer must lie free: for 3 it takes 2
      // free ones of the same rarity.
      if (!NeedChips || (counts[rarity] ?? 0) < NeedChips.itemCnt - 1) return false;
      return !NeedItems || BagModel.ins().getGoodsNumByNo(NeedItems.ItemNo, true) >= NeedItems.ItemCnt;
    };
    const reds: Record<number, boolean[]> = {};
    let bar = 0;
    for (const ware of this.getSourceList()) {
      const { Rare } = kindOf(ware);
      // Once a ware has a place that can be compounded, less rare ones after it get no entry,
      // while equally rare ones still do.
      if (!isInUse(ware) || Rare < bar) continue;
      const places = this.getChipBySNoAndPos(ownNo(ware), undefined, fittedChips).map(canRise);
      reds[ownNo(ware)] = places;
      // The bar moves only when something can be done, so a rare ware without a chance doesn't
      // hold back the others.
      if (places.includes(true)) bar = Rare;
    }
    return reds;
  }

  /** Copies are open, and the player wants to hear of it. */
  @postRedPoint(9)
  postCopyOpen() {
    // The id is asked first, because the tick is kept under it; without an id the tick can't be
    // trusted, and the notice stays off.
    return !!RoleModel.ins().getAttrValue(RoleAttr.Uid) && !!this.copyInfo?.is_open && !CommonUtils.getCheckBState(COPY_NOTICE);
  }
}
