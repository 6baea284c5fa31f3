/*
 * Lists the equipment that may be sold up to a chosen rarity, lets the player pick how many of
 * each stack, and sends the choice off. The rows of the list hold the choice itself: cells raise
 * CHANGE_SEL, `change` and `chooseAll` replace rows, and the total, the sell button and the
 * message are all worked out from them. Choosing another rarity builds the rows anew and so drops
 * the choice. The window closes when BagModel signals onSellEquips, not when the button is tapped.
 */
import type { EquipSell } from '../../../build/types/tables';
import type { Parts, Signal } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { across, onPaper } from '../../ui/kit/look';
import type { SelectRow } from '../../ui/select/SelectRow';
import { BagCtrl } from '../BagCtrl';
import { DRESS_KINDS } from '../bagConstants';
import { BagModel } from '../BagModel';
import { TipWin } from '../TipWin';
import type { SaleRow } from './BagEquipSellItem';

interface Rarity extends SelectRow {
  rare: number;
}

const RULES = 256;
const ROWS_SEEN = 5;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, title: '装备出售', parts: {
      btnHelp: { is: 'HelpButton', left: 30, top: 80 },
      labHint: { is: 'Label', ...onPaper.note, left: 96, top: 94, text: '选择要出售的装备' },
      scroll: {
        is: 'ListBox', ...across, top: 156, bottom: 194, empty: '没有可以出售的装备', parts: {
          list: { is: 'List', rowClass: 'BagEquipSellItem', grid: { columns: 5, gap: 18, gapY: 14, pad: { left: 4, top: 6, bottom: 10 } } },
        },
      },
      grpTotal: {
        is: 'Inset', ...across, bottom: 124, height: 56, parts: {
          grpPrice: {
            is: 'Group', midX: 0, midY: 0, row: { gap: 8, alignY: 'middle' }, parts: {
              labTotal: { is: 'Label', ...onPaper.body, text: '可获得' },
              imgCash: { is: 'Picture', width: 40, height: 40, touchable: true },
              labPrice: { is: 'Label', ...onPaper.strong },
            },
          },
        },
      },
      btnAll: { is: 'BlueButton', left: 70, bottom: 30 },
      btnSell: { is: 'GoldButton', right: 70, bottom: 30, label: '出 售' },
      selRare: { is: 'CommonSelectBar', right: 30, top: 84, width: 230 },
    },
  },
} satisfies Parts;

const rowOf = ({ item }: Pick<SaleRow, 'item'>) => Conf.ItemData[item.ItemNo]!;
/**
 * A Rare on the stack itself goes before the one in the table; 0 or none falls back to the table.
 */
const rareOf = (item: BagItemInfo) => item.Rare || rowOf({ item }).Rare;
/**
 * EquipSell is read by rarity, then by star, with Star 1 for an item that has none. A pair without
 * an entry pays 0, so the total stays a number.
 */
const priceOf = (row: SaleRow): number => {
  const { Rare, Star = 1 } = rowOf(row);
  return (Conf.EquipSell[Rare]?.[Star]?.count ?? 0) * row.sel;
};

/** The better piece first, then by the place where it is worn. */
function orderOf(item: BagItemInfo): number {
  // One number to sort by, larger for what comes first. Rare 2, Star 1, SubKind 301 and ItemNo
  // 30011 give 200000 + 10000 + 3000 + 30011 = 243011; the 3000 comes from 304 - 301, so the last
  // of DRESS_KINDS adds nothing.
  const { Rare, Star = 0, SubKind } = rowOf({ item });
  return 100000 * Rare + 10000 * Star + 1000 * (DRESS_KINDS.at(-1)! - SubKind) + item.ItemNo;
}

