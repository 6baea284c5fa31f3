/*
 * Shows the chapter and section that JingJieTBModel currently holds, and takes the player to
 * battle, sweep and the neighbouring chapters. Entering and turning pages send requests through
 * JingJieTBCtrl; the model's posts then start updateView or one of the narrower refreshes, which
 * read the model anew. The pane keeps no chapter of its own. Only comLink remembers something
 * between calls, the section to open, so setNextOpenSection has to come before the refresh that
 * draws it.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { RedPointModel } from '../../role/RedPointModel';
import { Toast } from '../../ui/toast/Toast';
import { JingJieTBChapterLinkTabPanSkin } from './JingJieTBChapterLinkTabPanSkin';
import { JingJieTBChapterReward } from './JingJieTBChapterReward';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { JingJieTBHelp, STAR_FIGHT } from './JingJieTBHelp';
import { type Finished, JingJieTBModel } from './JingJieTBModel';
import type { JingJieTBStarBox } from './JingJieTBStarBox';

const SHOP = 1019;
const RANKING = 601;
const CHAPTER_RED = 22101;
const SWEEP_RED = 22102;

/** A chapter and a section of it. */
export interface Target {
  readonly chapter: number;
  readonly section?: number | undefined;
}

/** A star chapter: the section that is fought for, its rules and rewards, and the chests for all stars. */
export class JingJieTBChapterLinkTabPan extends BaseTabPane<typeof JingJieTBChapterLinkTabPanSkin> {
  static override skin: object = JingJieTBChapterLinkTabPanSkin;

  protected override addEvents(): void {
    const { btnShop, btnRank, btnFight, btnSweep, btnRecord, btnChapter, btnLeft, btnRight, labStarRew, barStar } = this.ui;
    const model = JingJieTBModel.ins();
    btnFight.label = Lang.CHALLENGE;
    btnSweep.label = Lang.SWEEP;
    labStarRew.text = Lang.JINGJIE_TB_STAR_REW;
    barStar.glideMs = 0;
    DisplayUtils.setVisibleAndLayout(btnShop, !CommonUtils.IsIosSmallAu);
    DisplayUtils.setVisibleAndLayout(btnRank, ActivateModel.ins().funcIsOpen(Func.MONUMENT, false, true));
    this.addTouchEvent(btnShop, () => Vopen('ShopView', SHOP));
    this.addTouchEvent(btnRank, () => Vopen('MonumentRankView', RANKING));
    this.addTouchEvent(btnFight, this.fight);
    this.addTouchEvent(btnSweep, this.sweep);
    this.addTouchEvent(btnRecord, () => Vopen('JingJieTBChapterView', model.chapter, model.section));
    this.addTouchEvent(btnChapter, () => Vopen('JingJieTBChapterMainView'));
    // The chapter is read from the model at each tap, so the arrows go on from wherever the player
    // is by then.
    this.addTouchEvent(btnLeft, () => this.turnTo(model.chapter - 1));
    this.addTouchEvent(btnRight, () => this.turnTo(model.chapter + 1));
    this.observe(model.postBattleFinish, this.onBattleFinish);
    // A new chapter or new sections redraw everything; the posts below touch only the part they
    // concern.
    this.refreshOn(this.updateView, model.postChapterChanged, model.postSections);
    this.refreshOn(this.updateSection, model.postSectionChanged);
    this.refreshOn(this.updateStarAwardProgress, model.postTakeStarReward);
    this.refreshOn(this.updateRed, RedPointModel.ins().postServerRPUpdate);
  }

  /**
   * Also serves for turning pages, through turnTo. Without a target the request carries chapter 0
   * and no section. The section to open is noted before the requests, so that it is in place when
   * their answers redraw the way.
   */
  override onAdded(target?: Target, animate = true): void {
    const { chapter, section } = target ?? { chapter: 0, section: undefined };
    this.ui.comLink.setNextOpenSection({ section }, animate);
    JingJieTBCtrl.ins().sendChaptersUI();
    JingJieTBCtrl.ins().sendSectionsUI(chapter, true, section);
  }

  // What it shows

  private updateView() {
    const { comLink, comTips, grpAll } = this.ui, { chapter } = JingJieTBModel.ins();
    // Until the model has a chapter everything stays hidden, and none of the refreshes below runs
    // with chapter 0.
    grpAll.visible = !!chapter;
    if (!chapter) return;
    comLink.visible = true;
    comTips.upateView();
    this.updateStarAwardProgress();
    this.updateSection();
    this.updateRed();
    this.updateSwitchBtn();
  }

