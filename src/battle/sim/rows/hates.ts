/*
 * Finds the row of one career against another by packing both into one cached id: 3 against 12 is
 * 312, so careers must stay below 100.
 */
import type { HateData } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { Rows } from './Rows';

const CAREERS = 100;

const pairs = new Rows<HateData>((pair) => {
  const own = Math.floor(pair / CAREERS), other = pair % CAREERS;
  return Conf.HateData.find((row) => row.Hate === own && row.BeHate === other) ?? null;
});

/** How much a career hates another. */
export const hateOf = (career: number, other: number) => pairs.get(career * CAREERS + other);
