/*
 * Plays the ore contest through the sandbox server, with two members of one guild as its players.
 * twoMates sets up a fresh world in a running contest, and fight opens a battle and begins it with
 * the proposed teams. The tests then compare answers, pushed messages and the state of the
 * holders, and close the world at the end.
 */
import { expect, test, vi } from 'vitest';
import { resetEngine, time } from '../../../src/engine';
import { dropAll } from '../../../src/framework/event/Singleton';
import { come } from '../../enter';
import { guildOf, leaveGuild } from '../../guild/guilds';
import { numberOf } from '../../role/role';
import { sandbox } from '../../sandbox';
import { contests, freeIn, gather, holderOf, matesOf, yieldOf } from './contest';

/** A contest has just begun, and two members of one guild take part. */
async function twoMates() {
  resetEngine();
  dropAll();
  // A fixed time, so that what depends on the clock comes out the same in each run.
  time.set(Date.UTC(2024, 4, 1, 4));
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  const game = await sandbox({ account: 'ore' }), { world } = game;
  world.change(() => contests.jump(world, 'fight'));
  const one = come(game, 'ore'), other = come(game, 'ore2');
  // The first request puts each of them on a spot in tier 3, which the tests below take for
  // granted.
  for (const { ask } of [one, other]) expect(ask(1244)).toMatchObject({ tier_cnt: 3 });
  return { game, world, one, other };
}

/** Fights with the teams that the server proposes. */
function fight({ ask }: ReturnType<typeof come>, target: object) {
  // The same target goes into both requests, since begin refuses one that differs from what was
  // opened.
  const { dinfo } = ask(1272, target), [owarlist_one, owarlist_two] = dinfo.map((team: { owarlist: object[] }) => team.owarlist);
  return ask(1249, { ...target, owarlist_one, owarlist_two });
}

test('who was plundered asks his guild; a member fights for him, once, and both have what was promised', async () => {
  const { world, one, other } = await twoMates(), [{ log_index, sub_barry }] = one.ask(1245, { report_type: 1 }).report_info;
  // The second request comes at once and is refused.
  expect([one.ask(1266, { aid_index: log_index }), one.ask(1266, { aid_index: log_index })]).toEqual([{}, 1605]);
  const { aid_info } = other.ask(1245, { report_type: 2 }), asked = aid_info.find(({ b_uid }: { b_uid: number }) => b_uid === one.uid);
  expect(other.heard.at(-1)).toContain(`H=aid:3_${asked.aid_index}_${one.uid}|`);
  // An aid battle names no spot, hence the zeros; request and owner say what it is about.
  const target = { battle_state: 3, tier_cnt: 0, area_no: 0, ore_index: 0, aid_index: asked.aid_index, b_uid: one.uid };
  const coins = () => [one, other].map(({ player }) => numberOf(player, 'OreCoin')), before = coins();
  fight(other, target);
  // The owner gets back exactly what his report says he lost, and the helper has a reward of his
  // own.
  expect(coins()).toEqual([before[0]! + sub_barry, before[1]! + 15]);
  expect(one.player.state.ore.reports.find((report) => report.log_index === log_index)!.log_state).toBe(2);
  // Afterwards both ways are closed: the mate cannot help again, and the owner cannot avenge a
  // report that is no longer open.
  expect([other.ask(1272, target), one.ask(1272, { ...target, aid_index: log_index })]).toEqual([1592, 1603]);
  world.close();
});

test('who asks his guild twice is helped once, and nobody helps who has left it', async () => {
  const { world, one, other } = await twoMates(), [{ log_index }] = one.ask(1245, { report_type: 1 }).report_info;
  const asked = () => other.ask(1245, { report_type: 2 }).aid_info.filter(({ b_uid }: { b_uid: number }) => b_uid === one.uid).length;
  one.ask(1266, { aid_index: log_index });
  // After 61 seconds asking again is accepted, unlike at once, yet the list still shows a single
  // request.
  world.turnOn(61);
  expect([one.ask(1266, { aid_index: log_index }), asked()]).toEqual([{}, 1]);
  world.change(() => leaveGuild(world, guildOf(one.player)!, one.uid));
  expect(asked()).toBe(0);
  world.close();
});

