/*
 * Runs the screen of a duel as a chain of requests and answers whose results are kept in
 * FateDuelModel. The answer for the tab sets off the requests for the chapters and the rank
 * rewards; the chapters in turn set off the one for the final chapter, and only its answer fills
 * the column. The drawing methods take no data from the messages themselves but read the model, so
 * they can run again after a sweep or a late answer.
 */
import type { HeroFatefulDuelCfg } from '../../../build/types/tables';
import type { fateful_duel } from '../../../build/types/messages';
import { ThemeActBase } from '../theme/ThemeActBase';
import type { TabRow } from '../theme/ThemeActivityBaseModel';
import { FightModel } from '../../battle/flow/FightModel';
import { column, frames } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { chapterRows } from './chapterRows';
import { FateDuelCtrl } from './FateDuelCtrl';
import { ChapterState, FateDuelHelper, FINAL } from './FateDuelHelper';
import { FateDuelModel } from './FateDuelModel';
import { FateDuelRankRenderer } from './FateDuelRankRenderer';
import { FatefulDuelEnterViewSkin } from './FatefulDuelEnterViewSkin';

/**
 * The skin pads the list alike, but dress replaces that arrangement with one that uses these
 * values, and scrollTo reckons with the top one.
 */
const PAD = { top: 24, bottom: 20 };

const green = (value: number) => `|C=${ColorUtil.DARK_COMMON_GREEN}&T=${value}|`;

/** The look of a duel; one that has none of its own looks like the first. */
function lookOf(type: number, subType: number): HeroFatefulDuelCfg {
  // Either key may be missing from the table. The entry [1][1] must exist, since the exclamation
  // marks check nothing at run time.
  const own = Conf.HeroFatefulDuelCfg[type]?.[subType];
  if (!own) console.error('HeroFatefulDuelCfg', type, subType);
  return own ?? Conf.HeroFatefulDuelCfg[1]![1]!;
}

/** A duel of fate: the column of its chapters with the final one on top, and below it the player's score and rank. */
export class FatefulDuelEnterView extends ThemeActBase<typeof FatefulDuelEnterViewSkin> {
  static override skin: object = FatefulDuelEnterViewSkin;
  /**
   * Worked out once, right after the base constructor returns, so type and subType must be known
   * by then.
   */
  private readonly look = lookOf(this.type, this.subType);

  constructor(tab: TabRow, skinName?: string) {
    super(tab);
    if (skinName) this.skin = skinName;
  }

  private get model(): FateDuelModel {
    return FateDuelModel.ins();
  }

  override onAdded(): void {
    const { themeId, type, tab_no, model } = this;
    // Comes before the base class does its part: postUIInfo turns away an answer whose act_type is
    // not the themeNo set here, and data of another tab is dropped.
    model.setTab(themeId, type, tab_no);
    super.onAdded();
    this.dress();
    // Each battle may change everything here, and each day.
    this.refreshOn(this.sentViewUiMsg, ...FightModel.ins().on('EVENT_FIGHT_RESULT'), ...GameSceneModel.ins().newDay);
  }

  protected override addEventListens(): void {
    const { model, ui: { grpRank, grpBuff, btnReport, btnHelp } } = this;
    this.addTouchEvent(grpRank, () => Vopen('FateDuelRankView'));
    this.addTouchEvent(btnReport, () => Vopen('FateDuelFightReportView'));
    this.addTouchEvent(btnHelp, () => Vopen('HelpView', this.helpNo, 0, [Conf.FateduelCommonCfg.PlotName]));
    this.addTouchEvent(grpBuff, () => {
      const { buff_lv = 0, buff_des_no = 0 } = model.chapterData ?? {};
      Vopen('FateDuelBuffTipView', buff_lv, buff_des_no);
    });
    this.observe(model.postUIInfo, this.onUIInfo);
    // The final chapter is asked for only now, so that chapterData is there when showChapters runs
    // on its answer.
    this.observe(model.postChapterInfoBack, () => FateDuelCtrl.ins().sendfateDuelFinalChapter());
    this.observe(model.postFinalChapInfoBack, this.showChapters);
    this.observe(model.postFateDuelRankRewardBack, this.showRank);
    this.observe(model.postFateDuelSweepBack, this.onSweep);
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.grpBuffEff.clear();
  }

