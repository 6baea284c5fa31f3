/*
 * Checks which tip window opens for a thing, what it says and where its buttons lead. `beforeEach`
 * starts a new game for each test. The tests show things through the static methods of `TipWin`,
 * wait for `settle`, and then ask `game` or `Vmgr` what is open.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../tests/kit/play';
import { Conf } from '../framework/config/Conf';
import { SoundMgr } from '../framework/sound/SoundMgr';
import { Vclose, Vmgr } from '../framework/view/ViewMgr';
import { MoneyType } from '../role/MoneyType';
import { BagItemInfo } from '../records/BagItemInfo';
import { PropItemInfo } from '../records/PropItemInfo';
import type { TipBase } from './tips/TipBase';
import { TipWin } from './TipWin';

let game: Game;
beforeEach(async () => {
  game = await play({});
});

/**
 * A stack of one; fields in `more` are added last and win over the defaults.
 */
const stack = (ItemNo: number, more = {}) => Object.assign(new BagItemInfo(), { Id: 1, ItemNo, Amount: 1 }, more);

test('each kind of thing has its own tip', async () => {
  const shown: Record<number, string> = {};
  for (const no of [10001, 10031, 21011, 30001, 400210, 50003, 60001, 90001, 110001, 17010001, 180001, 180011]) {
    TipWin.showItemTips(stack(no));
    await game.settle();
    shown[no] = game.front;
    expect(game.text('labName')).toBe(Conf.ItemData[no]!.ItemName);
    // Closed before the next round, so that `front` cannot be the tip of the item before.
    Vclose(Vmgr.getTop()!);
  }
  expect(shown).toEqual({
    10001: 'TipItem', 10031: 'TipRewardItem', 21011: 'TipItem', 30001: 'TipEquip', 50003: 'RuneAttributeTipItem1', 60001: 'TipPotential',
    90001: 'TipGodEquip', 110001: 'TipSpiril', 180001: 'TipMagic3', 180011: 'TipMagic', 400210: 'TipMagicElfEquip', 17010001: 'TipDestiny',
  });
});

test('every button of every tip leads on, or says that its feature is to come', async () => {
  const kinds = [
    10001, 10031, 10036, 10037, 10091, 10096, 10099, 10100, 20101, 21011, 30001, 400210, 32001, 50003, 60001, 80001, 90001, 110001,
    130001, 140001, 150001, 160001, 17010001, 180001, 190001,
  ];
  const home = game.front;
  // Opens the tip of an item and returns its buttons, or an empty list when the tip has no menu.
  const show = async (no: number) => {
    TipWin.showItemTips(stack(no, { DestinyInfo: { DestinyStar: 1 } }), undefined, true);
    await game.settle();
    return [...((Vmgr.getView(Vmgr.getTop()!) as TipBase).menuBtns?.['buttons'].values() ?? [])];
  };
  for (const no of kinds) {
    // Only the count is kept. A press can close or change the tip, so it is shown anew for every
    // button.
    const count = (await show(no)).length;
    for (let i = 0; i < count; i++) {
      const tip = game.front;
      // Taken before the press: messages to the player and requests 571 and 47 in one sum, of
      // which any rise counts as an answer.
      const told = game.told.length + game.sent(571).length + game.sent(47).length;
      (await show(no))[i]!.raise('tap', undefined);
      await game.settle();
      const isHeard = game.told.length + game.sent(571).length + game.sent(47).length > told;
      // A press that is not heard must bring a window in front that is neither the starting one
      // nor the same tip. The item and the button's index are compared too, so that a failure
      // names them.
      expect([no, i, isHeard || ![home, tip].includes(game.front)]).toEqual([no, i, true]);
      // Closes what the press has opened, down to the starting window. `HeroView` ends the loop as
      // well, and is left by opening `AirShipView` instead.
      while (game.front !== home && game.front !== 'HeroView') Vclose(Vmgr.getTop()!);
      if (game.front === 'HeroView') Vmgr.open('AirShipView');
      await game.settle();
    }
  }
});

test('a currency is the same by its key and by its type; what there is none of opens nothing', async () => {
  for (const money of ['cash', MoneyType.Cash]) {
    TipWin.showVirtualTips(money);
    await game.settle();
    expect([game.front, game.text('labName'), game.text('hasNum'), game.shows('grpBtns')]).toEqual(['TipItem', '金币', '1000', false]);
    Vclose('TipItem');
  }
  // For this currency the tip still opens with its name, but the line with the amount is hidden.
  TipWin.showVirtualTips('platformguesscoin');
  await game.settle();
  expect([game.text('labName'), game.shows('hasNum')]).toEqual(['巅峰竞猜币', false]);
  Vclose('TipItem');
  TipWin.showItemTipsByNo(99);
  await game.settle();
  expect(Vmgr.getView('TipItem')).toBeUndefined();
});

test('a tip does not change the stack that it shows', async () => {
  const elf = stack(400210, { Streng: 0 });
  // With star 4 the tip shows strength 3, one less than the star. That value must land on the
  // tip's own record while the stack keeps its 0.
  Conf.ItemData[400210]!.Star = 4;
  TipWin.showItemTips(elf);
  await game.settle();
  expect([elf.Streng, Vmgr.getView('TipMagicElfEquip')!.propItem.Streng]).toEqual([0, 3]);
  delete Conf.ItemData[400210]!.Star;
});

test('only the tip that asks for it opens without a sound', async () => {
  const sound = vi.spyOn(SoundMgr.ins(), 'playSoundById');
  // Counts only sound 118, from the start of the test, so other sounds do not matter and the
  // second check expects 1 in all.
  const tips = () => sound.mock.calls.filter(([id]) => id === 118).length;
  // The third argument asks for silence.
  TipWin.showItemTips(stack(10001), undefined, true);
  await game.settle();
  expect(tips()).toBe(0);
  TipWin.showItemTips(stack(10031));
  await game.settle();
  expect(tips()).toBe(1);
});

test('in a battle nobody looks at heroes', async () => {
  const { FightModel } = await import('../battle/flow/FightModel');
  // Setting the flag is enough for `TipWin` to act as in a battle; no fight has to be started.
  Object.assign(FightModel.ins(), { openView: true });
  TipWin.showTips(PropItemInfo.createHeroItem({ HeroNo: 1001 }));
  await game.settle();
  expect(game.told).toEqual(['战斗内无法查看英雄详情']);
});
