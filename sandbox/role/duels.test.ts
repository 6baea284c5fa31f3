/*
 * Plays friendly fights between two players, and checks that an answer leads to a fight just while
 * the one who asked still waits for it.
 */
import { expect, test } from 'vitest';
import { come } from '../enter';
import { sandbox } from '../sandbox';

const [AGREES, KEEPS_NOTHING] = [1, 2];

test('only who still waits for a friendly fight is led into one', async () => {
  const world = await sandbox(), one = come(world, 'anna', '安娜'), other = come(world, 'bert', '贝特'), heard: string[] = [];
  for (const [id, what] of [[1179, 'fight'], [1187, 'no']] as const) one.line.listen(id, () => void heard.push(what), heard);
  const ask = () => one.ask(1177, { uid: other.uid, server_id: 1, is_again: 0 });
  const agree = () => other.ask(1176, { uid: one.uid, is_agree: AGREES, is_save: KEEPS_NOTHING });
  // Nobody has asked yet, so this answer must start nothing.
  agree();
  ask();
  one.ask(1186, { uid: other.uid });
  agree();
  expect(heard).toEqual([]);
  ask();
  agree();
  // The first answer has used up the wait; a second one must not bring another fight.
  agree();
  expect(heard).toEqual(['fight']);
  other.ask(4007, { uid: one.uid });
  expect(ask()).toBe(242);
});
