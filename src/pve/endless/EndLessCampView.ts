/*
 * Shows the current camp with its time, rank and layers, and below them the rule and prizes of the
 * chosen layer. When the page is added it subscribes to the model and then asks for the info; the
 * reply draws both halves. Choosing a layer or taking a reward redraws the lower half alone, a new
 * rank the upper one. The red points come from `RedPointModel`.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndLessCampHelp } from './EndLessCampHelp';
import { EndLessCampModel } from './EndLessCampModel';
import { EndLessCampViewSkin } from './EndLessCampViewSkin';
import { EndLessTrialFriendView } from './EndLessTrialFriendView';
import { endlessCampRpNos } from './endlessRpNos';

/**
 * The battle type of the camps, the same as in `EndLessCampCtrl`.
 */
const CAMP = 41;
const FRIENDS = 2;
/**
 * The first number belongs to the fight button, the second is skipped, and all others together
 * light the button for friends.
 */
const [FIGHT, , ...SUPPORT] = endlessCampRpNos;

/** The page of the camp that is being played: its layers, and what their waves bring. */
export class EndLessCampView extends BaseTabPane<typeof EndLessCampViewSkin> {
  static override skin: object = EndLessCampViewSkin;
  private readonly model = EndLessCampModel.ins();
  /** The camp whose layers it shows. */
  private camp = 0;

  override onAdded(): void {
    const { model } = this, ctrl = EndLessCampCtrl.ins();
    // Forgets the camp shown before, so that a page that is opened again scrolls to the player's
    // layer even if the camp is the same.
    this.camp = 0;
    this.refreshOn(this.showCamp, model.postViewInfo, model.postRankInfo);
    this.refreshOn(this.showLayer, model.postViewInfo, model.postSelectLevel, model.firstReward);
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
    // A run that was ended changes what the page shows, so the info is loaded again.
    this.observe(model.fightOver, () => ctrl.reqEndlessInfo());
    ctrl.reqEndlessInfo();
  }

  protected override addEvents(): void {
    const { btn_autoSet, btnCamps, btnRank, btnFriend, btnFight } = this.ui, fight = FightCtrl.ins();
    this.addTouchEvent(btn_autoSet, () => Vopen('EndLessCampAutoSetView'));
    this.addTouchEvent(btnCamps, () => Vopen('EndLessCampAllView'));
    this.addTouchEvent(btnRank, () => Vopen('EndLessCampRankView'));
    this.addTouchEvent(btnFriend, () => EndLessTrialFriendView.showView(FRIENDS));
    // A run that goes on behind comes back.
    this.addTouchEvent(btnFight, () => fight.returnFightView(CAMP) || fight.requestEndlessCampArray());
  }

  private showCamp() {
    const { labCamp, labTime, labRank, list, scroll, btnFight } = this.ui, { model } = this, { camp, endTime = 0, myRank } = model.allInfo;
    // Until the first reply there is no camp to show.
    if (!camp) return;
    // The rows are the numbers 1 to n. `isNew` must be worked out before `this.camp` is
    // overwritten.
    const layers = EndLessCampHelp.getLayers(camp).map((_, i) => i + 1), isNew = camp !== this.camp;
    this.camp = camp;
    labCamp.text = StringUtils.format(Lang.CAMPENDLESS_CAMP, HeroConfigsHelper.getCampName(camp));
    const ask = () => EndLessCampCtrl.ins().reqEndlessInfo();
    // When the time is up the info is asked for again, which brings the next camp onto the open
    // page.
    showTimeLeft(labTime, endTime, { words: Lang.FATETEMPLE_OVER_CUTTIME, style: Span.WHOLE_DAYS_OR_CLOCK, done: ask });
    const [colour, rank] = myRank ? [ColorUtil.DARK_COMMON_GREEN, myRank.rank] : [ColorUtil.DARK_COMMON_RED, Lang.NOT_LISTED];
    labRank.runs = TextFlow(`${Lang.MY_RANK}|C=${colour}&T=${rank}|`);
    list.rows.replaceAll(layers);
    // Scrolls for a new camp only, or each refresh would move the list under the player's finger.
    // Layer 4 is at index 3; without any layer reached it stays at 0.
    if (isNew) EuiUtils.scrollToIndex(scroll, list, Math.max(0, model.lastLevel - 1));
    // Off once the last layer stands at its last wave. A last layer that is still closed gives
    // undefined, which differs from the number, so the button stays on.
    btnFight.enabled = model.getlevelInfo(layers.length)?.maxWave !== EndLessCampHelp.getMaxWave(camp, layers.length);
  }

  /** What the chosen layer wants, and what it brings. */
  private showLayer() {
    const { labRule, listPrize } = this.ui, { camp = 0 } = this.model.allInfo, level = this.model.selectLevel;
    // Layer 0 means that none was chosen yet.
    if (!camp || !level) return;
    const { LimitCamp, LimitCount } = EndLessCampHelp.getLimitCnf(camp, level);
    const names = LimitCamp.map((one) => HeroConfigsHelper.getCampName(one)).join('、');
    labRule.runs = TextFlow(StringUtils.format(Lang.CAMPENDLESS_RULE, level, LimitCount, names));
    // Fresh objects are made each time, so the prize rows are drawn again after a reward was
    // taken.
    listPrize.rows.replaceAll(EndLessCampHelp.getRewardWaves(camp, level).map((wave) => ({ camp, level, wave })));
  }

  private showRed() {
    const red = RedPointModel.ins();
    this.ui.btnFight.red = red.getServerRP(FIGHT);
    this.ui.btnFriend.red = red.checkArrRP(SUPPORT);
  }
}
