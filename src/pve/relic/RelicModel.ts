import type { battle, jet_throne, magicbless, magicelf } from '../../../build/types/messages';
import type { JetFinalBoss } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { frames, time } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { post, postRedPoint } from '../../framework/event/marks';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { difficultyOf } from './boss/difficulties';
import { canGrow, canLearn, eRelicForceRedType, starReds, wearReds } from './force/forceRed';
import { RelicHelp } from './RelicHelp';

/** Between two steps of a hero who goes on by himself. */
const STEP_PAUSE = 600;

/** The relic tower, its guardians and its boss; besides the relic force, and what it teaches. */
export class RelicModel extends BaseModel {
  // The board

  /** Nothing while there is no board. */
  uiInfo: jet_throne.S2c_MapInfo | undefined;
  /** The event that waits until the hero is there. */
  trigger: jet_throne.S2c_Trigger | undefined;
  /** Where the hero's next walk begins. */
  start_move_degree: number | undefined;
  /** The cell to which the chosen card leads. */
  next_step_show: number | undefined;
  isBoxOpen = false;
  /** The hero walks. */
  isRun = false;
  /** The hero goes on by himself. */
  isMotionAuto = false;
  /** The events that he looks for, in their order. */
  autoSetEleTypes: readonly number[] = [];
  /** When he last turned to an event, in milliseconds since the start. */
  timer = 0;
  /** How long the hint over the portal rises, and falls. */
  readonly deily = 800;
  towerTargetReward: Partial<jet_throne.S2c_TargetReward> | undefined;
  private moveTimeId = 0;

  // Line-up and lent weapons

  owarDic: Record<number, battle.unit> = {};
  owarlist: readonly battle.unit[] = [];
  /** By slot. */
  towerExDic: Record<number, jet_throne.S2c_HeroTrialExclusive> = {};

  // The guardians: the player's rank, 0 for none, and whom he fights

  rank = 0;
  curRank = 0;
  curStar = 0;
  curMaxStar = 0;

  // The boss: the difficulties that have fallen, and the stars whose box is taken

  bossdiff: readonly number[] = [];
  starReward: readonly number[] = [];

  // The relic force

  /** Its level; 0 while it sleeps. */
  jetPowerLv = 0;
  /** Steps that have been made to wake it. */
  unlockProgress = 0;
  magicEquip: readonly magicelf.WornEquip[] = [];
  /** The slot that was touched last. */
  eSlot = 0;
  /** The skills that it has taught, and the points that are left for others. */
  magicList: readonly number[] = [];
  blessPoint = 0;

  override init(): void {
    RelicHelp.force = () => ({ fires: this.fires, skills: this.magicList });
  }

  override onInitAssociatedRP(): void {
    const bag = BagModel.ins().on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'), role = RoleModel.ins();
    const worn = [this.postMagicElfUI, this.postWearSuc, this.postStrengSuc, ...bag, ...GameSceneModel.ins().on('SERVER_OPEN_DAY_SUC')];
    this.associated(this.postEquipWear, ...worn);
    this.associated(this.postEquipStreng, ...worn, role.postCash);
    this.associated(this.postForceGrow, this.postMagicElfUI, this.postUnLock, this.postUpGrade, ...role.on('ATTRS_CHANGED'));
    this.associated(this.postBless, this.pushMagicInfo);
  }

  override clear(): void {
    super.clear();
    this.clearMoveTimeId();
  }

  setTrigger(trigger?: jet_throne.S2c_Trigger): void {
    this.trigger = trigger;
  }

  /** Is the event still there, on a cell that the hero has reached? */
  isEleLive(degree: number): boolean {
    return !!this.uiInfo?.ele_degree?.includes(degree);
  }

  private keepBoard(info: jet_throne.S2c_MapInfo) {
    this.uiInfo = info;
    this.bossdiff = info.pass_boss_info ?? [];
    this.starReward = info.take_star ?? [];
    return info;
  }

  @post
  postUiInfo(info: jet_throne.S2c_MapInfo) {
    return this.keepBoard(info);
  }

  @post
  postMapUpdate(info: jet_throne.S2c_MapInfo) {
    return this.keepBoard(info);
  }

  /** The used cards are others. */
  @post
  postSeTapUpdate(use_step: number[]) {
    if (this.uiInfo) this.uiInfo.use_step = use_step;
    return use_step;
  }

