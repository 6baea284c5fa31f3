/*
 * Plays through the window for heroes who are not the player's own: which hero comes first, how
 * the arrows walk, which pages there are and what can be tapped. One owner and three of his
 * heroes, with ranks and places set by hand, serve most cases. The last test walks a mixed list,
 * where the arrows have to change windows between trial heroes and own ones.
 */
import { expect, test } from 'vitest';
import type { hero } from '../../../../build/types/messages';
import { guestOf } from '../../../../sandbox/people/guest';
import { personOf, strongest } from '../../../../sandbox/people/people';
import { heroesOf } from '../../../../sandbox/people/shown';
import { type Game, play } from '../../../../tests/kit/play';
import { tapAll } from '../../../../tests/kit/tapAll';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { InformationModel } from '../../../social/information/InformationModel';
import { HeroPage } from '../../frame/heroPages';
import { HeroCtrl } from '../../HeroCtrl';
import { HeroModel } from '../../HeroModel';
import { HeroTrialModel } from '../../HeroTrialModel';
import { OthersHeroHelper } from './OthersHeroHelper';

const [owner] = strongest(50);
/**
 * Ranks 100, 101 and 0 lie on both sides of what the window shows: only the first gets a rank
 * label.
 */
const three = heroesOf(owner!).slice(0, 3).map((hero, i) => ({ ...hero, Rank: [100, 101, 0][i]!, Pos: [4, 6, 2][i]! })) as hero.HeroInfo[];
const names = three.map(({ HeroNo }) => HeroNo);

/**
 * Asks the model and not the window, because refreshView writes list and index there at each step.
 */
const shown = () => InformationModel.ins().currentHeroInfo!.HeroNo;
const show = async (game: Game, pos?: number) => {
  OthersHeroHelper.showAllHeroViewByPos(pos, three, owner!.photo, '|C=1&T=云中客|');
  await game.settle();
};

test('the hero at a place comes first, the arrows walk around, and each page shows what he wears', async () => {
  const game = await play();
  const first = [];
  // Places 4, 2 and 6 belong to heroes 0, 2 and 1. Nobody stands at 0, at 5 or at no place, and
  // these cases fix who comes first then: hero 1, hero 0 and hero 1.
  for (const pos of [4, 2, 0, 6, undefined, 5]) {
    await show(game, pos);
    first.push(names.indexOf(shown()));
    Vclose('OthersHeroFV');
  }
  expect(first).toEqual([0, 2, 1, 1, 1, 0]);

  await show(game, 4);
  // What a player calls himself stays as he wrote it.
  expect([game.text('labOwner'), game.text('labRank')]).toEqual(['|C=1&T=云中客|', '排名 100']);
  game.tap('rightBtn');
  await game.settle();
  expect([shown(), game.shows('labRank')]).toEqual([names[1], false]);
  // Two taps without a pause: from hero 1 to 0, and from there around the end to 2. The index has
  // to change at once for the second tap to count from the right hero.
  game.tap('leftBtn');
  game.tap('leftBtn');
  await game.settle();
  expect(shown()).toBe(names[2]);

  // Places are counted as filled when their item is visible, so an empty place would fail here.
  const list = () => [0, 1, 2, 3].map((i) => game.row('placeList', i).shows('item'));
  expect(list()).toEqual([true, true, true, true]);
  for (const page of [2, 3]) {
    game.row('listTab', page).tap();
    await game.settle();
    expect(list()).toEqual([true, true, true, true]);
  }
  game.row('placeList', 0).tap();
  await game.settle();
  // Nobody puts on or off what another player's hero wears.
  expect([game.front, Vmgr.getView('TipGodEquip')!.menuBtns]).toEqual(['TipGodEquip', null]);
});

test('a hero who was shown stands alone, and everything about him can be tapped', async () => {
  const game = await play();
  const { Id, HeroNo } = guestOf(personOf(owner!.uid));
  RoleCtrl.ins().reqHeroInfo(owner!.uid, Id, 1);
  await game.settle();
  // With a single hero there is nowhere to walk, so the arrows are hidden.
  expect([game.front, shown(), game.text('labOwner'), game.shows('leftBtn')]).toEqual(['OneOtherHeroView', HeroNo, owner!.name, false]);
  Vclose('OneOtherHeroView');
  const tapped = await tapAll(game, 'OthersHeroFV', { Heros: three, Name: 'A' }, 0);
  // Names only the parts that must be reachable; others may be tapped as well.
  expect(tapped).toEqual(expect.arrayContaining(['btnGuide', 'grpCamp', 'grpCareer', 'attrBtn', 'rightBtn']));
});

test('only who has a soul disk has a page for it', async () => {
  const pieces = [160014, 160015, 160016].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Pos: 1011 + i, Amount: 1, Streng: 3 }));
  // GodPlateGrade is what brings the page; the second hero comes without one, so that walking to
  // him has to take it away.
  const god = { ...three[0]!, HeroNo: 1001, Rare: 20, GodPlateGrade: 4, worn: pieces as hero.HeroInfo['worn'] };
  const game = await play();
  await game.open('OthersHeroFV', { Heros: [god, three[1]!], Name: 'A' });
  const pages = () => game.part('listTab').rows.items;
  expect(pages().at(-1)).toBe(HeroPage.soulDisk);
  game.row('listTab', pages().length - 1).tap();
  await game.settle();
  expect([game.shows('comSoul'), game.shows('heroAttr')]).toEqual([true, false]);
  // The page that was open does not exist for the next hero, so the window has to fall back to its
  // first page and show the attributes again.
  game.tap('rightBtn');
  await game.settle();
  expect([game.shows('comSoul'), game.shows('heroAttr'), pages().includes(HeroPage.soulDisk)]).toEqual([false, true, false]);
});

test('heroes on trial and own ones stand in one list, each in his own window', async () => {
  const game = await play({ heroTrial: { runs: true, taken: { heroNo: 1023, at: Date.UTC(2024, 4, 1, 4) / 1000 } } } as never);
  const tried = HeroTrialModel.ins().getHeros(), [own] = HeroModel.ins().heroes;
  // The own hero stands last, right after the trial hero with whom the window opens, so one step
  // to the right crosses from one kind to the other.
  const list: HeroItemInfo[] = [...tried, own!];
  HeroCtrl.ins().showFrameViewMaybeTrial(1, list[1]!, list);
  await game.settle();
  expect([game.front, game.shows('timeLeft'), game.shows('labOwner'), shown()]).toEqual(['TrialOthersHeroFV', true, false, 1012]);
  game.tap('rightBtn');
  await game.settle();
  // HeroFrameView takes its hero from HeroModel, so the step has to select him there too.
  expect([game.front, HeroModel.ins().currentHeroInfo]).toEqual(['HeroFrameView', own]);
  game.tap('leftBtn');
  await game.settle();
  expect([game.front, shown()]).toEqual(['TrialOthersHeroFV', 1012]);
  game.tap('goBackBtn');
  await game.settle();
  expect(game.front).toBe('AirShipView');
});
