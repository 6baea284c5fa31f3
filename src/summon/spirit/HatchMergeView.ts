/*
 * Turns several eggs of one kind into better ones. The tab picks the kind, the egg getter derives
 * costs and holdings from it, and show fills icons and slider. The slider reports to showAmount,
 * which keeps the number in many for merge to send. The server's answer ends in merged, which
 * opens the reward window, while changes in the bag run show again.
 */
import type { elf_hatch } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SpiritCtrl } from './SpiritCtrl';
import { SpiritModel } from './SpiritModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '灵宠蛋合成', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 76 },
      grpEggs: {
        is: 'Group', midX: 0, top: 170, row: { gap: 56, alignY: 'middle' }, parts: {
          egg: { is: 'BasePropItemWithName' }, imgTo: { is: 'Picture', source: 'kit/becomes', scale: 1.3 }, better: { is: 'BasePropItemWithName' },
        },
      },
      labHave: { is: 'Label', ...onPaper.strong, midX: 0, top: 318 },
      labAsk: { is: 'Label', ...onPaper.body, midX: 0, top: 362, maxWidth: 580, alignX: 'middle', lineGap: 6 },
      amount: { is: 'ItemSliderBar', midX: 0, top: 418 },
      labAmount: { is: 'Label', ...onPaper.strong, midX: 0, top: 488 },
      btnMerge: { is: 'GoldButton', midX: 0, bottom: 30, label: '合 成' },
    },
  },
} satisfies Parts;

/**
 * Kinds that can be merged, in ascending order of their numbers. Tabs are filled from this list
 * and egg looks up the chosen index in it again, so both must see the same order.
 */
const kinds = () => Object.keys(Conf.HatchEggData).map(Number).filter((no) => Conf.HatchEggData[no]!.MergeItemNo);

/** Some eggs become a better one. */
export class HatchMergeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * How many merges the slider stands at; written by showAmount alone and sent as it is.
   */
  private many = 0;

  override initUI(): void {
    super.initUI();
    const { tabs, btnMerge } = this.ui;
    // A tab bears the name of the egg that comes out, not of those that go in.
    tabs.rows.replaceAll(kinds().map((no) => Conf.ItemData[Conf.HatchEggData[no]!.MergeItemNo!]!.ItemName));
    this.addEUIEvent(tabs, 'selected', this.show);
    this.addTouchEvent(btnMerge, this.merge);
    this.observe(SpiritModel.ins().postMerge, this.merged);
    this.refreshOn(this.show, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  /**
   * Worked out anew at each reading, so the held amount is as fresh as the bag. It needs a chosen
   * tab: without one there is no configuration to read and it throws.
   */
  private get egg() {
    const no = kinds()[this.ui.tabs.selectedIndex]!, { MergeItemNo: better = 0, MergeCnt: each = 1 } = Conf.HatchEggData[no]!;
    return { no, better, each, held: BagModel.ins().getGoodsNumByNo(no) };
  }

  private show() {
    const { ui, egg: { no, better, each, held } } = this;
    const colour = held < each ? ColorUtil.NEW_COMMON_RED : ColorUtil.NEW_COMMON_GREEN;
    ui.egg.data = PropItemInfo.createCfgItem(no, 1);
    ui.better.data = PropItemInfo.createCfgItem(better, 1);
    ui.labHave.runs = TextFlow(StringUtils.format(Lang.SPIRIT_HATCH_MEGER_NUM, colour, held, each));
    // The upper end is the number of whole merges: 17 held at 5 each give 3, and 4 held give 0.
    ui.amount.updateSlider(1, Math.floor(held / each), this.showAmount, this);
  }

  private showAmount(count: number) {
    // The sentence speaks of at least one merge. With 5 eggs each, a count of 3 reads as 15 for 3,
    // and a count of 0 still shows the price, 5 for 1.
    const { ui: { labAsk, labAmount }, egg: { no, better, each } } = this, one = Math.max(1, count);
    const said = ([item, amount]: readonly [number, number]) => {
      const { ItemName, Rare } = Conf.ItemData[item]!;
      return [ColorUtil.getColorByQuality(Rare), ItemName, amount];
    };
    // The true count is kept, not the raised one from above.
    this.many = count;
    labAsk.runs = TextFlow(StringUtils.format(Lang.SPIRIT_MERGE_TOP, ...said([no, one * each]), ...said([better, one])));
    labAmount.runs = TextFlow(StringUtils.format(Lang.SPIRIT_MERGE_NUM, ColorUtil.NEW_COMMON_GREEN, count));
  }

  private merge() {
    const { no, each, held } = this.egg;
    // With too few eggs nothing is sent, whatever number the slider last reported.
    if (held < each) Toast.popTip(Lang.SPIRIT_HATCH_NOT_ENOUGHT);
    else SpiritCtrl.ins().sendMergeMsg(no, this.many);
  }

  /** Of how many, only the answer knows: what the player holds has changed before it. */
  private merged({ item_no: no = 0, amount = 1 }: Partial<elf_hatch.S2c_elf_hatch_egg_compose>) {
    // The answer names the egg that was used up, so the better one is looked up from it. If no
    // item comes of that, no reward window opens.
    const got = PropItemInfo.createCfgItem(Conf.HatchEggData[no]?.MergeItemNo ?? 0, amount);
    if (got) Vopen('RewardView', { rewards: [got] });
  }
}
