import { PROP_MAX_LEN, PROP_NAME, type PropName } from '../../framework/util/constants';
import type { AttributeValue } from './data/FightTeamData';

/** The place of each attribute in lists of attributes. */
export const Attr = Object.fromEntries(PROP_NAME.map((name, i) => [name, i])) as Record<PropName, number>;

/** Reads a list of attributes; what it lacks is 0. */
export function readAttributes(into: Float64Array, list: readonly AttributeValue[] | undefined): void {
  for (let i = 0; i < PROP_MAX_LEN; i++) {
    const value = list?.[i];
    into[i] = (typeof value === 'object' ? value?.val : value) || 0;
  }
}
