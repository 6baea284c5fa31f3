/*
 * Checks the line-up editor from the choice of heroes to what the server receives. The first test
 * calls the two deploy functions directly; the others play a game against a sandbox server, tap
 * real buttons and compare places. Saving is judged by closing the window and opening it again,
 * which loads the teams anew, and failures are set up by making the server refuse a message by its
 * number.
 */
import { expect, test } from 'vitest';
import { heroById, tellGrowth } from '../../../../sandbox/hero/heroes';
import { letGo } from '../../../../sandbox/hero/spent';
import { type Game, play } from '../../../../tests/kit/play';
import { touches } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Vclose } from '../../../framework/view/ViewMgr';
import { AssistFightModel } from '../../AssistFightModel';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import type { OfferedHero } from '../OfferedHero';
import { chooseAuto, parsePos } from './deploy';

/**
 * Ids count from 1 in the order given, and so do the grades: the third hero has Id 3 and Grade 3.
 */
const company = (...nos: number[]) => ({
  heroes: { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 1 + i, Rare: 4, LockType: 2 })) },
});
/**
 * Number 1001 stands twice, as Id 1 and as Id 7, and the later one has the higher grade.
 */
const seven = company(1001, 1004, 1015, 1009, 1008, 1002, 1001);

const fieldOf = async (game: Game) => (await game.open('ArraySystemView'))['editor'];
/**
 * Gives place to hero id, which makes whole line-ups comparable at once.
 */
const placesOf = ({ curTeamInfo }: Awaited<ReturnType<typeof fieldOf>>) =>
  Object.fromEntries(curTeamInfo.map(({ pos, id }) => [pos, id]));

test('the strongest go where their careers want them; the sixth helps, where that is allowed', async () => {
  await play();
  const nos = Object.keys(Conf.HeroData).map(Number);
  /** Heroes of these careers, the strongest first; a negative one is borrowed. */
  const deploy = (careers: readonly number[], places: number) => {
    const heroes = careers.map((career, i): OfferedHero => {
      const no = nos.find((one) => Conf.HeroData[one]!.Career === Math.abs(career) && Conf.HeroData[one]!.Camp < 8)!;
      // Scores fall from 100 in the order given, so Id 1 is the strongest.
      return Object.assign(new HeroItemInfo(no), { Id: i + 1, Score: 100 - i, isMercenary: career < 0 ? 1 : 0 });
    });
    const { fighters, assist } = chooseAuto(heroes, places), at: Record<number, number> = {};
    // The places taken so far are read back from `at`, so each hero sees those placed before him.
    for (const hero of fighters) at[parsePos(hero, Object.keys(at).map(Number), fighters.length)] = hero.Id;
    return [at, assist?.Id];
  };
  // Six places: the five strongest fight and Id 6 helps. With five fighters the mage, Id 4, gets
  // no place behind; he takes 3, the first one free after the two of career 1.
  expect(deploy([3, 1, 4, 2, 1, 2], 6)).toEqual([{ 1: 2, 2: 5, 3: 4, 4: 3, 5: 1 }, 6]);
  // With three fighters the mage, Id 2, does go behind, to 3, and Id 1 follows at 4. There is no
  // sixth hero, hence no assist.
  expect(deploy([3, 2, 1], 5)).toEqual([{ 1: 3, 3: 2, 4: 1 }, undefined]);
  // Id 2 is passed over as the second borrowed hero, so Id 3 moves up to place 2.
  expect(deploy([-1, -1, 1], 5)).toEqual([{ 1: 1, 2: 3 }, undefined]);
});

test('one key fills the team, a drag to the sixth place makes an assist, and the server keeps all of it', async () => {
  const game = await play(seven);
  // Opens the sixth place, which the fill and the drag below both need.
  Object.defineProperty(AssistFightModel.ins(), 'isUnlocked', { value: true, configurable: true });
  const editor = await fieldOf(game);
  expect(placesOf(editor)).toEqual({ 1: 2, 2: 3, 3: 1, 4: 4, 5: 5 });
  game.tap('btnUp');
  const filled = placesOf(editor), { field } = editor.ui;
  // The same hero number stands only once: the stronger one.
  expect(Object.keys(filled)).toEqual(['1', '2', '3', '4', '5', '6']);
  // Id 1 is missing because Id 7 has the same hero number.
  expect(Object.values(filled).sort()).toEqual([2, 3, 4, 5, 6, 7]);
  const [from, to] = [1, 6].map((pos) => field.toStage(field.pointOf(pos).x, field.pointOf(pos).y - 20));
  touches.down(0, from!.x, from!.y);
  touches.move(0, to!.x, to!.y);
  touches.up(0, to!.x, to!.y);
  // A drop on an occupied place exchanges the two heroes.
  const changed = { ...filled, 1: filled[6], 6: filled[1] };
  expect(placesOf(editor)).toEqual(changed);
  game.tap('btnSave');
  await game.settle();
  // splice(0) also empties the list of messages.
  expect([game.sent(204)[0].assist_id, game.told.splice(0)]).toEqual([filled[1], ['保存布阵成功']]);
  Vclose('ArraySystemView');
  expect(placesOf(await fieldOf(game))).toEqual(changed);
});

test('what the server refuses is not kept', async () => {
  const game = await play(seven), editor = await fieldOf(game), before = placesOf(editor);
  editor.removeById(1);
  // From here on the server refuses message 204, the one that saves a line-up.
  game.world.player.visit!.troubles.set(204, 'no');
  game.tap('btnSave');
  await game.settle();
  expect(game.told).toEqual(['服务器繁忙，请稍后重试']);
  Vclose('ArraySystemView');
  expect(placesOf(await fieldOf(game))).toEqual(before);
});

test('a team that the server has not told is not saved', async () => {
  const game = await play(seven);
  // Without the answer to 209 the editor's children stay untouchable, so the tap on the save
  // button sends nothing.
  game.world.player.visit!.troubles.set(209, 'no');
  await game.open('ArraySystemView');
  game.tap('btnSave');
  await game.settle();
  expect([game.sent(204), game.told.length]).toEqual([[], 1]);
});

test('heroes who grow beside the open editor, and those who go for them, do so there too', async () => {
  // The editor stays open while the heroes change, so what follows tests the update in place, not
  // a new load.
  const game = await play(seven), { player, world } = game.world, editor = await fieldOf(game);
  game.tap('btnUp');
  const power = Number(game.text('labFight'));
  world.change(() => {
    // Heroes 6 and 7 leave the player, so 2, 3 and 4 remain in the team and the list falls from
    // seven rows to five.
    letGo(player, [heroById(player, 6), heroById(player, 7)]);
    heroById(player, 3).Grade = 60;
    tellGrowth(player, heroById(player, 3));
  });
  await game.settle();
  const listed = game.part('listHero').rows.items.map(({ Id, Grade }: HeroItemInfo) => [Id, Grade]);
  expect([Object.values(placesOf(editor)).sort(), listed]).toEqual([[2, 3, 4], expect.arrayContaining([[3, 60]])]);
  // The power must have been counted again, since two fighters are gone and hero 3 has grown.
  expect([listed.length, Number(game.text('labFight')) === power]).toEqual([5, false]);
  game.tap('btnSave');
  await game.settle();
  expect(game.told).toEqual(['保存布阵成功']);
});
