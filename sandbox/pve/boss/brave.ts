/*
 * Runs a weekly contest for damage against a boss who stands alone. `braveFoe` sets up the battle,
 * and its `ended` writes the result into the player's state: the week's best, the next difficulty
 * and the count of paid battles. `today` comes before that state is used, because it clears what
 * belongs to an earlier week. `ranks` then places the best among a fixed field of made-up players.
 */
import type { bravefight, sent } from '../../../build/types/messages';
import { drawReward, giveRewards, type Reward } from '../../bag/rewards';
import type { Foe } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { strongest } from '../../people/people';
import { ranking, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { gameWeek, nextWeek, ofToday } from '../days';
import { bossOf, hurtBy } from './boss';

declare module '../../slice' {
  interface State {
    brave: {
      /** The highest difficulty that is open. */
      difficulty: number;
      /** The most damage of one battle in that week. */
      best: number;
      week?: number;
      /** The battles of that day that have paid. */
      day: number;
      paid: number;
    };
  }
}

export const brave = slice('brave', () => ({ difficulty: 1, best: 0, day: 0, paid: 0 }), {
  rich: () => ({ difficulty: 2, best: 0, day: 0, paid: 0 }),
});

const PAID = 3;
const COUNT = 50;
const SEED = 33;
const FUNC = 1531;
const RED = 21201;

function today({ state: { brave }, world }: Player) {
  const week = gameWeek(world);
  // A first visit only notes the week. Later a change, say from 5 to 6, clears `best`, while
  // `difficulty` stays open.
  if ((brave.week ??= week) !== week) Object.assign(brave, { week, best: 0 });
  return ofToday(brave, world, { paid: 0 });
}

/**
 * With a fixed seed the rivals are the same on each call, and `hurtBy` varies their damage by a
 * factor from 0.90 to 1.29.
 */
const others = () => strongest(COUNT, SEED).map((person) => {
  const { headframe: headFrame, ...told } = toldOf(person);
  return { ...told, headFrame, hurt: hurtBy(person, SEED) };
});

/** The best, and the player's own place: none behind all of them. */
function ranks(player: Player): { rankInfo: sent.bravefight.Rank[]; myRank: sent.bravefight.Rank } {
  const { headframe: headFrame, ...told } = toldOfOwn(player), mine = { ...told, headFrame, hurt: player.state.brave.best };
  // With the player there are 51 rows cut to 50, so behind all others he gets rank 0, as he does
  // without any damage.
  const { rows: rankInfo, own: myRank } = ranking(others(), mine, ({ hurt }) => hurt, COUNT);
  return { rankInfo, myRank };
}

/** The boss cannot fall: what counts is the damage, whoever wins. */
function braveFoe(player: Player, { difficulty = 1 }: Partial<bravefight.C2s_bravefight_battle> = {}): Foe {
  const row = tables.BraveFightCnf[difficulty] ?? refuse(9005);
  if (difficulty > player.state.brave.difficulty) refuse(2111);
  // Both are shared by the two callbacks below: `ended` fills them and `outcome` reports them.
  let rinfo: Reward[] = [], hurt = 0;
  return {
    lineup: { fighters: [bossOf(row.Monster, row.Grade)] }, name: tables.MonsterData[row.Monster]!.Name, prize: [], isKept: true,
    ended(_isWon, _fid, battle) {
      const own = today(player);
      hurt = Math.floor(battle?._bossAllHurt ?? 0);
      own.best = Math.max(own.best, hurt);
      // Without `Enough` nothing further opens. The maximum keeps progress: winning through 1
      // again with 3 open gives max(3, 2) = 3.
      if (hurt >= (row.Enough ?? Infinity)) own.difficulty = Math.max(own.difficulty, difficulty + 1);
      // A battle without damage uses up none of the paid ones, and one beyond the limit has still
      // raised `best` above.
      if (own.paid >= PAID || !hurt) return;
      own.paid++;
      giveRewards(player, (rinfo = drawReward(row.Reward)));
      tellRed(player);
    },
    outcome: () => ({ rinfo, bravefight_info: { hurt, rank: ranks(player).myRank.rank } }),
  };
}

/** Tells the player whether a battle would still pay today. */
function tellRed(player: Player) {
  const isOn = today(player).paid < PAID && openFunctions(player).includes(FUNC);
  showRedTip(player, RED, isOn);
}

export const battles = fights({ 33: { asked: 925, foe: braveFoe } });

export default handlers({
  enters: tellRed,
  everyMinute: tellRed,

  3235(player) {
    const { difficulty, paid } = today(player), { world } = player;
    return { difficulty, left: PAID - paid, left_time: nextWeek(world) - world.now, ...ranks(player) };
  },
});
