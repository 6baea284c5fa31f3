/*
 * Shows a story as a map of chapters with a ring of progress, a chest and buttons around it.
 * onAdded sets up the listeners and then asks the server; news of the story goes through refresh,
 * which feeds the map and updates ring, chest and chat button. Swipes turn the map, and a tap on a
 * card comes back as postClickShowChapter, which either moves that chapter to the front or starts
 * its next pass. isFastRefresh stays set until the first data has been shown.
 */
import { Shape, type Touch } from '../../engine';
import { ThemeActBase } from '../theme/ThemeActBase';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { type PlotInfo, ThemeActivityModel } from '../theme/ThemeActivityModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { PlotChapter2Item } from './PlotChapter2Item';
import { PlotChapterItem } from './PlotChapterItem';
import { PlotHelp } from './PlotHelp';
import { PlotMainViewSkin } from './PlotMainViewSkin';
import { PlotMap } from './PlotMap';

const CHEST_RED = 24402;
const SECOND_RED = 26302;
/** This story has a red point of its own. */
const SECOND = 151;

/** An event can have both of these stories; the player follows one. */
const OF_PAIR: readonly number[] = [136, 161];

/** The first style of cards; all others are the second one with passes of their own. */
const FIRST_STYLE = 1;
/** So far a finger must move to turn the map, and so far for each chapter. */
const SLACK = 10;
const A_STEP = 60;
const MOST_STEPS = 4;

const RADIUS = 150;
const TURN = 360;
const TOP = -90;
/** The ring grows by so many degrees a frame. */
const GROWTH = 10;

/** The chapters of a story: they come to the front by swipes, and the one in front is fought through pass by pass. */
export class PlotMainView extends ThemeActBase<typeof PlotMainViewSkin> {
  static override skin: object = PlotMainViewSkin;
  /**
   * The arrow reads type and cfg when a card is made, not when this field is set.
   */
  private readonly map = new PlotMap(this.ui.grpMap, () => this.makeCard());
  private readonly ring = new Shape();
  /** It has just come: cards fade in, and the hero may introduce himself. */
  private isFastRefresh = false;
  /**
   * Null while absent, so this effect and the next are made once and kept over repeated refreshes.
   */
  private chest: BaseUIEntity | null = null;
  private shine: BaseUIEntity | null = null;
  /** Where the finger was set down. */
  private from = NaN;
  private angle = 0;
  private target = 0;

  private get info(): PlotInfo | undefined {
    return PlotHelp.getPlotMainInfo(this.type);
  }

  override onAdded(): void {
    super.onAdded();
    const { ui: { grpRing, imgRing, grpBgEff, btnHelp, btnChat, btnIntroduce, btnOther } } = this;
    this.isFastRefresh = true;
    Object.assign(this.ring, { x: grpRing.width / 2, y: grpRing.height / 2, touchable: false });
    // The growing pie is the clip of the ring picture, so just the part it covers is seen.
    imgRing.clip = grpRing.add(this.ring);
    btnHelp.visible = !!this.cfg?.HelpId;
    btnOther.visible = OF_PAIR.includes(this.type) && ThemeActivityModel.ins().hasPlotChoice;
    btnChat.visible = btnIntroduce.visible = false;
    // dragon/ui/beijing{1,2}
    for (const name of ['beijing1', 'beijing2']) createDB(name, 360, 780, grpBgEff);
    this.listenTouches();
    const model = ThemeActivityModel.ins();
    this.observe(model.postUpdatePlotMainUI, this.refresh);
    this.observe(model.postUpdatePlotInfo, this.refresh);
    this.observe(model.postClickShowChapter, this.onChapter);
    this.observe(model.postGetChapterReward, this.refreshRing);
    this.observe(model.postHeroPlotChatFinish, this.refreshChat);
    this.observe(RedPointModel.ins().postServerRPUpdate, () => this.refreshChest(), true);
    // Each day opens a chapter.
    GameSceneModel.ins().onEv('SERVER_OPEN_DAY_SUC', () => this.getEndTimeCdMs() && this.sentViewUiMsg(), this);
    // Comes last, so the answer meets listeners that are in place.
    this.sentViewUiMsg();
  }

