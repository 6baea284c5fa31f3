/*
 * Lends a weapon level to heroes through slots that open as the relic board is climbed. The slot
 * table in the state says who borrows, and a field on the hero holds the level; both must change
 * together, which handler 2360 does. Each change of level is also pushed to the client.
 */
import type { jet_throne } from '../../../build/types/messages';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { type Hero, heroById } from '../../hero/heroes';
import { itemGrades } from '../../hero/itemGrades';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { boardOf } from './board';

declare module '../../slice' {
  interface State {
    /** By slot: the hero whose weapon the relic tower makes stronger. */
    lentWeapons: Record<number, number>;
  }
}
export const lentWeapons = slice('lentWeapons', () => ({}));

/** Those who are still there. */
function lent({ state }: Player): jet_throne.TrialExclusive[] {
  const all = Object.entries(state.lentWeapons).map(([slot, hero_id]) => ({ slot: Number(slot), hero_id }));
  return all.filter(({ hero_id }) => state.heroes.list.some(({ Id }) => Id === hero_id));
}

/** Nothing for whom none is lent any more. */
function setTrial(player: Player, hero: Hero, level?: number) {
  if (level === undefined) delete hero.CJetTrialExclusiveGrade;
  else hero.CJetTrialExclusiveGrade = level;
  // The value is worked out after the field was set or deleted, so the client hears the new state.
  const key = 'CJetTrialExclusiveGrade', value = itemGrades(hero)[key];
  player.push(1195, { iinfo: [{ id: hero.Id, key, value }], sinfo: [] });
}

export default handlers({
  2433: (player) => ({ trial_exclusive: lent(player) }),

  2360(player, { slot, hero_id = 0 }) {
    const { lentWeapons } = player.state, row = tables.JetExWeapons[slot] ?? refuse(9005);
    // Read before the slot is overwritten, because the former borrower must lose his level at the
    // end.
    const before = lent(player).find((one) => one.slot === slot);
    if (hero_id) {
      const hero = heroById(player, hero_id);
      if (boardOf(player).cell < row.Degree) refuse(3882);
      if (hero.Rare < row.Rare || (hero.ExclusiveGrade ?? -1) < 0) refuse(3883);
      // This covers the slot being filled too, so the former borrower below is never the hero who
      // has just been given the level.
      if (lent(player).some((one) => one.hero_id === hero_id)) refuse(3884);
      setTrial(player, hero, row.Lv);
      lentWeapons[slot] = hero_id;
    } else delete lentWeapons[slot];
    if (before) setTrial(player, heroById(player, before.hero_id));
    return { slot, ...(hero_id && { hero_id }) };
  },
});
