/*
 * Sends the requests of the relic tower and hands answers and pushes to the relic model. On the
 * board a step is asked for, a push with the new place starts the walk, and the trigger of that
 * cell is handled once the hero stands still. It either opens a window or, while he goes on by
 * himself, is ended by the server, after which the next step follows. The model holds what these
 * parts share: the board, the waiting trigger, the start of the walk and the automatic state. The
 * remaining methods are mostly plain pairs of request and answer.
 */
import type { jet_throne, magicbless, sent } from '../../../build/types/messages';
import { InBattleWin } from '../../battle/curtain/InBattleWin';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ATTACK, WON } from '../../battle/sim/fightTypes';
import { time } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import type { GameWindow } from '../../framework/view/GameWindow';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { RelicHelp } from './RelicHelp';
import { RelicModel } from './RelicModel';
import { EleType, RelicTowerMapHelper } from './RelicTowerMapHelper';

const { RIVAL, BLESSING, GUARD, ELITE, TRIAL, GIFT, LORD } = EleType;
/**
 * Each number is both the card and the cells that it moves the hero. A card listed in use_step is
 * spent.
 */
const CARDS = [1, 2, 3, 4];
/** Whose targets: those of the board or of the guardians. */
const Targets = { BOARD: 1, GUARD: 2 } as const;
const GUARD_FIGHT = 53;
const GUARD_TRIAL = 54;
const BOSS_PREVIEW = 46;
const IN_PASSING = 0;
const SKIPPED = 2;
const RESULT_FRAMES = 3;
/** So far below the top the number of blessings grows. */
const BLESSINGS_Y = 314;

/**
 * Guard, elite and lord share one window. A type that is missing here gets RelicEventPopSimpleView
 * in handleTrigger.
 */
const eventWindows: Readonly<Record<number, GameWindow>> = {
  [RIVAL]: 'RelicEventPVPView', [BLESSING]: 'RelicEventPopSendBuffView', [GUARD]: 'RelicEventGuardView', [ELITE]: 'RelicEventGuardView',
  [TRIAL]: 'RelicEventIMGView', [GIFT]: 'RelicEventPopGiftView', [LORD]: 'RelicEventGuardView',
};

/** What belongs to a board, and goes with it. */
const boardWindows: readonly GameWindow[] = [
  ...new Set(Object.values(eventWindows)), 'RelicEventPopSimpleView', 'RelicRubbishGiftView', 'RelicEventBigBossView', 'RelicEleDescView',
  'RelicEvRecordsChallengeView', 'RelicEventRecordsView', 'RelicTowerRankView', 'RelicBuffCntDescView', 'RelicDegreeRewardsView',
  'RelicAutoSettingWin', 'RelicBossRecordsChallengeView', 'RelicExActivView', 'RelicTowerHeroSelectView', 'RelicTowerExRecomView',
  'RelicTowerBossFinalView', 'RelicFinalArrayView', 'ArrayRelicTowerView', 'RelicTowerArrayView', 'RelicTowerImgArrayView',
  'RelicTowerHardView', 'RelicNewOpenView', 'RelicTowerView', 'RelicHookConfirmView', 'RelicGuardView', 'RelicForceMainView',
];

type Lineup = Partial<sent.role.S2c_get_formation>;

/** The relic tower: its board, on which a hero walks from event to event; besides its guardians, its boss and the relic force. */
export class RelicCtrl extends BaseController<RelicModel> {
  /** What was asked last of the hero: whether he goes on by himself. */
  private wishesMotion = false;

  /**
   * These messages come without a request of their own. Two of them, 1207 and 1223, end in the
   * same model methods as the answers to sendGuardianUI and sendHookUi.
   */
  constructor() {
    super(RelicModel.ins());
    this.listen(1181, (board) => this.pushMapUpdate(board));
    this.listen(1183, (trigger) => this.pushTrigger(trigger));
    this.listen(1207, (ranks) => this.model.postGuardianUI(ranks));
    this.listen(1222, () => this.pushExitMap());
    this.listen(1223, (box) => this.model.postHookUi(box));
    this.listen(1297, (outcome) => this.s2cSkipBattlePush(outcome));
    this.listen(2341, (force) => this.model.postMagicElfUI(force));
  }

  /**
   * Undefined while the tower window is not open, so every use has to allow for that.
   */
  private get map() {
    return Vmgr.getView('RelicTowerView')?.ui.mapView;
  }

  // The board

  sendMapInfo(): void {
    this.send(1173, {}, (board) => this.model.postUiInfo(board));
  }

