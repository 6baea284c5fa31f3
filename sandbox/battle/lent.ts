import type { sent } from '../../build/types/messages';
import { told } from '../hero/heroes';
import { lentTo } from '../hero/lends';
import type { Player } from '../Player';

type Hero = sent.hero.HeroInfo;

/** May he stand in a line-up of that type? */
export const isThere = (player: Player, id: number, type?: number): boolean =>
  player.state.heroes.list.some(({ Id }) => Id === id) || lentTo(player, type).some(({ Id }) => Id === id);

/** Of some, all whose like does not stand before them: only one of those with the same number can fight. */
export function unlike(player: Player, ids: readonly number[], guests: readonly Hero[] = []): number[] {
  const known = [...guests, ...player.state.heroes.list, ...lentTo(player)], seen = new Set<number>();
  return ids.filter((id) => {
    const no = known.find(({ Id }) => Id === id)?.HeroNo;
    return no === undefined || (!seen.has(no) && seen.add(no));
  });
}

/** Who fights under that number, with his attributes: one of the player's heroes, or one who is lent to him. */
export function fighterOf(player: Player, id: number, type?: number): Hero | undefined {
  const own = player.state.heroes.list.find(({ Id }) => Id === id);
  return own ? told(player, own) : lentTo(player, type).find(({ Id }) => Id === id);
}
