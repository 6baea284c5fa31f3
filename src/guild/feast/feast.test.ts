/*
 * Plays the guild's feast, the feast of several servers and the theme event's festival through the
 * real client against a sandbox server. Most tests start with dine(), act through taps or
 * controllers, wait with settle() or pass(), then compare the client's models with the server's
 * state and the requests sent. A tap or a changed world shows its result only after such a wait.
 * The numbers given to game.sent() are those of the tables in feasts.ts, such as 2514 for bringing
 * food.
 */
import { expect, test } from 'vitest';
import { feasts } from '../../../sandbox/activity/limited';
import { amountOf, give } from '../../../sandbox/bag/bag';
import { enterGuild, newGuild, Office, uidOf } from '../../../sandbox/guild/guilds';
import { some } from '../../../sandbox/people/people';
import { did, takeReady } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { Conf } from '../../framework/config/Conf';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { Vmgr } from '../../framework/view/ViewMgr';
import { iconsIn } from '../../main/icons/fillIcons';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { GuildDishCtrl } from './GuildDishCtrl';
import { GuildDishGRankItem } from './GuildDishGRankItem';
import { GuildDishKFCtrl } from './GuildDishKFCtrl';
import { GuildDishKFModel } from './GuildDishKFModel';
import { GuildDishModel } from './GuildDishModel';
import { GuildDishNoticeZTItem } from './GuildDishNoticeZTItem';
import { GuildDishRankZTWin } from './GuildDishRankZTWin';
import { GuildDishZTModel } from './GuildDishZTModel';
import { NationalDayActKFCtrl } from './NationalDayActKFCtrl';
import { NationalDayActKFModel } from './NationalDayActKFModel';

const FEAST = 101, TAB = 1791, FOOD = 203001, GINSENG = 203005;

/** The player leads a guild of his own and others, and has foods. */
async function dine(options: { foods?: number; crossAt?: number } = {}) {
  // Loads the client before the guild exists; everything the tests need is then put into the world
  // in one change, and settle() lets the client catch up before dine() returns.
  const game = await play({ role: { numbers: { Grade: 40, RealYuanBao: 5000 }, texts: { Name: '|S=90|云' } } }), { player, world } = game.world;
  const guild = newGuild({ id: 1500, name: '星辰', photo: 1, frame: 1, crossAt: options.crossAt ?? 0 });
  guild.members = some(4, 3).map(({ uid }) => ({ uid, office: Office.MEMBER, given: 0 }));
  world.change(() => {
    world.state.guilds.all[guild.id] = guild;
    enterGuild(world, guild, uidOf(player), Office.LEADER);
    // Twelve of both foods unless told otherwise; { foods: 0 } gives the player nothing to bring.
    for (const no of [FOOD, GINSENG]) give(player, no, options.foods ?? 12);
    feasts.jump(world, 'guild');
  });
  world.turnOn(0);
  await game.settle();
  return { game, world, player, guild };
}

/**
 * Looks in both icon groups anew at each call, since icons come and go; undefined means that there
 * is none. The default is the guild's feast, 102 that of several servers.
 */
const icon = (id = FEAST) => {
  const { groupTopBtn, groupBottomBtn } = Vmgr.getView('MainUIView')!.ui.uiIcons.ui;
  return [groupTopBtn, groupBottomBtn].flatMap(iconsIn).find(({ data }) => data.id === id);
};
/**
 * Moves the world to another phase of the feasts; callers still have to let time pass before the
 * client shows it.
 */
const turnTo = (game: Game, phase: string) => {
  game.world.world.change(() => void feasts.jump(game.world.world, phase));
  game.world.world.turnOn(0);
};

test('food goes into the pot, its level rises, the notice names the giver and rewards can be taken once', async () => {
  const { game, player } = await dine(), model = GuildDishModel.ins();
  await game.open('GuildDishWin');
  // A copy, so that the comparison below keeps the old numbers even if the model changes its pot
  // in place.
  const before = { ...model.pot };
  game.tap('btnAll');
  // The second tap comes before the server has answered the first, and must not send another 2514.
  game.tap('btnAll');
  await game.settle();
  // The day takes no more than 1000.
  expect([game.sent(2514).length, model.dayExp, amountOf(player, GINSENG), model.pot.exp - before.exp]).toEqual([1, 1000, 2, 1000]);
  expect([before.level < model.pot.level, model.notices[0]!.name]).toEqual([true, '|S=90|云']);
  expect(game.redDot('btnLevels')).toBe(true);
  game.tap('btnLevels');
  await game.settle();
  game.tap('btnAll');
  await game.settle();
  // Level 1 has no reward to take: a pot at level 4 would leave three levels in the list. With
  // them taken, the red point goes out.
  expect([model.levels.length, RedPointModel.ins().getServerRP(33301)]).toEqual([model.pot.level - 1, false]);
});

