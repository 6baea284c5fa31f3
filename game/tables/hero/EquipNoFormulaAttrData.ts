import type { ById, ByName } from '../kinds';

/** What a thing adds to a hero as it stands: set, level, attribute. */
export type Table = ById<ById<ByName<number>>>;
