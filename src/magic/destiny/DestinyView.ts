/*
 * Frames one piece of destiny: its name, its picture, its stars and two tabs. Opening with a piece
 * puts it into the model first, for the pages and the star row read it from there and not from the
 * window. News from the bag or of a star gained redraws the stars, while the red point of the
 * first tab follows the hero model. Closing releases the picture.
 */
import { BagModel } from '../../bag/BagModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroModel } from '../../hero/HeroModel';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { Tab } from '../../ui/kit/Tab';
import { DestinyHelper } from './DestinyHelper';
import { DestinyModel } from './DestinyModel';
import { DestinySkin } from './DestinySkin';
import { DestinyStartView } from './DestinyStartView';
import { DestinyWashView } from './DestinyWashView';

const SCALE = 1.2;
/** The rules of each tab. */
const HELP = [246, 245];
/**
 * Title, page and help are matched by position alone: this order has to be that of the panes added
 * in initUI and that of HELP.
 */
const tabs = [
  { title: '升星', icon: 'icon/funcicons/medal.png' },
  { title: '洗练', icon: 'icon/funcicons/destiny.png' },
];

/** A piece of destiny: one page gives it stars, the other one washes it. */
export class DestinyView extends BaseWin<typeof DestinySkin> {
  static override skin: object = DestinySkin;
  private piece: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: list } = this.ui;
    const bag = BagModel.ins(), model = DestinyModel.ins();
    this.setTabParent(grpPanel);
    for (const pane of [DestinyStartView, DestinyWashView]) this.addTabPane(pane, undefined, 100);
    this.addEUIEvent(list, 'selected', () => this.showTab(list.selectedIndex));
    this.refreshOn(this.showStars, model.postUpStar, ...bag.on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE'));
    this.refreshOn(this.showRed, HeroModel.ins().postDestinyUpStar);
  }

  /** Without a piece there is only the frame. */
  override open(tab = 0, piece?: BagItemInfo): void {
    // The order counts here. The model gets the piece before showTab brings up a page that reads
    // it, and the tab rows are filled before one is selected or marked red.
    super.open();
    DestinyModel.ins().itemInfo = piece ?? null;
    this.ui.tabs.rows.replaceAll(piece ? tabs : []);
    this.ui.grpPiece.visible = !!piece;
    if (!piece) return;
    this.ui.tabs.selectedIndex = tab;
    // Called here as well, so that the page does not depend on whether setting the index raises
    // 'selected'.
    this.showTab(tab);
    this.showPiece(piece);
    this.showStars();
    this.showRed();
  }

  override close(): void {
    super.close();
    // The entity is released and forgotten together; a later opening then makes a new one instead
    // of refreshing one that is gone.
    this.piece?.release();
    this.piece = null;
  }

  private showTab(tab: number) {
    this.showTabView(tab);
    this.setBtnHelp(HELP[tab] ?? 0);
  }

  private showPiece({ ItemNo }: BagItemInfo) {
    const { labName, grpAni } = this.ui, { ItemName = '', Rare = 1 } = Conf.ItemData[ItemNo] ?? {};
    const { Model = '' } = Conf.DestinyStar[ItemNo] ?? {};
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare, false, true);
    // When another piece is shown before a close, the same entity takes the new model, so grpAni
    // does not collect a second picture.
    if (this.piece) this.piece.refresh(Model);
    else this.piece = createDB(Model, 0, 0, grpAni, SCALE, SCALE);
  }

  private showStars() {
    const { current: piece } = DestinyModel.ins();
    // The bag can report changes while the window stands open without a piece.
    if (!piece) return;
    const stars = DestinyHelper.getStarListInfo(DestinyHelper.getMaxStar(piece.ItemNo), piece.DestinyInfo?.DestinyStar ?? 0);
    this.ui.listStar.rows.replaceAll(stars.map(({ curState }) => curState));
  }

  private showRed() {
    // Tab 0 is the one for stars. Without a piece the list of tabs is empty, so there may be no
    // row to mark.
    const tab = this.ui.tabs.rowAt(0) as Tab | null;
    if (tab) tab.red = DestinyHelper.isRipe(DestinyModel.ins().current?.WearId);
  }
}
