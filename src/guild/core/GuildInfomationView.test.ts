/*
 * Plays the guild window against a simulated world and checks both what the player sees and what
 * becomes of the guild. withGuild builds the same start for the tests: a guild of four with the
 * player in a given office. Tests then tap by part name, or change the world directly to stand for
 * what others do, and let the game settle before they look. Requests are counted by their message
 * numbers, the same ones that GuildCtrl sends.
 */
import { expect, test } from 'vitest';
import { enterGuild, guildAt, guildChanged, memberOf, newGuild, Office, uidOf } from '../../../sandbox/guild/guilds';
import { some } from '../../../sandbox/people/people';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { type TextInput, touches } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';

const ID = 1500;
/**
 * People already in a guild are left out, so they can be put into this one or apply to it.
 */
const people = some(60, 3).filter(({ guild }) => !guild);

/** The player holds that office in a guild of four, and looks at it. */
async function withGuild(office: number, more: object = {}) {
  const game = await play({ role: { numbers: { Grade: 40, RealYuanBao: 5000 } } }), { player, world } = game.world;
  // Whatever office the player holds, there is one leader: beside a leading player stand a vice,
  // an elite and a member, beside any other a leader, an elite and a member.
  const offices = [office === Office.LEADER ? Office.VICE : Office.LEADER, Office.ELITE, Office.MEMBER];
  // This uses people 0 to 2; the tests take their applicants from 3 onwards.
  const members = offices.map((one, i) => ({ uid: people[i]!.uid, office: one, given: 0 }));
  world.change(() => {
    // What a test passes in more is spread last and so overrides the values before it.
    const guild = (world.state.guilds.all[ID] = newGuild({ id: ID, name: '星辰', photo: 1, frame: 1, members, ...more }));
    enterGuild(world, guild, uidOf(player), office);
  });
  await game.open('GuildInfomationView');
  // Each tap settles before the next, so a later name may belong to a window or menu that an
  // earlier one opened.
  const tap = async (...names: string[]) => {
    for (const name of names) {
      game.tap(name);
      await game.settle();
    }
  };
  const manage = async (row: number, entry: string) => {
    game.row('listMember', row).tap('btnManage');
    await game.settle();
    await tap(entry);
  };
  // The guild is looked up at each call, so a test reads its state after the change and not a copy
  // from the start.
  return { game, world, player, tap, manage, guild: () => guildAt(world, ID)! };
}

/**
 * Presses the second button of the open confirmation. It throws if none is open, which makes a
 * missing question fail the test.
 */
const confirm = () => Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap', undefined);
const shown = ['btnGuildEmail', 'btnChangeName', 'btnChangeHead', 'btnNotice'];

test('an office shows what it allows, and its buttons go with the guild', async () => {
  const { game, guild, manage } = await withGuild(Office.LEADER);
  expect(shown.map((name) => game.shows(name))).toEqual([true, true, true, true]);
  expect([game.text('labName'), game.part('btnLog').x, game.shows('btnScope')]).toEqual(['星辰 (1级)', 64, false]);
  await manage(1, 'btnBoss');
  confirm();
  await game.settle();
  // Row 1 of the window is the first of the stored members. He was vice and now leads, while the
  // player, stored last, has become a plain member.
  expect(guild().members.map(({ office }) => office)).toEqual([Office.LEADER, Office.ELITE, Office.MEMBER, Office.MEMBER]);
  // The window was not opened again: the buttons have to vanish from the open one when the office
  // changes.
  expect([...shown, 'btnManage'].map((name) => game.shows(name))).toEqual([false, false, false, false, false]);
});

