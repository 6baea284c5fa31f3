/*
 * Plays the guild rules through a whole sandbox: players ask by message number, and the tests look
 * at the answers, at what is pushed and at the state behind them. A refusal comes back as a bare
 * number, anything else as an object, so both can stand in one expected list. Every test has to
 * fill the shared `world` itself, mostly through `twoPlayers`, because it is closed after each
 * one. The clock is set anew before each test and moved on with `turnOn` or `pass` where a rule
 * waits for time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { resetEngine, time } from '../../src/engine';
import { dropAll } from '../../src/framework/event/Singleton';
import { come, pass } from '../enter';
import { numberOf } from '../role/role';
import { type Sandbox, sandbox } from '../sandbox';
import { guildAt, guildOf, guildOfRole, newGuild, Office, ofGuild } from './guilds';

declare module './guilds' {
  // Merged into the real `Parts`, so that `ofGuild('tested', …)` type-checks below.
  interface Parts {
    tested: { count: number };
  }
}

/** The channel that only members hear. */
const GUILD = 3;
/** The red points of what can be given for the guild, and of its shop. */
const REDS = [10602, 16018];
let world: Sandbox;

beforeEach(() => {
  resetEngine();
  dropAll();
  time.set(Date.UTC(2024, 4, 1, 4));
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
});
afterEach(() => world.world.close());

/** Somebody who plays, with what he is told of his guild. */
function enter(account: string, name: string) {
  // The listener is set after `come`, so `pushed` holds only what is told of the guild from then
  // on.
  const one = come(world, account, name), pushed: any[] = [];
  one.line.listen(908, ({ info }) => pushed.push(info), {});
  return { ...one, pushed };
}

const rich = { role: { numbers: { RealYuanBao: 5000, Grade: 40 } } };
const emblem = { photo_first: 1, photo_last: 1 };

async function twoPlayers() {
  world = await sandbox({ account: 'anna', state: rich });
  const anna = enter('anna', '安娜'), bert = enter('bert', '贝特');
  // The state handed to the sandbox is for anna's account; bert gets the same numbers by hand.
  Object.assign(bert.player.state.role.numbers, { RealYuanBao: 5000, Grade: 40 });
  return { anna, bert };
}

test('a guild costs diamonds, and nothing where its name cannot be had', async () => {
  const { anna, bert } = await twoPlayers(), found = (name: string) => anna.ask(88, { name, ...emblem });
  const held = numberOf(anna.player, 'RealYuanBao');
  // In order: blank, with a forbidden word, already taken, too long. None of them may cost
  // anything, which the next line checks.
  expect(['  ', '赌博之家', '云海阁', '这个名字实在是太长了'].map(found)).toEqual([4949, 4948, 4947, 4949]);
  expect([numberOf(anna.player, 'RealYuanBao'), numberOf(anna.player, 'ClubId')]).toEqual([held, 0]);
  const { clubId } = found('星辰');
  expect([numberOf(anna.player, 'RealYuanBao'), numberOf(anna.player, 'ClubId')]).toEqual([held - 200, clubId]);
  // Who is in a guild cannot found another, and a name is taken as soon as a player's guild bears
  // it.
  expect([found('月华'), bert.ask(88, { name: '星辰', ...emblem })]).toEqual([4941, 4947]);
});

test('who founds or joins a guild sees at once what waits for him there, and nothing of it when he has left', async () => {
  const { anna, bert } = await twoPlayers(), calls = ({ player }: typeof anna) => REDS.filter((no) => player.state.redTips.includes(no));
  for (const { player } of [anna, bert]) player.state.role.numbers.ClubCash = 5000;
  anna.ask(88, { name: '星辰', ...emblem });
  // `calls` filters into a new array each time, so these stay as they were at this moment,
  // whatever changes later.
  const seen = [calls(anna), calls(bert)];
  bert.ask(91);
  seen.push(calls(bert));
  bert.ask(82);
  expect([...seen, calls(bert)]).toEqual([REDS, [], REDS, []]);
});