  /** The board is closed, with all that belongs to it. */
  private pushExitMap() {
    const { model } = this;
    Vmgr.closeWithOthers(...boardWindows);
    model.isBoxOpen = false;
    model.uiInfo = undefined;
    // A trigger that was left waiting would otherwise be handled on the next board.
    model.setTrigger();
    this.sendHookUi();
  }

  sendSetShowStep(is_show: number): void {
    this.send(1189, { is_show }, (reply) => this.model.postSetShowStep(reply));
  }

  // The hero walks

  sendUseStep(step_cnt: number): void {
    this.send(1182, { step_cnt }, (reply) => this.model.postUseStep(reply), (code) => {
      // A refused step brings no walk, so the step count is hidden again and the automatic walk is
      // stopped instead of waiting for a move that never comes.
      Toast.popError(code);
      this.model.postHideStepCnt();
      this.sendSetMotionState(false);
    });
  }

  /**
   * The old board has to be read before postMapUpdate hands over the new one, since the cards and
   * the blessings are compared with it.
   */
  private pushMapUpdate(board: jet_throne.S2c_MapInfo) {
    const { model } = this, { uiInfo } = model;
    // If a trigger is waiting, pushTrigger has already started the walk to its cell.
    if (!model.trigger) this.startMove(board.in_degree);
    const before = uiInfo?.buff_cnt ?? 0, { use_step = [], buff_cnt } = board;
    if (use_step.length !== uiInfo?.use_step?.length) model.postSeTapUpdate(use_step);
    model.postMapUpdate(board);
    // Only growth gets an effect: from 3 to 5 blessings the change is shown, while from 5 to 3, or
    // with no change, the method ends here.
    if (buff_cnt <= before) return;
    model.postBuffGetEff(buff_cnt);
    call('RelicBuffNumChangeCom.isShowNumChange', before, buff_cnt, BLESSINGS_Y);
  }

  /**
   * A start serves for one walk. With a start of 12 and a degree of 15 the map walks from 12 to 15
   * and the start is cleared, so a further push for the same step does not walk again. Without a
   * start, or on the same cell, nothing happens.
   */
  startMove(degree: number): void {
    const { model, map } = this, from = model.start_move_degree;
    if (from === undefined || from === degree) return;
    map?.startMove(from, degree);
    model.postHideStepCnt();
    model.start_move_degree = undefined;
  }

  /** Something waits on the hero's cell, or on the one that he walks to. */
  private pushTrigger(trigger: jet_throne.S2c_Trigger) {
    const { model } = this;
    model.setTrigger(trigger);
    this.startMove(trigger.in_degree);
    // While the hero is running, or without the tower window, the trigger stays in the model until
    // handleTrigger is called later.
    if (this.map && !model.isRun) this.handleTrigger();
  }

  handleTrigger(): void {
    const { model } = this, { trigger } = model;
    if (!trigger) return;
    // Taken out before anything is opened or sent, so a second call finds nothing and the event is
    // handled once.
    model.setTrigger();
    const type = RelicHelp.getAreaCnf(trigger.in_degree)?.EleType;
    if (model.isMotionAuto && this.isForMotion(type)) return this.sendMotionTrigger();
    // This event needs the player, so the automatic walk ends before the window opens.
    this.sendSetMotionState(false);
    Vopen(eventWindows[type ?? 0] ?? 'RelicEventPopSimpleView', trigger);
  }

  // Events

  /** Ends the event on the hero's cell; a blessing goes to that player. */
  sendConfirmStep(uid?: number): void {
    // The degree is kept from the moment of asking, because the board may have changed by the time
    // the answer comes.
    const body = { uid, in_degree: this.model.uiInfo?.in_degree ?? 0 };
    this.send(1188, body, (reply) => this.s2cConfirmStep(reply, body.in_degree));
  }

  private s2cConfirmStep(reply: Partial<jet_throne.S2c_Confirm>, degree: number) {
    this.model.postConfirmStep(reply);
    const { get_box, get_buff } = reply, isGift = RelicHelp.getAreaCnf(degree)?.EleType === GIFT;
    // A gift cell that holds no box but changes the blessings gets a window for that change; with
    // get_buff at 0 or absent none opens.
    if (isGift && !get_box && get_buff) Vopen('RelicRubbishGiftView', get_buff);
  }

  sendGetEventLogs(): void {
    this.send(1191, {}, (reply) => this.model.postEventLogs(reply));
  }

