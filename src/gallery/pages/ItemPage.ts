/*
 * Shows item icons, a full bag, dialogs and reward windows on four tabs. The tables dialogs and
 * rewards map a button's label to what a tap on it does; addEvents turns each entry into a button.
 * The function samples supplies varied items for the icon tab as well as for several of the
 * windows, while the bag is filled from the whole item table.
 */
import { grid, type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { Vopen } from '../../framework/view/ViewMgr';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import { BlueButton } from '../../ui/kit/BlueButton';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { Page } from './Page';
import { room, sheet } from './sheet';

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '图标|满包|对话|奖励' },
      tab0: {
        is: 'ListBox', ...room, parts: { looks: { is: 'List', grid: { columns: 5, gap: 28, gapY: 18, pad: { left: 14, top: 14 } } } },
      },
      tab2: { is: 'Group', ...room, top: 100, grid: { columns: 2, gap: 30, gapY: 18, alignX: 'middle' } },
      tab3: { is: 'Group', ...room, top: 100, grid: { columns: 2, gap: 30, gapY: 18, alignX: 'middle' } },
      tab1: { is: 'ListBox', ...room, parts: { bag: { is: 'List', rowClass: 'BasePropItem' } } },
    },
  },
} satisfies Parts;

/**
 * The key is the button's label. The functions run at the tap, so each dialog gets freshly made
 * items and nothing opens while the page is built.
 */
const dialogs: Record<string, () => void> = {
  提问: () => ConfirmWin.showTips('英雄升阶后无法还原，确定继续吗？', () => Toast.popTip('升阶成功'), undefined, '升阶会消耗全部材料'),
  告知: () => ConfirmWin.showTips1('道具背包已满'),
  不再提示: () => ConfirmWin.show({ content: '是否花费|C=0x1E7E03&T=50|钻石重置？', onceLoginType: 1, awardItems: samples().slice(0, 3) }),
  // Both questions are raised by one tap, the second without waiting for an answer to the first.
  两个问题: () => ['云中客申请与你切磋，是否同意？', '是否退出帮派？'].forEach((content) => ConfirmWin.showTips(content, () => Toast.popTip(content))),
  倒计时: () => ConfirmWin.show({ content: '连接已断开，是否重新登录？', btnLabels: [Lang.CANCEL_SEC, Lang.CONFIRM], cdParams: { type: 2, cdTime: 10 } }),
  很多物品: () => ConfirmWin.show({ content: '遣散英雄可获得以下道具', awardItems: samples() }),
  购买: () => ConfirmBuyUseMonWin.showBuyView('是否花费{0}{1}购买1次挑战？', { type: 2, needNum: 50, showAdd: true, buyLimitDesc: '今日还可购买3次' }, () => Toast.popTip('购买成功')),
  // Two costs in one dialog: the first in the second argument, the other in the moneyInfo at the
  // end, which has its own text.
  两种花费: () => ConfirmBuyUseMonWin.showBuyView('是否花费{0}{1}购买？', { type: 0, needNum: 5000 }, () => {}, { content: '并消耗{0}{1}？', moneyInfo: { itemNo: 10001, needNum: 1 }, isShow: true }),
  礼包: () => Vopen('ConfirmBuyWin2', { title: 'img_biaoti_tishi_ysz_png', price: 30, rewards: samples().slice(0, 4), leftNum: 2, buyCall: new CallFunc(() => Toast.popTip('购买成功'), {}) }),
};

/**
 * Every fifth entry is a hero, the others are items whose count grows with the position. got(5)
 * gives the items 10001 to 10004 with counts 1 to 4, then hero 1001. From the eleventh entry on
 * the item numbers repeat.
 */
const got = (count: number) =>
  Array.from({ length: count }, (_, i) => (i % 5 === 4 ? { tagtype: 'hero', no: 1001 + (i % 4), count: 1, rare: 6 } : { tagtype: 'item', no: 10001 + (i % 10), count: i + 1 }));