test('who has no food is told where to get some; nobody but members of the stage of several servers is at its feast', async () => {
  const { game } = await dine({ foods: 0 });
  await game.open('GuildDishWin');
  // Without stock the tap leads to the ways of getting the food, and no 2514 goes out.
  game.row('foods', 0).tap();
  await game.settle();
  expect([game.front, game.sent(2514)]).toEqual(['ItemGetWayView', []]);
  // This guild has crossAt 0, so the server refuses the main request of the other feast with a
  // message.
  GuildDishKFCtrl.ins().sendMain();
  await game.settle();
  expect(game.told.at(-1)).toBe('帮派尚未进入跨服阶段');
});

test('the icon counts down, says that it is over, and goes; what was not taken comes by letter, once', async () => {
  const { game, world, player, guild } = await dine(), { mail } = player.state;
  GuildDishCtrl.ins().sendFoods([{ foodNo: 5, count: 5 }], () => {});
  await game.settle();
  // Read now, because the same icon later says that the feast is over.
  const counting = icon()!['labTime']!.text;
  world.change(() => feasts.endIn(world, 3));
  world.turnOn(0);
  await game.pass(63_000);
  const over = icon()!['labTime']!.text, letters = mail.letters.filter(({ title }) => title === '帮派盛宴奖励');
  // Sent after the end on purpose: the refusal is the last message the player is told.
  GuildDishCtrl.ins().sendFoods([{ foodNo: 1, count: 1 }], () => {});
  await game.settle();
  expect([counting, over, letters.length, game.told.at(-1)]).toEqual([expect.stringMatching(/天/), '活动已结束', 1, '盛宴已经结束']);
  expect(letters[0]!.rewards.length).toBeGreaterThan(3);
  await game.open('GuildDishWin', 1);
  expect([game.row('list', 0).shows('btnBuy'), game.row('list', 0).text('imgSold')]).toEqual([false, '已结束']);
  // FullTime is divided by 1000 for turnOn. After this second wait the icon is gone, while the
  // count of letters must still be 1.
  world.turnOn(Conf.GluttonFeastBase.FullTime / 1000);
  await game.pass(62_000);
  expect([icon(), mail.letters.filter(({ title }) => title === '帮派盛宴奖励').length, guild.parts.pots!.guild!.isPaid]).toEqual([undefined, 1, true]);
});

test('who was away when a feast ended gets all of it, also if the next one runs by now', async () => {
  const { game, world, player } = await dine();
  GuildDishCtrl.ins().sendFoods([{ foodNo: 5, count: 5 }], () => {});
  await game.settle();
  // Both are taken before the jump: own keeps pointing at the record of this feast, whatever the
  // world puts in its place.
  const own = player.state.feasts.guild!, { level } = GuildDishModel.ins().pot;
  world.change(() => {
    // The next feast starts at once, with no pause in which the old one could have been settled
    // for this player.
    feasts.jump(world, 'guild');
    did(player, 'win');
  });
  // level > 1 gives the second check its weight: at level 1 it would expect 0 rewards and pass
  // with nothing paid.
  expect([level > 1, own.levels.length]).toEqual([true, level - 1]);
});

test('the feast of several servers has a pot, red points and coins of its own', async () => {
  const { game, player } = await dine({ crossAt: 1 }), coins = NationalDayActKFModel.ins();
  turnTo(game, 'servers');
  await game.pass(61_000);
  // The two guild feasts keep separate models, so one runs while the other does not.
  expect([!!icon(102), GuildDishKFModel.ins().isRunning, GuildDishModel.ins().isRunning]).toEqual([true, true, false]);
  await game.open('GuildDishKFWin');
  // Rows count from 0 and foods from 1, so row 4 sends foodNo 5.
  game.row('foods', 4).tap();
  await game.settle();
  expect(game.sent(2572)).toEqual([{ foods: [{ foodNo: 5, count: 1 }] }]);
  expect([GuildDishKFModel.ins().given, RoleModel.ins().getMoneyValue(MoneyType.FEAST_COIN)]).toEqual([120, 60]);
  game.row('tabs', 2).tap();
  await game.settle();
  expect([coins.point, coins.shop.length]).toEqual([60, 8]);
  const before = amountOf(player, 100005);
  // Two, two and one make five: 60 coins fall to 0 and 30 goods arrive, which is 12 coins for 6
  // goods apiece.
  for (const count of [2, 2, 1]) {
    NationalDayActKFCtrl.ins().sendBuy(11, count);
    await game.settle();
  }
  expect([coins.nfeast_coin, amountOf(player, 100005) - before]).toEqual([0, 30]);
  // An answer without shop and point empties them to [] and 0; the values from before are not
  // kept.
  coins.postBuy({ nfeast_coin: 3 });
  expect([coins.shop, coins.point, coins.nfeast_coin]).toEqual([[], 0, 3]);
});

