/*
 * Tests how the guild's data on the client follows the simulated server: joining, offices,
 * leaving, a lost line and news of other servers. withGuild places the player in a guild directly
 * in the server's state, then asks for info and members, so that GuildModel is filled before a
 * test begins. Most tests change the world, let the game settle, and compare the model, the window
 * in front and the messages told.
 */
import { expect, test } from 'vitest';
import { allGuilds, enterGuild, guildAt, leaveGuild, newGuild, Office, uidOf } from '../../../sandbox/guild/guilds';
import { showRedTip } from '../../../sandbox/main/redTips';
import { some } from '../../../sandbox/people/people';
import { play } from '../../../tests/kit/play';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatModel } from '../../social/chat/ChatModel';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';
import { GuildScopeHelper } from './GuildScopeHelper';
import { mayDo } from './office';

const ID = 1500;
/**
 * Those who already have a guild are left out, so that each of these can be put into the test's
 * guild without being in two.
 */
const people = some(60, 3).filter(({ guild }) => !guild);

/** The player is in a guild, in that office; others lead it where he does not. */
async function withGuild(office: number) {
  const game = await play({ role: { numbers: { Grade: 40, RealYuanBao: 5000 } } }), { player, world } = game.world;
  // The guild has exactly one leader: the other person leads unless the player does.
  const members = [{ uid: people[0]!.uid, office: office === Office.LEADER ? Office.MEMBER : Office.LEADER, given: 0 }];
  world.change(() => {
    const guild = (world.state.guilds.all[ID] = newGuild({ id: ID, name: '星辰', photo: 1, frame: 1, members }));
    enterGuild(world, guild, uidOf(player), office);
  });
  const ctrl = GuildCtrl.ins();
  ctrl.sendGuildInfo();
  ctrl.sendMemberList();
  await game.settle();
  return { game, ctrl, model: GuildModel.ins(), world, player, guild: () => guildAt(world, ID)! };
}

const inGuild = () => !!RoleModel.ins().getAttrValue(RoleAttr.ClubId);

test('each answer reaches the one who asked, and a refusal leaves everything as it was', async () => {
  const game = await play(), ctrl = GuildCtrl.ins(), model = GuildModel.ins(), heard: string[] = [];
  // Both events are written down in the order in which they come, so a missing, doubled or swapped
  // answer shows.
  for (const event of ['GET_GUILD_INFO_BACK', 'GUILD_LIST_CHANGE']) model.onEv(event, () => void heard.push(event), heard);
  ctrl.sendGuildInfo();
  ctrl.sendRefreshGuild();
  ctrl.sendMemberList();
  await game.settle();
  // The info answer is announced even though there is no guild, the list still arrives, and the
  // three requests together bring a single message.
  expect([heard, model.myGuildInfo, model.guildList.length > 5, game.told]).toEqual([
    ['GET_GUILD_INFO_BACK', 'GUILD_LIST_CHANGE'], undefined, true, ['您尚未加入帮派'],
  ]);
  expect(game.front).toBe('AirShipView');
});

test('an application is filed: the list says so, and nothing else is told', async () => {
  const game = await play({ role: { numbers: { Grade: 40 } } }), ctrl = GuildCtrl.ins(), model = GuildModel.ins();
  ctrl.sendRefreshGuild();
  await game.settle();
  // Join style 1 takes members by application, so the request must wait and cannot lead straight
  // in.
  const { Id } = model.guildList.find(({ joinStyle }) => joinStyle === 1)!;
  ctrl.sendApplyJoin(Id);
  await game.settle();
  expect([model.guildList.find((guild) => guild.Id === Id)!.isApply, game.sent(86).length, game.told]).toEqual([1, 1, []]);
  // The application is accepted within these 31 seconds, and the client learns of it without
  // asking anything here.
  await game.pass(31_000);
  expect([inGuild(), model.myGuildInfo?.Id]).toEqual([true, Id]);
});

test('who asks a guild that he has found in a ranking sees that he has asked', async () => {
  const game = await play({ role: { numbers: { Grade: 40 } } });
  GuildCtrl.ins().sendGuildDetail(allGuilds(game.world.world).find(({ joinStyle }) => joinStyle === 1)!.id);
  await game.settle();
  game.tap('btnJoin');
  await game.settle();
  // The button itself must show the application and be disabled, so that he cannot ask twice.
  expect([game.text('btnJoin'), game.part('btnJoin').enabled]).toEqual([Lang.GUILD_APPLIED, false]);
});

test('an office comes and goes on the screen as the server says', async () => {
  const { ctrl, game, model, guild } = await withGuild(Office.LEADER), other = people[0]!.uid;
  // A leader may give offices but may not leave; the guild has two members, himself and the other.
  expect([mayDo('IsOffice'), mayDo('IsExit'), model.memberList.length]).toEqual([true, false, 2]);
  ctrl.sendAppoint(other, Office.LEADER);
  // The same appointment is made twice before any answer can come; only one request 75 may go out.
  ctrl.sendAppoint(other, Office.LEADER);
  await game.settle();
  expect([game.sent(75).length, mayDo('IsOffice'), model.myOffice, model.myGuildInfo!.LeaderName]).toEqual([1, false, 2, people[0]!.name]);
  // He has just handed over the lead, so the server must refuse, and both members remain.
  ctrl.sendKickOut(other);
  await game.settle();
  expect([guild().members.length, game.told]).toEqual([2, ['您的职位没有此权限']]);
});