  override onRemoved(): void {
    super.onRemoved();
    // A ring still growing would otherwise be drawn on after the view is gone.
    TimerMgr.ins().removeAll(this);
    this.map.clear();
    this.ui.grpBgEff.clear();
    this.chest?.removeSelf();
    this.shine?.removeSelf();
    this.chest = this.shine = null;
  }

  private listenTouches() {
    const { type, themeId, tab_no, ui: { grpReward, btnRecord, btnIntroduce, btnChat, btnHelp, btnOther, scroller } } = this;
    // A function, since the info can arrive after the touches are bound.
    const heroNo = () => this.info?.hero_no ?? 0;
    this.addTouchEvent(grpReward, () => Vopen('PlotChapterRewardView', type));
    this.addTouchEvent(btnRecord, () => Vopen('PlotRecordView', type));
    // 136 stands at 0 and asks for 1; 161 stands at 1 and asks for 0.
    this.addTouchEvent(btnOther, () => ThemeActivityCtrl.ins().sendPlotSelect(1 - OF_PAIR.indexOf(type)));
    this.addTouchEvent(btnIntroduce, () => this.introduce());
    this.addTouchEvent(btnChat, () => Vopen('HeroAcousticWin', themeId, tab_no, type, heroNo()));
    this.addTouchEvent(btnHelp, () => Vopen('HelpView', this.cfg!.HelpId!, 0, [Conf.HeroData[heroNo()]?.Name ?? '']));
    this.addEUIEvent(scroller, 'down', ({ stageY }) => void (this.from = stageY));
    // Whoever swipes over a card does not tap it.
    this.addEUIEvent(scroller, 'move', (touch) => void (Math.abs(touch.stageY - this.from) >= SLACK && touch.claim(scroller)));
    for (const end of ['up', 'upOutside'] as const) this.addEUIEvent(scroller, end, (touch) => this.swipe(touch));
  }

  private introduce() {
    Vopen('PlotIntroduceView', { HeroNo: this.info?.hero_no ?? 0, FashionNo: 0 });
  }

  // The map

  private makeCard(): PlotChapterItem {
    const { type, subType, cfg } = this, style = cfg?.Param?.[0] ?? FIRST_STYLE;
    return style === FIRST_STYLE ? new PlotChapterItem(type, subType) : new PlotChapter2Item(type, subType, false, style);
  }

  private swipe({ stageY }: Touch) {
    // A dy of 20 rounds to 0 steps and is raised to 1, 150 gives 3, and 400 gives 7, cut to 4.
    const dy = stageY - this.from, steps = Math.round(Math.abs(dy) / A_STEP);
    // Comparisons with NaN are false, so a move or an end without a finger set down does nothing.
    this.from = NaN;
    if (Math.abs(dy) >= SLACK) this.map.move(Math.min(MOST_STEPS, Math.max(1, steps)), dy < -SLACK);
  }

  /** A card was tapped: it comes to the front, or its next pass is fought. */
  private onChapter(chapter: number) {
    const { map, info, type } = this, front = map.front?.data;
    if (!info || !front || map.isMoving) return;
    // With chapter 2 in front, a tap on chapter 4 moves the map by 2.
    if (chapter !== front.chapter_id) return map.move(chapter - front.chapter_id, false);
    // new_pass_no runs through the whole story, so a finished chapter in front has no match and
    // the tap does nothing.
    const PassInfo = front.pass_info?.find(({ pass_no }) => pass_no === info.new_pass_no);
    if (PassInfo) PlotHelp.passRunFlow({ PassInfo, ChapterId: chapter, theMeType: type });
  }

  // What it shows