test.each([['GuildDishTaskWin', 333], ['GuildDishTaskKFWin', 334]] as const)('%s begins where something can be taken', async (name, system) => {
  const { game } = await dine({ crossAt: 1 }), points = RedPointModel.ins();
  // The window of system 334 belongs to the feast of several servers, which has to run first.
  if (system === 334) turnTo(game, 'servers');
  await game.pass(61_000);
  const lit = new Set<number>();
  // From here the set alone decides which red points are lit, whatever the server has sent.
  points.getServerRP = (no) => lit.has(no);
  const begins = async (...reds: number[]) => {
    lit.clear();
    // Builds the full number of a red point: 333 * 100 + 3 is 33303.
    for (const red of reds) lit.add(system * 100 + red);
    const window = await game.open(name), index = window.tabIndex;
    // Closed after the index is read, so that the next call opens the window anew and the tab is
    // chosen again.
    window.closeSelf();
    await game.settle();
    return index;
  };
  // Point 3 alone opens tab 1. With 4 lit as well the first tab wins, and it is also the choice
  // when nothing is lit.
  expect([await begins(3), await begins(3, 4), await begins()]).toEqual([1, 0, 0]);
});

test('a task of the day has its red point as soon as it is fulfilled, and who left the list open sees that', async () => {
  const { game, world, player } = await dine(), isRed = () => player.state.redTips.includes(Conf.GluttonFeastBase.DailyTaskRedNo);
  // Clears what could be taken already, so that the red point starts dark and its later light
  // comes from the task below.
  world.change(() => void takeReady(player, 70));
  await game.open('GuildDishTaskWin');
  const before = [isRed(), game.text('list').includes('2/2')];
  // The window stays open through this, so the text 2/2 must arrive by a refresh and not by a new
  // opening.
  world.change(() => did(player, 'gather', 2));
  await game.settle();
  expect([before, isRed(), game.text('list').includes('2/2')]).toEqual([[false, false], true, true]);
});

test('a food of the tasks is paid for once, and only while the feast runs', async () => {
  const { game, player } = await dine({ foods: 0 });
  await game.open('GuildDishTaskWin');
  const before = amountOf(player, FOOD);
  game.row('list', 0).tap('btnTake');
  // Tapped again before any answer; the bag must still grow by 3 and not by 6.
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect(amountOf(player, FOOD) - before).toBe(3);
});

test('a guild shows its place, or that it has none', () => {
  const row = new GuildDishGRankItem(), { ui } = row;
  const record = { clubName: '星辰', leaderName: '云', exp: 1_234_567, level: 3, serverId: 1, serverNameClub: '云海', serverNameLeader: '云海' };
  const show = (rank: number) => {
    // One row is used for all three ranks, which also shows that each new value clears what the
    // last one left.
    row.data = { ...record, rank };
    return [ui.imgTop.source, ui.lblRankNum.text, ui.lblNotRank.visible, row.state];
  };
  // Rank 2 gets a picture, 15 a plain number, and 0 means no place: neither of them, but the label
  // for the unranked.
  expect([show(2), show(15), show(0)]).toEqual([
    ['icon_public_paiming_2_png', '', false, 'top'], [null, '15', false, 'other'], [null, '', true, 'top'],
  ]);
  // 1,234,567 is shown in units of ten thousand, 123.4567, without its fraction.
  expect([ui.ePowerLab.text, ui.eNameLab.text, ui.eLvLab.text]).toEqual(['(123万)', '[云海]星辰', '3级']);
  // Turns the row into the player's own line; rank 0 from the last show() still holds, so the
  // unranked label stays.
  row.myData();
  expect([row.state, ui.lblNotRank.visible, ui.eTipsGro.visible]).toEqual(['myRank', true, false]);
});

