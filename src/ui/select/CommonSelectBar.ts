import { type Emitter, stage, type Touch, Tween, type Visual, Widget } from '../../engine';
import { delayFrame } from '../../framework/event/marks';
import { SoundId } from '../../framework/sound/SoundId';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { CommonSelectBarRenderer } from './CommonSelectBarRenderer';
import type { SelectOptions, SelectRow } from './SelectRow';
import { CommonSelectBarSkin } from './selectSkins';

const SLIDE = 150;
/** What a row takes, and the first and the last one besides. */
const ROW = 64;
const PAD = 8;
/** A finger that moved further only passed by. */
const SLACK = 10;

/** Shows what is chosen; a tap on its arrow slides out what else there is. It lies in front of what is below it. */
export class CommonSelectBar extends Widget<typeof CommonSelectBarSkin> {
  static override skin: object = CommonSelectBarSkin;

  /** Is the list open? */
  isChooseShow = false;
  private options: SelectOptions = {};
  private initSelectIndex = 0;
  /** So many rows are seen at once; all that there are where the owner says nothing. */
  private rowsSeen = 0;
  private closedHeight = 0;
  private touchY = 0;
  private isMove = false;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  setClickCallBackFun<T>(options: SelectOptions<T>): void {
    const { rightWidth, dic } = options;
    this.close();
    this.options = options;
    if (rightWidth !== undefined) this.ui.groupSelect.right = rightWidth;
    if (dic === 1) this.state = 'topShowState';
    if (dic === 2) this.state = 'botShowState';
  }

  /** Makes room for that many rows, above the bar where that is wanted. */
  setchooseGpHeight(rows: number, isAbove = false): void {
    this.rowsSeen = rows;
    if (isAbove) this.state = 'topShowState';
    this.fitList();
  }

  /** Shows these rows, and chooses one where an index says so. */
  setData<T extends SelectRow>(rows: readonly T[], index?: number): void {
    const { chooseList, chooseScroller } = this.ui;
    EuiUtils.stopTo0(chooseScroller);
    EuiUtils.setList(chooseList, rows, this.options.renderer ?? CommonSelectBarRenderer);
    if (!rows.length) this.setName('');
    else if (index !== undefined) this.selectIndex(index, true);
  }

  /** Chooses a row in the next frame; the owner hears of it one frame later, where he shall. */
  @delayFrame(1)
  selectIndex(index = 0, tell = false): void {
    this.initSelectIndex = this.ui.chooseList.selectedIndex = index;
    if (!this.getSelectItem()) return;
    this.showChoice();
    if (tell) this.initSelect();
  }

  @delayFrame(1)
  initSelect(): void {
    this.ui.chooseList.selectedIndex = this.initSelectIndex;
    this.report();
  }

  getSelectItem(): any {
    return this.ui.chooseList.selectedItem;
  }

  getSelectIdx(): number {
    return this.ui.chooseList.selectedIndex;
  }

  setName(text: string): void {
    this.ui.nameLabel.text = text;
  }

  /** A picture beside the chosen text; none hides it. */
  setIcon(source: string | null): void {
    const { imgIcon } = this.ui;
    imgIcon.source = source || null;
    DisplayUtils.setVisibleAndLayout(imgIcon, !!source);
  }

  hide(): void {
    if (this.isChooseShow) this.onBtnChooseHandler();
  }

  /** Opens the list, or closes it. */
  onBtnChooseHandler(): void {
    const { chooseMask, chooseScroller } = this.ui;
    const isOpen = !this.isChooseShow;
    if (isOpen) this.fitList();
    const out = { alpha: 1, y: 2 };
    const away = { alpha: 0, y: (chooseScroller.height + 2) * (this.state === 'topShowState' ? 1 : -1) };
    this.showOpen(isOpen);
    Tween.stop(chooseScroller);
    const slide = Tween.of(chooseScroller).set(isOpen ? away : out).to(isOpen ? out : away, SLIDE, 'sineInOut');
    if (isOpen) {
      chooseMask.visible = true;
      this.options.func1?.(true);
    } else slide.call(this.closed, this);
  }

  /** Where the taps are heard that open and close it. */
  protected get ear(): Emitter {
    return stage;
  }

  /** Does a tap on that open and close it? */
  protected isSwitch(hit: Visual): boolean {
    return this.ui.btnChoose.holds(hit);
  }

  protected override partsReady(): void {
    this.ui.chooseList.tapSound = SoundId.TAP;
    this.ui.chooseList.on('rowTap', this.chosen, this);
  }

  protected override enteredStage(): void {
    const { ear } = this;
    ear.on('tap', this.tapped, this);
    stage.on('down', this.touched, this);
    stage.on('move', this.moved, this);
  }

  protected override leftStage(): void {
    this.ear.off('tap', this.tapped, this);
    stage.offAll(this);
    this.close();
  }

  /** The list ends at the edge of the screen, and scrolls on. */
  private fitList() {
    const { chooseGp, chooseMask, chooseList, imgBg1, groupSelect } = this.ui;
    const top = this.toStage(0, 0).y;
    const room = this.state === 'topShowState' ? top : stage.height - top - this.height;
    const height = Math.min(ROW * (this.rowsSeen || chooseList.rows.length) + PAD, Math.max(ROW, room - PAD));
    chooseGp.height = chooseMask.height = height;
    if (imgBg1) imgBg1.height = height + groupSelect.height;
  }

  private touched({ stageY }: Touch) {
    this.touchY = stageY;
    this.isMove = false;
  }

  private moved({ stageY }: Touch) {
    this.isMove ||= Math.abs(stageY - this.touchY) > SLACK;
  }

  private tapped({ hit }: Touch) {
    if (this.isSwitch(hit) || (this.isChooseShow && !this.isMove)) this.onBtnChooseHandler();
  }

  private chosen() {
    this.report();
    this.hide();
  }

  private report() {
    const itemInfo = this.getSelectItem();
    if (!itemInfo) return;
    this.showChoice();
    this.options.callBack?.({ itemInfo, selectIndex: this.getSelectIdx() });
  }

  private showChoice() {
    const { lab } = this.getSelectItem() as SelectRow;
    this.ui.nameLabel.runs = TextFlow(this.options.func?.(lab) ?? lab);
  }

  /** At once. */
  private close() {
    if (this.isChooseShow) this.showOpen(false);
    Tween.stop(this.ui.chooseScroller);
    this.ui.chooseMask.visible = false;
  }

  private closed() {
    this.ui.chooseMask.visible = false;
    this.options.func1?.(false);
  }

  /** All but the list itself. */
  private showOpen(isOpen: boolean) {
    const { imgBg, chooseMask } = this.ui;
    this.isChooseShow = isOpen;
    this.setOwnState('open', isOpen);
    if (!this.options.useImgBg) return;
    this.closedHeight ||= imgBg.height;
    imgBg.height = isOpen ? chooseMask.height + this.closedHeight : this.closedHeight;
  }
}
