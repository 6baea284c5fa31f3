/*
 * Plays the star chapters through the real screens against a simulated game world, from the first
 * section to the opening of a chapter. `chaptersAt` sets up a player with given progress and opens
 * the main view, and `fightIt` goes from there through the line-up to the result. The tests then
 * compare three things: what is on the screen, what the model holds and what the world has stored.
 * Time is moved by hand, so the waits must be long enough for the windows and animations between
 * two steps.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import type { State } from '../../../sandbox/slice';
import { Vmgr } from '../../framework/view/ViewMgr';
import { JingJieTBModel } from './JingJieTBModel';

/**
 * Ids 1 to 12 give the hero numbers 1001 to 1012.
 */
const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 150, Rare: 6, LockType: 2, ShowItemRed: 1 });
/**
 * The first star is the victory, the others are the rules. So `won(3)` means three sections with 9
 * stars, and `won(6, [1, 0, 0])` six bare victories with 6.
 */
const won = (count: number, stars = [1, 1, 1]) => Array.from({ length: count }, () => ({ stars, fights: [] }));

/** Somebody who has come so far in the star chapters, with them on his screen. */
async function chaptersAt(chapters: Partial<State['chapters']>, Grade = 999): Promise<Game> {
  // The given progress is spread last and replaces whole fields: a `won` for chapter 1 leaves no
  // other chapter won.
  const game = await play({
    heroes: { list: Array.from({ length: 12 }, (_, i) => hero(i + 1)), lastId: 12 }, campaign: { won: 45, last: 0, taken: [1, 2, 3] },
    tower: { lv: { 5: 20 }, fights: {}, day: 0, swept: 0, bought: 0, guide: 2 },
    chapters: { won: {}, taken: {}, day: 0, swept: 0, ...chapters }, role: { numbers: { Grade } },
  });
  await game.open('JingJieTBMainView');
  return game;
}

/** Sets out from the chapter, and fights to the end. */
async function fightIt(game: Game) {
  game.tap('btnFight');
  await game.pass(1500);
  // The button leads to the line-up first, and the battle starts only from there.
  expect(game.front).toBe('JingJieArrayView');
  game.tap('fight');
  await game.pass(3000);
  const battle = await game.fight();
  await game.pass(3000);
  return battle;
}

test('a won section lights its stars, pays once, and leads to the next one in the same window', async () => {
  const game = await chaptersAt({});
  expect([game.text('labSection'), game.shows('btnLeft'), game.shows('btnRight')]).toEqual(['1-1节', false, false]);
  await fightIt(game);
  // The cash is noted after the first win, so the last check of this test speaks of the second win
  // alone.
  const view = Vmgr.getView('JingJieFightView'), { chapters, role } = game.world.state, cash = role.numbers['Cash'];
  // Only the victory star is compared, since the other two depend on how the battle went.
  expect([game.front, chapters.won[1]!.map(({ stars }) => stars[0]), view?.model.section]).toEqual(['JingJieFightResultWin', [1], 1]);
  await game.pass(3000);
  Vmgr.getView('JingJieFightResultWin')!['onFightContinue']();
  await game.pass(3000);
  // The same view object goes on with section 2, rather than a new window being opened.
  expect([game.front, Vmgr.getView('JingJieFightView') === view, game.sent(1290)]).toEqual(['JingJieFightView', true, [{ chapter: 1, section: 2 }]]);
  await game.fight();
  await game.pass(3000);
  await leave(game);
  await game.pass(1000);
  expect([game.front, JingJieTBModel.ins().passedIn(1), chapters.won[1]!.length]).toEqual(['JingJieTBMainView', 2, 2]);
  expect(role.numbers['Cash']).toBeGreaterThan(cash!);
});

test('the rules light up and go out while the battle runs, and the server comes to the same stars', async () => {
  const game = await chaptersAt({});
  game.tap('btnFight');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(3000);
  // The lights stand in the order victory, first rule, second rule.
  const view = Vmgr.getView('JingJieFightView')!, { battle } = view, lights = () => view['rules']['items'].map(({ data }) => data.isLight);
  const { _realTime } = battle;
  // At the start nothing is won yet, while both rules still hold.
  expect(lights()).toEqual([false, true, true]);
  // It stands still while its clock is put forward: the server knows nothing of that.
  battle.command({ do: 'pause' });
  // With 41,000 left on the clock the second rule no longer holds, and its light must go out.
  battle._realTime = battle.allTime - 41_000;
  await game.pass(16);
  expect(lights()).toEqual([false, true, false]);
  // The clock is put back before the fight goes on; otherwise this battle would end differently
  // from the one the server reckons.
  battle._realTime = _realTime;
  battle.command({ do: 'resume' });
  view.skipFight();
  await game.pass(2000);
  // The lights become ones and zeros, the form in which the world keeps stars.
  expect(game.world.state.chapters.won[1]).toMatchObject([{ stars: lights().map(Number) }]);
});

