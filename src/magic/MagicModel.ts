import type { magic } from '../../build/types/messages';
import type { MagicBoxPosUnlock } from '../../build/types/tables';
import { BagModel } from '../bag/BagModel';
import type { BoxedWare } from '../hero/formation/ArrayDisplay';
import type { MagicSlot } from '../hero/formation/slots/ArrayMagicItemRenderer';
import { frames } from '../engine';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { BaseModel } from '../framework/event/BaseModel';
import { call } from '../framework/event/features';
import { post, postRedPoint } from '../framework/event/marks';
import { CommonUtils } from '../framework/util/CommonUtils';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { Vmgr, Vopen } from '../framework/view/ViewMgr';
import { Func } from '../gate/Func';
import { AttrUtil } from '../records/AttrUtil';
import type { BagItemInfo } from '../records/BagItemInfo';
import type { Attrs } from '../records/HeroItemInfo';
import type { PropItemInfo } from '../records/PropItemInfo';
import { MagicWareInfo } from './MagicWareInfo';
import { RoleModel } from '../role/RoleModel';
import { FightNumChangeCom } from '../ui/power/FightNumChangeCom';
import { Toast } from '../ui/toast/Toast';
import { MagicLinesModel } from './MagicLinesModel';
import { boxAttrs, heroAttrs, jetAttrs, type Wares } from './wareTotals';

/** The highest star of a ware, and the lowest step between two. */
export const MagicStarMax = 5;
export const MagicStepMin = 0;
export const MAGIC_HALOACT_KEY = 'MAGIC_HALOACT_KEY';
/** The places of the box: the first one leads. */
export const BOX_PLACES = [1, 2, 3] as const;
/** What a place of the box waits for. */
export const Condition = { ROLE_LEVEL: 1, WARES: 2, WARE_LEVELS: 3 } as const;

/** The first of the six skills of the jet. */
const LINES_TAB = 3;
const GAIN_Y = 314;

type Places = readonly magic.Place[];

/** A place of the box or of a line-up, and the player's own ware there. */
export interface WareSlot extends MagicSlot {
  readonly isAct: boolean;
  readonly magic: MagicWareInfo | undefined;
}

/** Knows the magic wares, who of them stands in the box and in line-ups, and what they all add. */
export class MagicModel extends BaseModel {
  /** A record for each ware there is, by its number. */
  data: Readonly<Record<number, MagicWareInfo>> | undefined;
  /** The levels of all wares together. */
  role_grade = 0;
  /** The places of the box that are open. */
  mboxposinfo: number[] = [];
  /** The pairs that were woken. */
  mboxresonancesinfo: number[] = [];
  medicineNum = 0;
  /** How much medicine the box takes, and when it takes more. */
  allMedicineNum = 0;
  medicineNextLevel = 1;
  medicineNextNum = 0;
  conditionReward: { posId: number; conditionId: number[] }[] = [];
  /** Who stands in the box, by place; a place that was emptied stays without a ware. */
  magicDisplayerInfo: Record<number, number | undefined> = {};
  /** The plan that came or was saved last. */
  curBattlePlan: { battleType?: number; formations?: Places } = {};
  /** By side, then by fight type. */
  battlePlanMap: Record<number, Record<number, Places>> = {};
  curAdType: number | undefined;
  magicBattleAck = 0;
  private totals: { boxAttr: Attrs; heroAttr: Attrs; allScore: number; scoreFight: number } | undefined;
  private toldScore = 0;

  override onInitAssociatedRP(): void {
    const bag = BagModel.ins().on('BAG_INFO_CAHNGE'), role = RoleModel.ins().on('EVENT_ATTR_UPDATE');
    const lines = ['MagicLinesCtrl.postInfo', 'MagicLinesCtrl.postUp'];
    this.associated(this.postBox, ...this.on('boxInfo', 'magicInfo', 'displayerInfo'), this.postUpdateUnLockRew, ...bag, ...role);
    this.associated(this.postMagic, ...this.on('magicInfo', 'resonceInfo'), ...bag, ...role);
    this.associated(this.postMagicLiens, ...this.on('magicInfo', 'resonceInfo'), ...bag, ...role, ...lines);
    this.associated(this.postMagicTalent, ...lines, 'MagicLinesCtrl.postTalent');
  }