test('a menu acts once, and goes with the next touch or with its pane', async () => {
  const { game, guild, tap, manage } = await withGuild(Office.LEADER);
  await manage(1, 'btnMember');
  expect([guild().members[0]!.office, game.shows('btnKickOut')]).toEqual([Office.MEMBER, false]);
  await tap('btnSetting', 'labNotice');
  // A touch elsewhere closes the menu without acting, so the guild list, message 71, is not asked
  // for.
  expect([game.shows('btnFind'), game.sent(71)]).toEqual([false, []]);
  game.tap('btnSetting');
  await game.settle();
  Vclose('GuildInfomationView');
  await game.settle();
  // Touches the screen after the pane has gone with its menu open. A menu left behind could still
  // answer here with the guild list (71), the dissolving (87) or the admin window.
  touches.down(0, 560, 640);
  touches.up(0, 560, 640);
  await game.settle();
  expect([game.sent(71), game.sent(87), Vmgr.getView('GuildAdminView')]).toEqual([[], [], undefined]);
});

test('two presses on "accept" add one member, whom all see at once', async () => {
  const applicants = people.slice(3, 5).map(({ uid }) => ({ uid, at: 0 }));
  const { game, guild, tap } = await withGuild(Office.LEADER, { applicants });
  expect(game.redDot('btnSetting')).toBe(true);
  await tap('btnSetting', 'btnApply');
  game.row('list', 0).tap('btnAgree');
  // No settling between the two taps: the second comes before the window has dealt with the answer
  // to the first.
  game.row('list', 0).tap('btnAgree');
  await game.settle();
  // One request went out, and four members became five both in the world and in the player's
  // model.
  expect([game.sent(83).length, guild().members.length, GuildModel.ins().memberList.length]).toEqual([1, 5, 5]);
  await tap('btnIgnore');
  // The second applicant is turned down with the rest, so the guild stays at five and nobody is
  // left waiting.
  expect([guild().members.length, guild().applicants, game.told]).toEqual([5, [], []]);
  Vclose('GuildAuditView');
  await game.settle();
  expect([game.redDot('btnSetting'), game.text('labNum')]).toEqual([false, '5/20']);
});

test('who may not answer applications any more does not see them', async () => {
  const { game, guild, player, world, tap } = await withGuild(Office.VICE, { applicants: [{ uid: people[3]!.uid, at: 0 }] });
  await tap('btnSetting', 'btnApply');
  const before = game.front;
  // The office changes in the world, not through the player's own window, so the game has to learn
  // of it from the server's notice.
  world.change(() => {
    memberOf(guild(), uidOf(player))!.office = Office.MEMBER;
    guildChanged(world, guild());
  });
  await game.settle();
  // The list of applications closes by itself, and the player is shown no message about it.
  expect([before, game.front, game.told]).toEqual(['GuildAuditView', 'GuildInfomationView', []]);
});

test('a guild that is being disbanded can be kept, and who leaves one is told how long he waits', async () => {
  const { game, guild, tap } = await withGuild(Office.LEADER);
  await tap('btnSetting', 'btnDisband');
  expect(game.text('labText')).toBe(StringUtils.format(Lang.DISSOLVE_GUILD_TIPS, 2));
  confirm();
  await game.settle();
  // An endsAt above 0 means the guild is being disbanded; 0, as checked further down, means it
  // stays.
  expect(guild().endsAt).toBeGreaterThan(0);
  await tap('btnSetting');
  expect(game.part('btnDisband').label).toBe(Lang.GUILD_CANCEL_DISSOLVE);
  await tap('btnDisband');
  expect(guild().endsAt).toBe(0);
  // Starts a second game, this time as a plain member, for whom the same button leaves the guild
  // instead of disbanding it.
  const other = await withGuild(Office.MEMBER);
  other.world.change(() => (other.player.state.membership.joined = 2));
  // The changed membership does not reach the model by itself here, so guild info is asked for
  // before the menu is used.
  GuildCtrl.ins().sendGuildInfo();
  await other.game.settle();
  await other.tap('btnSetting', 'btnDisband');
  expect(other.game.text('labText')).toBe(StringUtils.format(Lang.QUIT_GUILD_TIPS, 24));
  confirm();
  await other.game.settle();
  expect([other.game.front, other.guild().members.length]).toEqual(['AirShipView', 3]);
});

