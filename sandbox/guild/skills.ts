/*
 * Keeps four wheels for each player, one per career, and turns them node by node for theforce and
 * cash. The position of a wheel gives attributes to the heroes of its career through guildLift, so
 * whatever moves a wheel does so inside lifting. A reset puts the wheel back to its start and
 * returns what backOf makes of the sums spent. Both moves end in look, since one wheel's level can
 * decide whether another may turn.
 */
import type { sent } from '../../build/types/messages';
import { attrsAt, backOf, priceAt } from '../../src/guild/skill/wheel';
import { showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { liftOf, lifts } from '../hero/lifts';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { guildOf } from './guilds';

declare module '../slice' {
  interface State {
    /** The wheel of each career. */
    guildSkills: sent.clubskill.Wheel[];
  }
}

const careers = [1, 2, 3, 4] as const;
/**
 * Level 1 with node 1 is the untouched wheel. clubCash and cash add up what was spent since the
 * last reset, and reset counts the resets.
 */
const wheel = (career: number, level = 1, active = 1) => ({ career, level, active, reset: 0, clubCash: 0, cash: 0 });

export const guildSkills = slice('guildSkills', () => careers.map((career) => wheel(career)), {
  /** Two levels apart. */
  guild: () => careers.map((career) => ({ ...wheel(career, career === 2 ? 5 : 3, 6), clubCash: 200, cash: 900_000 })),
});

const wheelOf = ({ state }: Player, career: number) => state.guildSkills.find((one) => one.career === career) ?? refuse(2);

export const guildLift = lifts(({ state }, { HeroNo }) => {
  const { Career } = tables.HeroData[HeroNo]!, wheel = state.guildSkills.find(({ career }) => career === Career);
  // An untouched wheel lifts nobody, though its position is a valid one.
  if (!wheel || (wheel.level === 1 && wheel.active === 1)) return null;
  return liftOf([attrsAt(tables.ClubSkillNodeData[Career]!, wheel.level, wheel.active)]);
});

/** The red point of the first career; the others follow. */
const RED = 10608;

/**
 * The lowest wheel holds the others back: with a limit of 2, levels 5, 3, 3, 3 stop the first one
 * until all three others have reached 4.
 */
const isAhead = ({ state: { guildSkills } }: Player, { level }: sent.clubskill.Wheel) =>
  level - Math.min(...guildSkills.map((one) => one.level)) >= tables.ClubSkillCnf.LevelSpanLimit;

/** Members see for which careers they can light a node. */
function look(player: Player) {
  const isMember = !!guildOf(player), force = numberOf(player, 'TheForce'), cash = numberOf(player, 'Cash');
  for (const wheel of player.state.guildSkills) {
    // Where priceAt knows no price for the level the point stays dark, just as 656 refuses there.
    const cost = priceAt(tables.ClubSkillCnf, wheel.level), isRich = !!cost && force >= cost.ClubCash && cash >= cost.Coin;
    showRedTip(player, RED + wheel.career - 1, isMember && isRich && !isAhead(player, wheel));
  }
}

export default handlers({
  enters: look,
  everyMinute: look,
  regroups: (player) => () => look(player),

  654: ({ state }) => ({ wheels: state.guildSkills }),

  656: (player, { career }) => {
    // The price hangs on the level alone, so all nodes of a level cost the same. It is read before
    // the wheel moves, and the same amounts are spent and recorded.
    const wheel = wheelOf(player, career), cost = priceAt(tables.ClubSkillCnf, wheel.level) ?? refuse(2);
    if (isAhead(player, wheel)) refuse(2);
    spend(player, [{ tagtype: 'theforce', count: cost.ClubCash }, { tagtype: 'cash', count: cost.Coin }]);
    lifting(player, () => {
      wheel.cash += cost.Coin;
      wheel.clubCash += cost.ClubCash;
      // With 10 nodes in a career, node 9 goes to 10, and the next turn from 10 goes to node 1 of
      // the next level.
      if (wheel.active < tables.ClubSkillNodeData[career]!.length) wheel.active++;
      else Object.assign(wheel, { level: wheel.level + 1, active: 1 });
    });
    look(player);
    return { wheel };
  },

  655: (player, { career }) => {
    const wheel = wheelOf(player, career);
    if (wheel.level === 1 && wheel.active === 1) refuse(2);
    const back = (tagtype: string, spent: number) => ({ tagtype, count: backOf(tables.ClubSkillCnf, spent) });
    // This must be worked out before the wheel is cleared below, which sets both sums to 0.
    // Amounts that come to nothing are left out.
    const rewards = [back('theforce', wheel.clubCash), back('cash', wheel.cash)].filter(({ count }) => count > 0);
    lifting(player, () => Object.assign(wheel, { level: 1, active: 1, reset: wheel.reset + 1, clubCash: 0, cash: 0 }));
    showRewards(player, rewards);
    look(player);
    return { wheel };
  },
});
