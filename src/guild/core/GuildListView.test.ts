/*
 * Plays through looking for, joining and founding a guild against a sandbox world. Each test
 * starts its own game with chosen numbers, taps as a player would, and waits with settle before it
 * looks at the screen, the model or the messages sent. The texts in told are what the player was
 * shown.
 */
import { expect, test } from 'vitest';
import { guildChanged, guildOf } from '../../../sandbox/guild/guilds';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';

/**
 * Founding costs 200, as the first test shows with 5000 going down to 4800, so 150 is too little
 * and 5000 is plenty.
 */
const poor = { role: { numbers: { Grade: 40, RealYuanBao: 150 } } };
const rich = { role: { numbers: { Grade: 40, RealYuanBao: 5000 } } };

test('who has no guild founds one; a name that cannot be had is refused with words and costs nothing', async () => {
  const game = await play(rich), { player } = game.world, { numbers } = player.state.role;
  await game.open('GuildListView');
  game.tap('btnFound');
  await game.settle();
  const create = async (name: string) => {
    game.part('boxName').text = name;
    game.tap('btnCreate');
    await game.settle();
  };
  // One blank name, one that is taken and one with a forbidden word: each must give its own
  // refusal, in this order.
  for (const name of ['  ', '云海阁', '赌博']) await create(name);
  // splice(0) reads the messages and empties the list. The money is untouched and the window is
  // still in front, so another name can be tried.
  expect([game.told.splice(0), numbers.RealYuanBao, game.front]).toEqual([
    [Lang.GUILD_NAME_NOT_NULL, '该帮派名称已被使用', '帮派名称含有敏感字符'], 5000, 'GuildCreateView',
  ]);
  // Rows count from 0 and pictures from 1: row 3 gives photo 4, and row 1 below gives frame 2. The
  // second tap on the same row must not undo the choice.
  game.row('listHead', 3).tap();
  game.row('listHead', 3).tap();
  game.row('listBtm', 1).tap();
  await create('星辰');
  expect([numbers.RealYuanBao, guildOf(player)]).toMatchObject([4800, { name: '星辰', photo: 4, frame: 2 }]);
  expect([game.front, Vmgr.getView('GuildCreateView'), GuildModel.ins().myGuildInfo?.Name]).toEqual(['GuildHallView', undefined, '星辰']);
});

test('the price is red for who has too little, and the server decides', async () => {
  const game = await play(poor);
  AppVars.regionNo = 1;
  await game.open('GuildCreateView');
  expect([game.part('labPrice').colour, game.part('boxName').limit]).toEqual([ColorUtil.NEW_COMMON_RED, 12]);
  game.part('boxName').text = '星辰';
  game.tap('btnCreate');
  await game.settle();
  AppVars.regionNo = undefined;
  // One message 88 went out although the price was red, so the client does not hold the player
  // back; the refusal comes as an answer.
  expect([game.sent(88).length, game.told]).toEqual([1, ['货币不足']]);
});

test('a search finds a guild by its name, and its emblem shows who is in it', async () => {
  const game = await play(rich);
  await game.open('GuildListView');
  game.part('boxWord').text = '听潮';
  game.tap('btnSearch');
  await game.settle();
  expect(GuildModel.ins().guildList.map(({ Name }) => Name)).toEqual(['听潮会']);
  game.row('list', 0).tap('photo');
  await game.settle();
  expect([game.front, game.text('labName')]).toEqual(['GuildPageView', '听潮会  9级']);
  // Both taps fall before settle, thus before any answer. A single message 90 may go out, and the
  // button must end up disabled.
  game.tap('btnJoin');
  game.tap('btnJoin');
  await game.settle();
  expect([game.sent(90).length, game.part('btnJoin').label, game.part('btnJoin').enabled]).toEqual([1, Lang.GUILD_APPLIED, false]);
});

test('a member who looks at other guilds stays with them, whatever happens in his own', async () => {
  const game = await play({ role: { numbers: { Grade: 40, ClubId: 901 } } }), { player, world } = game.world;
  GuildCtrl.ins().sendGuildList();
  await game.settle();
  // A change in his guild reaches GuildModel while the list is open. He was a member before he
  // opened it, so he must not be taken to the hall as a newcomer would be.
  world.change(() => guildChanged(world, guildOf(player)!));
  await game.settle();
  expect([game.front, game.shows('btnBack')]).toEqual(['GuildListView', true]);
});

test('whatever a player taps among the guilds leads back', async () => {
  expect(await tapAll(await play(rich), 'GuildListView')).toContain('btnBack');
});
