/*
 * Shows, for one kind of equipment at a time, what the forge can make, and leads to the sale and
 * to forging all at once. The selected tab is the only state; `kind` turns it into a sub-kind, and
 * showPieces rebuilds tabs and rows from the tables and the model whenever the tab or the bag's
 * forging data changes. Forging all at once takes two steps: the button asks for a plan,
 * INFP_FORGE_BACK brings it, and the order goes out only from the window that showPlan opens.
 */
import type { item } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { feature } from '../../framework/event/features';
import { BaseWin } from '../../framework/view/BaseWin';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { MoneyType } from '../../role/MoneyType';
import { across, full } from '../../ui/kit/look';
import { BagCtrl } from '../BagCtrl';
import { DRESS_KINDS } from '../bagConstants';
import { BagModel } from '../BagModel';
import type { Forging } from './ForgeRow';

/** Whoever opens the forge with this wants to sell. */
const RECYCLING = 3;
/**
 * Titles of the tabs, matched by position with DRESS_KINDS: the first belongs to 301, the last to
 * 304. Both lists must keep the same order and length.
 */
const names = ['兵器', '护甲', '头冠', '靴子'];

/** The fire burns above the paper, on high screens under its chimney. */
const HEARTH = 228;

const skin = {
  rect: { is: 'Plate', ...full, colour: 0x3a2a3c },
  imgBack: { is: 'Picture', midX: 0, bottom: HEARTH, width: 720, height: 1560, source: 'ui2/bg/forge.jpg' },
  comTopView: { is: 'TopStrip', title: '铸剑坊', moneys: [MoneyType.Cash, MoneyType.RealYuanBao] },
  paper: {
    is: 'Paper', left: 16, right: 16, bottom: 142, height: 794, parts: {
      tabs: { is: 'Tabs' },
      scroll: { is: 'ListBox', ...across, top: 80, bottom: 108, parts: { list: { is: 'List', rowClass: 'ForgeRow', column: { gap: 12, pad: { top: 4 } } } } },
      grpBtns: {
        is: 'Group', midX: 0, bottom: 24, row: { gap: 24 }, parts: {
          btnSell: { is: 'BlueButton', label: '出 售' }, btnOneKey: { is: 'GoldButton', label: '一键合成' },
        },
      },
    },
  },
  btnGod: { is: 'IconButton', right: 24, top: 214, icon: 'icon/funcicons/holyGear.png', label: '圣装强化' },
  foot: { is: 'BottomStrip', parts: { backBtn: { is: 'BackButton', left: 14, midY: 2 } } },
} satisfies Parts;

/** The forge: makes better pieces of equipment of several lesser ones. */
export class ForgeHouseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.FORGE;

  override initUI(): void {
    super.initUI();
    const { tabs, btnSell, btnOneKey, btnGod } = this.ui;
    const model = BagModel.ins();
    // Set before the listener below is added, so this first selection does not run showPieces
    // through it.
    tabs.selectedIndex = 0;
    this.addEUIEvent(tabs, 'selected', this.showPieces);
    this.addTouchEvent(btnSell, () => Vopen('BagEquipSellView'));
    this.addTouchEvent(btnOneKey, () => BagCtrl.ins().requestForgeInfomsg(this.kind));
    this.addTouchEvent(btnGod, () => Vopen('GodEquipStrengView'));
    // The feature may be absent; the button then simply has no red point. Whether the button shows
    // at all is settled by checkIsOpen, once, when the window is built.
    const god = feature('GodEquipModel');
    if (god) this.observeRedPoint(god.postTabStrength, btnGod);
    btnGod.visible = ActivateUtils.checkIsOpen(Func.GOD_EQUIP);
    this.setEventModel(model);
    model.onEv('INFP_FORGE_BACK', this.showPlan, this);
    this.refreshOn(this.showPieces, model.postEquipHouse, ...model.on('FORGE_BACK', 'ONE_FORGE_BACK'));
  }

  override open(page = 0): void {
    super.open();
    if (page === RECYCLING) Vopen('BagEquipSellView');
  }

  private get kind() {
    // An index outside the four tabs, such as -1 for no selection, falls back to the first kind.
    return DRESS_KINDS[this.ui.tabs.selectedIndex] ?? DRESS_KINDS[0]!;
  }

  private showPieces() {
    const { tabs, list } = this.ui;
    const { houseRed } = BagModel.ins();
    // The key of EquipForgeData is the piece that is used up, and the row tells what it becomes;
    // `from` keeps the key once the entries are a plain list.
    const all = Object.entries(Conf.EquipForgeData).map(([no, row]): Forging => ({ ...row, from: Number(no) }));
    const isRed = (kind: number) => Object.values(houseRed[kind] ?? {}).some(Boolean);
    tabs.rows.replaceAll(DRESS_KINDS.map((kind, i) => ({ title: names[i]!, isShowRed: isRed(kind) })));
    // The sub-kind of the product decides the tab, and a product that ItemData lacks is left out.
    list.rows.replaceAll(all.filter(({ ForgeItemNo }) => Conf.ItemData[ForgeItemNo]?.SubKind === this.kind));
  }

  private showPlan(plan: item.S2c_Forge_OneKeyInfo) {
    // The window gets the order as a call of its own, so it runs that and closes itself. The call
    // reads `kind` when it runs, not when the plan came.
    Vopen('HeroEquipForgeHousePropView', plan, this.kind, () => BagCtrl.ins().requestOneForgeKeymsg(this.kind), this);
  }
}