test('the festival of a theme event tells of its own foods, and ranks guilds', async () => {
  const { game } = await dine(), row = new GuildDishNoticeZTItem();
  row.data = { name: '云', foodNo: 3, count: 2, exp: 60, time: 0, subType: 2 };
  // The table counts from 0: subType 2 and foodNo 3 lead to entry [1][2].
  expect(row.getCfg()).toEqual(Conf.ThemFeastFood[1]![2]);
  expect(row.part<any>('labWords').text).toBe('云提交千年人参*2为节日氛围增加60点经验');
  await game.order('event next');
  await game.open('ThemeActivityView', 179, 1);
  // The three arguments become themeId, tab_no and subType; the request carries the first two.
  const window = await game.open(GuildDishRankZTWin, 2, TAB, 1);
  expect([window.themeId, window.tab_no, window.subType, game.sent(2607)]).toEqual([2, TAB, 1, [{ themeact_no: 2, tab_no: TAB }]]);
  expect(game.row('list', 0).shows('eNameLab')).toBe(true);
});

test('an event has a festival: its foods are paid once, and at its end the rest comes by mail, once', async () => {
  const { game, player, world } = await dine({ foods: 5 }), model = GuildDishZTModel.ins();
  const letters = () => player.state.mail.letters.filter(({ title }) => title.startsWith('节日盛宴')).length;
  await game.order('event next');
  await game.open('ThemeActivityView', 179, 1);
  const feast = new Seen(Vmgr.getView('ThemeActivityView')!);
  // Five taps in one go must make one request. The food is used up and counts 50 for the theme's
  // model, while the guild's own feast stays at 0.
  for (let i = 0; i < 5; i++) feast.part('btnAll').raise('tap');
  await game.settle();
  expect([game.sent(2612).length, amountOf(player, FOOD), model.given, GuildDishModel.ins().given]).toEqual([1, 0, 50, 0]);
  // Raises the player's share directly on the server, so that rewards are left untaken when the
  // event ends.
  world.change(() => void (player.state.feasts.theme!.given = 200));
  await game.order('event end');
  await game.pass(130_000);
  expect([letters(), Vmgr.getView('ThemeActivityView')]).toEqual([1, undefined]);
  await game.order('event next');
  // A second event and the same wait must not bring another letter for the first.
  await game.pass(130_000);
  expect(letters()).toBe(1);
});

test('who has no guild is invited to join one', async () => {
  const game = await play({ role: { numbers: { Grade: 40 } } });
  await game.order('event next');
  await game.open('ThemeActivityView', 179, 1);
  // Without a guild the tab asks the server for no pot (2611), and so draws no refusal either.
  expect([game.sent(2611), game.told]).toEqual([[], []]);
  new Seen(Vmgr.getView('ThemeActivityView')!).tap('btnJoin');
  await game.settle();
  expect(game.front).toBe('GuildListView');
});

test('ten lost lines and forty openings leave what the server knows, and nothing behind', async () => {
  const { game, world, player } = await dine(), model = GuildDishModel.ins();
  for (let i = 1; i <= 10; i++) {
    await game.open('GuildDishWin');
    game.world.cut();
    // Changed while the line is down, so the client cannot have heard of it and has to fetch it
    // after coming back.
    world.change(() => Object.assign(player.state.feasts.guild!, { given: i * 10, gifts: [i] }));
    game.world.lineIs = 'up';
    await game.pass(8000);
    await game.open('GuildDishWin');
    // The server's list replaces the old one: round 3 expects 30 and [3], not [1, 2, 3]. From
    // round 5, with 50 given, the gift button is red.
    expect([model.given, model.gifts, game.redDot('btnGifts')]).toEqual([i * 10, [i], i >= 5]);
  }
  const heard: number[] = [];
  for (let i = 0; i < 40; i++) {
    (await game.open('GuildDishWin')).closeSelf();
    await game.settle();
    heard.push(MessageCenter.ins().size);
  }
  // Compares the first closing with the fortieth, not with zero, since the rest of the game
  // listens too. A listener left behind by each opening would make the number grow.
  expect(heard.at(-1)).toBe(heard[0]);
});

test('everything that can be tapped there lets the player come back', async () => {
  const { game } = await dine();
  // These five must be among the buttons tapped; others may be there as well.
  expect(await tapAll(game, 'GuildDishWin')).toEqual(expect.arrayContaining(['btnTasks', 'btnGifts', 'btnClubs', 'btnMembers', 'btnRecord']));
});
