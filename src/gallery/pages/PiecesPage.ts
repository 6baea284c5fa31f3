/*
 * Gathers the building blocks of windows under five tabs and feeds them sample data. The skin
 * places the pieces, and four methods, called once from addEvents, fill them and wire the buttons.
 * They depend on no result of one another, but share the page's ui and the global RoleModel. Many
 * samples come in pairs, an ordinary case beside one that is empty, refused or already over.
 */
import type { Parts, Touch } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { utilHooks } from '../../framework/util/utilHooks';
import { DateUtils } from '../../framework/util/DateUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Vopen } from '../../framework/view/ViewMgr';
import { MaterialPickView } from '../../hero/pick/MaterialPickView';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { price } from '../../ui/cost/price';
import { ConfirmCheckWin } from '../../ui/dialog/ConfirmCheckWin';
import { flyCopy } from '../../ui/item/flyCopy';
import { onInk, onPaper } from '../../ui/kit/look';
import { pressAndHold } from '../../ui/kit/pressAndHold';
import { Toast } from '../../ui/toast/Toast';
import { PeopleRankView } from '../pieces/PeopleRankView';
import { SampleContestView } from '../pieces/SampleContestView';
import { SampleGoods } from '../pieces/SampleGoods';
import { SampleRefundView } from '../pieces/SampleRefundView';
import { SampleSmeltView } from '../pieces/SampleSmeltView';
import { SampleRiseView } from '../pieces/SampleRiseView';
import { SampleStep } from '../pieces/SampleStep';
import { Page } from './Page';
import { room, sheet } from './sheet';

/**
 * Used by both ways to the rule window: the held button and the button of its own.
 */
const RULE = 1;
const QUESTION = 900;
const wide = { width: 300, height: 68 } as const;
/**
 * Shared by two strips that differ in their top and in how many items they get, three against
 * eight.
 */
const strip = { is: 'RunningStrip', left: 20, right: 20, height: 96 } as const;

/**
 * Page finds the groups by number and stops at the first one missing, so tab0 to tab4 must follow
 * each other without a gap and in the order of the labels.
 */
const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '部件|窗口|商店|赛事|对阵' },
      tab0: {
        is: 'Group', ...room, parts: {
          costs: { is: 'CostRows', midX: 0, top: 8 },
          ink: { is: 'Ink', left: 0, right: 0, top: 66, height: 68, parts: { dark: { is: 'CostRows', midX: 0, midY: 0, isDark: true, named: true } } },
          attrs: { is: 'AttrSteps', left: 0, right: 0, top: 142, height: 174 },
          chests: { is: 'ChestBar', midX: 0, top: 334, width: 620 },
          short: { ...strip, top: 462, parts: { few: { is: 'List', rowClass: 'BasePropItem', row: { gap: 12 } } } },
          long: { ...strip, top: 570, parts: { many: { is: 'List', rowClass: 'BasePropItem', row: { gap: 12 } } } },
          btnHold: { is: 'GoldButton', left: 0, top: 690, width: 300, label: '按住不放' },
          labPressed: { is: 'Label', ...onPaper.heading, left: 320, top: 712, text: '0' },
          tile: { is: 'BasePropItem', left: 20, top: 800 },
          hole: { is: 'Picture', right: 20, top: 788, width: 120, height: 120, source: 'kit/slot' },
          place: { is: 'BasePropItemBig', right: 20, top: 788 },
          btnFly: { is: 'BlueButton', midX: 0, top: 812, width: 200, label: '飞 过 去' },
        },
      },
      tab1: {
        is: 'Group', ...room, parts: {
          buttons: {
            is: 'Group', midX: 0, top: 20, grid: { columns: 2, gap: 20, gapY: 18 }, parts: {
              btnRank: { is: 'GoldButton', ...wide, label: '排行' }, btnRankRefused: { is: 'GreyButton', ...wide, label: '排行被拒' },
              btnRefund: { is: 'GoldButton', ...wide, label: '返还' }, btnRefundRefused: { is: 'GreyButton', ...wide, label: '返还被拒' },
              btnRise: { is: 'GoldButton', ...wide, label: '变强了' }, btnRiseBare: { is: 'GreyButton', ...wide, label: '只有图片' },
              btnAttrs: { is: 'GoldButton', ...wide, label: '属性总览' }, btnNoAttrs: { is: 'GreyButton', ...wide, label: '没有属性' },
              btnDaily: { is: 'BlueButton', ...wide, label: '今日不再提示' }, btnRule: { is: 'BlueButton', ...wide, label: '规则' },
              btnSmelt: { is: 'GoldButton', ...wide, label: '熔炼' }, btnPick: { is: 'GoldButton', ...wide, label: '选材料' },
              btnPlay: { is: 'BlueButton', ...wide, label: '播放一次' }, btnNoPlay: { is: 'GreyButton', ...wide, label: '没有骨骼' },
              btnContest: { is: 'GoldButton', ...wide, label: '赛事' }, btnNoContest: { is: 'GreyButton', ...wide, label: '没有赛事' },
            },
          },
          ground: { is: 'Ink', left: 0, right: 0, bottom: 0, height: 330, parts: {
            labTime: { is: 'Label', ...onInk.body, left: 20, top: 16 }, labPast: { is: 'Label', ...onInk.body, left: 20, top: 52, text: '已过期' },
            labDone: { is: 'Label', ...onInk.note, left: 20, bottom: 16 }, stage: { is: 'Group', midX: 0, bottom: 60 },
          } },
        },
      },
      tab2: {
        is: 'Group', ...room, parts: {
          banner: { is: 'Banner', midX: 0, top: 4, source: 'icon/heroBanner/1023.jpg', title: '灯会集市', text: '集市只开三天，过时不候。' },
          shelves: { is: 'List', midX: 0, top: 270, grid: { columns: 3 } },
        },
      },
      tab3: {
        is: 'Group', ...room, parts: {
          hall: { is: 'Ink', left: 0, right: 0, top: 4, height: 480, parts: { podium: { is: 'Podium', midX: 0, scale: 0.94, bottom: 8 } } },
          track: { is: 'List', left: 0, top: 496, width: 280, column: { gap: 8 } },
          bubble: { is: 'Bubble', left: 296, top: 506 },
          ownBubble: { is: 'Bubble', right: 0, top: 640, state: 'own' },
        },
      },
      tab4: {
        is: 'Group', ...room, parts: {
          night: { is: 'Ink', left: 0, right: 0, top: 4, height: 540, parts: { bracket: { is: 'Bracket', midX: 0, midY: 0, scale: 0.92 } } },
        },
      },
    },
  },
} satisfies Parts;