  // The wares

  firstInit(): void {
    if (!this.data) this.initInfo();
  }

  initInfo(): void {
    const data = Object.fromEntries(Object.keys(Conf.MagicData).map((no) => [no, new MagicWareInfo(Number(no))]));
    for (const [id, { MagicNo1, MagicNo2 }] of Object.entries(Conf.MagicResonance)) {
      for (const no of [MagicNo1, MagicNo2]) data[no]?.Resonances.push(Number(id));
    }
    this.data = data;
  }

  /** The record of a ware that lies in the bag. */
  wareInBag(item: BagItemInfo & Pick<PropItemInfo, 'MagicInfo' | 'highRare' | 'subHighRare'>): MagicWareInfo | undefined {
    const no = Object.entries(Conf.MagicData).find(([, { ItemNo }]) => ItemNo === item.ItemNo)?.[0];
    if (!no) return undefined;
    const ware = new MagicWareInfo(Number(no)), { MagicInfo, highRare, subHighRare } = item;
    ware.setInfo(MagicInfo);
    return Object.assign(ware, { highRare, subHighRare, Id: MagicInfo?.MagicNo ?? ware.Id });
  }

  getMagicInfoById(no: number): MagicWareInfo | undefined {
    return this.data?.[no];
  }

  /** All there are, by their numbers. */
  getActMagicList(): MagicWareInfo[] {
    return Object.values(this.data ?? {});
  }

  /** The same, those in the box first and those that the player lacks last. */
  getMagicListSort(): MagicWareInfo[] {
    const rank = ({ Id, isAct }: MagicWareInfo) => (isAct ? this.checkMagicDisplayerById(Id) || BOX_PLACES.length + 1 : Infinity);
    return this.getActMagicList().sort((a, b) => (rank(a) === rank(b) ? 0 : rank(a) - rank(b)));
  }

  getActiveMagicNum(): number {
    return this.getActMagicList().filter(({ isAct }) => isAct).length;
  }

  /** Have both wares of a pair the star for it? */
  canResonate(id: number): boolean {
    const { MagicNo1, MagicNo2, NeedStarlv } = Conf.MagicResonance[id]!;
    return [MagicNo1, MagicNo2].every((no) => (this.getMagicInfoById(no)?.MagicInfo?.Star ?? 0) >= NeedStarlv);
  }

  // What the server tells

  setInfo(frame: Partial<magic.S2c_Frame>): void {
    this.firstInit();
    this.role_grade = 0;
    for (const ware of frame.hinfo ?? []) this.file(ware);
    this.mboxposinfo = [...(frame.mboxposinfo ?? [])];
    this.mboxresonancesinfo = [...(frame.mboxresonancesinfo ?? [])];
    this.medicineNum = frame.medicineNum ?? 0;
    this.conditionReward = (frame.conditionReward ?? []).map(({ posId, conditionId = [] }) => ({ posId, conditionId: [...conditionId] }));
    this.updateDisplayerInfoList(frame.magicDisplayerInfo);
    this.magicInfoChange();
  }

  addInfo(ware: magic.Ware): void {
    this.firstInit();
    this.file(ware);
    this.magicInfoChange(4);
  }

  updateMagicProp(no: number, key: string, value: number | string): void {
    this.getMagicInfoById(no)?.updateProp(key, value);
  }

  updateGrade(no: number, grade: number): void {
    const ware = this.getMagicInfoById(no), { MagicInfo } = ware ?? {};
    if (!ware || !MagicInfo) return;
    this.role_grade += grade - (MagicInfo.Grade ?? 0);
    MagicInfo.Grade = grade;
    ware.refreshAttr();
    this.dispatch('magicupgrade');
    this.magicInfoChange();
  }

  updateStar(no: number, Star: number, SmallStarLv: number): void {
    const ware = this.getMagicInfoById(no), { MagicInfo } = ware ?? {};
    if (!ware || !MagicInfo) return;
    const isRisen = Star > (MagicInfo.Star ?? 0);
    Object.assign(MagicInfo, { Star, SmallStarLv });
    ware.refreshAttr();
    this.magicInfoChange();
    if (isRisen) Vopen('MagicWareStrengSucView', no);
  }