test('who applies is taken in once, and what an office does not allow is refused', async () => {
  const { anna, bert } = await twoPlayers(), { clubId } = anna.ask(88, { name: '星辰', ...emblem });
  // A new guild begins with `JoinStyle.ASKING`, so bert only becomes an applicant and anna gets
  // the red point for it.
  expect(bert.ask(90, { clubId })).toBe(115);
  expect(anna.player.state.redTips).toContain(10601);
  // The first answer takes bert off the list of applicants, so the second finds nobody to take in.
  const answers = [anna.ask(83, { isApply: 1, uid: bert.uid }), anna.ask(83, { isApply: 1, uid: bert.uid })];
  expect([answers[0].list, answers[1]]).toEqual([undefined, 706]);
  expect(bert.ask(84).memberList.map(({ Uid, Office }: any) => [Uid, Office])).toEqual([[anna.uid, 0], [bert.uid, 2]]);
  expect([anna.player.state.redTips.includes(10601), bert.pushed.at(-1)]).toMatchObject([false, { Id: clubId, MemberNum: 2, Office: 2 }]);
  anna.ask(70, { chat_msg: '欢迎', channel: GUILD, is_check: 0 });
  expect([anna.heard, bert.heard]).toEqual([['欢迎'], ['欢迎']]);
  // Bert is a plain member here, and each of these needs a right that his office lacks.
  const forbidden = [
    [80, { uid: anna.uid }], [75, { uid: anna.uid, office: 2 }], [78, { notice: '我来了' }], [73, { joinStyle: 0, joinGrade: 1 }], [87, {}],
  ];
  expect(forbidden.map(([id, body]) => bert.ask(id, body as object))).toEqual([4946, 4946, 4946, 4946, 4946]);
  // Even the leader cannot throw himself out, nor somebody who is no member, nor leave while he
  // leads.
  expect([anna.ask(80, { uid: anna.uid }), anna.ask(80, { uid: 1 }), anna.ask(82)]).toEqual([4956, 4950, 4951]);
});

test('the leader hands over his guild, and both know it at once', async () => {
  const { anna, bert } = await twoPlayers(), { clubId } = anna.ask(88, { name: '星辰', ...emblem });
  bert.ask(90, { clubId });
  anna.ask(93);
  anna.ask(75, { uid: bert.uid, office: Office.LEADER });
  expect([anna.pushed.at(-1), bert.pushed.at(-1)]).toMatchObject([{ Office: 2, LeaderName: '贝特' }, { Office: 0 }]);
  // The rights have changed sides: anna may no longer appoint, and bert can throw her out, which
  // leaves him alone.
  expect([anna.ask(75, { uid: bert.uid, office: 2 }), bert.ask(80, { uid: anna.uid }).memberList.length]).toEqual([4946, 1]);
  // Without a guild, 86 answers with an empty object, while 84 goes through a refusal.
  expect([numberOf(anna.player, 'ClubId'), anna.ask(86), anna.ask(84)]).toEqual([0, {}, 123]);
});

test('the first guild is left for nothing, the second for a day; one that is disbanded ends later, if nobody thinks better of it', async () => {
  const { anna, bert } = await twoPlayers();
  const open = () => bert.ask(91).clubId > 0, leave = () => bert.ask(82).list.length > 5;
  // Leaving the second guild starts the wait, so the third attempt to join is refused with 4940.
  expect([open(), leave(), open(), leave(), bert.ask(91)]).toEqual([true, true, true, true, 4940]);
  const { clubId } = anna.ask(88, { name: '星辰', ...emblem });
  // Disbanding can be called off and begun again; the time counts from the last beginning.
  expect([anna.ask(87), anna.ask(76), anna.ask(87)].map((reply) => reply.isDissolve)).toEqual([1, 0, 1]);
  world.world.turnOn(7200);
  pass(100);
  expect([anna.ask(86), guildAt(world.world, clubId), anna.player.state.mail.letters.length]).toEqual([{}, undefined, 1]);
  // With the 7200 seconds from before, more than a day has now gone by since bert left.
  world.world.turnOn(86400);
  expect(open()).toBe(true);
});

test('the end of a guild is told once, also where a mate has asked for what is gone with it', async () => {
  const { anna, bert } = await twoPlayers(), { clubId } = anna.ask(88, { name: '星辰', ...emblem }), letters: string[] = [];
  bert.ask(90, { clubId });
  anna.ask(93);
  anna.line.listen(4034, ({ mail }) => void letters.push(mail.Title), {});
  // An `endsAt` that is not 0 and not after now makes the next look at the guilds end this one.
  world.world.change(() => (guildAt(world.world, clubId)!.endsAt = world.world.now));
  // Bert's first question ends the guild while it is being answered, and is refused all the same.
  // The second finds his `ClubId` already 0.
  expect([bert.ask(84), bert.ask(84)]).toEqual([123, 123]);
  pass(61_000, 500);
  // Exactly one letter: `endGuild` clears `endsAt` before the members leave, so looking at the
  // guilds meanwhile does not end it again.
  expect(letters).toEqual(['帮派已解散']);
});

