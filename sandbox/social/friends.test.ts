import { expect, test } from 'vitest';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { enter, makeLine, pass } from '../enter';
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
  two.sendMsg(4001, { uids: [first] });
  pass(100);
  expect(world.online()[0]!.state.friends.asking).toEqual([]);
  // Who is on the blacklist of somebody who had asked him finds nothing to agree to.
  one.sendMsg(4008, { uid: second });
  one.sendMsg(4001, { uids: [second] });
  one.sendMsg(4007, { uid: second });
  two.sendMsg(4003, { uid: first, is_agree: 1 });
  pass(100);
  expect(lists()).toEqual([[], []]);
});
