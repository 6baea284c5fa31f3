/*
 * Draws the scrollable map of the tiers, the time left, and the buttons that lead to the other
 * windows. Opening it either requests the tier info, whose arrival redraws the map through an
 * observer, or draws at once from what OreModel already holds. Each redraw brings the player's own
 * tier into view, and each scroll tells the map which stretch is in sight.
 */
import { clamp, type Parts } from '../../../engine';
import { onSetback } from '../../../framework/net/setback';
import { BaseWin } from '../../../framework/view/BaseWin';
import { StageUtils } from '../../../framework/view/StageUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RedPointModel } from '../../../role/RedPointModel';
import { full, onInk } from '../../../ui/kit/look';
import { OreCtrl } from '../OreCtrl';
import { OreModel } from '../OreModel';
import { showEnd, showNews } from './showEnd';

const MUSIC = 33;
const RULES = 113;
const SHOP = 1022;
const MAP = 1244;

const skin = {
  scroller: { is: 'Scroller', ...full, scrollsX: false, parts: {
    view: { is: 'Group', parts: { map: { is: 'OreTierMapCom' } } },
  } },
  grpEnd: { is: 'Ink', midX: 0, top: 96, width: 250, height: 50, parts: {
    labEnd: { is: 'Label', ...onInk.body, size: 22, midX: 0, midY: 0 },
  } },
  comTopView: { is: 'TopStrip', title: '圣境争夺', moneys: [32, 2] },
  imgBar: { is: 'BottomStrip' },
  grpWays: { is: 'Group', right: 22, bottom: 12, row: { gap: 30 }, parts: {
    btnRank: { is: 'IconButton', icon: 'icon/funcicons/ranking.png', label: '排行' },
    btnChoose: { is: 'IconButton', icon: 'icon/funcicons/tower.png', label: '层数' },
    btnRecord: { is: 'IconButton', icon: 'icon/funcicons/battle.png', label: '战报' },
    btnShop: { is: 'IconButton', icon: 'icon/funcicons/shop.png', label: '商店' },
  } },
  backBtn: { is: 'BackButton', left: 18, bottom: 24 },
} satisfies Parts;

/** The map of the contest: the tiers above each other, from which one enters their areas. */
export class OreTierView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override bgSoundId = MUSIC;
  override resources = ['bg_sjzd_beijing2_jpg'];

  override initUI(): void {
    super.initUI();
    const { btnRank, btnChoose, btnRecord, btnShop, scroller } = this.ui;
    this.setBtnHelp(RULES);
    this.addTouchEvent(btnRank, () => Vopen('OreRankView'));
    this.addTouchEvent(btnChoose, () => Vopen('OreTierChooseView'));
    this.addTouchEvent(btnRecord, () => Vopen('OreRecordView'));
    this.addTouchEvent(btnShop, () => Vopen('OreShopView', SHOP));
    this.addEUIEvent(scroller, 'scroll', () => this.wakeSeen());
    this.refreshOn(() => showNews(btnRecord), RedPointModel.ins().postServerRPUpdate);
    this.observe(OreModel.ins().postUpdateTierInfo, () => this.showMap());
    // The contest has ended meanwhile.
    onSetback((refused) => refused === MAP && this.closeSelf(), this);
  }

  /** With false what is known already is shown. */
  override open(asks = true): void {
    super.open();
    OreModel.ins().postUpdateEnter();
    // When asking, the drawing is left to the observer of postUpdateTierInfo.
    if (asks) OreCtrl.ins().sendGetTierInfo();
    else this.showMap();
  }

  private showMap() {
    const { scroller, map, labEnd } = this.ui, { tierInfo } = OreModel.ins(), height = StageUtils.ins().uiRootHeight;
    map.initMap();
    // Comes after the map is filled and before the item position and the map height are read
    // below.
    this.settle();
    const own = map.getTierItem(tierInfo?.tier_cnt ?? 1);
    scroller.halt();
    // Puts the player's tier half a screen below the top edge, held within the map. With a height
    // of 1200, a tier at y 3000 in a map of 4000 gives 2400, within 0 to 2800; one at y 300 gives
    // -300 and so 0. For a map shorter than the screen the upper bound is 0.
    scroller.scrollY = clamp((own?.y ?? 0) - height / 2, 0, Math.max(0, map.height - height));
    showEnd(labEnd);
    this.wakeSeen();
  }

  private wakeSeen() {
    const { scroller, map } = this.ui;
    map.setSeen(scroller.scrollY, scroller.scrollY + scroller.height);
  }
}