  private dress() {
    const { look, ui } = this;
    ui.imgBg1.source = `ui2/bg/${look.ImgBg1}.jpg`;
    ui.imgBg2.source = `${look.ImgBg2}_png`;
    ui.imgBg3.source = `${look.ImgBg3}_png`;
    ui.imgBuff.source = `${look.ImgBuff}_png`;
    ui.imgRank.source = `${look.ImgRank}_png`;
    // Emptied first, so that dressing the screen again does not stack a second effect on the
    // first.
    ui.grpBuffEff.clear();
    createDB(look.EFFBuff, 0, 0, ui.grpBuffEff);
    // The name in the table must be a key of chapterRows, which is why the row classes are
    // gathered there.
    ui.list.rowClass = chapterRows[look.itemRender];
    ui.list.arrange = column({ gap: look.itemRenderGap, pad: PAD, alignX: 'middle' });
    ui.labTime.text = Lang.ActiveRemainTime;
    ui.labReward.text = Lang.FATEDUEL_RANK_REW;
  }

  private get helpNo(): number {
    // The subtype that the server named wins; until uiData has come, the tab's own is used. No
    // entry or no HelpId gives 0, which hides the help button.
    return this._model.getThemeActivityViewByType(this.type, this.model.uiData?.actsub_type ?? this.subType)?.HelpId ?? 0;
  }

  private onUIInfo() {
    const ctrl = FateDuelCtrl.ins();
    ctrl.sendfateDuelChapter();
    ctrl.sendfateDuelRankReward();
    this.ui.btnHelp.visible = !!this.helpNo;
  }

  private showChapters() {
    const { model: { chapterData, finalChaData }, ui: { list, listRank } } = this;
    if (!chapterData || !finalChaData) return;
    const { cinfo = [], final_isopen: is_open, rinfo = [] } = chapterData, { drinfo = [], open_info: unlock_info = '' } = finalChaData;
    // The final chapter goes in last and the whole is turned round, so chapters 1 to 5 read 0, 5,
    // 4, 3, 2, 1 from the top. The spread makes a new array; reversing cinfo itself would turn the
    // model's data.
    const column: fateful_duel.Chapter[] = [...cinfo, { chapter_no: FINAL, is_open, rinfo: drinfo, unlock_info }].reverse();
    this.showStanding();
    this.showRank();
    list.rows.replaceAll(column);
    FateDuelRankRenderer.setList(listRank, rinfo);
    this.updateTime();
    frames.nextFrame(() => this.scrollTo(column), this);
  }

  /** The highest chapter that is open or cleared comes to the top. */
  private scrollTo(column: readonly fateful_duel.Chapter[]) {
    // The column runs from the highest chapter down, so the first match is the highest one that is
    // not locked.
    const { list, scroller } = this.ui, first = column.findIndex(({ is_open }) => is_open !== ChapterState.LOCKED);
    // A frame has passed since this was planned, and the screen may have gone meanwhile.
    if (!this.stage) return;
    list.settle();
    scroller.halt();
    const furthest = Math.max(0, list.contentHeight - scroller.height);
    // With everything locked it goes to the bottom, where the first chapter is. Otherwise the top
    // padding stays visible above the row, within the end of the list: a row at 700 in a list of
    // 1200 and a scroller of 800 gives min(676, 400) = 400.
    list.scrollY = first < 0 ? furthest : Math.min(list.placeOf(first) - PAD.top, furthest);
  }

  private showStanding() {
    const { left_battlecnt = 0, buff_lv = 0 } = this.model.chapterData ?? {}, { labCount, labBuff } = this.ui;
    labCount.runs = TextFlow(StringUtils.format(Lang.EXPEDITION_ARENA_BATTLE_NUM, ColorUtil.DARK_COMMON_GREEN, left_battlecnt));
    labBuff.text = `${buff_lv}`;
  }

  /**
   * Runs for the chapters, the rank rewards and a sweep, since these answers have no fixed order;
   * whatever has not come yet counts as 0 or as an empty table.
   */
  private showRank() {
    const { model: { chapterData, rankReward }, ui: { labScore, labRank, labReward, listReward } } = this;
    const { score = 0, rank = 0 } = chapterData ?? {};
    labScore.runs = TextFlow(Lang.MY_SCORE + green(score));
    labRank.runs = TextFlow(Lang.MY_RANK + (rank ? green(rank) : Lang.NOT_LISTED));
    const rewards = RewardHelp.allRewardInfo(FateDuelHelper.getMyRanReward(rankReward?.rinfo ?? [], rank));
    listReward.rows.replaceAll(rewards);
    labReward.visible = rewards.length > 0;
  }

  /**
   * The model has merged the new standing into chapterData by now, so these two are enough, and
   * the column keeps its place.
   */
  private onSweep() {
    this.showStanding();
    this.showRank();
  }
}
