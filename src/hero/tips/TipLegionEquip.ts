/*
 * Shows a legion stone's own attributes, followed by a block for its prefix suit and one for its
 * suffix suit. A stone without a config row yields no attributes and 0 for both suits.
 */
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { AttrUtil } from '../../records/AttrUtil';
import { colours } from '../../ui/kit/look';
import { TipGear } from './TipGear';

/** Says what a star stone of the legion is, and what its two suits bring. */
export class TipLegionEquip extends TipGear {
  protected override readonly road = ['menu_wear', 'LegionBossEquipMainView'] as const;

  protected override addOwnAttrs(): void {
    const { PrdfixNo = 0, SuffixNo = 0, Attr = {} } = Conf.ArmyGroupItem[this.bagItemInfo.ItemNo] ?? {};
    this.addAttr({ attr: AttrUtil.getAttrArr(Attr) });
    for (const suit of [PrdfixNo, SuffixNo]) this.addSuit(suit);
  }

  private addSuit(no: number) {
    const suit = call('LegionBossCtrl.getEquitSuitCommonDesc', no);
    // A number for which no suit is found adds neither divider nor text.
    if (!suit) return;
    const { name, had, need, desc } = suit as { name: string; had: number; need: number; desc: Record<number, string> };
    const steps = Object.entries(desc).map(([count, words]) => {
      // Steps already reached are coloured as good: with 3 pieces had, the step for 2 is good and
      // the one for 4 weak.
      return `|C=${had >= Number(count) ? colours.ink.good : colours.ink.weak}&T=${count}件：${words}|`;
    });
    this.addLine();
    this.addDesc([`|C=${colours.ink.gold}&T=${name}（${had}/${need}）|`, ...steps].join('\n'), true);
  }
}
