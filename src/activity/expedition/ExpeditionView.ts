/*
 * Drives the main page of the expedition, from its display to the start of a run. The model is the
 * shared state: requests go out through the controller, answers change the model, and the
 * observers set up in onAdded redraw the part concerned. A tap on the fight button returns to a
 * running battle if there is one; otherwise it passes up to two questions, about missing help and
 * about skipped waves, before the line-up is requested. The heroes on deck come from the player's
 * own list and need no answer.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Touch } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { RedPointModel } from '../../role/RedPointModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { HeroFigure } from '../../ui/head/HeroFigure';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActBase } from '../theme/ThemeActBase';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { ExpeditionGetRewardType } from './ExpeditionGetRewardType';
import { ExpeditionModel } from './ExpeditionModel';
import { ExpeditionViewSkin } from './ExpeditionViewSkin';

/**
 * The type under which the battle controller finds a running expedition battle.
 */
const EXPEDITION = 92;
const RULE = 190;
/**
 * WAITING and ASKED are also the red points of two tabs in the window behind btnPos, so that
 * button lights up for either.
 */
const Red = { FIGHT: 28501, BOX: 28503, WAITING: 28504, ASKED: 28505 } as const;
/**
 * OPEN shows what can be won, READY lets it be taken; with another status the box is drawn open
 * and a tap only brings a message.
 */
const Daily = { OPEN: 1, READY: 2 } as const;
const TOP = [1, 2, 3];
/** A run begins so many waves before the furthest one of the last day. */
const BACK = 10;
/** So many chests are seen at once; one that is taken stays before the next. */
const CHESTS = 5;
/** Where the heroes stand on deck: the strongest in the middle. */
const TEAM = [[0.5, 1], [0.29, 0.9], [0.71, 0.9], [0.1, 0.98], [0.9, 0.98]] as const;

const { format } = StringUtils;

/** The expedition of an event: how far the player has come, who strengthens him, and the way into the battle. */
export class ExpeditionView extends ThemeActBase<typeof ExpeditionViewSkin> {
  static override skin: object = ExpeditionViewSkin;
  private readonly model = ExpeditionModel.ins();
  /**
   * Figure i stands at TEAM[i]. There are never more figures than places, because showTeam cuts
   * the heroes to the length of TEAM.
   */
  private figures: HeroFigure[] = [];

  override onAdded(): void {
    super.onAdded();
    const { ui, model } = this;
    ui.labTime.text = Lang.ActiveRemainTime;
    ui.labHint.text = Lang.EXPEDITION_TIPS8;
    this.showTeam();
    this.addTouchEvent(ui.grpRank, () => Vopen('ExpeditionRankRewardView', 0));
    this.addTouchEvent(ui.btnReward, () => Vopen('ExpeditionRankRewardView', 1));
    this.addTouchEvent(ui.btnBox, () => this.openBox());
    this.addTouchEvent(ui.btnFight, () => this.fight());
    this.addTouchEvent(ui.btnPos, () => Vopen('ExpeditionPosView', 0));
    this.addTouchEvent(ui.btnHelp, () => Vopen('HelpView', RULE));
    this.addTouchEvent(ui.imgBuff, (touch) => this.tellBuff(touch));
    this.observe(model.postUIInfo, this.refresh);
    this.refreshOn(this.showBonus, ...model.on('EVENT_REFRESH_HELP'));
    this.refreshOn(this.showSteps, ...model.on('EVENT_REFRESH_STEP_REWARD', 'EXPEDITION_FIGHT_FINISH'));
    this.refreshOn(this.showReds, RedPointModel.ins().postServerRPUpdate);
    // The requests come last, after the observers that draw their answers.
    this.sentViewUiMsg();
    ExpeditionCtrl.ins().sendGetFightStatus();
  }

