/*
 * Runs a daily contest of damage against a boss that changes with each round. A round lasts from
 * one settlement to the next, and today is the gate to it: it returns the running round, or begins
 * a new one and pays the old one by mail. Requests, fights and red tips go through it, so
 * whichever comes first after the settlement closes the old round. Fights add to the damage, which
 * decides both the rank and the rewards that can be collected during the round.
 */
import type { sent } from '../../build/types/messages';
import { DAY, dayStart, HOUR, MINUTE } from '../../src/framework/util/seconds';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { find } from '../battle/battles';
import type { Foe } from '../battle/foes';
import { fights } from '../battle/modes';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import { strongest } from '../people/people';
import { ranking, toldOf, toldOfOwn } from '../people/ranks';
import type { Player } from '../Player';
import { bossOf, hurtBy } from '../pve/boss/boss';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import type { World } from '../World';
import { followsClock } from './calendar';

/** What a player has done from one settlement to the next. */
interface Round {
  no: number;
  used: number;
  /**
   * The sum over the fights of the round, not the best of them.
   */
  hurt: number;
  /** The rewards for damage that he has taken. */
  taken: number[];
}

declare module '../slice' {
  interface State {
    godcome: Round;
  }
}

/** The one in which the player comes for the first time. */
const FIRST = -1;
const begin = (no = FIRST): Round => ({ no, used: 0, hurt: 0, taken: [] });
export const godcome = slice('godcome', () => begin(), { rich: () => ({ ...begin(), used: 1, hurt: 1_200_000 }) });

const FUNC = 1537;
const [FIGHT_RED, REWARD_RED] = [22201, 22202];
const COUNT = 60;
const SEED = 39;
const BEST = 3;

const settledAt = () => {
  const { hour, min } = tables.GodsConf.Statistics;
  return dayStart(0) + hour * HOUR + min * MINUTE;
};
/**
 * The count changes at the settlement and not at midnight: were it set to 21:00, 20:59 would still
 * belong to the old round and 21:00 to the new one.
 */
export const roundOf = ({ now }: World) => Math.floor((now - settledAt()) / DAY);
/**
 * This is the first second of the next round, for which roundOf already gives round + 1.
 */
export const endOf = (round: number) => (round + 1) * DAY + settledAt();

const godOf = (round: number) => {
  const gods = Object.keys(tables.GodsBoss).map(Number);
  // The gods take turns: with three of them, round 7 meets the one at index 7 % 3 = 1. A round of
  // -1 would find none, so FIRST has to be replaced before this is asked.
  return gods[round % gods.length]!;
};

/** All have used their attempts. */
const others = (round: number) =>
  strongest(COUNT, SEED).map((person) => ({ ...toldOf(person), hurt: tables.GodsConf.Chance * hurtBy(person, SEED + (round % DAY)) }));

/**
 * The limit leaves room for the 60 others and the player.
 */
const ranks = (player: Player, { no, hurt }: Round) =>
  ranking(others(no), { ...toldOfOwn(player), hurt }, (row) => row.hurt, COUNT + 1);

/**
 * The keys of the table come as strings while taken holds numbers, so without Number a collected
 * reward would count as ready again.
 */
const readyOf = ({ hurt, taken }: Round) =>
  Object.entries(tables.GodsHurt).filter(([no, row]) => hurt >= row.Hurt && !taken.includes(Number(no)));

/** The day is over: what the player's place brings comes by mail, and what he has not taken. */
function pay(player: Player, round: Round) {
  // Ranks the round that was handed in, against the damage of the others in that same round, not
  // in the one now running.
  const { rank } = ranks(player, round).own;
  const place = Object.values(tables.GodsRank).find(({ First, Last }) => rank >= First && rank <= Last);
  const owed: Reward[] = readyOf(round).flatMap(([, { RewardNo }]) => drawReward(RewardNo));
  const text = `神临已经结算，您的伤害排在第|C=0x1e7e03&T=${rank}|名，这是您的奖励，请查收。`;
  sendLetter(player, '神临排名奖励', text, [...(place ? drawReward(place.RewardNo) : []), ...owed]);
}

