import type { sent } from '../../../build/types/messages';
import { ATTACK } from '../../../src/battle/sim/fightTypes';
import { ASSIST } from '../../../src/records/places';
import { heroOf } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { dressed } from '../../people/dressed';
import { isMadeUp } from '../../people/people';
import { ownHero } from '../../people/shown';
import type { World } from '../../World';
import { teamOf } from './lineups';
import { TEAMS } from './war';

/** Nobody else's hero has such a number. */
const OWN_NUMBERS = 100;

/** The number of a hero's place: those of the second team follow those of the first. */
export const placeOf = (team: number, pos: number): number => 10 * team + pos;

/** Those whom somebody sends into the war, by their places, as other players see them. */
export function heroesInWar(world: World, uid: number): sent.hero.HeroInfo[] {
  const player = isMadeUp(uid) ? undefined : world.role(uid);
  ready();
  if (!player) {
    return TEAMS.flatMap((_, team) => {
      const { fighters, assist } = teamOf(world, uid, team);
      return [...fighters, ...(assist ? [assist] : [])].map((one) => {
        const { HeroNo, Rare, Grade, Power = 0, attr } = heroOf(one), Pos = placeOf(team, one.pos);
        const shown = { HeroNo, Rare, Grade, Score: Power, ExclusiveGrade: -1, SkyExclusiveGrade: -1 };
        return dressed({ Id: OWN_NUMBERS * uid + Pos, ...shown, Pos, ...attr });
      });
    });
  }
  return TEAMS.flatMap((type, team) => {
    const { owarlist, assist_id = 0 } = player.state.lineups[`${type}_${ATTACK}`] ?? player.state.lineup;
    return [...owarlist, { hero_id: assist_id, pos: ASSIST }].flatMap(({ hero_id, pos }) => {
      const hero = ownHero(player, hero_id);
      return hero ? [{ ...hero, Pos: placeOf(team, pos) }] : [];
    });
  });
}