  /** A card was used: the walk begins where the hero stands. */
  @post
  postUseStep({ step_cnt }: jet_throne.S2c_UseStep) {
    this.start_move_degree = this.uiInfo?.in_degree;
    return step_cnt;
  }

  @post
  postHideStepCnt() {}

  /** The cards are back. */
  @post
  postStepCardEffEnd() {}

  /** A card was chosen for the hero: its number shows over him. */
  @post
  postStepCntShowClient(step: number) {
    return step;
  }

  @post
  postShowNextStepClient(degree?: number) {
    this.next_step_show = degree;
    return degree;
  }

  @post
  postSetShowStep({ is_show }: jet_throne.S2c_SetShow) {
    if (this.uiInfo) this.uiInfo.is_show = is_show;
    return is_show;
  }

  @post
  postSetSkip(is_skip: number) {
    if (this.uiInfo) this.uiInfo.is_skip = is_skip;
    return is_skip;
  }

  /** Cells that were to wait show what is on them. */
  @post
  postEleShow() {}

  /** More blessings: the count follows when their effect has ended. */
  @post
  postBuffGetEff(oldbuffCnt: number) {
    return { oldbuffCnt };
  }

  canShowSkip(): boolean {
    return RoleModel.ins().getAttrValue<number>(RoleAttr.Grade) >= RelicHelp.baseCnf.SkipGrade;
  }

  // The hero goes on by himself

  isMotionOpen(): boolean {
    return (this.uiInfo?.guard_cnt ?? 0) >= RelicHelp.baseCnf.AutoGuards;
  }

  @post
  postSetMotionState(isOn: boolean): void {
    this.isMotionAuto = isOn;
  }

  @post
  postMotionList(types: readonly number[] = []) {
    this.autoSetEleTypes = types;
    return types;
  }

  /** The list of wishes when the one at a place has changed with another. */
  exchangeMotionPos(from: number, type: number, to: number, otherType: number): number[] {
    const types = [...this.autoSetEleTypes];
    types[from] = otherType;
    types[to] = type;
    return types;
  }

  /** Calls after a pause, unless the last event has taken long enough. Only the last of several steps is taken. */
  delayAutoUseStep(step: () => void): void {
    this.clearMoveTimeId();
    const passed = time.sinceStart() - this.timer;
    this.moveTimeId = frames.after(Math.max(0, STEP_PAUSE - passed), step);
  }

  clearMoveTimeId(): void {
    frames.cancel(this.moveTimeId);
  }

  // The idle box

  @post
  postHookUi({ is_open, in_degree, get_cnt, box_time, left_time }: jet_throne.S2c_MapUi) {
    this.isBoxOpen = !!is_open;
    if (this.uiInfo && is_open) Object.assign(this.uiInfo, { in_degree, get_cnt, box_time, left_time });
  }

  @post
  postJetGetBox(reply: Partial<jet_throne.S2c_GetBoxReward>) {
    return reply;
  }

  // Events, records and targets: what windows show

  @post
  postConfirmStep(reply: Partial<jet_throne.S2c_Confirm>) {
    return reply;
  }

  @post
  postEventLogs(reply: Partial<jet_throne.S2c_EventLog>) {
    return reply;
  }

  @post
  postTowerRankInfo(reply: Partial<jet_throne.S2c_RankInfo>) {
    return reply;
  }

  @post
  postTowerBattleRecords(reply: Partial<jet_throne.S2c_BattleInfo>) {
    return reply;
  }

  @post
  postBossBattleRecords(reply: Partial<jet_throne.S2c_battlerecord>) {
    return reply;
  }

  @post
  postTowerTargetRewards(reply: Partial<jet_throne.S2c_TargetReward>) {
    this.towerTargetReward = reply;
    return reply;
  }

  @post
  postGetTowerBattleRecord(reply: jet_throne.S2c_GetReward) {
    return reply;
  }

  // The guardians

  @post
  postGuardianUI(reply: jet_throne.S2c_GuardianUI) {
    this.rank = reply.rank;
    return reply;
  }

  @post
  postBattleStarUI(reply: jet_throne.S2c_BattleStarUI) {
    return reply;
  }

  @post
  postGuardianRecord(reply: Partial<jet_throne.S2c_GuardianRecord>) {
    return reply;
  }

  @post
  postGuardTargetRewards(reply: Partial<jet_throne.S2c_TargetReward>) {
    return reply;
  }

  @post
  postGetGuardBattleRecord(reply: jet_throne.S2c_GetReward) {
    return reply;
  }

  // The boss

