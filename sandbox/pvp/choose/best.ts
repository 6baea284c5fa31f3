import type { Person } from '../../people/Person';
import { strongest } from '../../people/people';

const SEED = 1274;
const ALL = 250;
const LISTED = 100;

let found: readonly Person[] | undefined;

/** Those of all servers who lead the matches for ranks, the best first. */
export const best = (count = LISTED): readonly Person[] => (found ??= strongest(ALL, SEED).slice(0, LISTED)).slice(0, count);