  /** Shows the boss of the board. */
  sendGetBossInfo(): void {
    const degree = RelicHelp.getBigBossDegree(this.model.uiInfo?.init_degree ?? 0);
    if (!degree) return Log.warn('The relic tower has no boss for this power');
    this.send(1212, { degree }, (boss) => Vopen('RelicEventBigBossView', boss));
  }

  // The hero goes on by himself

  sendGetMotionList(): void {
    this.send(1572, {}, ({ ele_type }) => this.model.postMotionList(ele_type));
  }

  exchangeMotionPos(...places: Parameters<RelicModel['exchangeMotionPos']>): void {
    // The model works out the new order for the request, and is then given the list that the
    // server sends back.
    this.send(1569, { ele_type: this.model.exchangeMotionPos(...places) }, ({ ele_type }) => this.model.postMotionList(ele_type));
  }

  /**
   * Turning off takes effect in the model at once, turning on only when the server has agreed. A
   * request to turn off is dropped if the walk is neither on nor wished for, so handleTrigger and
   * the error paths can call this freely without sending a message each time.
   */
  sendSetMotionState(is_motion: boolean): void {
    const { model } = this;
    if (!model.isMotionOpen() || !(is_motion || model.isMotionAuto || this.wishesMotion)) return;
    // Lets a late answer be told from the current wish: after on and a quick off the wish is
    // false, and the answer true is ignored.
    this.wishesMotion = is_motion;
    if (!is_motion) {
      model.postSetMotionState(false);
      model.clearMoveTimeId();
    }
    this.send(1571, { is_motion }, (reply) => {
      // The player has thought better of it meanwhile.
      if (reply.is_motion !== this.wishesMotion) return;
      model.postSetMotionState(reply.is_motion);
      if (reply.is_motion) this.autoUseStep();
    });
  }

  /**
   * Plans the next step if the walk is automatic, the map has its hero and he stands still. The
   * player may stop the walk during the delay, which is why useBestStep looks at the flag again.
   */
  autoUseStep(): void {
    const { model, map } = this;
    if (model.isMotionAuto && map?.heroDB && !model.isRun) model.delayAutoUseStep(() => this.useBestStep());
  }

  private useBestStep() {
    const { model } = this, { in_degree = 0, use_step = [], init_degree = 0 } = model.uiInfo ?? {};
    if (!model.isMotionAuto) return;
    const [, last] = RelicHelp.getAreaDegreeLimitsByScore(init_degree);
    const free = CARDS.filter((card) => !use_step.includes(card));
    // The walk ends when every card is spent or the hero stands on the last cell for his power.
    if (!free.length || in_degree === last) return this.sendSetMotionState(false);
    model.postShowNextStepClient();
    // The target is cut off at the last cell. With the hero on 10, the last cell 12 and cards 2, 3
    // and 4 free, all three lead to 12, and 2 is found first.
    const leadsTo = (type: number) => free.find((card) => RelicHelp.getAreaCnf(Math.min(last, in_degree + card))?.EleType === type);
    // The order of autoSetEleTypes is the order of preference: the first type that a free card can
    // reach wins. If cards 1 and 3 are free and only 3 leads to that type, 3 is played; if no
    // wished type is in reach, the lowest free card is.
    const wished = model.autoSetEleTypes.find(leadsTo), card = (wished && leadsTo(wished)) ?? free[0]!;
    if (!model.isEleLive(in_degree)) model.postStepCntShowClient(card);
    this.sendUseStep(card);
  }

  /**
   * The types in JumpEleTypeAry count whatever the player has chosen. A cell without a type is
   * looked up as 0.
   */
  private isForMotion(type = 0): boolean {
    return [...this.model.autoSetEleTypes, ...RelicTowerMapHelper.JumpEleTypeAry].includes(type);
  }

  /** The server ends the event on the hero's cell, also where that is a battle. */
  sendMotionTrigger(): void {
    const { model } = this;
    // Here the cell comes from the board, whereas handleTrigger took it from the trigger. If its
    // type is not one for the automatic walk, nothing is sent.
    if (!this.isForMotion(RelicHelp.getAreaCnf(model.uiInfo?.in_degree ?? 0)?.EleType)) return;
    model.timer = time.sinceStart();
    this.send(1570, {}, (reply) => this.s2cMotionTrigger(reply), (code) => {
      Toast.popError(code);
      this.sendSetMotionState(false);
    });
  }

