/*
 * Plays the hero window on its third page, index 2, first with a hero who may rise and then with
 * one of camp 8, who may not.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { HeroModel } from '../HeroModel';

const MONK = 1010, VOID = 1027;
const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 45, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });
const PAGE = 2;

test('from the page of his arts a hero rises as from the first one; a void hero is bound first', async () => {
  const game = await play({
    heroes: { list: [hero(1, MONK), hero(2, VOID), hero(3, MONK)], lastId: 3 },
    role: { numbers: { Grade: 60, Cash: 1_000_000, HeroExp: 1_000_000 } },
  });
  Object.assign(Conf.HeroData[VOID]!, { Camp: 8 });
  const { heroInfo, heroes } = HeroModel.ins();
  await game.open('HeroFrameView', PAGE, heroes, 0, heroInfo[1]);
  game.tap('gradeBtn');
  await game.settle();
  expect([heroInfo[1]!.Grade, game.shows('lifeRuneItem'), game.shows('gameGirdItem')]).toEqual([46, false, false]);
  game.tap('rightBtn');
  await game.settle();
  game.tap('gradeBtn');
  await game.settle();
  // Message 48 was sent once, for the first hero. The second tap sent nothing and left level 45,
  // although `currentHeroId` proves that the page had moved to hero 2.
  expect([game.sent(48).length, heroInfo[2]!.Grade, HeroModel.ins().currentHeroId]).toEqual([1, 45, 2]);
});