  /**
   * The places on deck are fractions of the group's size, so they must be worked out again
   * whenever it changes.
   */
  protected override resized(): void {
    super.resized();
    this.placeTeam();
  }

  // What it shows

  private refresh() {
    const { ui, model: { uiData } } = this;
    // Nothing is drawn until the first answer has arrived.
    if (!uiData) return;
    const { camp_desc, times, self_info: { rank, step }, rinfo = [], daily_reward_status: daily } = uiData;
    ui.btnBox.icon = daily === Daily.OPEN || daily === Daily.READY ? 'kit/chest' : 'kit/chest-open';
    ui.labCond.runs = TextFlow(format(Lang.EXPEDITION_FIGHT_COND, camp_desc));
    // Without attempts the button stays lit while a battle is running, because it then leads back
    // to that battle.
    ui.btnFight.greyed = !times && !FightCtrl.ins().getFightViewByType(EXPEDITION);
    ui.labTimes.runs = TextFlow(format(Lang.EXPEDITION_SURP_COUNT, times));
    // A rank of 0 or none reads as not listed.
    ui.labRank.text = Lang.MY_RANK + (rank || Lang.NOT_LISTED);
    ui.labStep.text = step + Lang.EXPEDITION_STEP;
    // The rows of rinfo are taken by position, so rinfo[0] must be the first place. With two
    // players listed, the third row gets undefined and shows a vacancy.
    ui.listTop.rows.replaceAll(TOP.map((place) => ({ rank: place, rankData: rinfo[place - 1] })));
    this.showBonus();
    this.updateTime();
  }

  /**
   * Runs after each full answer and also alone, when only the help has changed. Text and picture
   * of the bonus are shown even while it is inactive; only colour and grey tell the difference.
   */
  private showBonus() {
    const { ui, model } = this, isActive = model.buffActStatus !== 0, left = model.surpHelpCount, [first] = model.buffData;
    const { NEW_COMMON_GREEN: green, NEW_COMMON_RED: red } = ColorUtil;
    ui.labState.text = `[${isActive ? Lang.ACTIVE_STATE_DONE : Lang.ACTIVE_STATE_NEVER}]`;
    ui.labState.colour = isActive ? green : red;
    ui.labBuff.runs = TextFlow(model.buffDesc);
    ui.labHelp.runs = TextFlow(`${Lang.EXPEDITION_SURP_HELP_COUNT}|C=${left > 0 ? green : red}&T=${left}|`);
    // Without a first bonus the picture is cleared, so an earlier icon does not stay.
    ui.imgBuff.source = first ? PathUtil.getEndleeBuff(first.icon) : null;
    ui.imgBuff.greyed = !isActive;
  }

  private showSteps() {
    // The first reward not yet taken; -1 means that each one is taken, or that there are none.
    const { stepRewardList: rows, sumStep } = this.model, next = rows.findIndex(({ is_get }) => is_get !== 1);
    // The window begins one before the next reward, but not past the last five. With 8 rewards:
    // next index 0 gives 0, index 2 gives 1, index 6 gives min(5, 3) = 3, and -1 counts as 8 and
    // gives 3. With fewer than five rewards the outer max holds it at 0.
    const from = Math.max(0, Math.min((next < 0 ? rows.length : next) - 1, rows.length - CHESTS));
    const chests = rows.slice(from, from + CHESTS).map(({ step: at, reward_no: rewId, is_get }) => ({ at, rewId, isTaken: is_get === 1 }));
    this.ui.labSum.text = format(Lang.EXPEDITION_SUM, sumStep);
    // A tapped chest is claimed by its step, not by its position in the visible window.
    this.ui.chests.show(sumStep, chests, ({ at }) => ExpeditionCtrl.ins().sendGetStepReward(at, ExpeditionGetRewardType.OnView));
  }