test('a win can be seen again', async () => {
  const game = await chaptersAt({ won: { 1: won(2) } });
  await fightIt(game);
  await leave(game);
  // Two sections were won beforehand, so the fight was in section 3, and its record is in row 0.
  await game.open('JingJieTBChapterView', 1, 3);
  game.row('list', 0).tap('btnPlay');
  await game.pass(2000);
  expect([game.front, game.told]).toEqual(['FightRecordView', []]);
});

test('the last section opens the next chapter: first its chests, then the news, then the chapter itself', async () => {
  // Five sections give 15 stars, and the chests at 6 and 12 are taken. Only the one at 18 is left,
  // and it needs all stars of the last section.
  const game = await chaptersAt({ won: { 1: won(5) }, taken: { 1: [6, 12] } }), { chapters } = game.world.state;
  expect([game.text('labSection'), game.shows('comTips')]).toEqual(['1-6节', true]);
  await fightIt(game);
  expect(chapters.won[1]!.length).toBe(6);
  // All its stars are earned, whatever the battle was like.
  Vmgr.getView('JingJieFightResultWin')!.fightResult!['jingjieResult'].stars = [1, 1];
  chapters.won[1]![5]!.stars = [1, 1, 1];
  await leave(game);
  await game.pass(2000);
  // The chest at 18 counts as taken while its window is still open, because opening it sends the
  // request.
  expect([game.front, JingJieTBModel.ins().isChapterLocked(2), chapters.taken[1]]).toEqual(['JingJieTBChapterReward', false, [6, 12, 18]]);
  expect(game.part('comRewardView').ui.imgTitle.source).toBe('img_js_jiesuan_huodejiangli_ysz_png');
  Vmgr.getView('JingJieTBChapterReward')!.closeSelf();
  await game.pass(1000);
  // The news comes only once the reward window is closed.
  expect([game.front, game.part('labChapter').text]).toEqual(['JingJieTBChapterNewOpen', 'd2z']);
  Vmgr.getView('JingJieTBChapterNewOpen')!.closeSelf();
  await game.pass(1000);
  // The view has moved to the first section of chapter 2, and the left arrow now leads back to
  // chapter 1.
  expect([game.front, game.text('labSection'), game.shows('btnLeft')]).toEqual(['JingJieTBMainView', '2-1节', true]);
});

test('a chest is taken once; a section with all stars has nothing more to win', async () => {
  // Nine stars are enough for the chest at 6 but not for the one at 12.
  const game = await chaptersAt({ won: { 1: won(3) } }), diamonds = game.world.state.role.numbers['RealYuanBao'] ?? 0;
  game.tap('box0');
  await game.settle();
  const { chapters, role } = game.world.state, after = role.numbers['RealYuanBao']!;
  expect([chapters.taken[1], after > diamonds, game.front]).toEqual([[6], true, 'RewardView']);
  await leave(game);
  game.tap('box0');
  await game.settle();
  // The second tap neither pays nor sends anything: there is still one request.
  expect([role.numbers['RealYuanBao'], game.sent(1053).length]).toEqual([after, 1]);
  await leave(game);
  JingJieTBModel.ins().chooseSection(2);
  await game.settle();
  // The mark for full stars takes the place of the rules, and the fight button is off.
  expect([game.shows('imgFull'), game.shows('listRule'), game.part('btnFight').enabled]).toEqual([true, false, false]);
});

test('early players are told what they still want', async () => {
  // All six sections are won with 6 stars of the 12 wanted, and grade 29 is one short of 30, so
  // the way to the right stays shut.
  const game = await chaptersAt({ won: { 1: won(6, [1, 0, 0]) } }, 29);
  // The `s` flag lets the dots run across line breaks, as the three lines may be joined by them.
  expect([game.shows('btnRight'), game.text('comTips')]).toEqual([false, expect.stringMatching(/6\/6.*6\/12.*30级/s)]);
  const other = await chaptersAt({});
  other.tap('btnSweep');
  await other.settle();
  // Without a win the sweep answers with a message instead of a reward.
  expect(other.told).toEqual(['获得三颗星后开启扫荡']);
});

test('a battle that ends behind other screens leads on from its small window', async () => {
  const game = await chaptersAt({ won: { 1: won(3) } });
  game.tap('btnFight');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(3000);
  const view = Vmgr.getView('JingJieFightView')!;
  // Sends the running battle to the background, so its result has to come up in the small window.
  view.cutOutFight(true);
  await game.fight(60);
  await game.pass(3000);
  expect([game.front, game.text('strengBtn')]).toEqual(['JingJieFightResultFloatPanel', '下一关']);
  game.tap('strengBtn');
  await game.pass(3000);
  // Three sections were won and the fourth has just been fought, so the button starts the fifth in
  // the same view.
  expect([game.sent(1290), Vmgr.getView('JingJieFightView') === view]).toEqual([[{ chapter: 1, section: 5 }], true]);
});

test('whatever a player taps here leads back', async () => {
  const game = await chaptersAt({ won: { 1: won(6), 2: won(2) } });
  await leave(game);
  // These four are the least that must have been tapped; more buttons may be among them.
  expect(await tapAll(game, 'JingJieTBMainView')).toEqual(expect.arrayContaining(['btnFight', 'btnSweep', 'btnRecord', 'btnChapter']));
});
