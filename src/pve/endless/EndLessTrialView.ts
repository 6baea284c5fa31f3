/*
 * Runs the trial's main page, with the player's progress, the top places, the next first-win
 * reward and the reward for his rank. The effect that built creates is played by onAdded and
 * cleared by onRemoved. The figures come from the model's allInfo and are drawn again on its
 * events; the ranks arrive apart, as answers to reqRankList that showRanks takes in. Taps go to a
 * controller, to another window or to a tip, and leave the page's figures to the model.
 */
import type { endlessfight } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { EndLessTrialCtrl } from './EndLessTrialCtrl';
import { EndLessTrialFriendView } from './EndLessTrialFriendView';
import { EndLessTrialModel } from './EndLessTrialModel';
import { EndLessTrialRankRenderer } from './EndLessTrialRankRenderer';
import { EndLessTrialViewSkin } from './EndLessTrialViewSkin';
import { EndlessTrialEffectMgr } from './EndlessTrialEffectMgr';
import { endlessRpNos } from './endlessRpNos';

const TRIAL = 23;
const SHOP = 1020;
const FRIENDS = 1;
const TOP = 3;
const PAID = 5;
/**
 * The order in endlessRpNos matters: the first number marks the fight, the second the reward, and
 * the remaining two fall to the friends button.
 */
const [FIGHT, REWARD, ...SUPPORT] = endlessRpNos;

/** The page of the endless trial: how far the player is, who is ahead, and what waits for him. */
export class EndLessTrialView extends BaseTabPane<typeof EndLessTrialViewSkin> {
  static override skin: object = EndLessTrialViewSkin;
  private readonly model = EndLessTrialModel.ins();
  private effect!: EndlessTrialEffectMgr;

  protected override built(): void {
    const { imgBg, listRank, labLookRank, labGetMsg, txtHelp } = this.ui;
    imgBg.visible = false;
    listRank.rowClass = EndLessTrialRankRenderer;
    EndLessTrialRankRenderer.setList(listRank, []);
    labLookRank.runs = TextFlow(Lang.ENDLESS_RANK_UN);
    labGetMsg.text = Lang.ENDLESS_ALL_GET_DESC;
    txtHelp.text = Lang.ENDLESS_SUPPORT_DESC;
    this.effect = new EndlessTrialEffectMgr(this);
  }

  override onAdded(): void {
    const { model } = this, ctrl = EndLessTrialCtrl.ins(), askTop = () => ctrl.reqRankList(1, TOP);
    this.effect.play();
    this.refreshOn(this.refreshBtnGet, ...model.on('FIRST_REW_INFO'));
    this.refreshOn(this.refreshView, model.viewInfo, model.postSweep, ...model.on('FIGHT_OVER_INFO'));
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
    model.onEv('RANK_INFO', this.showRanks, this);
    // The end of a run and a won battle can both move the top places, so either event asks for
    // them again.
    model.onEv('FIGHT_OVER_INFO', askTop, this);
    model.onEv('EVENT_ENDLESS_RESULT', () => model.endlessResult?.result === 1 && askTop(), this);
    askTop();
    this.refreshOn(() => ctrl.reqEndlessInfo(), ...GameSceneModel.ins().newDay);
  }

  override onRemoved(): void {
    super.onRemoved();
    // Without this a page that is left half way through its entry would stay faint and shifted.
    this.effect.clear();
  }

  protected override addEvents(): void {
    const { btnReward, grp_lookRank, btnFriend, btnFight, btnSweep, btnGet, btn_autoSet, shopBtn } = this.ui;
    const { model } = this, ctrl = EndLessTrialCtrl.ins();
    this.addTouchEvent(btnReward, () => Vopen('EndLessTrialRewardDesView'));
    this.addTouchEvent(grp_lookRank, () => Vopen('EndLessTrialRankRewardView'));
    this.addTouchEvent(btnFriend, () => EndLessTrialFriendView.showView(FRIENDS));
    this.addTouchEvent(btnFight, () => this.fight());
    this.addTouchEvent(btnSweep, () => ((model.allInfo.sweeps ?? 0) > 0 ? ctrl.sendSweep() : Toast.popTip(Lang.ENDLESS_SWEEP_TIPS)));
    this.addTouchEvent(btnGet, () => ctrl.reqFirRward(model.allInfo.rewardStep ?? 0));
    this.addTouchEvent(btn_autoSet, () => {
      const { OpenSetAutoGainStep: first } = Conf.EndlessFightCnf;
      if ((model.allInfo.maxStep ?? 0) < first) Toast.popTip(StringUtils.format(Lang.ENDLESS_OPEN_TIPS, first));
      else Vopen('EndLessTrialAutoSetView');
    });
    this.addTouchEvent(shopBtn, () => Vopen('ShopView', SHOP));
  }

  /** A run that goes on behind comes back. */
  private fight() {
    const fight = FightCtrl.ins(), go = () => fight.requestEndlessArray();
    // A run that is still going on is taken up again, and no new one is requested on top of it.
    if (fight.returnFightView(TRIAL)) return;
    // Once the day's rewards are used up, the request is handed to the dialog instead of being
    // sent at once.
    if (this.hasDailyRewards) go();
    else ConfirmWin.showTips(Lang.ENDLESS_FIGHT_MSG, go);
  }