/**
 * The same kind of table for rewards: 1, 5, 30 and 4 entries, then a window with ten samples that
 * is given a callback for going again.
 */
const rewards: Record<string, () => void> = {
  一件: () => RewardModel.ins().showRewardInfo(got(1)),
  五件: () => RewardModel.ins().showRewardInfo(got(5), 10),
  三十件: () => RewardModel.ins().showRewardInfo(got(30)),
  飘字: () => RewardModel.ins().showRewardInfo(got(4), 0),
  再来一次: () => Vopen('RewardView3', { rewards: samples().slice(0, 10) }, () => Toast.popTip('再来一次'), '再召十次'),
};

/**
 * Assigned onto a real PropItemInfo, so its methods stay available; more comes last and can
 * replace any of the defaults.
 */
const item = (no: number, more: Partial<PropItemInfo> = {}) =>
  Object.assign(new PropItemInfo(), { PropType: 'item', ItemNo: no, Num: 1, isCanClick: true }, more);

/** Icons of things, with all that they can say. */
export class ItemPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { looks, bag, tab2, tab3 } = this.ui;
    // Pairs each button group with its table, so a new entry in a table is enough to get a new
    // button, in the order written.
    for (const [group, shows] of [[tab2, dialogs], [tab3, rewards]] as const) {
      for (const [label, show] of Object.entries(shows)) this.addTouchEvent(group.add(Object.assign(new BlueButton(), { label })), show);
    }
    looks.rowClass = BasePropItemWithName;
    looks.rows.replaceAll(samples());
    bag.arrange = grid({ columns: 6, gap: 10, gapY: 10, pad: { top: 6, bottom: 6 } });
    const all = Object.keys(Conf.ItemData).map(Number);
    // Goes round the item table until there are 1200 entries. The amounts rise from 0 in steps of
    // 37 and end at 44363, so the remainder does not yet cut in.
    bag.rows.replaceAll(Array.from({ length: 1200 }, (_, i) => item(all[i % all.length]!, { Num: (i * 37) % 99999 })));
  }
}

/**
 * Builds new objects at each call, so a window that changes its items leaves the others alone. As
 * a function declaration it can be used by the tables above it.
 */
function samples(): PropItemInfo[] {
  // Number of the first item of a kind, narrowed by SubKind if sub is given. If no row fits, the
  // result is NaN.
  const no = (kind: number, sub?: number) =>
    Number(Object.entries(Conf.ItemData).find(([, row]) => row.Kind === kind && (!sub || row.SubKind === sub))?.[0]);
  // The order matters to the callers that take the first 3, 4 or 10. The first five vary the
  // amount, with needNum 10 once above and once below what is owned; later ones add stars,
  // strengthening, virtual money, ranks and heroes.
  return [
    item(10001), item(10002, { Num: 2 }), item(10003, { Num: 123456 }), item(10004, { Num: 4, needNum: 10 }), item(10005, { Num: 52, needNum: 10 }),
    item(no(3)), item(no(11), { Star: 3 }), item(no(15)), item(no(13)), item(no(10)),
    item(no(9), { Streng: 12 }), item(no(3, 307), { Streng: 2 }), item(no(17), { Star: 5 }), item(no(18), { Star: 9 }), item(no(3), { AwakeLv: 2 }),
    item(10041), item(10042, { Num: 8 }), PropItemInfo.createVirtualdItem('cash', 36200), PropItemInfo.createVirtualdItem('realyuanbao', 2480), item(no(8), { Star: 4, Num: 6 }),
    ...[1, 2, 4, 6, 8, 10, 12, 14].map((Rare) => item(10007, { Rare })),
    ...[3, 6, 9, 12].map((Rare, i) => PropItemInfo.createHeroItem({ HeroNo: 1001 + i, Rare, Grade: 40 + i })),
  ];
}
