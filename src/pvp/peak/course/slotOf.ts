import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { LeagueChampionPromotedName } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';

/** The number of the grand final. */
export const FINAL = 15;
export const Bracket = { UPPER: 1, LOWER: 2 } as const;
const SLOT = 1000;

/** When a match is played, and by whom until that is known. One that is missing in the table is told to the developers. */
export function slotOf(
  { day = 0, sheet = 0, no = 0 }: cpfleaguechampion.PeakVersus, isUpper: boolean,
): LeagueChampionPromotedName | undefined {
  const bracket = isUpper ? Bracket.UPPER : Bracket.LOWER, slot = Conf.LeagueChampionPromotedName[day]?.[sheet]?.[bracket]?.[SLOT + no];
  if (!slot) console.error('LeagueChampionPromotedName:', day, sheet, bracket, SLOT + no);
  return slot;
}