  /** The boss of the player's area; nothing without a board. */
  getCurBossCnf(): JetFinalBoss | undefined {
    return this.uiInfo && Conf.JetFinalBoss[RelicHelp.parseScore2Arena(this.uiInfo.init_degree)];
  }

  /** His boxes. */
  getCurReward(): JetFinalBoss['Reward'] {
    return this.getCurBossCnf()?.Reward ?? [];
  }

  /** By stars. */
  get starRewrdDic(): Readonly<Record<number, JetFinalBoss['Reward'][number]>> {
    return Object.fromEntries(this.getCurReward().map((row) => [row.StarCnt, row]));
  }

  /** The stars of the hardest fight that was won. */
  get star(): number {
    const won = this.getCurBossCnf()?.Difficulty.filter(({ StarCnt }) => this.bossdiff.includes(difficultyOf(StarCnt).no));
    return Math.max(0, ...(won ?? []).map(({ StarCnt }) => StarCnt));
  }

  setBossPass(bosses: readonly number[]): void {
    this.bossdiff = bosses;
    this.BossPass();
  }

  @post
  BossPass() {}

  @post
  setBossReward(stars: readonly number[] = []) {
    this.starReward = stars;
  }

  // Lent weapons

  /** The heroes who are lent one. */
  get towerExList(): readonly { readonly hero_id: number }[] {
    return Object.values(this.towerExDic);
  }

  setTowerExList(list: readonly jet_throne.TrialExclusive[] = []): void {
    this.towerExDic = Object.fromEntries(list.map((one) => [one.slot, one]));
    this.updateExList();
  }

  /** One slot has another hero, or none. */
  setTowerDic(entry: jet_throne.S2c_HeroTrialExclusive): void {
    const { [entry.slot]: _, ...others } = this.towerExDic;
    this.towerExDic = entry.hero_id ? { ...others, [entry.slot]: entry } : others;
    this.relicTowerExUpdate();
  }

  @post
  updateExList() {}

  @post
  relicTowerExUpdate() {}

  // The relic force

  /** What it wears. */
  get fires(): BagItemInfo[] {
    return this.getTipEquip(this.magicEquip);
  }

  /** The stacks of the bag behind what is worn. */
  getTipEquip(worn: readonly magicelf.WornEquip[]): BagItemInfo[] {
    return worn.flatMap(({ equip_id }) => BagModel.ins().getBagInfoById(equip_id) ?? []);
  }

  @post
  postMagicElfUI({ grade, progress, equips = [] }: magicelf.S2c_Frame) {
    this.unlockProgress = progress;
    this.magicEquip = equips;
    this.setGrade(grade);
  }

  @post
  postUnLock(reply: magicelf.S2c_AddUnlockProgress) {
    this.unlockProgress = reply.progress;
    return reply;
  }

  @post
  postUpGrade(reply: magicelf.S2c_MagicElf_UpGrade) {
    this.setGrade(reply.grade);
    return reply;
  }

  private setGrade(grade: number) {
    const isNew = grade !== this.jetPowerLv;
    this.jetPowerLv = grade;
    call('MagicModel.refrehBoxAttr');
    if (isNew) this.postGrade();
  }

  @post
  postWearSuc(reply: magicelf.S2c_MagicElf_WearEquip) {
    const { slot, equip_id } = reply, others = this.magicEquip.filter((one) => one.slot !== slot);
    this.magicEquip = equip_id ? [...others, { slot, equip_id }] : others;
    call('MagicModel.refrehBoxAttr');
    return reply;
  }

  @post
  postStrengSuc(reply: magicelf.S2c_MagicElf_EquipStreng) {
    call('MagicModel.refrehBoxAttr');
    return reply;
  }

  /** It has another level. */
  @post
  postGrade() {}

  @post
  pushMagicInfo({ list = [], point }: Partial<magicbless.S2c_bless>) {
    this.magicList = list.map(({ id }) => id);
    this.blessPoint = point ?? 0;
    call('MagicModel.refrehBoxAttr');
  }

  // Red points: by kind and sub-kind

  @postRedPoint(eRelicForceRedType.EquipWear)
  postEquipWear() {
    return wearReds(this);
  }

  @postRedPoint(eRelicForceRedType.EquipStreng)
  postEquipStreng() {
    return starReds(this);
  }

  @postRedPoint(eRelicForceRedType.Grow)
  postForceGrow() {
    return canGrow(this);
  }

  @postRedPoint(eRelicForceRedType.Bless)
  postBless() {
    return canLearn(this);
  }
}