  private updateSection() {
    const { comLink, labSection, labPower, listRule, listReward, imgFull, btnFight } = this.ui, model = JingJieTBModel.ins();
    const { chapter, section, sectionInfo } = model, row = Conf.JingjieFightSectionCnf[chapter]?.[section];
    // Without a row for the section, what was shown before stays as it is.
    if (!row) return;
    // Sections count from 1 and the array from 0, so section 3 reads entry 2. Without an entry
    // stars is undefined, and it is passed on like that to getSectionStarNum and parseRuleStars.
    const { stars } = sectionInfo.sections[section - 1] ?? {}, isFull = model.getSectionStarNum(stars) >= JingJieTBHelp.SectionStarNum;
    comLink.scrollToChapter(chapter);
    labSection.text = StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE2, chapter, section);
    labPower.text = StringUtils.format(Lang.JINGJIE_TB_REC_POWER, CommonUtils.transNum(row.RecPower));
    listReward.rows.replaceAll(PropType.getFirstRewardList(row.PassRewardNo));
    listRule.rows.replaceAll(model.parseRuleStars(row.Stars, stars));
    imgFull.visible = isFull;
    // With all stars won there is nothing left to fight for: the rules give way to the mark, and
    // the button is disabled.
    listRule.visible = btnFight.enabled = !isFull;
  }

  private updateStarAwardProgress() {
    const { barStar, labStar, grpBox } = this.ui, model = JingJieTBModel.ins(), { chapter, sectionInfo } = model;
    // The goal of the last chest is the full length of the bar. Goals and awards are matched by
    // index, so both lists must have the same order.
    const goals = JingJieTBHelp.starsOfChests(chapter), most = goals.at(-1) ?? 0, awards = model.getStarAwardInfos(sectionInfo);
    barStar.max = most;
    barStar.value = model.getCurChapterTotalStar();
    labStar.text = `${barStar.value}/${most}`;
    for (let i = 0; i < grpBox.count; i++) {
      const box = grpBox.at(i) as JingJieTBStarBox, isShown = i < goals.length;
      DisplayUtils.setVisibleAndLayout(box, isShown);
      if (!isShown) continue;
      // Each chest stands at the height of its goal, measured from the top. With goals 10, 20 and
      // 30 and a height of 300 they lie at 200, 100 and 0. Without goals no chest gets this far,
      // so nothing is divided by 0.
      Object.assign(box, { name: `box${i}`, index: i, y: (1 - goals[i]! / most) * grpBox.height });
      box.data = awards[i]!;
    }
  }

  private updateRed() {
    const { btnSweep, btnChapter } = this.ui, red = RedPointModel.ins();
    btnSweep.red = red.getRPByNo(SWEEP_RED);
    btnChapter.red = red.getRPByNo(CHAPTER_RED);
  }

  private updateSwitchBtn() {
    const { btnLeft, btnRight } = this.ui, { chapter } = JingJieTBModel.ins();
    // Going back needs no look at the lock, only a chapter that exists; canTurnTo judges lower
    // numbers the same way.
    btnLeft.visible = !!Conf.JingjieFightChapterCnf[chapter - 1];
    btnRight.visible = this.canTurnTo(chapter + 1);
  }

  // What the player does

  private canTurnTo(chapter: number): boolean {
    const model = JingJieTBModel.ins();
    // From chapter 3, chapter 2 passes as soon as it is configured, while 4 must also be unlocked.
    return !!Conf.JingjieFightChapterCnf[chapter] && (chapter < model.chapter || !model.isChapterLocked(chapter));
  }

  private turnTo(chapter: number) {
    // No section is named and nothing is animated. The shown chapter changes only when the model
    // does.
    if (this.canTurnTo(chapter)) this.onAdded({ chapter }, false);
  }

  private fight() {
    const model = JingJieTBModel.ins(), { chapter, section } = model;
    // The choice in the model may be a section that is not reached yet, so it is checked again
    // before the battle opens.
    if (model.isReached(chapter, section)) FightCtrl.ins().openFight(STAR_FIGHT, chapter, section);
    else Toast.popTip(Lang.JINGJIE_TB_PRE_SEC_NOTPASS);
  }

  private sweep() {
    const model = JingJieTBModel.ins();
    // Only the first chapter is tested for stars; from any other the window opens at once.
    if (model.chapter === 1 && !model.getChapterStarNum(1)) Toast.popTip(Lang.JINGJIE_TB_SWEEP_EWNTER_LIMIT);
    else Vopen('JingJieTBSweepMainWin');
  }

  /** The last section of a chapter may open the next one. */
  private onBattleFinish({ jingjieResult, oldStarsLen }: Finished) {
    const model = JingJieTBModel.ins(), next = model.chapter + 1, isLast = jingjieResult?.section === JingJieTBHelp.MaxSectionNum;
    // The reward view is asked for only after the last section, and its answer decides whether the
    // next chapter counts as opened by this battle. It is told whether there were no stars before.
    const opens = isLast && JingJieTBChapterReward.showView(oldStarsLen === 0);
    // Stars that were won later open it quietly.
    if (!opens && model.isChapterLocked(next) && model.checkChapterLockLimit(next).canOpen) JingJieTBCtrl.ins().sendChaptersUI();
    this.ui.comLink.setNextOpenSection(opens ? { section: 1 } : undefined, false);
    this.updateView();
  }
}
