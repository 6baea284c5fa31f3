import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { leave, tapAll } from '../../../../tests/kit/tapAll';
import { Conf } from '../../../framework/config/Conf';
import { BookPage } from '../../frame/heroPages';
import { HeroIllustrationStoryHelper as Walk } from '../../HeroIllustrationStoryHelper';
import { HeroIllustrationModel } from './HeroIllustrationModel';

const [SWORDSMAN, COOK, DRAGON] = [1001, 1018, 1023];
const grown = { role: { numbers: { Grade: 80 } }, campaign: { won: 40, last: 0, taken: [] } };

test('a tap in the handbook shows the hero as far as he can grow; the arrows walk through all whom it lists', async () => {
  const game = await play(grown);
  await game.open('HeroView');
  game.row('tabList', 1).tap();
  await game.settle();
  game.row('list', 0).row('list', 0).tap();
  await game.settle();
  const all = HeroIllustrationModel.ins().viewAllHero, [first = 0, second = 0] = all, { MaxRare, Camp } = Conf.HeroData[first]!;
  expect([game.front, game.text('labGrade')]).toEqual(['HeroIllustrationHeroMainView', `${Conf.HeroUpRare[MaxRare]![Camp]!.GradeMax}`]);
  const name = () => game.part('rareItem').ui.labName.text;
  const names = [name()];
  for (const way of ['leftBtn', 'rightBtn', 'rightBtn']) {
    game.tap(way);
    await game.settle();
    names.push(name());
  }
  expect(names).toEqual([first, all.at(-1)!, first, second].map((no) => Conf.HeroData[no]!.Name));
  game.tap('backBtn');
  await game.settle();
  expect([game.front, HeroIllustrationModel.ins().viewAllHero]).toEqual(['HeroView', all]);
});

test('what a hero has not got is not shown; his story and his skins lie behind tabs, and the walk of others stays theirs', async () => {
  const game = await play(grown);
  const others = Walk.tempAllHeros;
  await game.open('HeroIllustrationHeroMainView', COOK, true, false);
  expect(['btnPlay', 'btnSkill', 'exclusive', 'grpExclusive', 'rightBtn'].filter((part) => game.shows(part))).toEqual([]);
  await game.open('HeroIllustrationHeroMainView', DRAGON, false, false);
  expect([game.part('listTab').rows.items, game.shows('btnSkill')]).toEqual([[BookPage.hero], true]);
  await game.open('HeroIllustrationHeroMainView', SWORDSMAN, true, false);
  expect(['btnPlay', 'exclusive', 'grpExclusive'].every((part) => game.shows(part))).toBe(true);
  game.row('listTab', 0).tap();
  await game.settle();
  expect([game.part('listTab').selectedItem, game.text('lblValid')]).toEqual([BookPage.fashion, '永久']);
  game.row('listTab', 1).tap();
  await game.settle();
  game.tap('btnStory');
  await game.settle();
  expect([game.part('listTab').selectedItem, game.shows('comHistory')]).toEqual([BookPage.story, true]);
  game.tap('backBtn');
  await game.settle();
  expect([game.front, Walk.tempAllHeros]).toEqual(['AirShipView', others]);
});

test('his demonstration battle leads back to him; players say there what they think of him', async () => {
  const game = await play(grown);
  await game.open('HeroIllustrationHeroMainView', SWORDSMAN, true, false);
  game.tap('btnPlay');
  await game.pass(500);
  expect(game.front).toBe('RoleDemoFightView');
  await game.fight(60);
  await game.settle();
  expect([game.front, game.shows('btnPlay')]).toEqual(['HeroIllustrationHeroMainView', true]);
  game.tap('btnDiscuss');
  await game.settle();
  expect([game.front, game.text('labHero')]).toEqual(['HeroDiscussView', '青衣剑客']);
  await leave(game);
  expect(await tapAll(game, 'HeroIllustrationHeroMainView', SWORDSMAN, true, false)).toContain('btnStory');
});
