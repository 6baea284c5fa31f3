/*
 * Lets the player release all bag spirits of one rarity up to a chosen star, with a preview of the
 * spirits and of what is left from them. The tabs choose the rarity and the bar the star; a change
 * of either runs showChosen, which picks the spirits anew. The button asks for confirmation and
 * then sends only rarity and star, not the list itself. The window closes when the model reports
 * the release.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { across, onPaper } from '../../ui/kit/look';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeHelper } from './SpiritTreeHelper';
import { SpiritTreeModel } from './SpiritTreeModel';

const REST = 600;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 920, title: '一键分解', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      labStar: { is: 'Label', ...onPaper.body, left: 36, top: 174, text: '最高星级' },
      bar: { is: 'AmountBar', right: 36, top: 156, width: 450 },
      scroll: { is: 'ListBox', ...across, top: 236, bottom: 234, empty: '没有符合条件的灵宠', foot: 'kit/slot', parts: {
        list: { is: 'List', rowClass: 'SpiritCell', grid: { columns: 5, gap: 18, gapY: 14, pad: { left: 6, top: 8, bottom: 8 } } },
      } },
      head: { is: 'Heading', bottom: 180, text: '分解后获得' },
      listLeft: { is: 'List', midX: 0, bottom: 122, rowClass: 'CommonMoneyBarItem', row: { gap: 16 } },
      btnDel: { is: 'GoldButton', midX: 0, bottom: 30 },
    },
  },
} satisfies Parts;

/** Releases all spirits of a rarity up to a star. */
export class SpiritBagResolveWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Keys of an object are strings, so they are turned into numbers to compare with Rare. The tabs
   * are filled in this same order, which lets the tab index serve as an index here.
   */
  private readonly rarities = Object.keys(Conf.ElfTreesDelElf).map(Number);
  /**
   * What the list shows at the moment; the count and the warning in the confirmation are taken
   * from it.
   */
  private chosen: BagItemInfo[] = [];

  override initUI(): void {
    super.initUI();
    const { tabs, bar, btnDel } = this.ui;
    btnDel.label = Lang.DECOMPSITION;
    tabs.rows.replaceAll(this.rarities.map((rare) => SpiritHelper.getLabelText(rare)));
    this.addEUIEvent(tabs, 'selected', this.showChosen);
    this.addEUIEvent(bar, 'change', this.showChosen);
    this.addTouchEvent(btnDel, this.ask);
    this.observe(SpiritTreeModel.ins().postDelElfBack, this.closeSelf);
  }

  override open(): void {
    super.open();
    const { tabs, bar } = this.ui;
    tabs.selectedIndex = 0;
    // One bar serves all rarities, so it reaches to the highest star that any of them lists. If
    // one goes up to 3 and another up to 5, the bar ends at 5.
    bar.max = Math.max(...this.rarities.flatMap((rare) => Object.keys(Conf.ElfTreesDelElf[rare]!).map(Number)));
    bar.value = 1;
    this.showChosen();
  }

  private get rare() {
    return this.rarities[this.ui.tabs.selectedIndex]!;
  }

  private showChosen() {
    const { list, listLeft, btnDel, bar, head } = this.ui, spirits = Object.values(SpiritTreeModel.ins().getSpiritBagMap());
    // Object.values gives a new array, so sorting in place leaves the model's map as it was.
    this.chosen = spirits.sort(SpiritHelper.spSort).filter(({ ItemNo }) => {
      // An item without a star counts as star 1 and is therefore included from the lowest setting
      // on.
      const { Rare, Star = 1 } = Conf.ItemData[ItemNo]!;
      return Rare === this.rare && Star <= bar.value;
    });
    list.rows.replaceAll(this.chosen);
    listLeft.rows.replaceAll(SpiritTreeHelper.getLeft(this.chosen));
    // Without a match the button is disabled, so no confirmation for zero spirits can be opened by
    // it.
    head.visible = btnDel.enabled = this.chosen.length > 0;
  }

  private ask() {
    // Rarity and star are read before the dialog opens, so the request matches the question even
    // if the controls change meanwhile. The count adds up stacks: amounts of 3 and 1 make 4,
    // though the list shows two cells.
    const { rare, ui: { bar: { value: star }, btnDel } } = this, count = this.chosen.reduce((sum, { Amount }) => sum + Amount, 0);
    // Spirits that stand in a line-up aren't left out; the player is only told about them.
    const stands = this.chosen.some(({ IsWarElf }) => IsWarElf) ? '其中有灵宠正在其他阵容中上阵' : undefined;
    ConfirmWin.showTips(`是否分解${star}星及以下的全部${SpiritHelper.getLabelText(rare)}（共${count}只）？`, () => {
      btnDel.rest(REST);
      SpiritTreeCtrl.ins().sendOnekeyDelElf(rare, star);
    }, undefined, stands);
  }
}