test('who is put out of the guild while he looks at it stands in the city, and reads why', async () => {
  const { game, world, player, guild } = await withGuild(Office.MEMBER);
  await game.open('GuildView');
  await game.open('GuildInfomationView');
  const leader = world.player('leader');
  world.change(() => {
    Object.assign(leader.state.role.numbers, { Uid: 7, Grade: 40 });
    world.state.accounts[7] = 'leader';
    // The old leader steps down first, so that the guild does not have two when player 7 comes in
    // as leader.
    guild().members[0]!.office = Office.MEMBER;
    enterGuild(world, guild(), 7, Office.LEADER);
    // Runs the server's rule for message 80, the kick, in the leader's name. The player sends
    // nothing and learns of it from outside.
    world.rules.inside[80]!(leader, { uid: uidOf(player) });
  });
  await game.settle();
  expect([game.front, game.told, Vmgr.getView('GuildInfomationView')]).toEqual(['AirShipView', ['您已被移出帮派星辰'], undefined]);
});

test('a notice with a word that must not be read is released without it, and reads as typed', async () => {
  const { game, guild, tap } = await withGuild(Office.VICE);
  await tap('btnNotice');
  expect(game.part('input').text).toBe(guild().notice);
  game.part('input').text = '别赌博|S=90&T=x|';
  await tap('btnRelease');
  // The two barred characters become asterisks. The rest looks like text markup and must appear
  // letter by letter, not change the size or colour.
  expect([game.front, game.text('labNotice')]).toEqual(['GuildInfomationView', '别**|S=90&T=x|']);
});

test('nothing can be written into a notice that is not released with it', async () => {
  const { game, tap, guild } = await withGuild(Office.VICE, { notice: '' });
  await tap('btnNotice');
  // Typing goes through the field's own limit, so of 60 characters 50 stay. The field is read
  // before the release, to compare what the player saw with what the guild got.
  game.part<TextInput>('input').type('字'.repeat(60));
  const written = game.text('input');
  await tap('btnRelease');
  expect([written.length, guild().notice]).toEqual([50, written]);
});

test('who has the office but not the level is told so', async () => {
  const { game, world, tap } = await withGuild(Office.VICE), { ClubNameGrade, MailLimit } = Conf.ClubConfData;
  // One level below the need for a new name. The office still shows both buttons, so each tap has
  // to be answered with its own reason.
  RoleModel.ins().setAttrValue(RoleAttr.Grade, ClubNameGrade - 1);
  await tap('btnChangeName', 'btnGuildEmail');
  expect(game.told).toEqual([
    StringUtils.format(Lang.GUILD_CHANGE_TIPS, ClubNameGrade), StringUtils.format(Lang.GUILD_MAIL_OPEN_TIPS, MailLimit),
  ]);
  expect(world.state.guilds.all[ID]!.name).toBe('星辰');
});

test('a guild that plays with those of other servers says so before its name, and shows its group', async () => {
  const { game, tap } = await withGuild(Office.MEMBER, { crossAt: 1 });
  // The log button stands at 149 here and at 64 in a guild without the scope button, which makes
  // room for it.
  expect([game.text('labName'), game.part('btnLog').x]).toEqual(['[云海]星辰 (1级)', 149]);
  await tap('btnScope');
  expect([game.front, game.part('list').rows.length]).toEqual(['GuildScopeView', 8]);
});

test('whatever a leader taps leads back', async () => {
  const { game } = await withGuild(Office.LEADER);
  // Besides walking through the buttons, this makes sure that the walk reached the one named, so a
  // window with nothing to tap cannot pass.
  expect(await tapAll(game, 'GuildInfomationView')).toContain('btnChangeHead');
  expect(await tapAll(game, 'GuildDonateView')).toContain('btnGive');
});