  private refresh() {
    const { info, type, isFastRefresh } = this;
    if (!info) return;
    this.map.show(info.chapter_info ?? [], ThemeActivityModel.ins().getNewChapterId(type), isFastRefresh);
    this.updateTime();
    this.refreshRing();
    this.refreshChat();
    // Cleared last, since the map and refreshRing both need it. The early return above leaves it
    // set for the first real data.
    this.isFastRefresh = false;
  }

  override getEndTimeCdMs(): number {
    // act_lefttime is used as the moment of the end, in seconds: 100 seconds before it the result
    // is 100,000, and after it 0.
    return Math.max(0, ((this.info?.act_lefttime ?? 0) - GameSceneModel.ins().serverTime) * 1000);
  }

  private refreshRing() {
    const { info, type, isFastRefresh, ui: { btnIntroduce, labTips, labChapter, imgAllGet } } = this;
    if (!info) return;
    btnIntroduce.visible = btnIntroduce.inLayout = !!info.hero_no;
    if (isFastRefresh && info.hero_no && info.is_first === 1) this.introduce();
    const { new_chap_id: current, curr_reward_chap_no: goal, chapter_info = [], is_get_all_reward } = info;
    // A current chapter of 0 falls back to the last one. If the current chapter is beyond the one
    // whose reward is due, the ring is full; with both at 2, and 2 of 5 passes done, it shows 2/5.
    const { done: passed, count } = PlotHelp.countOf(type, current || chapter_info.length), done = current > goal ? count : passed;
    const colour = done >= count ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    labTips.runs = TextFlow(`(|C=${colour}&T=${done}/${count}|)`);
    labChapter.text = StringUtils.format(Lang.PLOT_CHAPTER_PASS, CommonUtils.transNumToCHN(goal));
    imgAllGet.visible = is_get_all_reward;
    this.showChest(done >= count && !is_get_all_reward);
    // 2 of 5 gives 144 degrees; a count of 0 must not become a divisor.
    this.turnRing(count ? (TURN * done) / count : 0);
  }

  private turnRing(target: number) {
    // removeAll takes the whole view, not the ring alone, so a timer added elsewhere in this class
    // would stop here as well.
    TimerMgr.ins().removeAll(this);
    this.ring.clear();
    this.angle = 0;
    this.target = target;
    if (target) TimerMgr.ins().doFrame(1, 0, this.growRing, this);
  }

  private growRing() {
    // Towards 144 it goes 10, 20 and so on to 140, then straight to 144, so the test for equality
    // below is sure to be met.
    this.angle = this.target - this.angle < GROWTH ? this.target : this.angle + GROWTH;
    this.ring.clear().pie({ x: 0, y: 0 }, RADIUS, TOP, this.angle + TOP);
    if (this.angle === this.target) TimerMgr.ins().removeAll(this);
  }

  private refreshChest() {
    const isOn = RedPointModel.ins().getServerRP(this.type === SECOND ? SECOND_RED : CHEST_RED);
    this.ui.imgRed.visible = isOn;
    this.showChest(isOn);
  }

  /** A chest that waits moves. */
  private showChest(waits: boolean) {
    const { imgBox, grpBox } = this.ui;
    imgBox.visible = !waits;
    // Removed before the field turns null, for the reference is lost then.
    if (!waits) this.chest?.removeSelf();
    // A chest that already moves is kept instead of adding a second.
    this.chest = waits ? (this.chest ?? createDB('baoxiang_cheng', 42, 40, grpBox, 0.6, 0.6)) : null;
  }

  private refreshChat() {
    // Missing info and a chat_id of 0 both hide the button.
    const { btnChat } = this.ui, isOn = !!this.info?.chat_id;
    btnChat.visible = btnChat.inLayout = isOn;
    if (!isOn) this.shine?.removeSelf();
    this.shine = isOn ? (this.shine ?? createDB('duanxing', 33, 25, btnChat)) : null;
  }
}