/** Sells equipment that nobody needs. */
export class BagEquipSellView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private rare = 0;
  private isAll = false;

  override initUI(): void {
    super.initUI();
    const { list, btnAll, btnSell, imgCash, selRare } = this.ui;
    this.setBtnHelp(RULES);
    if (this.btnClose) this.btnClose.visible = false;
    imgCash.source = PropItemInfo.getSmallIconUrl('cash');
    this.addTouchEvent(imgCash, () => TipWin.showVirtualTips('cash'));
    this.addTouchEvent(btnAll, this.chooseAll);
    this.addTouchEvent(btnSell, this.sell);
    this.addEUIEvent(list.rows, 'CHANGE_SEL', this.change);
    selRare.setClickCallBackFun<Rarity>({ callBack: ({ itemInfo }) => this.showRarity(itemInfo.rare) });
    selRare.setchooseGpHeight(ROWS_SEEN);
    // The answer to a sale comes through this signal, so a sale that is turned down leaves the
    // window and its choice alone.
    this.observe(BagModel.ins().onSellEquips, this.closeSelf);
  }

  override open(rare = Conf.ItemCfgData.SellRare): void {
    super.open();
    // The keys of EquipSell are text, so they become numbers here; `findIndex` below compares them
    // strictly with `rare`.
    const rarities = Object.entries(Conf.EquipSell).map(([key, stars]) => ({ rare: Number(key), lab: textOf(stars) } satisfies Rarity));
    // A rarity without an entry gives -1, which becomes 0: the bar then starts on its first line.
    this.ui.selRare.setData(rarities, Math.max(0, rarities.findIndex((one) => one.rare === rare)));
    this.showRarity(rare);
  }

  /** The pieces up to that rarity, the best first. */
  private showRarity(rare: number) {
    const { list, scroll } = this.ui;
    // Set before the filter runs, because isForSale compares with this field.
    this.rare = rare;
    const stacks = BagModel.ins().getBagArrByKindType([ItemKind.EQUIP]).filter((item) => this.isForSale(item));
    // `filter` has already made a new array, so sorting in place does not disturb the one that
    // came from the model. orderOf only decides between stacks of equal rarity.
    stacks.sort((a, b) => rareOf(b) - rareOf(a) || orderOf(b) - orderOf(a));
    list.rows.replaceAll(stacks.map((item): SaleRow => ({ max: item.Amount, sel: 0, item })));
    scroll.scrollY = 0;
    // Comes after the rows are replaced, since the total is added up from them.
    this.showAll(false);
  }

  /**
   * A stack passes if it is one of the four worn kinds, has no AwakeLv, is not above the chosen
   * rarity, and has a rarity that EquipSell knows.
   */
  private isForSale(item: BagItemInfo) {
    const rare = rareOf(item);
    return DRESS_KINDS.includes(rowOf({ item }).SubKind) && !item.AwakeLv && rare <= this.rare && rare in Conf.EquipSell;
  }

  private change({ data: { id, val } }: Signal<{ id: number; val: number }>) {
    const { rows } = this.ui.list;
    const index = rows.items.findIndex(({ item }: SaleRow) => item.Id === id);
    const row: SaleRow | undefined = rows.at(index);
    if (!row) return;
    // A new row object takes the old one's place. The sum is not checked here: the cell that
    // raises the signal keeps it between 0 and `max`.
    rows.put({ ...row, sel: row.sel + val }, index);
    this.showTotal();
  }

  /**
   * Single taps leave `isAll` alone, so after a few picks by hand the button still selects
   * everything, each stack up to its `max`.
   */
  private chooseAll() {
    const { rows } = this.ui.list;
    const isAll = !this.isAll;
    rows.replaceAll(rows.items.map((row: SaleRow) => ({ ...row, sel: isAll ? row.max : 0 })));
    this.showAll(isAll);
  }

  /**
   * The label names what the next tap will do, not what is chosen now.
   */
  private showAll(isAll: boolean) {
    this.isAll = isAll;
    this.ui.btnAll.label = isAll ? Lang.EQUIP_ONE_CANCEL : Lang.EQUIP_ONE_SELECT;
    this.showTotal();
  }

  private showTotal() {
    const total = this.ui.list.rows.items.reduce((sum: number, row: SaleRow) => sum + priceOf(row), 0);
    this.ui.labPrice.text = CommonUtils.transNum(total, 2);
    // With nothing chosen the button is off, so `sell` does not send an empty list by a tap.
    this.ui.btnSell.enabled = this.chosen.length > 0;
  }

  private get chosen(): SaleRow[] {
    return this.ui.list.rows.items.filter(({ sel }: SaleRow) => sel > 0);
  }

  private sell() {
    BagCtrl.ins().sendSellEquips(this.chosen.map(({ item, sel }) => ({ item_id: item.Id, cnt: sel })));
  }
}

/**
 * The name of a rarity stands in its entry for star 1. This constant comes after the class that
 * uses it, which works because it is first read when a window opens, after the module has loaded.
 */
const textOf = (stars: Readonly<Record<number, EquipSell>>) => stars[1]?.selTxt ?? '';
