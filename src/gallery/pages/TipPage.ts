/*
 * Fills three tabs with buttons that each open a tip when tapped. One item number of each kind is
 * turned into a filled stack; the stacks go into BagModel as plain records and also serve the
 * buttons of the second tab. The first tab makes a bare item from the tables at each tap, and the
 * third calls tips that need arguments of their own. makeUp runs first, so the features that tips
 * ask are in place before a button can be tapped.
 */
import type { Parts } from '../../engine';
import { TipWin } from '../../bag/TipWin';
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { BagHelp } from '../../bag/BagHelp';
import { BagModel } from '../../bag/BagModel';
import { BadgeInfo, BadgeShowType } from '../../hero/badge/BadgeInfo';
import { MagicWareInfo } from '../../magic/MagicWareInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { BlueButton } from '../../ui/kit/BlueButton';
import { madeUpBadge, makeUp } from './madeUp';
import { Page } from './Page';
import { room, sheet } from './sheet';

/**
 * All three tabs share this grid of three columns; with buttons 196 wide and gaps of 14 a full row
 * takes 616.
 */
const buttons = { is: 'Group', ...room, top: 96, grid: { columns: 3, gap: 14, gapY: 12, alignX: 'middle' } } as const;

const skin = {
  paper: { ...sheet, parts: { tabs: { is: 'Tabs', items: '只看看|背包里的|技能与专属' }, tab0: buttons, tab1: buttons, tab2: buttons } },
} satisfies Parts;

/** One thing of each kind that has a tip of its own. */
const kinds: Record<string, number> = {
  道具: 10001, 礼包: 10031, 自选礼包: 10036, 多次礼包: 10037, 分次使用: 10091, 随机英雄: 10035, 勋章碎片: 10081, 表情: 10097, 气泡: 10095,
  神兵残图: 10099, 神通石匣: 10100, 英雄碎片: 21011, 道具碎片: 20101, 装备: 30021, 异火: 400210, 神兵: 32001, 符文: 50003, 神通: 60001,
  魂骨: 80001, 圣装: 90001, 灵宠: 110003, 芯片: 130001, 军团装备: 140001, 圣印: 150001, 神魄: 160001, 命格: 17010001, 法宝: 180001, 法身: 190001,
};

const stackOf = (ItemNo: number, id: number) => {
  // Items of kind 17 also get a DestinyInfo with a star and one attribute; the others get nothing
  // extra.
  const more = Conf.ItemData[ItemNo]!.Kind === 17 ? { DestinyInfo: { DestinyStar: 2, shufAttr: [{ no: 1, name: 'Crit', value: 350 }] } } : {};
  // The states go round in the order 1, 3, 2, so four entries of UseCnt give 1, 3, 2, 1. An item
  // without a row in MultipleItemInfo leaves steps undefined.
  const steps = Conf.MultipleItemInfo[ItemNo]?.UseCnt.map((_, i) => ({ get_state: [1, 3, 2][i % 3]! }));
  const stack = BagHelp.bagInfo({ Id: id, ItemNo, Amount: 12, Streng: 1, Appreisal: 3600, mul_item_info: steps && { can_item_info: steps } });
  return Object.assign(stack, more);
};

/**
 * Id 900 lies clear of the ids given to the kinds, which count up from 1. The Streng passed here
 * replaces the 1 that stackOf sets.
 */
const exclusive = (Streng: number) => Object.assign(stackOf(33001, 900), { Streng });
const others: Record<string, () => void> = {
  金币: () => TipWin.showVirtualTips('cash'),
  专属未开放: () => Vopen('TipExclusiveEqu', exclusive(0), 0),
  专属可激活: () => Vopen('TipExclusiveEqu', exclusive(0), 1),
  专属已激活: () => Vopen('TipExclusiveEqu', exclusive(1), 2),
  专属满级: () => Vopen('TipExclusiveEqu', exclusive(30), 2),
  专属展示: () => Vopen('TipExclusiveEqu', Object.assign(exclusive(1), { SkyExclusiveGrade: 3 }), 4),
  魂骨技: () => Vopen('TipMYZLSkill', 1),
  法宝技: () => Vopen('TipMagicSkill', [ware(1001, 3), 1]),
  妖灵: () => Vopen('TipsBadge', new BadgeInfo(madeUpBadge), BadgeShowType.own),
  别人的妖灵: () => Vopen('TipsBadge', new BadgeInfo(madeUpBadge), BadgeShowType.other),
  协战技: () => Vopen('TipMagicSkill', [ware(1002, 2), 2]),
};

function ware(no: number, Star: number) {
  const info = new MagicWareInfo(no);
  info.setInfo({ MagicNo: no, Star });
  return info;
}

/** What tips say of each kind of thing, of one that is only seen and of one in the bag. */
export class TipPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    makeUp();
    const { tab0, tab1, tab2 } = this.ui;
    // Object.values and Object.entries walk the kinds in the same order, so stacks[i] belongs to
    // the label at i below.
    const stacks = Object.values(kinds).map((no, i) => stackOf(no, i + 1));
    // The bag is handed records, in which the field is called mul_item_info, while a finished
    // stack calls it Multiple; hence the renaming on a copy.
    BagModel.ins().bagInfo = stacks.map(({ Multiple, ...stack }) => ({ ...stack, mul_item_info: Multiple }) as never);
    Object.entries(kinds).forEach(([label, no], i) => {
      this.addButton(tab0, label, () => TipWin.showItemTips(PropItemInfo.createCfgItem(no, 1)!));
      this.addButton(tab1, label, () => TipWin.showItemTips(stacks[i]!));
    });
    for (const [label, show] of Object.entries(others)) this.addButton(tab2, label, show);
  }

  private addButton(group: typeof this.ui.tab0, label: string, show: () => void) {
    // The button that group.add hands back is the one that listens for the tap.
    this.addTouchEvent(group.add(Object.assign(new BlueButton(), { label, width: 196, height: 66 })), show);
  }
}
