import type { sent } from '../../build/types/messages';
import { DAY } from '../../src/framework/util/seconds';
import { heroOf } from '../battle/Lineup';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { dressed } from '../people/dressed';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { lends } from './lends';
import { leaveLineups } from './lineup';

declare module '../slice' {
  interface State {
    heroTrial: {
      /** Is anything offered to him? */
      runs: boolean;
      /** The hero whom he has chosen, and when. */
      taken?: { heroNo: number; at: number };
    };
  }
}

export const heroTrial = slice('heroTrial', () => ({ runs: false }), { gods: () => ({ runs: true }) });

/** One trial follows the other, each so many seconds long. */
const ROUND = 3 * DAY;
/** So long the heroes stay. */
const LENT = 30 * 60;
/** Their numbers are nobody else's. */
const FIRST_ID = 9_000_000;
const OVER = 3720;

const beginOf = ({ world }: Player) => world.now - (world.now % ROUND);
const endOf = ({ state }: Player) => (state.heroTrial.taken ? state.heroTrial.taken.at + LENT : 0);

/** One of them at his last star rank and its last level. */
function heroAt(HeroNo: number, i: number): sent.hero.HeroInfo {
  ready();
  const { MaxRare: rare, Camp } = tables.HeroData[HeroNo]!, grade = tables.HeroUpRare[rare]![Camp]!.GradeMax;
  const { Id, Power = 0, attr } = heroOf({ no: HeroNo, pos: FIRST_ID + i, grade, rare });
  return { ...dressed({ Id: Number(Id), HeroNo, Grade: grade, Rare: rare, Camp, Score: Power, ...attr }), Rank: 0 };
}

/** The heroes whom the player tries now; only where they may fight, if a fight type is given. */
export function triedBy(player: Player, type?: number): sent.hero.HeroInfo[] {
  const { HeroNos, PlayTypes } = tables.HeroTrialCnf;
  const isOver = player.world.now >= endOf(player) || (type !== undefined && !PlayTypes.includes(type));
  return isOver ? [] : HeroNos.map(heroAt);
}

export const trialHeroes = lends(triedBy);

function told(player: Player): sent.herotrial.S2c_trial {
  const stime = beginOf(player), { taken } = player.state.heroTrial, etime = endOf(player);
  return {
    stime, etime: stime + ROUND, heros: triedBy(player).map((hero) => ({ hero, etime })),
    ...(taken && taken.at >= stime && { choice: `${taken.heroNo}` }),
  };
}

/** Those whose time is over stand in no line-up any more. */
function tidy(player: Player) {
  const ids = tables.HeroTrialCnf.HeroNos.map((_, i) => FIRST_ID + i);
  if (player.state.heroTrial.taken && !triedBy(player).length) leaveLineups(player, ids);
}

export default handlers({
  enters(player) {
    tidy(player);
    if (player.state.heroTrial.runs) player.push(1479, told(player));
  },

  everyMinute: tidy,

  1480: (player, { heroNo }) => {
    const { heroTrial } = player.state, { now } = player.world, no = Number(heroNo);
    if (!heroTrial.runs || !tables.HeroTrialCnf.HeroNos.includes(no) || (heroTrial.taken?.at ?? 0) >= beginOf(player)) refuse(OVER);
    heroTrial.taken = { heroNo: no, at: now };
    return told(player);
  },
});