function today(player: Player): Round {
  const { state, world } = player, last = state.godcome, no = roundOf(world);
  // A first visit only gets its number and keeps the rest. Otherwise a state that starts with
  // damage, like the rich one, would be paid at once as an old round.
  if (last.no === FIRST) last.no = no;
  if (last.no === no) return last;
  // The new round is in place before the old one is paid, so a later call finds it and does not
  // pay again. After several days away there is one letter, for the last round played, and none if
  // it had no damage.
  state.godcome = begin(no);
  if (last.hurt) pay(player, last);
  return state.godcome;
}

const leftOf = (player: Player) => tables.GodsConf.Chance - today(player).used;

function look(player: Player) {
  const own = today(player), isOpen = openFunctions(player).includes(FUNC);
  showRedTip(player, FIGHT_RED, isOpen && leftOf(player) > 0);
  showRedTip(player, REWARD_RED, isOpen && readyOf(own).length > 0);
}

/** How it stands with the god of the day. */
export function godToday(player: Player): sent.gods.S2c_gods_ui {
  const own = today(player), bossId = godOf(own.no);
  const { Name: bname, Modle_Q: bmodle = '' } = tables.MonsterData[tables.GodsBoss[bossId]!.Monster]!;
  const { rows, own: { rank } } = ranks(player, own);
  return { bossId, bname, bmodle, hurt: own.hurt, chance: own.used, rank, taken: own.taken, best: rows.slice(0, BEST) };
}

/** The god of the day cannot fall: what counts is the damage. */
function godFoe(player: Player): Foe {
  const { no } = today(player), { Monster, Grade } = tables.GodsBoss[godOf(no)]!;
  // Shared by the two callbacks below: ended writes it and outcome reports it.
  let hurt = 0;
  if (leftOf(player) <= 0) refuse(5320);
  return {
    lineup: { fighters: [bossOf(Monster, Grade)] }, name: tables.MonsterData[Monster]!.Name, prize: [],
    shows: (fid) => player.push(1959, { sinfo: find(player, fid).start!, ext_data: JSON.stringify(godToday(player)) }),
    // The next god may have come while he chose.
    begins: () => void (today(player).no === no || refuse(8150)),
    counts: () => leftOf(player) > 0,
    ended(_isWon, _fid, battle) {
      // Asked anew, since the round may have changed during the fight; the attempt and its damage
      // then count for the new one.
      const own = today(player);
      hurt = Math.floor(battle?._bossAllHurt ?? 0);
      own.used++;
      own.hurt += hurt;
      look(player);
    },
    // Runs today's ranking with the damage as stored, so after ended the rank includes this fight.
    outcome: () => ({ bravefight_info: { hurt, rank: ranks(player, today(player)).own.rank } }),
  };
}

// For the developers: "phase godcome end" turns the clock on to two minutes before the settlement.
followsClock('godcome', { end: (world) => endOf(roundOf({ ...world, now: world.now + 120 } as World)) - 120 });

export const battles = fights({ 39: { asked: 1058, foe: godFoe } });

export default handlers({
  enters: look,
  everyMinute: look,

  4710(player) {
    look(player);
    return godToday(player);
  },

  4711(player, { no }) {
    // A number that is unknown, not yet reached or already collected is not among the ready ones
    // and is refused, before anything changes.
    const own = today(player), [, row] = readyOf(own).find(([key]) => Number(key) === no) ?? refuse(5200);
    own.taken.push(no);
    showRewards(player, drawReward(row.RewardNo));
    look(player);
    return godToday(player);
  },

  4712(player) {
    const { rows: rinfo, own: sinfo } = ranks(player, today(player));
    return { rinfo, sinfo };
  },
});
