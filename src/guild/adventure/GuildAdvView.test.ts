/*
 * Plays the adventure through its real screens against a simulated server, from walking and
 * fighting to the shop and the end of the season. A test gets its game from member; besides puts
 * the party next to an element, and meet goes on into the battle with it. What the client has sent
 * and told is then compared with the state that the server holds, after settle or pass has given
 * messages and movements their time.
 */
import { expect, test } from 'vitest';
import { tables } from '../../../sandbox/data';
import { areNear, isGround, rowOf } from '../../../sandbox/guild/adventure/island';
import { adventureOf, season, standing } from '../../../sandbox/guild/adventure/season';
import { enterGuild, newGuild, Office, uidOf } from '../../../sandbox/guild/guilds';
import { numberOf } from '../../../sandbox/role/role';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { watched, watchOut } from '../../../tests/kit/watchOut';
import { frames, type Label, stage } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { StageUtils } from '../../framework/view/StageUtils';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { CommonIconsHelp } from '../../main/icons/CommonIconsHelp';
import { GuildAdvCtrl } from './GuildAdvCtrl';
import { ElementType } from './GuildAdvHelp';
import type { GuildAdvMap } from './GuildAdvMap';
import { GuildAdvModel } from './GuildAdvModel';

const ICON = 103;
const RESULT = 'GuildAdvFightResultView';

/** A member of a guild while the adventure runs, whose heroes are stronger than all that waits there. */
async function member() {
  const game = await play({ role: { numbers: { Grade: 60, RiskPebble: 500 } } }), { player, world } = game.world;
  world.change(() => {
    const guild = (world.state.guilds.all[1500] = newGuild({ id: 1500, name: '星辰', photo: 1, frame: 1, members: [] }));
    enterGuild(world, guild, uidOf(player), Office.LEADER);
    season.jump(world, 'walk');
    world.turnOn(0);
    adventureOf(player);
    for (const hero of player.state.heroes.list) hero.Grade = 120;
  });
  await game.settle();
  // Drops what was told during the start, so that the tests see only the messages they cause.
  game.told.length = 0;
  return game;
}

/**
 * This is the server's live record, so tests can change it behind the client's back; whoever needs
 * an earlier state must copy the values first.
 */
const own = ({ world: { player } }: Game) => adventureOf(player);
/**
 * Looked up on each call, because some tests close the view and open it again, which would leave a
 * stored map out of date.
 */
const map = () => (Vmgr.getView('GuildAdvView') as unknown as { map: GuildAdvMap }).map;
const first = (game: Game, type: number) => standing(own(game)).find((one) => rowOf(one).Type === type)!;

/** The map, with the party beside the first one of that type. */
async function besides(game: Game, type: number) {
  const there = first(game, type);
  await game.order(`island ${type}`);
  await game.open('GuildAdvView');
  return there;
}

async function meet(game: Game, type: number) {
  const there = await besides(game, type);
  // The row comes first, so y stands before x. From the neighbouring cell the way is empty, and
  // the map meets the element at once without asking for a walk.
  map().movePoint(there.y, there.x);
  await game.settle();
  expect(game.front).toBe('GuildAdvMonsterView');
  // This tap closes the monster's window; the tap on fight below belongs to what opens after it.
  game.tap('btnFight');
  await game.settle();
  game.tap('fight');
  await game.settle();
  return there;
}

/** The lines of a result, and the colours that its words have. */
function lines(game: Game) {
  const group = game.part('rewardGroup') as unknown as { ui: { lines: { count: number; at(i: number): Label } } }, { lines: all } = group.ui;
  return Array.from({ length: all.count }, (_, i) => all.at(i).runs.map(({ text, colour }) => [text, colour] as const));
}

test('the party walks around what stands in its way, a point for each step, and no further than it can', async () => {
  // The spread keeps the starting place and points, which the walk changes in the live record.
  const game = await member(), begun = { ...own(game) };
  expect(CommonIconsHelp.checkIsOpen(CommonIconsHelp.getCnf(ICON)!)).toBe(true);
  await game.open('GuildAdvView');
  map().movePoint(7, 4);
  // Comes before the first walk is over, so the map drops it; that is why a single 4181 is
  // expected below.
  map().movePoint(7, 4);
  await game.pass(9000);
  const [{ way }] = game.sent(4181) as [{ way: { pos_x: number; pos_y: number }[] }], now = own(game);
  const spots = way.map(({ pos_x: x, pos_y: y }) => ({ x, y }));
  // Each spot must be ground and next to the one before it; the first has none before it and is
  // measured from the starting place.
  expect(spots.every((spot, i) => isGround(spot) && areNear(spot, spots[i - 1] ?? begun))).toBe(true);
  expect([game.sent(4181).length, now.points < begun.points, now.x !== begun.x]).toEqual([1, true, true]);
  map().movePoint(0, 0);
  game.world.world.change(() => void (own(game).points = 1));
  // Brings the single point to the client, whose own check then refuses the way back before
  // anything is sent.
  GuildAdvCtrl.ins().sendMap();
  await game.settle();
  map().movePoint(begun.y, begun.x);
  expect(game.told.slice(-2)).toEqual(['那里过不去', expect.stringMatching(/^行动力不足，还差\d+点$/)]);
});

