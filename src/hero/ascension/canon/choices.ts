import type { canon, hero } from '../../../../build/types/messages';
import type { MagicCodeBase } from '../../../../build/types/tables';

/** The places of a canon that the player fills. Those behind them follow from the star rank. */
export const FREE_PLACES = 4;

/** What still holds at a star rank: who was set back has lost the better skills. */
export const choicesAt = (rare: number, choices: readonly hero.CanonInfo[], { SkillRare }: MagicCodeBase): hero.CanonInfo[] =>
  choices.filter(({ skill_index }) => rare >= (SkillRare[skill_index - 1] ?? Infinity));

/** The choices with another one, in the order of the places. */
export function withChoice(choices: readonly hero.CanonInfo[] = [], { magic_pos, skill_index }: canon.S2c_Empower): hero.CanonInfo[] {
  const others = choices.filter((one) => one.magic_pos !== magic_pos);
  return [...others, { magic_pos, skill_index }].sort((a, b) => a.magic_pos - b.magic_pos);
}
