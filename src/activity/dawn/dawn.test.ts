/*
 * Plays the dream of dawn through a running game: each test enters the activity afresh, taps or
 * sends as a player would, lets the game settle and then compares what is on show with what the
 * models hold. The helpers at the top read the state of DawnUnrealModel, and `enter` brings every
 * test to the same starting view. What is learnt is copied into plain lists of numbers before an
 * action, so that the comparison afterwards isn't made against objects that may have changed.
 */
import { expect, test } from 'vitest';
import { strongest } from '../../../sandbox/people/people';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { isAtHome, leave, tapAll } from '../../../tests/kit/tapAll';
import { Conf } from '../../framework/config/Conf';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { MagicCanonModel } from '../../hero/ascension/canon/MagicCanonModel';
import { ItemKind } from '../../records/itemKinds';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatModel } from '../../social/chat/ChatModel';
import { followLink } from '../../social/chat/links';
import { InformationModel } from '../../social/information/InformationModel';
import { DawnUnrealCtrl } from './DawnUnrealCtrl';
import { DawnUnrealModel } from './DawnUnrealModel';

const dream = () => DawnUnrealModel.ins();
/**
 * Throws when no hero is open, since closing the hero's window sets curHeroData to null.
 */
const shown = () => dream().curHeroData!.HeroNo;
/**
 * The numbers of what a hero has learnt, in the order that wornOf gives; the tests compare by
 * position in this list.
 */
const learnt = (hero: number) => dream().heroDataMap[hero]!.wornOf(ItemKind.POTENTIAL).map(({ ItemNo }) => ItemNo);

/**
 * The order for the event goes first, then whatever lies over home is left one by one, and only
 * then is the activity opened, so that it lies on top.
 */
async function enter(): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 999 } } });
  await game.order('event next');
  while (!isAtHome()) await leave(game);
  await game.open('ThemeActivityView', 159);
  return game;
}

/**
 * Reaches a row inside a row: the outer index picks the team, `inner` names the list in it and
 * `place` the hero.
 */
const at = (game: Game, name: string, index: number, inner: string, place: number) => game.row(name, index).row(inner, place);

test('the arrows walk around both teams; a canon hides them, and only where things can be changed do they come back', async () => {
  const game = await enter(), all = Object.values(dream().heroDataMap);
  at(game, 'list', 0, 'list', 0).tap();
  await game.settle();
  const first = shown();
  game.tap('btnLeft');
  await game.settle();
  const last = shown();
  game.tap('btnRight');
  await game.settle();
  // A step left and a step right must end at the hero it began with, and the step left must really
  // have gone to another one.
  expect([last === first, shown()]).toEqual([false, first]);
  game.row('listTab', 1).tap();
  await game.settle();
  game.row('list', 2).tap();
  // The page is raised only when the fade of 300 is over, so 400 are let pass before looking.
  await game.pass(400);
  expect([game.shows('btnLeft'), game.shows('grpSkill'), game.text('labName')]).toEqual([false, true, expect.stringMatching(/./)]);
  game.tap('btnCanonBack');
  await game.settle();
  expect([game.shows('btnLeft'), game.shows('grpSkill')]).toEqual([true, false]);
  await leave(game);
  // Leaving the window must also clear the hero in the model, not just take the view away.
  expect(dream().curHeroData).toBe(null);
  // Opened without its second argument, the window takes canAdjust as false, so the arrows are
  // hidden from the start.
  Vopen('DUHeroMainView', all[0]!);
  await game.settle();
  MagicCanonModel.ins().postShowMagicCanon(1);
  await game.pass(400);
  // A post without a place closes the canon; this must not bring out arrows that were hidden
  // before it opened.
  MagicCanonModel.ins().postShowMagicCanon();
  expect(game.shows('btnLeft')).toBe(false);
});

test('a hero of the dream learns something else at the place that was tapped, and never the same twice', async () => {
  const game = await enter();
  at(game, 'list', 0, 'list', 0).tap();
  await game.settle();
  // The list is taken before the change, as the expected result is built from it.
  const { Id } = dream().curHeroData!, before = learnt(Id);
  game.row('listTab', 2).tap();
  await game.settle();
  // Row 2 is the third place, which is why only index 2 differs in the expected list further down.
  game.row('list', 2).tap();
  await game.settle();
  expect([game.front, game.shows('btnGetWay')]).toEqual(['DUPotentialSelectView', false]);
  const offered = game.part('list').rows.items.map(({ ItemNo }: { ItemNo: number }) => ItemNo);
  // Nothing the hero has already learnt may be on offer, at whatever place he learnt it.
  expect(offered.filter((no: number) => before.includes(no))).toEqual([]);
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  expect(game.front).toBe('DUHeroMainView');
  expect(learnt(Id)).toEqual(before.map((no, i) => (i === 2 ? offered[0] : no)));
  // The list wouldn't offer this item again, so the request goes straight through the controller;
  // it must be turned down with exactly one message.
  DawnUnrealCtrl.ins().sendEquipRune(Id, 601, offered[0]);
  await game.settle();
  expect(game.told).toEqual(['这位英雄已经学会了这门神通']);
});

