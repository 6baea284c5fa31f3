/*
 * Draws one chapter of a story as a card that travels along a cubic curve. The owner gives the
 * four points first, then sets Bezier and scale, which move the card, hide it at size zero and
 * keep the line below it at one size. New data goes through dataChanged, which fills passes and
 * pictures and calls refreshUI for lock, lights and count. The state of the story comes from
 * PlotHelp, and a tap ends in a toast or in postClickShowChapter. The lights belong to the card,
 * which drops them when it leaves the stage.
 */
import { type Fits, type Group, type Label, type List, type Picture, type Point, Tween } from '../../engine';
import { type PassItem, type PlotChapter, ThemeActivityModel } from '../theme/ThemeActivityModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Toast } from '../../ui/toast/Toast';
import { PlotChapterItemSkin } from './PlotChapterItemSkin';
import { PlotHelp } from './PlotHelp';
import { PlotPassItem } from './PlotPassItem';

/** Below this size the line of a card can't be read. */
const READABLE = 0.5;

/** What all cards have. */
interface CardParts {
  grpEff: Group;
  grpItem: Group;
  imgLock: Picture;
  imgName: Picture;
  grpTips: Group;
  labTips: Label;
  grpList: Group;
  list: List<PassItem>;
}

/** How far the player is in a chapter. */
export interface ChapterState {
  isLock: boolean;
  /** Can it be entered, with passes still to come? */
  isLessPass: boolean;
}

/** A chapter of a story on its map: travels along a curve, and shows its passes when it stands in front. */
export class PlotChapterItem<S extends Fits<S> = any> extends BaseItemRender<PlotChapter, S> {
  static override skin: object = PlotChapterItemSkin;
  protected effects: BaseUIEntity[] = [];
  private curve: readonly Point[] = [];
  private place = 0;

  constructor(readonly themeType: number, readonly subType: number, public isTop = false) {
    super();
  }

  /**
   * The generic S hides the names of the parts, so they are cast here without a check: the skin of
   * a subclass must offer each name in CardParts.
   */
  private get card(): CardParts {
    return this.ui as unknown as CardParts;
  }

  // On the map

  /** Where the curve begins, what bends it, and where it ends. */
  setBezierPoint(start: Point, middle: Point, middle2: Point, end: Point): void {
    this.curve = [start, middle, middle2, end];
  }

  /** Where it stands on the curve, from 0 to 1. */
  get Bezier(): number {
    return this.place;
  }
  /**
   * The weights of the four points are u³, 3tu², 3t²u and t³, which add up to 1. At t = 0.5 they
   * are 0.125, 0.375, 0.375 and 0.125. Without a curve the place is kept, but x and y stay as they
   * were.
   */
  set Bezier(t: number) {
    this.place = t;
    const [start, middle, middle2, end] = this.curve, u = 1 - t;
    if (!start || !middle || !middle2 || !end) return;
    const along = (axis: 'x' | 'y') => (
      u ** 3 * start[axis] + 3 * t * u ** 2 * middle[axis] + 3 * t ** 2 * u * middle2[axis] + t ** 3 * end[axis]
    );
    this.x = along('x');
    this.y = along('y');
  }

  override get scale(): number {
    return super.scale;
  }
  override set scale(value: number) {
    super.scale = value;
    this.visible = value > 0;
    this.fitTips();
  }

  /** Its line keeps the same size. */
  protected fitTips(): void {
    const { scale, card: { grpTips } } = this;
    grpTips.visible = scale >= READABLE;
    // A size of 0 would make the division below infinite.
    if (!this.parent || scale <= 0) return;
    // At a size of 0.8 the line gets 1.25, and both together give 1.
    grpTips.scale = 1 / scale;
    grpTips.top = this.getTargetGrpTipsY();
  }

  /**
   * The passes are filled in only when the list really shows; a locked chapter keeps it hidden
   * even if on is true.
   */
  setGrpListVis(on: boolean): void {
    const { data, themeType, card: { grpList, list } } = this;
    grpList.visible = on && ThemeActivityModel.ins().checkChapterUnlock(themeType, data.chapter_id);
    if (!grpList.visible) return;
    // Each pass is copied with IsShowTw set to true, where parse2PassInfos sets it just for the
    // newest chapter.
    const passes = PlotHelp.parse2PassInfos(data, themeType, this.isTop).map((pass) => ({ ...pass, IsShowTw: true }));
    EuiUtils.setList(list, passes, this.getPlotPassItemCls());
  }

