/*
 * Shares heroes, battles and team battles through ShareHelper and the window it opens, then checks
 * the messages sent, the chat records and the notices. The first test covers what reaches the
 * chat, the second the refusals by level and guild, the third the wait between two shares in a
 * channel.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { RoleModel } from '../../role/RoleModel';
import { ChatModel } from '../chat/ChatModel';
import { Share, ShareHelper } from './ShareHelper';

const WORLD = 1;
/**
 * A player's name written in the signs of the chat markup, which would change the line if it were
 * not escaped.
 */
const TRICKY = '|C=0xff0000&T=x|';
const said = () => ChatModel.ins().getChatRecords(WORLD).filter(({ Uid }) => RoleModel.checkSelfUid(Uid)).map(({ Message }) => Message);
const record = { fid: '7_1_1', record: '' };

test('a hero and a battle are shared with the world; the name of the player stays text', async () => {
  // Level 40 is past the level from which such battles may be shared, so mayShare lets the second
  // share through.
  const game = await play({ role: { texts: { Name: TRICKY }, numbers: { Grade: 40 } }, fights: [record] });
  const [hero] = game.world.state.heroes.list;
  ShareHelper.open({ shareType: Share.HERO, shareData: hero });
  await game.settle();
  game.tap('btnWorld');
  await game.settle();
  ShareHelper.open({ shareType: Share.BATTLE, shareData: record.fid, fightType: 1 });
  await game.settle();
  game.tap('btnWorld');
  await game.settle();
  expect(game.sent(724)).toMatchObject([
    { hero_id: `${hero!.Id}`, chat_type: 1, share_type: 2 }, { hero_id: record.fid, chat_type: 2, share_type: 2, battle_type: 1 },
  ]);
  expect(said()).toHaveLength(2);
  // Behind each sign of the markup stands what makes it text.
  for (const line of said()) expect(line).toMatch(/^\|\u2060C=\u20600xff0000&\u2060T=\u2060x\|\u2060/);
  // Two things were shared, but only the battle counts towards the day's number.
  expect(game.world.state.role.numbers.BattleShareCnt).toBe(1);
});

test('the guild says that one is needed; a battle says from when on and how often', async () => {
  const game = await play({ role: { numbers: { Grade: 10 } } });
  ShareHelper.open({ shareType: Share.BATTLE, shareData: record.fid, fightType: 1 });
  // A hero has no level limit, so this window opens where the battle before it was refused; the
  // guild button then gives the second notice.
  ShareHelper.open({ shareType: Share.HERO, shareData: { Id: 1 } });
  await game.settle();
  game.tap('btnGuild');
  expect(game.told).toEqual(['达到15级后才能分享该战报', '加入帮派后才能分享']);
  expect(game.sent(724)).toEqual([]);
  // The edges of the ranges: 14 lies in none and gives 0, 15 to 39 give 3, and 40 begins the next
  // with 5.
  expect([14, 15, 39, 40].map((level) => ShareHelper.getShareCnt(level))).toEqual([0, 3, 3, 5]);
});

test('battles of teams wait for each other in a channel', async () => {
  const game = await play();
  const share = async () => {
    ShareHelper.open({ shareType: Share.TEAMS, shareData: ['1', '2'], lName: TRICKY, rName: '乙' });
    await game.settle();
  };
  await share();
  game.tap('btnWorld');
  await game.settle();
  expect(game.sent(70)[0].chat_msg).toContain('T=[|\u2060C=\u2060');
  await share();
  // Only the channel just used counts down; the guild can still be chosen.
  expect([game.text('btnWorld'), game.text('btnGuild')]).toEqual([expect.stringMatching(/^世 界\(\d+s\)$/), '帮 派']);
  await game.pass(31_000);
  expect(game.text('btnWorld')).toBe('世 界');
});