  private get wonToday(): number {
    const { lastStep = 0, startStep = 0 } = this.model.allInfo;
    // Both ends count: steps 11 to 13 make 3. With startStep 11 and lastStep still at 10 it is 0.
    return lastStep - startStep + 1;
  }

  private get hasDailyRewards(): boolean {
    // A missing or zero RewardCount means 5. Then four steps won today leave a reward open and
    // five leave none.
    return (Conf.EndlessFightCnf.RewardCount || PAID) > this.wonToday;
  }

  private refreshView() {
    this.refreshBtnGet();
    const { labBegin, labGadGo, grpFight, grpSweep, btnSweep, labPoint, labGetMsg } = this.ui;
    const { curStep = 1, startStep = 0, maxStep: best = 0, sweeps = 0 } = this.model.allInfo;
    // Nothing comes after the best step: with rows up to 100 and a best of 100, row 101 is
    // missing, and sweeping takes the place of fighting.
    const hasWonAll = !Conf.EndlessFightStepCnf[best + 1];
    // The default above covers a missing curStep and the || 1 covers a 0, so the label does not
    // name a step 0.
    labBegin.text = StringUtils.format(Lang.ENDLESS_STAR_STEP, hasWonAll ? startStep : curStep || 1);
    labGadGo.text = StringUtils.format(Lang.ENDLESS_GO_STEP, this.wonToday);
    grpFight.visible = !hasWonAll;
    grpSweep.visible = hasWonAll;
    btnSweep.label = sweeps > 0 ? Lang.ENDLESS_BTN_SWEEP : Lang.ENDLESS_BTN_SWEEP2;
    const colour = best > 0 ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    labPoint.runs = TextFlow(StringUtils.format(Lang.ENDLESS_PERSONAL_RECORD, colour, best));
    labGetMsg.visible = !this.hasDailyRewards;
    this.showRed();
  }

  private showRed() {
    const red = RedPointModel.ins(), { btnFight, btnSweep, btnGet, btnFriend, groupHelp } = this.ui;
    btnFight.red = btnSweep.red = red.getServerRP(FIGHT);
    btnGet.red = red.getServerRP(REWARD);
    btnFriend.red = red.checkArrRP(SUPPORT);
    // Reads btnFriend.red back, so it has to come after the line that sets it.
    groupHelp.visible = CommonUtils.getIsCn() && btnFriend.red;
  }

  private refreshBtnGet() {
    const { firReward, btnReward, btnGet, labCanGet } = this.ui;
    const { model } = this, { shownRewardStep } = model, { rewardStep, lastStep = 0 } = model.allInfo;
    const hasTakenAll = rewardStep === 0, { RewardBig = 0 } = Conf.EndlessFightStepCnf[shownRewardStep] ?? {};
    firReward.data = hasTakenAll ? null : { labTag: Lang.ENDLESS_PASS_REWARE, rewardList: PropType.getRewardList(RewardBig) };
    btnReward.visible = !hasTakenAll;
    btnGet.visible = model.hasFirstReward;
    labCanGet.visible = !hasTakenAll && !btnGet.visible;
    // With the next reward at step 20 and a lastStep of 17, the label says 3.
    labCanGet.text = StringUtils.format(Lang.ENDLESS_GET_POINT, shownRewardStep - lastStep);
  }

  /** Other pages of the ranking are asked for by its window. */
  private showRanks({ ranks = [], myRank }: Partial<endlessfight.S2c_rank>) {
    const { listRank, rankReward } = this.ui;
    // The ranking window's answers raise the same event. Pages from 51 on would put the wrong
    // places on top, so they are dropped once the box has data. The very first answer passes even
    // when it is empty, so that the box gets filled at all.
    if (ranks[0]?.rank !== 1 && rankReward.data) return;
    // An answer that begins at place 1 can hold a whole page of the ranking window, so it is cut
    // to the top three.
    EndLessTrialRankRenderer.setList(listRank, ranks.slice(0, TOP));
    const rank = myRank?.rank ?? 0;
    const [colour, text] = rank ? [ColorUtil.DARK_COMMON_GREEN, rank] : [ColorUtil.NEW_COMMON_RED, Lang.NOT_LISTED];
    // Takes the first row whose Rank is not below the player's, so the config has to stand in
    // ascending order: with rows 3, 10 and 50, rank 7 gets the row of 10. A rank beyond the last
    // row finds none, and the box says that there is no reward.
    const row = rank ? Object.values(Conf.EndlessFightRankCnf).find(({ Rank }) => Rank >= rank) : undefined;
    rankReward.data = {
      labTag: Lang.ENDLESS_RANK_REWARD, labTittle: `${Lang.MY_RANK}|C=${colour}&T=${text}|`,
      rewardList: row ? PropType.getRewardList(row.RewardNo) : [],
    };
  }
}
