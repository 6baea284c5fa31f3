/*
 * Shows one tab of the spirit window at a time, with the help, title and background that belong to
 * it. Taps, `open` and the model's switch post all end in `showTabView`, which records the tab
 * before the background is chosen from it. The model's posts also raise and lower the touch plate,
 * and closing moves a pending egg lesson on and unlocks touches.
 */
import { type RowTap, Tween } from '../../engine';
import { feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { StageUtils } from '../../framework/view/StageUtils';
import { GuideModel } from '../../main/guide/GuideModel';
import { MoneyType } from '../../role/MoneyType';
import { EGG_LESSON, SpiritCtrl } from './SpiritCtrl';
import { SpiritMainSkin } from './SpiritMainSkin';
import { SpiritModel } from './SpiritModel';
import { SpiritTab, type SpiritTabEntry, spiritTabs } from './spiritTabs';

const MUSIC = 36;
const USUAL = [MoneyType.Cash, MoneyType.RealYuanBao] as const;
/** What `postMask` and `postSwitch` say. */
const MASKED = 2;
const TO_BLESSINGS = 1;
/** The tree stands higher in its picture. */
const TREE_LIFT = -70;
const BLESSING_LIFT = -140;
const GLIDE = 150;

/** The house of the spirits: eggs, tree, lottery, blessings, atlas and soul pulse. */
export class SpiritMainView extends BaseWin<typeof SpiritMainSkin> {
  static override skin: object = SpiritMainSkin;
  override bgSoundId = MUSIC;
  private tab: number = SpiritTab.HATCH;
  /**
   * Without this flag, opening the window again on the tab it showed last would be taken for a
   * repeated tap and do nothing.
   */
  private isShown = false;

  override initUI(): void {
    super.initUI();
    const { grpPane, tabs, backBtn } = this.ui, model = SpiritModel.ins();
    this.setTabParent(grpPane);
    // Panes and tab rows both follow the order of `spiritTabs`, so one index serves for pane, row
    // and entry.
    for (const { pane } of spiritTabs) this.addTabPane(pane, undefined, 100);
    tabs.rows.replaceAll([...spiritTabs]);
    this.addTouchList(tabs, this.tabTapped);
    this.addTouchEvent(backBtn, () => {
      // The tree's model can be absent; if it is there, leaving by this button drops its
      // `sellPos`.
      const tree = feature('SpiritTreeModel');
      if (tree) tree.sellPos = undefined;
    });
    this.observe(model.postMask, (value) => (this.ui.rectMask.visible = value === MASKED));
    this.observe(model.postSwitch, (value) => value === TO_BLESSINGS && this.showTabView(SpiritTab.BLESSING));
    // The blessing tab's lift goes through `resizeHandler`, so it is worked out again whenever the
    // stage changes size.
    this.addEUIEvent(StageUtils.uiRoot, 'resize', this.placeBack);
  }

  override open(tab: number = SpiritTab.HATCH): void {
    super.open();
    this.isShown = false;
    this.showTabView(tab);
  }

  override close(): void {
    super.close();
    const guide = GuideModel.ins();
    // Only the egg lesson is ended by closing; its id and index are cleared before the guide is
    // asked for what comes next.
    if (guide.currentId === EGG_LESSON) {
      guide.currentId = guide.currentIndex = undefined;
      guide.nextShow();
    }
    SpiritCtrl.ins().unlockTouches();
  }

  override showTabView(index: number): void {
    if (this.isShown && index === this.tab) return;
    this.isShown = true;
    this.tab = index;
    super.showTabView(index);
    // The index must be one of `spiritTabs`; nothing here catches a number outside it.
    const { helpId, titleImg } = spiritTabs[index]!;
    this.ui.tabs.selectedIndex = index;
    this.setBtnHelp(helpId);
    this.setImgTitle(titleImg);
    this.setBg();
  }

  /** Other windows covered it until now. */
  override setVisible(on: boolean): void {
    // Has to be read before the base class changes it; showing a window that is already visible
    // then posts nothing.
    const wasHidden = !this.visible;
    super.setVisible(on);
    if (on && wasHidden) SpiritModel.ins().postUpdHatchView();
  }

  private setBg() {
    const { imgBg, imgCover } = this.ui, { tab } = this;
    // spirit_bg_{0..5}_jpg
    imgBg.source = `spirit_bg_${tab}_jpg`;
    // The cover goes by the order of the tab numbers: it shows up to the blessing tab, at half
    // strength there, and is hidden beyond it.
    imgCover.visible = tab <= SpiritTab.BLESSING;
    imgCover.alpha = tab === SpiritTab.BLESSING ? 0.5 : 1;
    this.placeBack();
  }

  private placeBack() {
    const lifts: Readonly<Record<number, number>> = {
      [SpiritTab.TREE]: TREE_LIFT, [SpiritTab.BLESSING]: CommonUtils.resizeHandler(0, BLESSING_LIFT),
    };
    // Tabs without an entry above sit at 0, which also undoes the lift of the tab before.
    this.ui.imgBg.offsetY = lifts[this.tab] ?? 0;
  }

  private tabTapped({ index }: RowTap<SpiritTabEntry>) {
    this.ui.comTopView.moneys = index === SpiritTab.PULSE ? [MoneyType.SoulPower, ...USUAL] : USUAL;
    this.showTabView(index);
    this.bringIntoView(index);
  }

  /** The chosen tab stands in the middle, as far as the strip goes. */
  private bringIntoView(index: number) {
    const { scrTabs, tabs } = this.ui, row = tabs.rowAt(index);
    if (!row) return;
    // With a strip of 900 in a scroller of 500, `most` is 400. A row at 300, 150 wide, gives 300 +
    // 75 - 250 = 125 and is centred; one at 0 gives -175 and stays at 0; one at 750 gives 575 and
    // stops at 400. A strip that fits never scrolls.
    const most = Math.max(0, tabs.width - scrTabs.width), middle = row.x + row.width / 2 - scrTabs.width / 2;
    Tween.of(scrTabs).to({ scrollX: Math.min(most, Math.max(0, middle)) }, GLIDE);
  }
}
