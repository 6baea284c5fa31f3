import type { sent } from '../../build/types/messages';
import { chosenOf } from '../hero/canon';
import { wornBy } from '../hero/gear';
import { told } from '../hero/heroes';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers, pages } from '../rules';
import type { World } from '../World';
import { canonAt, dressed } from './dressed';
import { guestOf } from './guest';
import type { Person } from './Person';
import { isMadeUp, personOf } from './people';

type Hero = sent.hero.HeroInfo;

/** The heroes of somebody made up as others see them, the strongest first. */
export const heroesOf = (person: Pick<Person, 'uid' | 'lineup'>): Hero[] => person.lineup.fighters.map((_, i) => dressed(guestOf(person, i)));

/** One of a player's heroes, with what he wears. */
export function ownHero(player: Player, id: number): Hero | undefined {
  const hero = player.state.heroes.list.find(({ Id }) => Id === id), rune = player.state.lifeRunes[id];
  return hero && {
    ...told(player, hero), worn: wornBy(player, id), magic_info: [...chosenOf(hero), ...canonAt(hero.Rare)],
    ...(rune && { life_info: { rune_no: rune.no, grade: rune.level } }),
  };
}

/** The hero of that player, and whose he is. */
export function shown(world: World, uid: number, id: number): sent.hero.S2c_See_HeroInfo {
  const person = isMadeUp(uid) ? personOf(uid) : null, player = world.role(uid);
  const Heros = person ? heroesOf(person).find(({ Id }) => Id === id) : player && ownHero(player, id);
  if (!Heros) return refuse(221);
  return person ? { Heros, photo: `${person.photo}`, name: person.name }
    : { Heros, photo: player!.state.role.texts.Photo ?? `${numberOf(player!, 'Photo')}`, name: player!.state.role.texts.Name ?? '' };
}

export default handlers({
  723: ({ world }, { uid, hero_id }) => shown(world, uid, hero_id),
});

export const web = pages({
  /** The heroes of a made-up player, for the gallery. */
  'api/getHeroes': ({ uid }) => heroesOf(personOf(Number(uid))),
});
