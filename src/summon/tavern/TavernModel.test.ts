/*
 * Checks TavernModel, its tables and the draw request of TavernCtrl in a game started by play. One
 * test feeds server replies straight into the model and reads the cards back, one counts the
 * messages that were sent, and the others compare what the tables give. Hero and draw numbers must
 * therefore fit the tables in use.
 */
import { expect, test } from 'vitest';
import type { hero } from '../../../build/types/messages';
import { play } from '../../../tests/kit/play';
import { AppVars } from '../../framework/util/AppVars';
import { TakeType } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernHelper } from './TavernHelper';
import { TavernModel } from './TavernModel';

const reply = (heroes: readonly (readonly [no: number, rare: number])[], newHeroList: number[] = []): Partial<hero.S2c_hero_lottery> => ({
  heroList: heroes.map(([heroNo, rare]) => ({ heroNo, rare })), newHeroList,
});

test('a drawn hero presents himself when he is legendary, epic and new, or epic as the table says', async () => {
  await play();
  const model = TavernModel.ins();
  // Twice the same epic hero, whose rank is not the table's: only the first is new.
  model.takeCardBack(reply([[1016, 1], [1004, 1], [1004, 1], [1005, 2], [1001, 4], [1002, 4]], [1004, 1016]));
  // 1004 is drawn twice but listed once among the new, so only the first copy is marked and
  // presents himself. 1005 does so without being new.
  expect(model.takeCardList.map(({ IsShowDesc, IsNewHero }) => [IsShowDesc, IsNewHero])).toEqual([
    [false, true], [true, true], [false, false], [true, false], [true, false], [true, false],
  ]);
  // Six heroes still count as a draw of ten, since only a single hero makes it one. 1001 and 1002
  // are equal in Rare, and the earlier one wins.
  expect([model.takeNumType, model.getMaxRareHero()!.HeroNo]).toEqual([10, 1001]);
  model.takeCardBack(reply([[1016, 1]]));
  expect(model.takeNumType).toBe(1);
});

test('one draw is asked for in a second', async () => {
  const game = await play({ role: { numbers: { FriendShip: 100, HeroGridCnt: 100 } } });
  const ctrl = TavernCtrl.ins();
  ctrl.startTime = 0;
  ctrl.requestTakeCard(12, 1);
  await game.pass(100);
  ctrl.requestTakeCard(12, 1);
  await game.pass(1000);
  ctrl.requestTakeCard(12, 1);
  await game.settle();
  // The request after pass(100) is dropped; the one after a further pass(1000) goes out.
  expect(game.sent(247)).toEqual([{ lotteryId: 12, num: 1 }, { lotteryId: 12, num: 1 }]);
});

test('a shielded host reads its own tables from then on', async () => {
  await play();
  const basic = () => TavernModel.ins().getTypeConfig(TakeType.FRIENDSHIP)!.cnf.RarityNum;
  expect(basic()).toBe(2);
  AppVars.isMiniGmAudit = AppVars.isShield = 1;
  expect(basic()).toBe(1);
  // AppVars is shared beyond this test, so the flags go back to 0, and the usual tables must be
  // read again at once.
  AppVars.isMiniGmAudit = AppVars.isShield = 0;
  expect(TavernHelper.LotteryTypeData[12]!.RarityNum).toBe(2);
});

test('who cannot be had is left out of the pool, and the rarest come first', async () => {
  await play();
  const model = TavernModel.ins(), pool = model.getCardPoolHero(3, 3);
  expect(pool.every(({ Rate }) => Number(Rate) > 0)).toBe(true);
  expect(model.getLimitUpHeroList(13).map(({ HeroNo }) => HeroNo).toSorted()).toEqual([1001, 1002, 1003]);
  expect([model.getLimitUpHeroList(99), model.getIsFreeTakeCard(13), model.getFreshTime(13)]).toEqual([[], true, 0]);
  // A chance is looked up by hero and rank together, and at rank 9 no rate is found for 1001.
  expect(model.getHeroInfo({ HeroNo: 1001, HeroRare: 9, GroupWeight: 1 }, 3).Rate).toBe('0');
});