test('a higher title lifts what is gathered from now on, not what was gathered before', async () => {
  const { world, one } = await twoMates(), holder = holderOf(world, one.uid)!, before = yieldOf(world, holder), { got } = holder;
  // Puts the last reckoning an hour back, so that exactly one hour's yield is waiting to be
  // gathered.
  world.change(() => (holder.at -= 3600));
  expect(one.ask(1286, { add_grade: 1 })).toEqual({});
  // With 60.5 gathered and a yield of 100, this expects 160. Had the new title counted for the
  // past hour, the sum would be higher.
  expect([yieldOf(world, holder) > before, gather(world, holder)]).toEqual([true, Math.floor(got + before)]);
  world.close();
});

test('who loses his pillar to a player takes the one that the other has left', async () => {
  // Nobody holds this spot yet, so the first fight is against guards and the second against a
  // player.
  const { world, one, other } = await twoMates(), { tier, area, index } = freeIn(world, 4);
  fight(one, { battle_state: 1, tier_cnt: tier, area_no: area, ore_index: index });
  expect(holderOf(world, one.uid)).toMatchObject({ tier, area, index });
  // The place before the fight, to compare with where the loser ends up.
  const left = { ...holderOf(world, other.uid)! };
  // His defence sleeps.
  one.player.state.lineups['55_2'] = one.player.state.lineups['56_2'] = { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 };
  fight(other, { battle_state: 1, tier_cnt: tier, area_no: area, ore_index: index });
  expect(holderOf(world, other.uid)).toMatchObject({ tier, area, index });
  // The loser drops from tier 4 to the very spot in tier 3 that the winner held.
  expect(holderOf(world, one.uid)).toMatchObject({ tier: 3, area: left.area, index: left.index });
  expect(one.ask(1245, { report_type: 1 }).report_info[0].log_msg).toContain('占领了您的圣柱');
  world.close();
});

test.each(['moves on', 'leaves the guild'])('a mate who %s is missing in the bonus of the others', async (way) => {
  const { world, one, other } = await twoMates(), { tier, area, index } = freeIn(world, 4), countOf = () => matesOf(world, one.uid).get(3)!;
  // The spy starts after both have entered, so it records only messages that the change itself
  // brings about.
  const before = countOf(), push = vi.spyOn(one.player, 'push');
  if (way === 'moves on') fight(other, { battle_state: 1, tier_cnt: tier, area_no: area, ore_index: index });
  else other.ask(82);
  expect(countOf()).toBe(before - 1);
  // The last such message counts, as an earlier one could still carry the old number. The player
  // has asked for nothing: it must be pushed to him.
  const told = push.mock.calls.findLast(([id]) => id === 1246)?.[1];
  expect(told).toMatchObject({ tierrolecnt: expect.arrayContaining([{ tier_cnt: 3, role_cnt: before - 1 }]) });
  world.close();
});

test('a guild can end while its members hold pillars: they keep them, and are nobody\'s mates', async () => {
  const { world, one, other } = await twoMates(), guild = guildOf(one.player)!;
  // The guild ends one second from now, and the two seconds that follow carry the world past it.
  world.change(() => (guild.endsAt = world.now + 1));
  world.turnOn(2);
  // Without a guild matesOf counts nobody, not even the player himself, while his holder entry
  // stays in tier 3.
  expect([one, other].map(({ player, uid }) => [guildOf(player), matesOf(world, uid).size, holderOf(world, uid)?.tier])).toEqual([
    [undefined, 0, 3], [undefined, 0, 3],
  ]);
  world.close();
});

test('who was away when a contest ended finds no red points of it in the next one', async () => {
  const { game, world, one } = await twoMates(), { redTips } = one.player.state;
  // Both numbers are taken out before they are added, so each is there exactly once, whatever was
  // set before.
  one.player.state.redTips = [...redTips.filter((no) => no !== 23102 && no !== 23103), 23102, 23103];
  // Rest ends the running contest and fight starts the next, before the player comes in again.
  for (const phase of ['rest', 'fight']) world.change(() => contests.jump(world, phase));
  const { player } = come(game, 'ore');
  expect(player.state.redTips.filter((no) => no === 23102 || no === 23103)).toEqual([]);
  world.close();
});
