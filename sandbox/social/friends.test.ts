/*
 * Logs two accounts into one sandbox world and checks their friendships by the lists the server
 * keeps and the messages it pushes. Each batch of messages is followed by `pass(100)` before
 * anything is expected. Where a state would take many requests to reach, it is written into the
 * player directly.
 */
import { expect, test } from 'vitest';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { enter, makeLine, pass } from '../enter';
import type { Person } from '../people/Person';
import { some } from '../people/people';
import { numberOf } from '../role/role';
import { sandbox } from '../sandbox';

test('two players become friends, and are none any more as soon as one says so', async () => {
  const made = await sandbox({ state: {} }), { world } = made, one = enter(made);
  delete (MainSocket as { ins?: MainSocket }).ins;
  const two = enter({ account: 'other' }, makeLine(), '乙'), told: unknown[] = [];
  const [first, second] = world.online().map((player) => numberOf(player, 'Uid')) as [number, number];
  const lists = () => world.online().map(({ state }) => state.friends.list);
  two.listen(4009, ({ friend }) => void told.push(friend.uid), told);
  two.listen(4011, ({ uid }) => void told.push(uid), told);
  one.sendMsg(4001, { uids: [second] });
  pass(100);
  expect([told.splice(0), lists()]).toEqual([[first], [[], []]]);
  two.sendMsg(4003, { uid: first, is_agree: 1 });
  pass(100);
  expect(lists()).toEqual([[second], [first]]);
  one.sendMsg(4007, { uid: second });
  pass(100);
  expect([told.splice(0), lists()]).toEqual([[first], [[], []]]);
  // The first has blacklisted the second by 4007, so `asked` drops this request without a refusal
  // and nothing is left waiting.
  two.sendMsg(4001, { uids: [first] });
  pass(100);
  expect(world.online()[0]!.state.friends.asking).toEqual([]);
  // Who is on the blacklist of somebody who had asked him finds nothing to agree to.
  one.sendMsg(4008, { uid: second });
  one.sendMsg(4001, { uids: [second] });
  // Blacklisting also takes back the request just sent. The agreement that follows therefore
  // chooses nobody, and ends without a friendship.
  one.sendMsg(4007, { uid: second });
  two.sendMsg(4003, { uid: first, is_agree: 1 });
  pass(100);
  expect(lists()).toEqual([[], []]);
});

test('of all who ask at once those become friends who have room for one; the others keep asking', async () => {
  const made = await sandbox({ state: {} }), { world } = made, one = enter(made), refused: number[] = [];
  delete (MainSocket as { ins?: MainSocket }).ins;
  enter({ account: 'other' }, makeLine(), '乙');
  const [first, second] = world.online(), full = numberOf(second!, 'Uid'), [{ uid }] = some(1, 5) as [Person];
  second!.state.friends.list = some(50, 6).map((person) => person.uid);
  first!.state.friends.asking = [full, uid];
  // The first round befriends the made up person and leaves the full player asking, with no
  // refusal since one succeeded. The second round finds only the full one and so ends in 4012.
  for (let i = 0; i < 2; i++) {
    one.sendMsg(4003, { is_agree: 1 }, () => {}, (code) => refused.push(code));
    pass(100);
  }
  expect([first!.state.friends, refused]).toMatchObject([{ list: [uid], asking: [full] }, [4012]]);
});
