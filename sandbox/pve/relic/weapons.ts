import type { jet_throne } from '../../../build/types/messages';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { type Hero, heroById } from '../../hero/heroes';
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

const NONE = -1;

/** Those who are still there. */
function lent({ state }: Player): jet_throne.TrialExclusive[] {
  const all = Object.entries(state.lentWeapons).map(([slot, hero_id]) => ({ slot: Number(slot), hero_id }));
  return all.filter(({ hero_id }) => state.heroes.list.some(({ Id }) => Id === hero_id));
}

/** His own weapon may be better already. */
function setTrial(player: Player, hero: Hero, level: number) {
  hero.CJetTrialExclusiveGrade = level === NONE ? NONE : Math.max(level, hero.ExclusiveGrade ?? 0);
  player.push(1195, { iinfo: [{ id: hero.Id, key: 'CJetTrialExclusiveGrade', value: hero.CJetTrialExclusiveGrade }], sinfo: [] });
}

export default handlers({
  2433: (player) => ({ trial_exclusive: lent(player) }),

  2360(player, { slot, hero_id = 0 }) {
    const { lentWeapons } = player.state, row = tables.JetExWeapons[slot] ?? refuse(9005);
    const before = lent(player).find((one) => one.slot === slot);
    if (hero_id) {
      const hero = heroById(player, hero_id);
      if (boardOf(player).cell < row.Degree) refuse(3882);
      if (hero.Rare < row.Rare || (hero.ExclusiveGrade ?? NONE) < 0) refuse(3883);
      if (lent(player).some((one) => one.hero_id === hero_id)) refuse(3884);
      setTrial(player, hero, row.Lv);
      lentWeapons[slot] = hero_id;
    } else delete lentWeapons[slot];
    if (before) setTrial(player, heroById(player, before.hero_id), NONE);
    return { slot, ...(hero_id && { hero_id }) };
  },
});
