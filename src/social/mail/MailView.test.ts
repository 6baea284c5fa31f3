/*
 * Plays the mail from the server's side to the windows: letters are written into the sandbox
 * world, buttons are tapped, and the results are compared with both the server's state and the
 * client's. The helpers below read the server's cash and titles, while the red points come from
 * the client's model. Most tests start through withMail with an empty box and MailView open; the
 * others set up the world themselves.
 */
import { expect, test } from 'vitest';
import type { Reward } from '../../../sandbox/bag/rewards';
import { sendLetter } from '../../../sandbox/social/mail';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { DAY } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { ReadType } from './MailConst';
import { canTake, MailModel } from './MailModel';

const gold: Reward[] = [{ tagtype: 'cash', count: 500 }];

/**
 * The letter is written inside world.change, on the server's side, so a test must settle before it
 * looks at the client. Without a list of its own it holds 500 cash.
 */
const write = ({ world }: Game, title: string, rewards = gold) => world.world.change(() => sendLetter(world.player, title, '您好', rewards));
const cash = ({ world }: Game) => world.state.role.numbers.Cash!;
const titles = ({ world }: Game) => world.state.mail.letters.map(({ title }) => title);
/**
 * The tests below show the two apart: 101 goes out when the letter is opened, 102 when its rewards
 * are taken.
 */
const reds = () => [101, 102].map((no) => RedPointModel.ins().getServerRP(no));

async function withMail() {
  const game = await play({ mail: { last: 0, letters: [] } });
  await game.open('MailView');
  return game;
}

test('a letter arrives in the open window, is read, and brings what it holds once', async () => {
  const game = await withMail(), held = cash(game);
  // The client's clock is a little behind.
  GameSceneModel.ins().serverTime -= 2;
  write(game, '谢礼');
  await game.settle();
  // The clock set back by two seconds makes the letter's age negative, and MailItem raises it to
  // 1, which reads as one minute ago.
  expect([game.row('list', 0).text(), reds()]).toEqual(['谢礼 1分前 剩余30天', [true, true]]);
  game.row('list', 0).tap();
  await game.settle();
  expect([game.front, game.text('labText'), reds()]).toEqual(['MailDetailView', '您好', [false, true]]);
  game.tap('btnTake');
  await game.settle();
  expect([cash(game) - held, reds(), game.front]).toEqual([500, [false, false], 'RewardView']);
  await leave(game);
  expect([game.shows('btnTake'), game.shows('imgTaken')]).toEqual([true, true]);
  await leave(game);
  game.tap('btnDelete');
  await game.settle();
  expect(titles(game)).toEqual([]);
});

test('a line that breaks between the press and the answer pays once, and the window knows it afterwards', async () => {
  const game = await withMail(), held = cash(game);
  write(game, '谢礼');
  await game.settle();
  game.tap('btnTake');
  // The question arrives with this frame, and the answer would with the next.
  await passFrame(16);
  // The server has paid already, but the client still believes that the letter can be taken.
  expect([cash(game) - held, MailModel.ins().mails.some(canTake)]).toEqual([500, true]);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(3000);
  // MailView asks for the list again after the reconnect, and that alone corrects the client: 4032
  // was sent once and the cash did not grow a second time.
  expect([cash(game) - held, game.sent(4032).length, MailModel.ins().mails.some(canTake)]).toEqual([500, 1, false]);
});

test('"take all" and "delete read" leave what is not read; a full bag takes nothing', async () => {
  const game = await withMail(), { state } = game.world;
  for (const title of ['一', '二']) write(game, title);
  write(game, '三', []);
  // Fills the bag with 999 stacks, so the item in the fourth letter finds no room.
  game.world.world.change(() => (state.bag.items = Array.from({ length: 999 }, (_, i) => ({ Id: i + 1, ItemNo: 10001, Amount: 999 }))));
  write(game, '四', [{ tagtype: 'item', no: 10003, count: 1 }]);
  await game.settle();
  const held = cash(game);
  game.tap('btnTake');
  await game.settle();
  // The one item that does not fit holds back the cash of the other letters too. splice empties
  // the list of notices for what follows.
  expect([game.told.splice(0), cash(game), state.mail.letters.some(({ read }) => read === ReadType.ALR_READ)]).toEqual([['背包已满'], held, false]);
  game.world.world.change(() => (state.bag.items = []));
  game.tap('btnTake');
  await game.settle();
  await leave(game);
  game.tap('btnDelete');
  await game.settle();
  // Two letters of 500 make 1000. The third holds nothing and was never opened, so it is not read
  // and outlives the deletion.
  expect([cash(game) - held, titles(game)]).toEqual([1000, ['三']]);
});

test('a letter that runs out while it is open goes with a notice, and closes', async () => {
  const game = await withMail();
  write(game, '旧信');
  // The end is moved after the client was told of the letter, so the window is closed and opened
  // again before the letter is tapped.
  game.world.world.change(() => (game.world.state.mail.letters[0]!.until = game.world.world.now + 30));
  Vmgr.close('MailView');
  await game.open('MailView');
  game.row('list', 0).tap();
  await game.settle();
  expect(game.front).toBe('MailDetailView');
  // One second more than the 30 the letter has left, so that the check made each second has surely
  // met its end.
  await game.pass(31_000);
  expect([game.front, game.told]).toEqual(['MailView', ['邮件“旧信”已过期']]);
});

test('who was away finds his rewards for the dreamland in letters, once', async () => {
  const attempt = { boss: 1, difficulty: 5, hurt: 1e15, fid: '1' };
  const dreamland = { until: 1, day: 0, today: 0, fought: 1, taken: [], shown: 1, beaten: {}, attempts: [attempt] };
  const game = await play({ dreamland });
  expect([titles(game), reds()]).toEqual([['幻境试炼挑战奖励', '幻境试炼排行奖励'], [true, true]]);
  // A week later there are still two letters: the rewards are not sent again.
  game.world.world.turnOn(7 * DAY);
  expect(titles(game)).toHaveLength(2);
});

test('a hundred letters are kept: the oldest goes that holds nothing, and never a reward', async () => {
  const game = await play({ mail: { last: 0, letters: [] } });
  for (let i = 0; i < 101; i++) write(game, `${i}`, i === 5 ? [] : gold);
  // 101 letters are one too many, and number 5 goes, the only one without rewards. The oldest, 0,
  // stays at the end of the list, as the newest come first.
  expect([titles(game).length, titles(game).includes('5'), titles(game).at(-1)]).toEqual([100, false, '0']);
  write(game, '101');
  // Now each letter holds rewards, so none may go and the count passes a hundred.
  expect([titles(game).length, titles(game).at(-1)]).toEqual([101, '0']);
});

test('every way out of the mail leads back', async () => {
  const game = await play({ mail: { last: 0, letters: [] } });
  write(game, '谢礼');
  expect(await tapAll(game, 'MailView')).toEqual(expect.arrayContaining(['btnTake', 'MailItem']));
});