// Each row names a window and what it is opened with; the second one needs the argument 1.
test.each<[WindowName, ...args: unknown[]]>([['GuildNoticeView'], ['RenameShowTipsWin', 1]])(
  '%s closes for who loses the office that it needs', async (window, ...args) => {
    const { ctrl, game } = await withGuild(Office.LEADER);
    await game.open(window, ...(args as []));
    // Making somebody else leader takes the office from the player himself, while the window is
    // open.
    ctrl.sendAppoint(people[0]!.uid, Office.LEADER);
    await game.settle();
    expect(game.front).toBe('AirShipView');
  },
);

test('who is no member any more stands in the city, and nothing of the guild is left', async () => {
  const { game, model, world, player, guild } = await withGuild(Office.MEMBER), chat = ChatModel.ins();
  // A red tip and a chat record are put there first, so that their absence at the end proves that
  // they were cleared.
  world.change(() => showRedTip(player, 10602, true));
  chat.setChatRecords(ChatType.GUILD, [{ Message: '大家好' }] as never);
  GuildCtrl.ins().sendGuildDetail(ID);
  await game.settle();
  expect(game.front).toBe('GuildPageView');
  // This second opening is not awaited yet when he leaves the guild. A window that finishes
  // loading afterwards must not appear for somebody without a guild.
  const opening = Vmgr.ready('GuildPageView', { info: {} } as never);
  world.change(() => leaveGuild(world, guild(), uidOf(player)));
  await opening;
  await game.settle();
  expect([game.front, model.myGuildInfo, model.memberList, chat.getChatRecords(ChatType.GUILD)]).toEqual(['AirShipView', undefined, [], []]);
  expect([Vmgr.getView('GuildPageView'), RedPointModel.ins().getServerRP(10602)]).toEqual([undefined, false]);
});

test('after a lost line office and members are what the server says', async () => {
  const { game, model, world, player, guild } = await withGuild(Office.LEADER);
  for (let i = 0; i < 3; i++) {
    game.world.cut();
    // Each round adds one person while the line is down, starting with people[1], since people[0]
    // is already a member. With two at the start, the rounds must show 3, 4 and 5.
    world.change(() => void (guild().members.push({ uid: people[1 + i]!.uid, office: Office.MEMBER, given: 0 })));
    game.world.lineIs = 'up';
    await game.pass(8000);
    // The list and the count in the guild info are checked separately, because they are asked for
    // separately.
    expect([model.memberList.length, model.myGuildInfo!.MemberNum]).toEqual([3 + i, 3 + i]);
  }
  game.world.cut();
  // This time the player himself is put out while the line is down, so only the reconnect can tell
  // him.
  world.change(() => leaveGuild(world, guild(), uidOf(player)));
  game.world.lineIs = 'up';
  await game.pass(8000);
  expect([inGuild(), model.myGuildInfo, game.front]).toEqual([false, undefined, 'AirShipView']);
});

test('what is announced of other servers is news until eighteen hours after it has begun', async () => {
  // Both functions are taken off the helper and called on their own, so they must work without its
  // this.
  const { game, model } = await withGuild(Office.MEMBER), now = game.world.world.now, { getServerName, getKey } = GuildScopeHelper;
  expect([getServerName('云海'), GuildScopeHelper.checkGuildScopeActIsOpen(), model.checkGuildAdvanceIsOpen()]).toEqual(['', false, false]);
  // Eighteen hours are 64,800 seconds. Begun 64,000 seconds ago, it is still news for 800 more;
  // with 64,900 below, it is over by 100.
  model.clubCrossAdvanceInfo({ type: 1, open_time: now - 64_000, left_time: 0 });
  expect([GuildScopeHelper.checkGuildScopeActIsOpen(), model.checkGuildAdvanceIsOpen()]).toEqual([true, true]);
  // What is announced has type 1, so asking for type 2 must say no.
  expect(model.checkGuildAdvanceIsOpen(2)).toBe(false);
  model.clubCrossAdvanceInfo({ type: 1, open_time: now - 64_900, left_time: 0 });
  expect(GuildScopeHelper.checkGuildScopeActIsOpen()).toBe(false);
  model.enterCrossGuild({ type: 2, time: now });
  // Once the guild has entered, server names are put in brackets, an empty name stays empty
  // without them, and the announcement is no longer news.
  expect([getServerName('云海'), getServerName(''), GuildScopeHelper.checkGuildScopeActIsOpen()]).toEqual(['[云海]', '', false]);
  // The key ends with the player's uid, so two players do not share what is stored under it.
  expect(getKey('GUILD_SCOPE_PUSH')).toBe(`GUILD_SCOPE_PUSH_2024_4_1_${RoleModel.ins().getAttrValue(RoleAttr.Uid)}`);
});