/** What windows are made of, each also as it is when something is missing, refused or over. */
export class PiecesPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    // Wires the tabs and shows the first one; without it the five groups would lie over each
    // other.
    super.addEvents();
    this.showParts();
    this.showWindows();
    this.showTimes();
    this.showMarket();
  }

  private showMarket() {
    const { banner, shelves, podium, track, bubble, ownBubble, bracket } = this.ui;
    // These two lists get their row class here, as a class and before their rows, whereas the
    // lists of the first tab name theirs in the skin.
    shelves.rowClass = SampleGoods;
    track.rowClass = SampleStep;
    banner.until(utilHooks.serverTime() + 3700);
    shelves.rows.replaceAll([10001, 10003, 10005, 10007, 10013, 30011]);
    podium.show([{ name: '云中客', photo: 1002, score: 326000 }, { name: '醉卧千灯照晚舟', photo: 1023, score: 298000 }]);
    track.rows.replaceAll([1, 2, 3, 4]);
    bubble.text = '今晚的灯会，|C=0xA85A00&T=老地方|见？';
    ownBubble.text = '好。';
    // Receives the pair that was chosen and shows both names in a toast.
    bracket.watch = ({ names }) => Toast.popTip(names.join(' 对 '));
    // One array for each round, of four, two and one pairs. winner is an index into names, and the
    // winners must be repeated by hand in the next round: 归鸿, at index 1 of the second pair,
    // stands in the first pair of round two. A pair without winner is not decided yet.
    bracket.show([
      [{ names: ['云中客', '青衣'], winner: 0, canWatch: true }, { names: ['醉卧千灯照晚舟', '归鸿'], winner: 1, canWatch: true }, { names: ['凌霄', '飞絮'], winner: 1 }, { names: ['长歌', '踏月'], winner: 0 }],
      [{ names: ['云中客', '归鸿'], winner: 0 }, { names: ['飞絮', '长歌'] }],
      [{ names: ['云中客', ''] }],
    ]);
  }

  private showParts() {
    const role = RoleModel.ins();
    // Writes to the shared role before any price is shown. MoneyPage sets the same 36200 of Cash,
    // so either page can be opened first.
    for (const [id, value] of [[RoleAttr.Name, '云中客'], [RoleAttr.Photo, 1006], [RoleAttr.Cash, 36200]] as const) role.setAttrValue(id, value);
    const { costs, dark, attrs, chests, few, many, btnHold, labPressed, tile, place, btnFly } = this.ui;
    // price takes the name of a money or the number of an item. The first example costs 0, to show
    // that case too.
    costs.show([price('cash', 0), price('cash', 12000), price('heroexp', 300), price(100005, 2)]);
    dark.show([price('realyuanbao', 100), price(10003, 5)]);
    // Values before and after: MaxHp gains 3790 and CritRate 150, while Def stays at 2145, so a
    // row without a change is seen as well.
    attrs.show({ MaxHp: 48210, Def: 2145, CritRate: 1250 }, { MaxHp: 52000, Def: 2145, CritRate: 1400 });
    // With 130 points the goals at 20, 50 and 100 are reached. Just the first is marked as taken,
    // which leaves 50 and 100 to be collected and 200 and 500 out of reach. rewId alternates
    // between 1 and 2.
    const goals = [20, 50, 100, 200, 500].map((at, i) => ({ at, rewId: 1 + (i % 2), isTaken: !i }));
    const take = (goal: (typeof goals)[0]) => {
      // Changes the goal inside the shared array, then shows that array again. take passes itself
      // on, so the redrawn chests can still be opened.
      goal.isTaken = true;
      chests.show(130, goals, take);
    };
    chests.show(130, goals, take);
    // The mark at the end asserts that each number has an item; one unknown to the configuration
    // would put an empty value into the lists.
    const things = [10001, 10003, 10005, 10007, 10010, 10013, 30001, 30011].map((no) => PropItemInfo.createCfgItem(no, 3)!);
    few.rows.replaceAll(things.slice(0, 3));
    many.rows.replaceAll(things);
    // The tenth press opens a window, which ends the hold.
    pressAndHold(btnHold, () => {
      // The label is the one place where the count is kept, so its text must stay a plain number.
      const count = Number(labPressed.text) + 1;
      labPressed.text = `${count}`;
      if (count % 10 === 0) Vopen('RuleTipsView', { x: 40, y: 300 }, 1, RULE);
    });
    tile.data = things[0];
    // The target gets its item in the callback, not at the touch, so the place stays empty until
    // flyCopy reports back. It is the same object that the tile holds.
    this.addTouchEvent(btnFly, () => flyCopy(tile, place, () => (place.data = things[0]), { curved: true }));
  }

  private showWindows() {
    const { btnRank, btnRankRefused, btnRefund, btnRefundRefused, btnRise, btnRiseBare, btnAttrs, btnNoAttrs, btnDaily, btnRule, btnSmelt, btnPick, btnContest, btnNoContest } = this.ui;
    const attrs = { MaxHp: 48210, Ack: 6930, Def: 2145, CritRate: 1250 };
    // Ids run from 1 to 4 in the order of the numbers. The third hero gets LockType 1 and the
    // others 2, so the picker has one that differs.
    const heroes = [1001, 1002, 1003, 1006].map((no, i) => Object.assign(HeroItemInfo.getHeroItemData(no), { Id: i + 1, LockType: i === 2 ? 1 : 2 }));
    this.addTouchEvent(btnContest, () => Vopen(SampleContestView));
    // The same window as the line before, with an argument more for its other state. The buttons
    // for refund and rise work alike, while the two for the ranking pass 0 and 3.
    this.addTouchEvent(btnNoContest, () => Vopen(SampleContestView, true));
    this.addTouchEvent(btnSmelt, () => Vopen(SampleSmeltView));
    // The first hero is handed over a second time, in a list of its own. The callback uses just
    // the length of what comes back, and ignores it when nothing was saved.
    this.addTouchEvent(btnPick, () => Vopen(MaterialPickView, heroes, heroes.slice(0, 1), 2, (isSaved, { length }) => Toast.popTip(isSaved ? `放入${length}位` : '没有选')));
    this.addTouchEvent(btnRank, () => Vopen(PeopleRankView, 0));
    this.addTouchEvent(btnRankRefused, () => Vopen(PeopleRankView, 3));
    this.addTouchEvent(btnRefund, () => Vopen(SampleRefundView));
    this.addTouchEvent(btnRefundRefused, () => Vopen(SampleRefundView, true));
    this.addTouchEvent(btnRise, () => Vopen(SampleRiseView));
    this.addTouchEvent(btnRiseBare, () => Vopen(SampleRiseView, true));
    this.addTouchEvent(btnAttrs, () => Vopen('Queen3AttrView', attrs, '属性总览', true));
    this.addTouchEvent(btnNoAttrs, () => Vopen('Queen3AttrView', {}, '属性总览'));
    this.addTouchEvent(btnDaily, () => ConfirmCheckWin.showDaily(QUESTION, '是否消耗|C=0xA85A00&T=挑战券*1|进行快速战斗', () => Toast.popTip('打完了')));
    // Passes on the point of the touch in stage coordinates. The held button has no touch to pass,
    // so it names a fixed point instead.
    this.addTouchEvent(btnRule, ({ stageX: x, stageY: y }: Touch) => Vopen('RuleTipsView', { x, y }, 1, RULE));
  }

  private showTimes() {
    const { btnPlay, btnNoPlay, stage, labDone, labTime, labPast } = this.ui;
    const play = (dbName: string) => {
      // Set before playing, so that a second press visibly replaces the result of the first. done
      // then writes the name that was played.
      labDone.text = '……';
      playOnce(stage, { dbName, aniName: 'effect', scale: 1.4, y: -60, done: () => (labDone.text = `${dbName}：结束`) });
    };
    this.addTouchEvent(btnPlay, () => play('yingxiongshengji'));
    this.addTouchEvent(btnNoPlay, () => play('不存在'));
    // Turns the milliseconds it is given into the seconds that the formatter takes. Both labels
    // below share it.
    const tick = (label: typeof labTime, ms: number) => (label.text = DateUtils.getFormatBySecond1(ms / 1000));
    TimeDownController.until(labTime, utilHooks.serverTime() + 3700, tick);
    // This end already lies in the past when the countdown is asked for.
    TimeDownController.until(labPast, utilHooks.serverTime() - 10, tick);
  }
}