test('guilds whom nobody plays decide after half a minute, and what a feature keeps of a guild is saved with it', async () => {
  const { anna } = await twoPlayers(), asking = anna.ask(71).list.find(({ joinStyle }: any) => joinStyle === 1);
  // The application is only noted at first; the search then shows the guild as one he has applied
  // to.
  expect([anna.ask(90, { clubId: asking.Id }), anna.ask(74, { value: asking.Name }).list[0].isApply]).toEqual([115, 1]);
  pass(31_000, 500);
  expect(numberOf(anna.player, 'ClubId')).toBe(asking.Id);
  const testedOf = ofGuild('tested', () => ({ count: 1 })), guild = guildOf(anna.player)!;
  world.world.change(() => testedOf(guild).count++);
  world.restart();
  // The part starts at 1 and was raised to 2. Had it not been saved, it would begin again at 1.
  // The guild is looked up anew, since `guild` is the object from before the restart.
  expect(testedOf(guildAt(world.world, asking.Id)!)).toEqual({ count: 2 });
});

test('a notice is covered where it must be and cut, and three letters a day reach all', async () => {
  const { anna, bert } = await twoPlayers(), { clubId } = anna.ask(88, { name: '星辰', ...emblem });
  bert.ask(90, { clubId });
  anna.ask(93);
  // The forbidden word becomes two asterisks, the markup between the bars stays whole, and the 99
  // characters after it are cut to between 30 and 45.
  expect(anna.ask(78, { notice: `一起赌博|S=90&T=x|${'长'.repeat(99)}` }).notice).toMatch(/^一起\*\*\|S=90&T=x\|长{30,45}$/);
  expect([bert.pushed.at(-1).Notice, anna.ask(85, { title: '集合', content: '今晚见' })]).toEqual([anna.pushed.at(-1).Notice, 4946]);
  // At grade 1 even the leader was refused with 4946 just now; at grade 2 the same letter gets as
  // far as the checks of its text.
  world.world.change(() => (guildAt(world.world, clubId)!.grade = 2));
  const write = (content: string, title = '集合') => anna.ask(85, { title, content });
  expect([write(' '), write('今晚见', '一二三四五六七'), write('长'.repeat(101))]).toEqual([4953, 4953, 4953]);
  // The three refused letters above have not used up the day: three good ones still go out, and
  // only the fourth is too many.
  expect([1, 2, 3, 4].map(() => write('今晚见'))).toEqual([{ response: 4957 }, { response: 4957 }, { response: 4957 }, 4952]);
  expect(bert.player.state.mail.letters).toHaveLength(3);
});

test('a donation is taken once a day, and the guild learns from it', async () => {
  const { anna } = await twoPlayers(), { clubId } = anna.ask(88, { name: '星辰', ...emblem }), guild = guildAt(world.world, clubId)!;
  anna.player.state.role.numbers.Cash = 60_000;
  // The second gift of the day is refused, and so is a kind that does not exist, with another
  // number.
  expect([anna.ask(77, { dType: 1 }), anna.ask(77, { dType: 1 }), anna.ask(77, { dType: 9 })]).toEqual([{ given: [1] }, 4954, 213]);
  // The gift of 20 counts both for the guild and for the member, and takes 50,000 of his 60,000
  // `Cash`.
  expect([guild.exp, guild.members[0]!.given, numberOf(anna.player, 'TheForce'), numberOf(anna.player, 'Cash')]).toEqual([20, 20, 50, 10_000]);
  world.world.change(() => (guild.exp = 290));
  anna.ask(77, { dType: 2 });
  // 290 and the new gift exceed what grade 1 needs; the 30 left over are kept towards the next
  // grade, and the player's own `ClubGrade` follows.
  expect([guild.grade, guild.exp, numberOf(anna.player, 'ClubGrade')]).toEqual([2, 30, 2]);
});

test('the accounts called "guild" are in one guild, whoever comes first', async () => {
  world = await sandbox({ account: 'guild2' });
  // `guild2` enters before `guild`, yet the leader checked below has to be the role of `guild`.
  const second = enter('guild2', ''), first = enter('guild', '');
  const guild = guildOf(first.player)!;
  expect([guildOf(second.player), guild.applicants.length, guildOfRole(world.world, second.uid)]).toEqual([guild, 2, guild]);
  expect(guild.members.filter(({ office }) => office === Office.LEADER)).toEqual([expect.objectContaining({ uid: first.uid })]);
  expect(first.ask(2565).list).toHaveLength(8);
  expect(newGuild({ id: 1, name: '', photo: 1, frame: 1 }).members).toEqual([]);
});