test('where the party is not where the map shows it, it goes on from where it is', async () => {
  const game = await member(), { x, y } = own(game);
  await game.open('GuildAdvView');
  // The client isn't told of this move. Its first way still starts from the old place and is
  // turned down with one message; the second starts from 4, 7 and arrives. So two ways are sent
  // and one message is told.
  game.world.world.change(() => Object.assign(own(game), { x: 4, y: 7 }));
  for (let i = 0; i < 2; i++) {
    map().movePoint(y, x + 1);
    await game.pass(9000);
  }
  expect([game.told.length, game.sent(4181).length, own(game)]).toMatchObject([1, 2, { x: x + 1, y }]);
});

test('a win over a monster raises the coins of each hour, in green, and the map shows it', async () => {
  const game = await member(), { id } = await meet(game, ElementType.MONSTER);
  await watchOut(game, RESULT);
  // The 2 is the output before the win and +1 the gain, which gives the out_pebble of 3 checked
  // further down. A colour of undefined means that the run sets none of its own.
  expect([game.front, lines(game)]).toEqual([RESULT, [
    [['新春福币产出：', undefined], ['2', 0xfff9ec], ['    +1', 0x55e52d], ['/小时', undefined]], [['每消耗1点行动力，均可获得探索奖励', undefined]],
  ]]);
  Vclose(RESULT);
  await game.settle();
  // Looked up by id, since others of the same type may still stand on the map.
  const isThere = standing(own(game)).some((one) => one.id === id);
  expect([game.front, GuildAdvModel.ins().mapViewInfo!.out_pebble, isThere]).toEqual(['GuildAdvView', 3, false]);
});

test('of the boss only the damage is told; it stays with him', async () => {
  const game = await member();
  await meet(game, ElementType.BOSS);
  await watchOut(game, RESULT);
  const { hurt, points } = own(game);
  expect(hurt).toBeGreaterThan(0);
  // A single line is expected, so a report of coins beside the damage would fail here too.
  expect([points, lines(game)]).toEqual([10, [[['本次造成伤害：', 0xfff9ec], [`${hurt}`, 0xfff9d9]]]]);
});

test('a tower falls after two battles with the same heroes, and pays once', async () => {
  const game = await member();
  await meet(game, ElementType.TOWER);
  // Gathers the id of each battle; two different ones show that a second battle really followed,
  // and not the first one again.
  const fids = new Set([watched()!.fid]);
  await watchOut(game, RESULT);
  fids.add(watched()!.fid);
  expect([game.front, fids.size, lines(game)[0]!.map(([text]) => text).join('')]).toEqual([RESULT, 2, '新春福币产出：2    +1/小时']);
  // The output goes from 2 to 3, not to 4, although two battles were won.
  expect([own(game).out, numberOf(game.world.player, 'TheForce')]).toEqual([3, 20]);
});

test('who goes before the end of a battle gets what it has brought when he comes back, once', async () => {
  const game = await member();
  await meet(game, ElementType.MONSTER);
  // Leaves the battle before its result has been shown, so the reward has to come through
  // sendFightResult.
  Vclose(watched()!);
  await game.settle();
  // Two requests without a wait between them, and a third after the answers: a reward for each
  // would raise the output to 5 instead of 3.
  for (let i = 0; i < 2; i++) GuildAdvCtrl.ins().sendFightResult();
  await game.settle();
  GuildAdvCtrl.ins().sendFightResult();
  await game.settle();
  expect([own(game).out, numberOf(game.world.player, 'TheForce'), own(game).fights]).toEqual([3, 10, []]);
});