  private showReds() {
    const { btnFight, btnBox, btnPos } = this.ui, isOn = (no: number) => RedPointModel.ins().getServerRP(no);
    btnFight.red = isOn(Red.FIGHT);
    btnBox.red = isOn(Red.BOX);
    btnPos.red = isOn(Red.WAITING) || isOn(Red.ASKED);
  }

  /** The strongest heroes wait on deck. */
  private showTeam() {
    // The list is copied before sorting, which would otherwise reorder the array that the hero
    // model returned.
    const seen = new Set<number>(), heroes = [...HeroModel.ins().getHeroListByCampAndCareer()].sort((a, b) => b.Score - a.Score);
    // The same hero may be owned several times. As the list is sorted, the first copy met is the
    // strongest, and seen.add() returns the set, which is truthy and keeps that copy.
    const best = heroes.filter(({ HeroNo }) => !seen.has(HeroNo) && seen.add(HeroNo)).slice(0, TEAM.length);
    // Figures are made only as far as they are lacking; those that exist are shown anew.
    while (this.figures.length < best.length) this.figures.push(this.ui.grpTeam.add(new HeroFigure(), 0));
    // A hero 1001 with fashion 2 is shown as 1001_s2, without one as 1001.
    best.forEach(({ HeroNo, FashionNo }, i) => this.figures[i]!.show(FashionNo ? `${HeroNo}_s${FashionNo}` : `${HeroNo}`));
    this.placeTeam();
  }

  private placeTeam() {
    const { width, height } = this.ui.grpTeam;
    // In a group 600 wide and 500 high the third hero stands at x 426 and y 450.
    this.figures.forEach((figure, i) => Object.assign(figure, { x: width * TEAM[i]![0], y: height * TEAM[i]![1] }));
  }

  private tellBuff({ stageX: x, stageY: y }: Touch) {
    // The text is that of the bonus skill's first level; if a link of this chain is missing, the
    // tap opens nothing.
    const [first] = this.model.buffData, text = first && Conf.HeroSkillDes[first.id]?.SkillLv[0]?.SkillDepict;
    if (text) Vopen('PropItemTipsView', 0, { x, y }, text);
  }

  // What the player does

  private openBox() {
    const { daily_reward_status, daily_reward_no = 0 } = this.model.uiData ?? {};
    if (daily_reward_status === Daily.OPEN) Vopen('ExpeditionRewardPreview', daily_reward_no);
    else if (daily_reward_status === Daily.READY) ExpeditionCtrl.ins().sendGetDaliyReward();
    else Toast.popTip(Lang.EXPEDITION_TIPS1);
  }

  /** Without anybody who helps he is asked first. A battle that goes on comes back. */
  private fight() {
    const { model } = this;
    // returnFightView() both brings back a running battle and reports it, so in that case no
    // second run is begun.
    if (!model.uiData || FightCtrl.ins().returnFightView(EXPEDITION)) return;
    if (model.buffActStatus) return this.askWave();
    ConfirmWin.show({
      content: format(Lang.EXPEDITION_TIPS2, model.buffDesc), btnLabels: [Lang.EXPEDITION_FIGHT, Lang.EXPEDITION_INVITE], cbThisObj: this,
      // Button 0 goes on without help, the other opens the window of helpers and ends this attempt
      // to start.
      cbFun: (button) => (button ? void Vopen('ExpeditionPosView', 0) : this.askWave()),
    });
  }

  private askWave() {
    const { maxPassStep: last } = this.model;
    // Without waves from before there is nothing to skip and no question.
    if (last <= 0) return this.enter();
    // With 30 waves the question names wave 20; with 8 it names wave 1, as max() keeps it from
    // falling to -2.
    ConfirmWin.showTips(format(Lang.EXPEDITION_TIPS5, last, Math.max(last - BACK, 1)), () => this.enter());
  }

  private enter() {
    const { themeId, tabId } = this.model;
    // Opens the choice of heroes; the battle itself starts from there.
    FightCtrl.ins().sendExpeditionArray(themeId, tabId);
  }
}