  updateResonancesinfo(id: number): void {
    if (!this.mboxresonancesinfo.includes(id)) {
      this.mboxresonancesinfo.push(id);
      Vopen('MagicWareGMingSucView', id);
    }
    this.magicInfoChange();
    this.dispatch('resonceInfo');
  }

  updataMedicineNum(count: number): void {
    this.medicineNum = count;
    this.magicInfoChange();
    this.dispatch('magicGather');
  }

  magicBattleAckChange(value = 0): void {
    this.magicBattleAck = Math.round(value);
    this.dispatch('magicBattleAck');
  }

  private file(ware: magic.Ware) {
    this.getMagicInfoById(ware.MagicNo)?.setInfo({ ...ware });
    this.role_grade += ware.Grade;
  }

  private magicInfoChange(value?: number) {
    this.refrehBoxAttr();
    this.refreshAllMedicineNum();
    this.dispatch('magicInfo', value);
    this.dispatch('boxInfo');
  }

  // The box

  updateBoxUnlock(place: number): void {
    if (!this.mboxposinfo.includes(place)) {
      this.mboxposinfo.push(place);
      this.dispatch('boxUnlock', place);
    }
    this.dispatch('boxInfo');
  }

  @post
  postUpdateUnLockRew({ posId, reward_id }: magic.S2c_TakeConditionRrward) {
    BOX_PLACES.forEach((place, i) => (this.conditionReward[i] ??= { posId: place, conditionId: [] }));
    for (const taken of this.conditionReward.slice(0, BOX_PLACES.length)) if (taken.posId === posId) taken.conditionId.push(reward_id);
  }

  /** Puts a ware into a place, or empties it. */
  updateDisplayerInfo(place: number, no?: number): void {
    const before = this.getDisplayNum();
    this.magicDisplayerInfo[place] = no;
    const now = this.getDisplayNum(), key = `${MAGIC_HALOACT_KEY}${now}`;
    if (now !== before && now >= 2 && !CommonUtils.getLocalStorage(key)) {
      Vopen('MagicWareHaloActView');
      CommonUtils.saveLocalStorage(key, 1);
    }
    this.refrehBoxAttr();
    this.dispatch('displayerInfo');
  }

  updateDisplayerInfoList(places: Places = []): void {
    this.magicDisplayerInfo = Object.fromEntries(places.map(({ posId, magicNo }) => [posId, magicNo]));
    this.refrehBoxAttr();
    this.dispatch('displayerInfo');
  }

  getDisplayNum(): number {
    return Object.values(this.magicDisplayerInfo).filter(Boolean).length;
  }

  /** The place in which a ware stands; 0 for none. */
  checkMagicDisplayerById(no: number): number {
    return BOX_PLACES.find((place) => this.magicDisplayerInfo[place] === no) ?? 0;
  }

  hasFight(): boolean {
    return !!this.magicDisplayerInfo[1];
  }

  getCurMagicIds(): number[] {
    return BOX_PLACES.map((place) => this.magicDisplayerInfo[place] ?? 0);
  }

  getBoxFormationInfo(): { posId: number; magicNo: number | undefined }[] {
    return Object.entries(this.magicDisplayerInfo).map(([place, magicNo]) => ({ posId: Number(place), magicNo }));
  }

  getDisplayerMagicSkillNo(): number[] {
    return this.getFightMagicInfo().flatMap(({ magic }) => (magic ? [magic.skillNo] : []));
  }

  getFightMagicInfo(): WareSlot[] {
    return this.slots((place) => this.magicDisplayerInfo[place]);
  }

  /** The next place to open, and what it waits for; nothing when all are open. */
  get nextPlace(): (MagicBoxPosUnlock & { readonly place: number }) | undefined {
    const place = this.mboxposinfo.length + 1, row = Conf.MagicBoxPosUnlock[place];
    return row && { ...row, place };
  }

  /** What the player has of each condition of a place, and what it needs. */
  conditionsOf({ place, Level, MagicNum, MagicTotalLv }: MagicBoxPosUnlock & { readonly place: number }) {
    const taken = this.conditionReward.find(({ posId }) => posId === place)?.conditionId ?? [];
    const all = [
      [Condition.ROLE_LEVEL, RoleModel.ins().lv, Level], [Condition.WARES, this.getActiveMagicNum(), MagicNum],
      [Condition.WARE_LEVELS, this.role_grade, MagicTotalLv],
    ] as const;
    return all.map(([kind, has, needs]) => ({ kind, has, needs, isMet: has >= needs, isTaken: taken.includes(kind) }));
  }

