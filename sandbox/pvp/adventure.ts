/*
 * Makes the foe for a ladder that keeps one number, the player's own place, and moves it up when
 * he wins.
 */
import { against, equal, type Foe } from '../battle/foes';
import type { Player } from '../Player';
import { numberOf } from '../role/role';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The adventure arena: the place of the player. */
    adventure: { rank: number };
  }
}

export const adventure = slice('adventure', () => ({ rank: 500 }), { rich: () => ({ rank: 40 }) });

/** Who stands a little higher. Whoever beats him takes his place. */
export function adventureFoe(player: Player, wins: number): Foe {
  const { adventure: own, role } = player.state, person = equal(player, wins + 1), { name, photo, power } = person;
  return {
    ...against(person),
    outcome(isWon) {
      // From 500 a win leads to floor(450) = 450: he climbs 50, and the foe is shown at 500. Place
      // 1 needs its own case, as 0.9 would round down to 0; against 2 the difference is negative,
      // and Math.max makes it 0.
      const before = own.rank, other = before === 1 ? 2 : Math.floor(before * 0.9), climbed = isWon ? Math.max(0, before - other) : 0;
      own.rank -= climbed;
      const me = { name: role.texts.Name ?? '', photo: numberOf(player, 'Photo'), score: numberOf(player, 'CamAttackScore') };
      return {
        arenainfo: {
          sides: [
            { ...me, self_rank: own.rank, self_sum_rank: -climbed },
            { name, photo, score: power, self_rank: other + climbed, self_sum_rank: climbed },
          ],
        },
      };
    },
  };
}
