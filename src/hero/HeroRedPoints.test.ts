/*
 * Starts a whole game with play, from a small saved state, and checks that red points agree with
 * what a hero can really do. Cash and HeroExp are 0, so that levels do not light anything by
 * themselves.
 */
import { expect, test } from 'vitest';
import type { hero as messages } from '../../build/types/messages';
import { play } from '../../tests/kit/play';
import { HeroPage, pageOf } from './frame/heroPages';
import { HeroModel } from './HeroModel';

const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 1, Rare: 2, LockType: 2, ShowItemRed: 1, ...more });
const HEALER = 1008;

test('a hero of the line-up calls when he can rise a star, and is quiet when his copy has gone', async () => {
  const game = await play({
    heroes: { list: [hero(1, HEALER)], lastId: 1 },
    lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 },
    role: { numbers: { Cash: 0, HeroExp: 0 } },
  });
  const model = HeroModel.ins();
  expect(model.getRedPoint(4, 1)).toBe(false);
  model.addData(hero(2, HEALER) as messages.HeroInfo);
  await game.settle();
  // The copy makes hero 1 call, but has no red point of its own, because it is not in the line-up.
  expect([model.getRedPoint(4, 1), model.getRedPoint(4, 2), model.getRedPoint()]).toEqual([true, false, true]);
  model.delData({ id: 2 });
  await game.settle();
  expect([model.getRedPoint(4, 1), model.getRedPoint()]).toEqual([false, false]);
});

test('nothing calls from a page that a hero cannot open yet', async () => {
  const [ART, SOUL] = [60001, 160001], magic_info = [1, 2, 3, 4].map((magic_pos) => ({ magic_pos, skill_index: 1 }));
  const begin = async (Grade: number, Rare: number) => {
    await play({
      campaign: { won: 41 }, role: { numbers: { Cash: 0, HeroExp: 0, Grade: 60 } },
      heroes: { list: [hero(1, 1001, { Grade, Rare, magic_info })], lastId: 1 },
      lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 },
      bag: { items: [ART, SOUL].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 1 })), lastId: 2 },
    });
    const model = HeroModel.ins(), pages = [HeroPage.potential, HeroPage.soulDisk];
    return [model.getRedPoint(), pages.some((page) => !pageOf(page)!.lacks!(model.heroInfo[1]!))];
  };
  // The bag holds the same two items in all three runs. Grade 19 with Rare 14 opens neither page;
  // one step more in either value opens at least one, and the red point has to follow.
  expect([await begin(19, 14), await begin(20, 14), await begin(19, 15)]).toEqual([[false, false], [true, true], [true, true]]);
});