test.each([ElementType.MONSTER, ElementType.TOWER])('a win over type %i counts and pays once with a full bag too', async (type) => {
  const game = await member(), { bag } = game.world.state;
  // Every stack is filled up to OverLap, so nothing more of this item fits into any of them.
  const Amount = tables.ItemData[10041]!.OverLap, stacks = Array.from({ length: 500 }, (_, i) => ({ Id: i + 1, ItemNo: 10041, Amount }));
  game.world.world.change(() => (bag.items = stacks));
  // The force is read when the battle has already begun, so the difference below holds only what
  // comes after that: 10 for a monster, nothing for a tower.
  const { id } = await meet(game, type), before = numberOf(game.world.player, 'TheForce');
  Vclose(watched()!);
  for (let i = 0; i < 2; i++) GuildAdvCtrl.ins().sendFightResult();
  await game.settle();
  const isThere = standing(own(game)).some((one) => one.id === id), force = numberOf(game.world.player, 'TheForce') - before;
  // From 500 stacks to 501: the win adds exactly one entry, even though the bag was full.
  expect([isThere, force, bag.items.length]).toEqual([false, type === ElementType.MONSTER ? 10 : 0, 501]);
});

test('a hidden trap ends the way and takes points, a spring gives some; a chest and the coins are taken once', async () => {
  const game = await member(), trap = await besides(game, ElementType.TRAP);
  map().movePoint(trap.y, trap.x);
  await game.pass(3000);
  expect([own(game).points, game.told]).toEqual([11, ['触动了机关，行动力-3']]);
  // Closed so that besides can open the view afresh with the party at its new place.
  Vclose('GuildAdvView');
  const chest = await besides(game, ElementType.CHEST);
  map().movePoint(chest.y, chest.x);
  // Repeated without a wait; still only one 4183 may go out.
  map().movePoint(chest.y, chest.x);
  await game.settle();
  expect([game.sent(4183).length, standing(own(game)).some(({ id }) => id === chest.id)]).toEqual([1, false]);
  game.world.world.change(() => void (own(game).pile = 30));
  // The role starts with 500 and the pile holds 30, so taking it twice would end at 560 instead of
  // 530.
  for (let i = 0; i < 2; i++) GuildAdvCtrl.ins().sendTake();
  await game.settle();
  expect(numberOf(game.world.player, 'RiskPebble')).toBe(530);
  Vclose('GuildAdvView');
  const spring = await besides(game, ElementType.SPRING);
  map().movePoint(spring.y, spring.x);
  await game.settle();
  expect(game.told.at(-1)).toBe('饮下灵泉，行动力+5');
});

test('opened forty times it leaves nothing behind; after a lost line it is as the server says; with the season it closes', async () => {
  // Reaches into the model's private event lists to count listeners, which a view that doesn't
  // unhook itself would leave behind.
  const game = await member(), heard = () => [...GuildAdvModel.ins()['events']['lists'].values()].flat().length;
  const count = () => [...StageUtils.DisplayNums(stage), TimerMgr.ins().count, frames.load, heard()];
  const visit = async () => {
    await game.open('GuildAdvView');
    Vclose('GuildAdvView');
    await game.settle();
  };
  // The city is still arriving.
  for (let i = 0; i < 3; i++) await visit();
  // Three visits come before this count and 37 after it, forty in all. What is loaded once and
  // kept is in both counts, so any difference comes from the later visits.
  const before = count();
  for (let i = 0; i < 37; i++) await visit();
  expect(count()).toEqual(before);
  game.world.cut();
  // Changed while the line is cut, so the client can learn of the 7 points only after it has
  // connected again.
  game.world.world.change(() => void (own(game).points = 7));
  game.world.lineIs = 'up';
  await game.pass(8000);
  await game.open('GuildAdvView');
  expect(game.text('labPoints')).toBe('7/48');
  // The season runs out while the view is open; afterwards the view must be gone and the icon
  // shut.
  game.world.world.change(() => season.endIn(game.world.world, 5));
  GuildAdvCtrl.ins().sendMap();
  await game.pass(70_000);
  expect([game.front, CommonIconsHelp.checkIsOpen(CommonIconsHelp.getCnf(ICON)!)]).toEqual(['AirShipView', false]);
});

test('everything can be tapped, and what is sold is paid once', async () => {
  const game = await member();
  expect(await tapAll(game, 'GuildAdvView')).toContain('btnShop');
  expect(await tapAll(game, 'GuildAdvShopView')).toContain('btnBuy');
  const before = numberOf(game.world.player, 'RiskPebble');
  for (let i = 0; i < 2; i++) GuildAdvCtrl.ins().sendBuy(4, 2);
  // Both orders above ask for two pieces, but bought stays at 2 and 90 is paid, not 180. This
  // further order for nine is answered with the message that it is sold out.
  GuildAdvCtrl.ins().sendBuy(4, 9);
  await game.settle();
  expect([before - numberOf(game.world.player, 'RiskPebble'), own(game).bought, game.told.at(-1)]).toEqual([90, { 4: 2 }, '已售罄']);
});