  // What the styles of cards change

  getPlotPassItemCls(): typeof PlotPassItem {
    return PlotPassItem;
  }

  getNameSource(): string {
    // plot_chapter_name{1..5}_png
    return `plot_chapter_name${this.data.chapter_id}_png`;
  }

  getRoleSource(): string {
    // plot_role_{1..5}_png
    return `plot_role_${this.data.chapter_id}_png`;
  }

  getRoleMaskSource(): string {
    // plot_role_mask_{1..5}_png
    return `plot_role_mask_${this.data.chapter_id}_png`;
  }

  /**
   * Equals CARD.height, so the line begins at the lower edge of the card.
   */
  getTargetGrpTipsY(): number {
    return 393;
  }

  /** The lights around an open chapter. */
  showChapterDB(isOpen: boolean): void {
    // The comparison with 0 binds first: lights that already match isOpen are left alone, so
    // repeated refreshes don't stack them.
    if (isOpen === this.effects.length > 0) return;
    this.dropEffects();
    if (isOpen) this.effects = [createDB('zhangjie1', 166, 198, this.card.grpEff), createDB('zhangjie2', 166, 196, this.card.grpItem)];
  }

  // What it shows

  protected override addEvents(): void {
    this.addTouchEvent(this.card.grpItem, this.onChapter);
    this.addTouchEvent(this.card.grpList, this.onChapter);
  }

  protected override dataChanged(): void {
    const { card: { list, imgName, grpList }, themeType } = this;
    grpList.visible = false;
    EuiUtils.setList(list, PlotHelp.parse2PassInfos(this.data, themeType), this.getPlotPassItemCls());
    imgName.source = this.getNameSource();
    this.showPictures();
    this.refreshUI();
  }

  protected showPictures(): void {
    const { imgRole, imgRoleMask } = this.ui as unknown as { imgRole: Picture; imgRoleMask: Picture };
    imgRole.source = this.getRoleSource();
    imgRoleMask.source = this.getRoleMaskSource();
  }

  refreshUI(): void {
    const { isLock } = this.refreshTipsUI();
    this.card.imgLock.visible = isLock;
    this.part<Picture>('imgRoleMask')!.visible = isLock;
    this.showChapterDB(!isLock);
    this.fitTips();
  }

  refreshTipsUI(): ChapterState {
    const { data, themeType, card: { labTips } } = this, { new_pass_no = 0 } = PlotHelp.getPlotMainInfo(themeType) ?? {};
    // With new_pass_no at 0 nothing is locked and countOf reports the whole chapter as done. With
    // new_pass_no 8 and a previous chapter that ends at pass 5, done is 8 - 5 - 1 = 2, so a
    // chapter of 5 shows 2/5 in red.
    const lock = new_pass_no ? PlotHelp.lockOf(themeType, data) : '', { done, count } = PlotHelp.countOf(themeType, data.chapter_id);
    const isLessPass = !lock && done < count, colour = isLessPass ? ColorUtil.DARK_COMMON_RED : ColorUtil.DARK_COMMON_GREEN;
    labTips.colour = ColorUtil.DARK_COMMON_WHITE;
    if (lock) labTips.text = lock;
    else labTips.runs = TextFlow(StringUtils.format(Lang.PLOT_PASS_TIPS, `|C=${colour}&T=${done}/${count}|`));
    return { isLock: !!lock, isLessPass };
  }

  /** A chapter that can't be reached says why. */
  private onChapter() {
    // Worked out again at the tap, so an unlock since the last refresh counts.
    const lock = PlotHelp.lockOf(this.themeType, this.data);
    if (lock) Toast.popTip(lock);
    else void ThemeActivityModel.ins().postClickShowChapter(this.data.chapter_id);
  }

  protected dropEffects(): void {
    for (const effect of this.effects) effect.removeSelf();
    this.effects = [];
  }

  protected override leftStage(): void {
    super.leftStage();
    // A tween still running would go on changing a card that has left.
    Tween.stop(this);
    this.dropEffects();
  }
}