  private slots(wareAt: (place: number) => number | undefined, isOpen = (place: number) => this.mboxposinfo.includes(place)): WareSlot[] {
    return BOX_PLACES.map((pos) => ({ pos, isAct: isOpen(pos), magic: this.getMagicInfoById(wareAt(pos) ?? 0) }));
  }

  // The plans of line-ups

  @post
  postGetBattleInfo(plan: magic.S2c_FormationCurPlanInfo, side: number) {
    this.keepPlan(side, plan.battleType, plan.formations ?? []);
    this.curAdType = side;
    return plan;
  }

  @post
  postChangeBattle({ battle_type, ad_type, formationInfo = [] }: magic.S2c_Formation, showSuccessTip: boolean) {
    this.keepPlan(ad_type, battle_type, formationInfo);
    if (showSuccessTip) Toast.popTip(Lang.SPIRIT_SAVE_SUC);
    return this.curBattlePlan;
  }

  private keepPlan(side: number, battleType: number, formations: Places) {
    this.curBattlePlan = { battleType, formations };
    if (side) (this.battlePlanMap[side] ??= {})[battleType] = formations;
  }

  /** Those who have no place in the present plan. */
  getNoOnMagicData(): MagicWareInfo[] {
    return this.getActMagicList().filter(({ Id, isAct }) => isAct && !this.getMagicBattlePos(Id));
  }

  getMagicBattlePos(no: number): number {
    return this.curBattlePlan.formations?.find(({ magicNo }) => magicNo === no)?.posId ?? 0;
  }

  /** The slots of a line-up screen. Of others one knows only what stands there, and perhaps which places they have. */
  setMagicArray(wares: readonly BoxedWare[] = [], ofOther = false, unlocked?: readonly number[], usesUnlocked = false): WareSlot[] {
    const wareAt = (place: number) => wares.find(({ pos }) => pos === place)?.magicNo;
    if (!ofOther) return this.slots(wareAt, usesUnlocked ? (place) => !!unlocked?.includes(place) : undefined);
    return BOX_PLACES.map((pos) => {
      const no = wareAt(pos) ?? 0, magic = Conf.MagicData[no] && new MagicWareInfo(no);
      return { pos, isAct: unlocked ? unlocked.includes(pos) : !!magic, magic };
    });
  }

  setMagicForm(places: Places = []): WareSlot[] {
    return this.slots((place) => places.find(({ posId }) => posId === place)?.magicNo);
  }

  setMagicPosInfo(slots: readonly Pick<WareSlot, 'pos' | 'magic'>[]): { posId: number; magicNo: number | undefined }[] {
    return slots.map(({ pos, magic }) => ({ posId: pos, magicNo: magic?.Id }));
  }

  // What they all add

  get MagicPercentValue(): number {
    return Conf.MagicBoxDefault.MagicPercentValue / 100;
  }

  get boxAttr(): Attrs {
    return this.sums.boxAttr;
  }

  get heroAttr(): Attrs {
    return this.sums.heroAttr;
  }

  get allScore(): number {
    return this.sums.allScore;
  }

  get scoreFight(): number {
    return this.sums.scoreFight;
  }

  /** Something has changed of which the sums follow: they are made anew when somebody asks, once for all changes of a frame. */
  refrehBoxAttr(): void {
    this.totals = undefined;
    frames.beforeDraw(this.tellScore, this);
  }

  /** With a list only those wares count themselves; all else counts in full. */
  getBoxAttr(nos?: readonly number[]): Attrs {
    return AttrUtil.combineAttrObjs(boxAttrs(this.waresOf(nos)), jetAttrs(call('RelicModel.jetPowerLv') ?? 0));
  }

  getHeroAttr(nos?: readonly number[], boxAttr: Attrs = this.boxAttr): Attrs {
    const { combineAttrObjs } = AttrUtil, ofTower: Attrs = call('RelicHelp.getAttrList', true) ?? {};
    return combineAttrObjs(heroAttrs(this.waresOf(nos), boxAttr, call('RelicHelp.getStarSuitAttr') ?? {}), ofTower);
  }