  private s2cMotionTrigger({ confirm_info }: Partial<jet_throne.S2c_MotionStart>) {
    // Without confirm_info there is no outcome yet. The curtain goes up, and the walk goes on from
    // tellResult once the outcome has been pushed.
    if (!confirm_info) return InBattleWin.show(SKIPPED);
    const { rinfo, get_buff } = confirm_info;
    RewardModel.ins().showRewardInfo(rinfo, IN_PASSING);
    if (get_buff) {
      // The sign chooses the text and the number is shown without it: -2 gives the text for a loss
      // with a 2.
      const text = get_buff > 0 ? Lang.RELIC_TOWER_AUTO_GETBUFF : Lang.RELIC_TOWER_AUTO_DECBUFF;
      Toast.popTip(StringUtils.format(text, Math.abs(get_buff)));
    }
    this.autoUseStep();
  }

  // Battles

  /** Fights for the hero's cell, or lets the server do it. */
  openFight(fightType: number): void {
    if (!this.model.uiInfo?.is_skip) return FightCtrl.ins().openFight(fightType);
    InBattleWin.show(SKIPPED);
    // No handler is given, because the outcome arrives as push 1297.
    this.send(1296, {});
  }

  sendSetSkip(is_skip: number): void {
    this.send(1295, { is_skip }, (reply) => this.model.postSetSkip(reply.is_skip));
  }

  /**
   * The outcome may arrive while the curtain is still up, so it is held back until that is over. A
   * few frames later tellResult receives it.
   */
  private s2cSkipBattlePush(outcome: jet_throne.S2c_SkipBattle) {
    InBattleWin.whenOver(() => this.showBattleResult(outcome));
  }

  showBattleResult(outcome: jet_throne.S2c_SkipBattle): void {
    TimerMgr.ins().setDelayFrame(RESULT_FRAMES, this.tellResult, this, [outcome]);
  }

  private tellResult({ skip_type, result, rinfo, is_motion, battle_type, fid }: jet_throne.S2c_SkipBattle) {
    // Without skip_type the result window takes over and nothing below runs, so the walk is not
    // continued from here.
    if (!skip_type) return void Vopen('CmnCutOutView', { state: result, fIds: fid, rew: rinfo, fightType: battle_type });
    if (result === WON) RewardModel.ins().showRewardInfo(rinfo, IN_PASSING);
    else Toast.popTip(Lang.RELIC_TOWER_AUTO_FT_FAIL);
    // The server says whether the walk goes on. If not, the flag is cleared in the model without
    // another request.
    if (is_motion) this.autoUseStep();
    else this.model.postSetMotionState(false);
  }

  // The idle box

  sendHookUi(): void {
    this.send(1202, {}, (box) => this.model.postHookUi(box));
  }

  sendJetGetBox(): void {
    this.send(1208, {}, (reply) => {
      this.model.postJetGetBox(reply);
      // The answer tells what was taken; how the box stands now has to be asked for separately.
      this.sendHookUi();
    });
  }

  // Ranks, records and targets

  sendTowerRank(): void {
    this.send(1172, {}, (reply) => this.model.postTowerRankInfo(reply));
  }

  sendTowerBattleRecords(in_degree: number): void {
    this.send(1171, { in_degree }, (reply) => this.model.postTowerBattleRecords(reply));
  }

  sendTowerBossBattleRecords(difficulty: number): void {
    this.send(2423, { difficulty }, (reply) => this.model.postBossBattleRecords(reply));
  }

  /**
   * The board and the guardians use the same messages for their targets, 1197 for the list and
   * 1204 for a reward, and act_type tells them apart. The answers must go to different model
   * methods, or one list would replace the other.
   */
  sendTowerTargetRewards(): void {
    this.send(1197, { act_type: Targets.BOARD }, (reply) => this.model.postTowerTargetRewards(reply));
  }

  sendGetTowerTargetReward(no: number): void {
    this.send(1204, { no, act_type: Targets.BOARD }, (reply) => this.model.postGetTowerBattleRecord(reply));
  }

  sendGuardTargetRewards(): void {
    this.send(1197, { act_type: Targets.GUARD }, (reply) => this.model.postGuardTargetRewards(reply));
  }

  sendGetGuardTargetReward(no: number): void {
    this.send(1204, { no, act_type: Targets.GUARD }, (reply) => {
      this.model.postGetGuardBattleRecord(reply);
      // The list is asked for again, so that it shows the reward as taken.
      this.sendGuardTargetRewards();
    });
  }

  // The guardians

  sendGuardianUI(): void {
    this.send(1198, {}, (reply) => this.model.postGuardianUI(reply));
  }

