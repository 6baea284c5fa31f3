/*
 * Turns two wheels at once: the outer one picks a prize, the inner one how many times over it is
 * given. Turns are not stored but worked out from the days and diamonds counted for the event,
 * less those used. Each win is also kept as a line of text, which the list of winners shows after
 * lines for other people.
 */
import { random } from '../../../src/engine/core/random';
import { drawReward, handOver } from '../../bag/rewards';
import { tables } from '../../data';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { doneSince, type TabRow } from '../theme';

interface Own {
  used: number;
  won: string[];
}

/** So many diamonds that are spent bring a turn; so does each day on which the player comes. */
const DIAMONDS = 500;
const prizes = [13160, 13161, 13162, 13163, 13164, 13165, 13166, 13167];
const times = [1, 2, 1, 3, 1, 2, 1, 5];
/** How often each of them comes, in all its slots together: large ones seldom. */
const TIMES: Readonly<Record<number, number>> = { 1: 60, 2: 30, 3: 8, 5: 2 };
const KEPT = 30;

/**
 * With 3 days, 1200 diamonds and 4 turns used, 3 + 2 - 4 leaves 1; the 200 over count towards the
 * next turn.
 */
const leftOf = (player: Player, { used }: Own, tab: TabRow) =>
  doneSince(player, tab, 'login') + Math.floor(doneSince(player, tab, 'diamonds') / DIAMONDS) - used;

const line = (name: string, no: number, count: number) => `|C=0xfdc44a&T=${name}|转出了|C=0xff7a6a&T=${tables.ItemData[no]?.ItemName ?? ''}×${count}|`;

export const wheel = new Activity({
  kind: 125, places: { capsule: 6 }, name: '福运双轮', help: 4777, own: (): Own => ({ used: 0, won: [] }),
  reds: { 35022: (player, own, tab) => leftOf(player, own, tab) > 0 },
  tell: (player, own, tab) => ({ draws: leftOf(player, own, tab), out_list: prizes.flatMap(drawReward), in_list: times }),
});

function drawTimes(): number {
  // Chooses the multiplier first and then one of its slots, so the odds do not depend on how many
  // slots show it. 1 has the weight 60 and four slots, 5 the weight 2 and one slot. Each key of
  // TIMES must occur in times, or there is no slot to pick.
  const wanted = random.pickByRate(Object.keys(TIMES).map(Number), (many) => TIMES[many]!)!;
  const slots = times.flatMap((many, i) => (many === wanted ? [i] : []));
  return random.pick(slots)!;
}

export default handlers({
  1220: wheel.answer,

  /** The client shows what it brings. */
  1221(player, question) {
    // Both wheels are thrown before the turns are checked, but nothing is given or counted until
    // the check has passed.
    const { tab, own } = wheel.asked(player, question), outer = Math.floor(random.next() * prizes.length), inner = drawTimes();
    if (leftOf(player, own, tab) < 1) refuse(5307);
    own.used++;
    // Each reward of the prize is multiplied: a count of 10 on the last inner slot becomes 50.
    const rinfo = handOver(player, drawReward(prizes[outer]!).map((one) => ({ ...one, count: one.count * times[inner]! })));
    const name = player.state.role.texts.Name ?? '';
    // New lines go to the end and the oldest drop out once there are more than 30.
    own.won = [...own.won, ...rinfo.map(({ no = 0, count }) => line(name, no, count))].slice(-KEPT);
    wheel.light(player);
    return { inSlot: inner + 1, outSlot: outer + 1, draws: leftOf(player, own, tab), rinfo };
  },

  1219(player, question) {
    const uid = numberOf(player, 'Uid'), { won } = wheel.asked(player, question).own;
    // These lines follow from the person's place and not from any turn: the ninth gets the first
    // prize and multiplier again, as both lists have eight entries.
    const others = some(12, 125).map((person, i) => {
      const { no = 0, count } = drawReward(prizes[i % prizes.length]!)[0]!;
      return { uid: person.uid, text: line(person.name, no, count * times[i % times.length]!) };
    });
    return { list: [...others, ...won.map((text) => ({ uid, text }))] };
  },
});