  refreshAllMedicineNum(): void {
    if (this.allMedicineNum > 0 && this.role_grade < this.medicineNextLevel) return;
    for (const { Level, EatMedicineNum } of Conf.MagicBoxMedicine) {
      if (Level > this.role_grade) {
        this.medicineNextLevel = Level;
        this.medicineNextNum = EatMedicineNum;
        return;
      }
      this.allMedicineNum = EatMedicineNum;
    }
  }

  private get sums() {
    if (this.totals) return this.totals;
    const { getAttrArr, getMagicScore } = AttrUtil, boxAttr = this.getBoxAttr(), heroAttr = this.getHeroAttr(undefined, boxAttr);
    return (this.totals = {
      boxAttr, heroAttr, allScore: getMagicScore(getAttrArr(boxAttr)), scoreFight: getMagicScore(getAttrArr(heroAttr)),
    });
  }

  private waresOf(nos?: readonly number[]): Wares {
    const { mboxresonancesinfo, medicineNum } = this;
    const wares = this.getActMagicList().filter(({ Id }) => !nos || nos.includes(Id));
    return { wares, mboxresonancesinfo, medicineNum, shown: this.getDisplayNum() };
  }

  private tellScore() {
    if (this.cleared) return;
    const old = this.toldScore, { scoreFight } = this, view = Vmgr.getView('MagicWareMainView');
    this.toldScore = scoreFight;
    if (old !== scoreFight && view && view.getTabPaneIndex() !== LINES_TAB) FightNumChangeCom.isShowNumChange(old, scoreFight, GAIN_Y);
  }

  // Red points

  @postRedPoint(1)
  postBox() {
    return ActivateUtils.checkIsOpen(Func.MAGIC_WARES) && { 1: this.checkBoxUnlock(), 2: this.checkBoxUp(), 3: this.checkJuling() };
  }

  @postRedPoint(2)
  postMagic() {
    return ActivateUtils.checkIsOpen(Func.MAGIC_WARES) && Object.fromEntries(this.getActMagicList().map((ware) => {
      const { Id, canAct, canGrade, canStarUp, canResonanceAct } = ware;
      return [Id, { 4: canAct, 5: canGrade, 6: canStarUp, 7: canResonanceAct }];
    }));
  }

  @postRedPoint(3)
  postMagicLiens() {
    const open = this.getActMagicList().filter(({ isLinesOpen }) => isLinesOpen);
    return ActivateUtils.checkIsOpen(Func.MAGIC_LINES) && Object.fromEntries(open.map(({ Id, getIsUpLv }) => [Id, { 1: getIsUpLv }]));
  }

  @postRedPoint(4)
  postMagicTalent() {
    const { treeArr, talentNum } = MagicLinesModel.ins();
    const waiting = Object.keys(Conf.MagicDecoratTreeSkill).map(Number).filter((no) => !treeArr.includes(no));
    const next = waiting.filter((no) => no === 1 || treeArr.includes(no - 1));
    return ActivateUtils.checkIsOpen(Func.MAGIC_LINES)
      && Object.fromEntries(next.map((no) => [no, talentNum >= Conf.MagicDecoratTreeSkill[no]!.TalentPoint]));
  }

  /** Does a condition of the next place pay, or can it be opened? */
  checkBoxUnlock(): boolean {
    const next = this.nextPlace;
    if (!next) return false;
    const conditions = this.conditionsOf(next), { UnLockItemNo, UnLockItemCnt } = next;
    return conditions.some(({ isMet, isTaken }) => isMet && !isTaken)
      || (BagModel.ins().getGoodsNumByNo(UnLockItemNo) >= UnLockItemCnt && conditions.every(({ isMet }) => isMet));
  }

  /** Has the box room for a ware that isn't in it? */
  checkBoxUp(): boolean {
    const places = Object.values(this.magicDisplayerInfo);
    const hasRoom = places.length < this.mboxposinfo.length || places.some((no) => !no);
    return hasRoom && this.getActMagicList().some(({ Id, isAct }) => isAct && !this.checkMagicDisplayerById(Id));
  }

  checkJuling(): boolean {
    return this.allMedicineNum > this.medicineNum && BagModel.ins().getGoodsNumByNo(Conf.MagicBoxDefault.MedicineItemNo) > 0;
  }
}
