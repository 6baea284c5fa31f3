/*
 * Plays one pass for two teams against the sandbox and checks after each attempt how many passes
 * count as won. Attempts that break a condition must leave the count at 4, and the proper one
 * raises it to 5 once.
 */
import { expect, test } from 'vitest';
import { random } from '../../src/engine/core/random';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

/** Three of the wind, then three of the water. */
const nos = [1001, 1005, 1011, 1002, 1008, 1014];
const list = nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 150, Rare: 6, LockType: 2, ShowItemRed: 1 }));
const TWO_OF_WIND = 3, BROKEN = 9005, PLACE = { diff_no: 2, chap_no: 1, pass_no: 5 };
const team = (...ids: number[]) => ids.map((hero_id, i) => ({ hero_id, pos: i + 1 }));

test('a pass for two teams is only won by both, with different heroes who keep the rule', async () => {
  // They are strong enough, but not for every turn of chance.
  random.state = 1;
  const rules = [1, 2, 3].map(() => ({ no: TWO_OF_WIND, drawn: 0 })), runs = { 2: { won: 4, rules } };
  // With until at 0 the first look opens a season without clearing the prepared runs.
  const fresh = { until: 0, gifts: [], day: 0, unlocked: [], taken: [], isSkip: true };
  const world = await sandbox({ state: { heroes: { list, lastId: 6 }, runeSpirit: { ...fresh, diff: 2, firsts: { 1: 18 }, runs } } });
  const line = enter(world), ask = (id: number, body: object): any => {
    // Holds either the reply or the refusal code, so a test can compare both in the same way.
    let answer: unknown;
    line.sendMsg(id as 2677, body as never, (reply) => (answer = reply), (code) => (answer = code));
    pass(100);
    return answer;
  };
  const won = () => world.state.runeSpirit.runs[2]!.won, open = () => ask(2677, PLACE).dinfo as { fid: string }[];
  const fight = (...teams: [{ fid: string }, number[]][]) => {
    ask(1271, { cinfo: teams.map(([{ fid }, ids]) => ({ fid, owarlist: team(...ids) })) });
    return won();
  };
  const skip = (one: number[], two: number[]) => {
    ask(2680, { ...PLACE, owarlist1: team(...one), owarlist2: team(...two) });
    return won();
  };
  // The pass is opened twice, so first and other come from different openings.
  const [first, second] = open() as [{ fid: string }, { fid: string }], [, other] = open() as [object, { fid: string }];
  expect(ask(103, { fid: second.fid, owarlist: team(1, 2) })).toBe(BROKEN);
  // In turn: one battle alone, the same battle named twice, and battles from two openings.
  expect([fight([second, [1, 2]]), fight([second, [1, 2]], [second, [3, 4]]), fight([first, [1, 2]], [other, [3, 4]])]).toEqual([4, 4, 4]);
  // First the same heroes stand in both teams, then the two teams bring only one hero of the wind
  // between them.
  expect([skip([1, 2], [1, 2]), skip([1, 4], [5, 6])]).toEqual([4, 4]);
  const [one, two] = open() as [{ fid: string }, { fid: string }];
  // Sending the won pair again must not count a second time.
  expect([fight([one, [1, 4, 5]], [two, [2, 3, 6]]), fight([one, [1, 4, 5]], [two, [2, 3, 6]])]).toEqual([5, 5]);
});
