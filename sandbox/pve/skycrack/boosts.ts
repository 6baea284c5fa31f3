import type { battle } from '../../../build/types/messages';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { slice } from '../../slice';

declare module '../../slice' {
  interface State {
    /** What makes heroes stronger in the sky crack alone. Their exclusive items are kept with them, as `SkyExclusiveGrade`. */
    skyBoosts: { tree: number };
  }
}

export const skyBoosts = slice('skyBoosts', () => ({ tree: 0 }));

/** They last as long as the period. */
export function loseBoosts({ state }: Player): void {
  state.skyBoosts.tree = 0;
  for (const hero of state.heroes.list) delete hero.SkyExclusiveGrade;
}

/** What the power of each hero is reckoned with in these battles. */
export function skyDisplay({ state }: Player): battle.SkyDisplay {
  const rate = state.skycrack.on.reduce((sum, { box_no }) => sum + tables.SkyCrackDropBox[box_no]!.ScoreRate, 0);
  return { tree_score: 0, box_score_rate: rate };
}
