/*
 * Checks the bar of moneys and its slots inside real windows of a played game. Small windows made
 * for the test give access to the bar, and the helpers read amounts straight from the slots'
 * labels. Changes to the game or to a slot's record must then appear there, after `settle` where
 * windows or lists have to follow.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import type { Parts } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { CmnBuyView } from '../buy/CmnBuyView';
import type { CommonMoneyBarItem } from './CommonMoneyBarItem';
import { CommonMoneyBarEvent } from './CommonMoneyBarEvent';
import type { MoneyRecord } from './MoneyRecord';

const skin = { comTopView: { is: 'TopStrip', moneys: [0, 2] }, slot: { is: 'CommonMoneyBarItem', y: 200 } } satisfies Parts;

class PurseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  /**
   * The windows below the front one stay visible, so that all three can be compared.
   */
  static override readonly keepUnderVisible = true;

  get bar() {
    return this.ui.comTopView.comMoneyBar;
  }
}
/**
 * `openAll` opens each class once; distinct classes give it three windows to compare.
 */
class PurseView2 extends PurseView {}
class PurseView3 extends PurseView {}

const start = { role: { numbers: { Cash: 5000, RealYuanBao: 200, LeagueCash: 199 }, texts: { Name: '云中客' } } };

async function openAll(game: Game) {
  const views = [PurseView, PurseView2, PurseView3].map((type) => Vmgr.open(type) as PurseView);
  await game.settle();
  return views;
}

/**
 * The records give the number of slots, the list gives the slot at each place.
 */
const slots = (view: PurseView) => view.bar.dgMoneyDatas.map((_, i) => view.bar.ui.dgMoney.rowAt(i) as CommonMoneyBarItem);
const amounts = (view: PurseView) => slots(view).map((slot) => slot.ui.labMoney.text);

test('all open windows always show the same money', async () => {
  const game = await play(start);
  const views = await openAll(game);
  // Equal windows fall together in the set, so a single entry proves that they agree.
  const seen = () => new Set(views.map((view) => amounts(view).join(' ')));
  expect([...seen()]).toEqual(['5000 200']);
  CmnBuyView.openQuick(2);
  await game.settle();
  game.tap('btnBuy');
  await game.settle();
  // The purchase costs 1000 of the first money and leaves the second alone.
  expect([...seen()]).toEqual(['4000 200']);
});

test('a slot holds what the player has against what he needs', async () => {
  const game = await play({ ...start, bag: { items: [{ Id: 1, ItemNo: 10004, Amount: 150 }], lastId: 1 } });
  const [view] = await openAll(game);
  const { slot } = view!.ui;
  const shown = (record: MoneyRecord) => {
    // Setting the record redraws the slot, so its label can be read at once.
    slot.data = record;
    return slot.ui.labMoney.text;
  };
  const item = (showCompareType: number) => shown({ id: 10004, compareParams: { num: 200_000, showCompareType } });
  // By type, with 150 held and 200000 needed: held, needed shortened, both, held in full, needed
  // in full.
  expect([0, 1, 2, 3, 4].map(item)).toEqual(['150', '20万', '150/20万', '150', '200000']);
  const colour = (num: number) => {
    shown({ moneyType: 0, compareParams: { num, showCompareType: 2 } });
    return slot.ui.labMoney.runs[0]!.colour;
  };
  // Exactly enough counts as enough: 5000 held meets 5000 but not 5001.
  expect(colour(5000)).not.toBe(colour(5001));
});

test('a bar shows the moneys of its window, and tells it where the player wants more', async () => {
  const game = await play(start);
  const view = Vmgr.open(PurseView) as PurseView;
  const { HeroCoin, Cash } = MoneyType;
  const heard: number[] = [];
  view.bar.on(CommonMoneyBarEvent.CLICK_ADD_MONEY, ({ data }) => heard.push(data));
  view.bar.initMoneyTypes([Cash, HeroCoin], [HeroCoin]);
  view.bar.showBagItems([10004, 10004]);
  await game.settle();
  const adds = () => slots(view).map((slot) => slot.ui.btnAdd.visible);
  // The same item given twice makes two slots. Cash has its button as a usual money, HeroCoin
  // through `withAdd`, the items have none.
  expect([amounts(view), adds()]).toEqual([['5000', '0', '0', '0'], [true, true, false, false]]);
  const hero = new Seen(slots(view)[1]!);
  hero.tap('btnAdd');
  hero.tap('imgMoney');
  await game.settle();
  // One entry in `heard` shows that the button reached the bar and the picture did not; the
  // picture opened the tip instead.
  expect([heard, game.front]).toEqual([[HeroCoin], 'TipItem']);
  AppVars.isAuditing = 1;
  // Slots read the flag while they draw, so the records are set again after it changes. This also
  // drops the two items.
  view.bar.initMoneyTypes([Cash, HeroCoin], [HeroCoin]);
  await game.settle();
  AppVars.isAuditing = 0;
  expect(adds()).toEqual([false, false]);
});
