/*
 * Shows one hunt at a time, chosen by the tab, and turns taps into requests. Turning to a hunt
 * paints what its tables say, asks the server for its state and shows what the model already
 * holds; the answer is posted by the model and paints the changing parts again. The view keeps no
 * state of its own: the kind comes from the tab and the hunt from the model. A new day runs the
 * whole turn once more, so that the first draw and the free change are read afresh.
 */
import type { Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { onInk, onPicture } from '../../ui/kit/look';
import { ActTreasuresHuntCtrl } from './ActTreasuresHuntCtrl';
import { ActTreasuresHuntHelp } from './ActTreasuresHuntHelp';
import { ActTreasuresHuntModel } from './ActTreasuresHuntModel';

const FUNC = 1534;
const TEN = 10;
const cost = { is: 'Group', bottom: 212, height: 36, row: { gap: 6, alignY: 'middle' } } as const;
const money = { is: 'Picture', width: 36, height: 36 } as const;

/**
 * The background, the moneys and the list of treasures depend on the tab alone and are filled by
 * `turn`. Chests, prize, log and costs change with the hunt or the bag and are filled by `show`.
 */
const skin = {
  imgBg: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640 },
  tabs: { is: 'InkTabs', left: 24, right: 24, top: 100 },
  grpWay: { is: 'Card', midX: 0, top: 180, width: 660, height: 130, parts: { chests: { is: 'ChestBar', midX: 0, top: 10, width: 600 } } },
  grpPrize: {
    is: 'Ink', midX: 0, top: 326, width: 660, height: 196, parts: {
      labPrize: { is: 'Label', ...onInk.heading, left: 24, top: 20, text: '当期大奖' },
      labHint: { is: 'Label', ...onInk.note, left: 24, top: 66, text: '每次只能寻得其中一件' },
      btnRefresh: { is: 'InkButton', left: 24, bottom: 18, width: 190, label: '更换大奖' },
      itemPrize: { is: 'BasePropItemBig', right: 40, midY: 0 },
    },
  },
  grpTreasures: {
    is: 'Card', midX: 0, top: 538, width: 660, height: 254, parts: {
      listTreasures: { is: 'List', rowClass: 'BasePropItem', midX: 0, midY: 0, grid: { columns: 4, gap: 50, gapY: 18 } },
    },
  },
  grpLog: {
    is: 'Ink', left: 30, right: 30, top: 806, bottom: 264, parts: {
      scroll: { is: 'ListBox', left: 16, right: 16, top: 10, bottom: 10, empty: '寻宝记录会留在这里', parts: {
        listLog: { is: 'List', rowClass: 'ActTHuntLogItem', column: { gap: 4 } },
      } },
    },
  },
  grpCost1: { ...cost, midX: -150, parts: { imgCost1: money, labCost1: { is: 'Label', ...onPicture.strong } } },
  grpCost2: { ...cost, midX: 150, parts: { imgCost2: money, labCost2: { is: 'Label', ...onPicture.strong } } },
  btnOne: { is: 'BlueButton', midX: -150, bottom: 128, width: 260, label: '寻宝一次' },
  btnTen: { is: 'GoldButton', midX: 150, bottom: 128, width: 260, label: '寻宝十次' },
  btnRate: { is: 'InkButton', right: 24, bottom: 30, width: 180, label: '概率详情' },
  comTopView: { is: 'TopStrip', title: '寻宝', moneys: [2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

/** Treasure hunts: draws with tickets, boxes on the way, and the grand prize of the day. */
export class ActTreasuresHuntMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = FUNC;

  override initUI(): void {
    super.initUI();
    const { tabs, btnOne, btnTen, btnRate, btnRefresh } = this.ui, ctrl = ActTreasuresHuntCtrl.ins();
    // The tabs follow the order of the table, and `kind` is the index plus one, so the kinds must
    // run 1, 2, 3 without a gap. A name must not contain the sign that parts them.
    tabs.items = Object.values(Conf.TreasuresHuntCnf).map((row) => row!.Name).join('|');
    this.addEUIEvent(tabs, 'selected', () => this.turn());
    this.addTouchEvent(btnOne, () => ctrl.requestLottery(this.kind, 1));
    this.addTouchEvent(btnTen, () => ctrl.requestLottery(this.kind, TEN));
    this.addTouchEvent(btnRate, () => Vopen('ActTHuntLotteryRateWin', this.kind));
    this.addTouchEvent(btnRefresh, () => this.refreshPrize());
    // The bag counts too, since the cost labels show how many tickets are held.
    this.refreshOn(this.show, ActTreasuresHuntModel.ins().postHunt, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  /**
   * Kinds start at 1 and tabs at 0. The tab is set before `turn` is tied to the new day, because
   * `turn` reads from the tab which hunt it is about.
   */
  override open(kind = 1): void {
    super.open();
    this.ui.tabs.selectedIndex = kind - 1;
    this.refreshOn(this.turn, ...GameSceneModel.ins().newDay);
  }

  private get kind() {
    return this.ui.tabs.selectedIndex + 1;
  }

  private get hunt() {
    return ActTreasuresHuntModel.ins().hunts[this.kind];
  }

  private turn() {
    const { imgBg, comTopView, listTreasures } = this.ui, row = ActTreasuresHuntHelp.getCnf(this.kind);
    if (!row) return;
    imgBg.source = `ui2/bg/${row.Bg}.jpg`;
    // The moneys are set anew before the ticket is added, so the strip is built for this hunt:
    // with 5 diamonds and 60 tickets it reads "5 60" after turning to and fro.
    comTopView.moneys = [MoneyType.RealYuanBao];
    comTopView.comMoneyBar.showBagItems([row.Ticket]);
    const treasures = Object.values(ActTreasuresHuntHelp.getRateDescConfsMap(this.kind));
    // A rate whose item cannot be made gives an empty list here, which `flatMap` drops, so the
    // grid gets no empty cell.
    listTreasures.rows.replaceAll(treasures.flatMap((one) => ActTreasuresHuntHelp.getTreasure(one) ?? []));
    ActTreasuresHuntCtrl.ins().requestMainUI(this.kind);
    this.show();
  }

  private show() {
    const { kind, hunt, ui } = this, row = ActTreasuresHuntHelp.getCnf(kind);
    if (!row) return;
    // Until the first answer there is no hunt for this kind. The window then shows no progress, no
    // opened box, the first prize, an empty log and the price of a later draw.
    const { progress = 0, opened = [], prize = 1, is_first = 0, log = [] } = hunt ?? {};
    const { first, later } = ActTreasuresHuntHelp.getCostConfs(kind);
    // `opened` holds positions in `Boxes`, counted from 0, and the same position goes back to the
    // server when a box is tapped. The order of the row must therefore agree with the server's.
    const boxes = row.Boxes.map(({ At: at, Reward: rewId }, index) => ({ at, rewId, index, isTaken: opened.includes(index) }));
    ui.chests.show(progress, boxes, ({ index }) => ActTreasuresHuntCtrl.ins().requestBox(kind, index));
    // `prize` is a key of the rates of this kind and must exist there, or taking the row apart
    // throws.
    const { ItemNo, ShowNum } = ActTreasuresHuntHelp.getRateDescConfsMap(kind)[prize]!;
    ui.itemPrize.data = PropItemInfo.createCfgItem(ItemNo, ShowNum);
    ui.listLog.rows.replaceAll(log);
    // With 1 for the first draw and 3 for later ones, ten draws cost 1 + 9 * 3 = 28 while the
    // first is left, and 3 + 9 * 3 = 30 after it.
    const one = is_first ? first : later, held = BagModel.ins().getGoodsNumByNo(row.Ticket);
    for (const [icon, label, need] of [[ui.imgCost1, ui.labCost1, one], [ui.imgCost2, ui.labCost2, one + (TEN - 1) * later]] as const) {
      icon.source = PathUtil.getSmallIconPath(row.Ticket);
      label.text = `${held}/${need}`;
      label.colour = held >= need ? ColorUtil.NEW_COMMON_WHITE : ColorUtil.DARK_COMMON_RED;
    }
  }

  /**
   * A free change goes out at once, a paid one after consent. The kind is taken at the tap, so the
   * consent still applies to that hunt if the tab has changed in the meantime.
   */
  private refreshPrize() {
    const { kind, hunt } = this, go = () => ActTreasuresHuntCtrl.ins().requestRefresh(kind);
    if (hunt?.free_refresh) return go();
    const needNum = ActTreasuresHuntHelp.getCnf(kind)!.Refresh;
    ConfirmBuyUseMonWin.showBuyView(Lang.HUNT_REFRESH, { type: MoneyType.RealYuanBao, needNum }, go);
  }
}