  sendBattleStarUI(uid: number): void {
    this.send(1200, { uid }, (reply) => this.model.postBattleStarUI(reply));
  }

  sendGuardianRecord(rank: number): void {
    this.send(1201, { rank }, (reply) => this.model.postGuardianRecord(reply));
  }

  /**
   * Goes through both types of guardian battle, as the caller does not say which of them was
   * fought.
   */
  returnRelicGuardFight(): void {
    for (const type of [GUARD_FIGHT, GUARD_TRIAL]) FightCtrl.ins().returnFightView(type);
  }

  // The boss

  sendFinalBossBattle(body: jet_throne.C2s_BossBattle): void {
    this.send(2361, body);
  }

  sendBossReward(): void {
    this.send(2359, undefined, ({ takeBossRewardInfo }) => this.model.setBossReward(takeBossRewardInfo));
  }

  // Lent weapons

  sendGetTralEx(): void {
    this.send(2433, {}, ({ trial_exclusive }) => this.model.setTowerExList(trial_exclusive));
  }

  /** Puts a hero into a slot, or takes him out. */
  sendTrialExclusive(body: sent.jet_throne.C2s_HeroTrialExclusive): void {
    this.send(2360, body, (reply) => this.onTrialExclusive(reply));
  }

  private onTrialExclusive(reply: jet_throne.S2c_HeroTrialExclusive) {
    // Without a hero_id the slot is being emptied: no hero or weapon is looked up and no window
    // opens, but the slot is still stored below.
    const { slot, hero_id } = reply, hero = hero_id ? HeroModel.ins().getHeroInfoById(hero_id) : undefined;
    const weapon = hero && call('ExclusiveEquipHelper.getExclusive', hero.HeroNo, hero.Id);
    const SkyExclusiveGrade = Conf.JetExWeapons[slot]?.Lv;
    // The grade belongs to the slot and not to the hero, so it is added to the weapon before the
    // window gets it. Object.assign writes it onto the very object that getExclusive returned.
    if (weapon) Vopen('RelicExActivView', Object.assign(weapon, { SkyExclusiveGrade }), 3, hero_id);
    this.model.setTowerDic(reply);
  }

  /** Asks for the line-up of a fight type. */
  sendGetArray(battle_type = BOSS_PREVIEW): void {
    this.send(209, { battle_type, ad_type: ATTACK }, (reply) => this.onRequestDisplay(reply));
  }

  /**
   * Keeps the line-up twice, as a list in its order and by hero_id for looking up. An answer
   * without owarlist empties both.
   */
  private onRequestDisplay({ owarlist = [] }: Lineup) {
    this.model.owarDic = Object.fromEntries(owarlist.map((unit) => [unit.hero_id, unit]));
    this.model.owarlist = owarlist;
  }

  // The relic force

  sendUnLock(): void {
    this.send(2340, { progress: 1 }, (reply) => this.model.postUnLock(reply));
  }

  sendUpGrade(): void {
    this.send(2343, { grade: 1 }, (reply) => this.model.postUpGrade(reply));
  }

  sendWearMsg(equip_id: number, slot: number): void {
    this.send(2342, { equip_id, slot }, (reply) => this.model.postWearSuc(reply));
  }

  sendStrengMsg(item_id: number): void {
    this.send(2339, { item_id }, (reply) => this.model.postStrengSuc(reply));
  }

  /**
   * The answers to asking, buying and resetting each end in pushMagicInfo, so the model is brought
   * up to date after any of them.
   */
  sendMagicInfo(): void {
    this.send(2552, {}, (reply) => this.model.pushMagicInfo(reply));
  }

  sendMagicBuy(id = 0): void {
    this.send(2553, { id }, (reply) => this.pushBuyMagicInfo(reply));
  }

  /** Shows what is new. */
  private pushBuyMagicInfo(reply: magicbless.S2c_bless) {
    // New is what the answer lists and magicList does not, so this has to run before pushMagicInfo
    // passes the answer on. With 1 and 2 known and 1, 2 and 5 in the answer, the skill of 5 is
    // shown.
    const bought = reply.list?.find(({ id }) => !this.model.magicList.includes(id));
    if (bought) Vopen('RelicForceSkillUpView', Conf.MagicBlessSkills[bought.id]?.SkillNo, 1);
    this.model.pushMagicInfo(reply);
  }

  sendMagicReset(): void {
    this.send(2554, {}, (reply) => this.model.pushMagicInfo(reply));
  }
}