test('the line drops with the answer to a change: the dream shows it when the player comes back', async () => {
  const game = await enter(), hero = dream().heroesOf(0)[0]!, [first = 0] = learnt(hero.Id);
  // What stands at the first place before the change; 0 stands in if nothing is learnt there.
  dream().curHeroData = hero;
  const { ItemNo } = dream().getRuneList()[0]!;
  // Holds back the answer to 4761, which leaves time to cut the line after the request has gone
  // out and before the answer is in.
  await game.order('late 3000 4761');
  DawnUnrealCtrl.ins().sendEquipRune(hero.Id, 601, ItemNo);
  // Cutting before the request is counted as sent would test a lost request instead of a lost
  // answer.
  await until(() => game.sent(4761).length);
  game.world.cut();
  await game.pass(1000);
  game.world.lineIs = 'up';
  await game.pass(6000);
  while (!isAtHome()) await leave(game);
  // The answer never came, so the model still holds the old item although the change was made.
  expect(learnt(hero.Id)[0]).toBe(first);
  await game.open('ThemeActivityView', 159);
  // Opening the activity again brings the new item, and the count of 1 shows that the change
  // wasn't sent a second time.
  expect([learnt(hero.Id)[0], game.sent(4761).length]).toEqual([ItemNo, 1]);
});

test('the skill of a rank comes and goes with the hero', async () => {
  const game = await enter(), heroes = Object.values(dream().heroDataMap);
  const has = heroes.find(({ config }) => config!.RareSkillGroup)!, lacks = heroes.find(({ config }) => !config!.RareSkillGroup)!;
  // Going from a hero with such a skill to one without and back again checks both that it is
  // hidden and that it returns.
  for (const hero of [has, lacks, has]) {
    Vopen('DUHeroMainView', hero);
    await game.settle();
    expect(game.shows('rareSkill')).toBe(!!Conf.HeroSkillDes[hero.config!.RareSkillGroup ?? 0]);
  }
});

test('a team takes other magic wares, and the other one keeps its own', async () => {
  const game = await enter(), wares = (team: number) => dream().slotsOf(team).map(({ magic }) => magic?.Id);
  // The other team's wares are noted first; they must come out of the change untouched.
  const other = wares(1), [, second] = wares(0);
  game.row('list', 0).tap('magics');
  await game.settle();
  expect(game.front).toBe('DUMagicWareBattleAdjustView');
  // Finds the row of the ware that team 0 wears in its second slot. A tap on it takes it off, so
  // that slot ends up undefined.
  const own = dream().wares.findIndex(({ Id }) => Id === second);
  game.row('list', own).tap();
  await game.settle();
  expect([wares(0)[1], wares(1)]).toEqual([undefined, other]);
});

test('all that shows a hero of the dream can be tapped, and so can what is recommended for him', async () => {
  const game = await enter(), hero = dream().heroesOf(0).find(({ HeroNo }) => HeroNo === 1010);
  await leave(game);
  // The hero is passed with true and a list holding only his own id, so the arrows are on show but
  // lead back to him.
  expect(await tapAll(game, 'DUHeroMainView', hero!, true, [hero!.Id])).toEqual(expect.arrayContaining(['btnGuide', 'rareSkill']));
  await game.open('DUHeroMainView', hero!);
  game.tap('btnGuide');
  await game.settle();
  // One number for each kind of recommendation, in the order of the rows: skills, potentials,
  // divine weapons, canon skills and holy pieces. The 2 is the limit that the view of the weapons
  // sets.
  expect([0, 1, 2, 3, 4].map((i) => game.row('list', i).part('list').rows.length)).toEqual([4, 3, 2, 4, 4]);
  expect(Vmgr.getTop()!.name).toBe('DUHeroGuideWin');
});

test('what somebody has shared in the chat shows his team', async () => {
  const game = await enter(), [somebody] = strongest(1), [, second] = [0, 1].map((team) => dream().heroesOf(team));
  DawnUnrealCtrl.ins().sendLookShare(2, somebody!.uid, 1);
  await game.settle();
  expect([game.front, game.text('labOwner')]).toEqual(['OthersHeroFV', somebody!.name]);
  // The expected hero is taken from the player's own second team, so this holds as long as the
  // dream lends both players the same one.
  expect(InformationModel.ins().currentHeroInfo!.HeroNo).toBe(second![0]!.HeroNo);
});

test('a team of the dream is shared in a chat, where its link shows it', async () => {
  const game = await enter(), [first] = dream().heroesOf(1);
  game.row('list', 1).tap('btnShare');
  await game.settle();
  game.tap('btnWorld');
  await game.settle();
  // Takes the newest message of the world channel and cuts out its link: all that follows `&H=` up
  // to the next `|`, or an empty text if there is none.
  const said = ChatModel.ins().getChatRecords(ChatType.WORLD).at(-1)!, [, link = ''] = /&H=([^|]+)/.exec(said.Message ?? '') ?? [];
  followLink(link, said);
  await game.settle();
  expect([game.front, InformationModel.ins().currentHeroInfo!.HeroNo]).toEqual(['OthersHeroFV', first!.HeroNo]);
});
