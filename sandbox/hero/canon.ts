/*
 * Lets a hero choose skills for the places that his table row offers, and gives the chosen ones to
 * him in battle. The choices are stored on the hero as magic_info; canonLift reads them through
 * chosenOf, which filters them by his present star rank.
 */
import type { sent } from '../../build/types/messages';
import { choicesAt, FREE_PLACES, withChoice } from '../../src/hero/ascension/canon/choices';
import { tables } from '../data';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { type Hero, heroById, lifting } from './heroes';
import { lifts } from './lifts';

const placesOf = ({ HeroNo }: Hero) => tables.MagicCodeInfo[tables.HeroData[HeroNo]!.MagicNo ?? 0]?.MagicPos ?? [];

/** What he has chosen, as far as his star rank still allows it. */
export const chosenOf = ({ Rare, magic_info = [] }: Hero): sent.hero.CanonInfo[] => choicesAt(Rare, magic_info, tables.MagicCodeBase);

/** Each chosen skill fights. */
export const canonLift = lifts((_, hero) => {
  // Places and skills are numbered from 1, the arrays from 0. A choice without a row gives no
  // skills.
  const places = placesOf(hero), skillsOf = (place: number, skill: number) => places[place - 1]?.SkillIndex[skill - 1]?.Perks ?? [];
  return { skills: chosenOf(hero).flatMap(({ magic_pos, skill_index }) => skillsOf(magic_pos, skill_index)) };
});

export default handlers({
  3650: (player, choice) => {
    const { hero_id, magic_pos, skill_index } = choice, hero = heroById(player, hero_id), places = placesOf(hero).slice(0, FREE_PLACES);
    const { showRare, SkillRare } = tables.MagicCodeBase;
    if (!places.length || hero.Rare < showRare) refuse(3650);
    // Written as a negated comparison so that a skill without a required rank in SkillRare is
    // refused too.
    if (!places[magic_pos - 1]?.SkillIndex[skill_index - 1] || !(hero.Rare >= SkillRare[skill_index - 1]!)) refuse(3651);
    lifting(player, () => (hero.magic_info = withChoice(hero.magic_info, choice)));
    return { hero_id, magic_pos, skill_index };
  },
});
