import type { sent } from '../../build/types/messages';
import { attrsAt, backOf, priceAt } from '../../src/guild/skill/wheel';
import { showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { liftOf, lifts } from '../hero/lifts';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The wheel of each career. */
    guildSkills: sent.clubskill.Wheel[];
  }
}

const careers = [1, 2, 3, 4] as const;
const wheel = (career: number, level = 1, active = 1) => ({ career, level, active, reset: 0, clubCash: 0, cash: 0 });

export const guildSkills = slice('guildSkills', () => careers.map((career) => wheel(career)), {
  /** Two levels apart. */
  guild: () => careers.map((career) => ({ ...wheel(career, career === 2 ? 5 : 3, 6), clubCash: 200, cash: 900_000 })),
});

const wheelOf = ({ state }: Player, career: number) => state.guildSkills.find((one) => one.career === career) ?? refuse(2);

export const guildLift = lifts(({ state }, { HeroNo }) => {
  const { Career } = tables.HeroData[HeroNo]!, wheel = state.guildSkills.find(({ career }) => career === Career);
  if (!wheel || (wheel.level === 1 && wheel.active === 1)) return null;
  return liftOf([attrsAt(tables.ClubSkillNodeData[Career]!, wheel.level, wheel.active)]);
});

export default handlers({
  654: ({ state }) => ({ wheels: state.guildSkills }),

  656: (player, { career }) => {
    const wheel = wheelOf(player, career), { LevelSpanLimit } = tables.ClubSkillCnf;
    const lowest = Math.min(...player.state.guildSkills.map(({ level }) => level));
    const cost = priceAt(tables.ClubSkillCnf, wheel.level) ?? refuse(2);
    if (wheel.level - lowest >= LevelSpanLimit) refuse(2);
    spend(player, [{ tagtype: 'theforce', count: cost.ClubCash }, { tagtype: 'cash', count: cost.Coin }]);
    lifting(player, () => {
      wheel.cash += cost.Coin;
      wheel.clubCash += cost.ClubCash;
      if (wheel.active < tables.ClubSkillNodeData[career]!.length) wheel.active++;
      else Object.assign(wheel, { level: wheel.level + 1, active: 1 });
    });
    return { wheel };
  },

  655: (player, { career }) => {
    const wheel = wheelOf(player, career);
    if (wheel.level === 1 && wheel.active === 1) refuse(2);
    const back = (tagtype: string, spent: number) => ({ tagtype, count: backOf(tables.ClubSkillCnf, spent) });
    const rewards = [back('theforce', wheel.clubCash), back('cash', wheel.cash)].filter(({ count }) => count > 0);
    lifting(player, () => Object.assign(wheel, { level: 1, active: 1, reset: wheel.reset + 1, clubCash: 0, cash: 0 }));
    showRewards(player, rewards);
    return { wheel };
  },
});
