import type { ById, ByName } from '../kinds';

/** What awakening adds to equipment, by four keys. */
export type Table = ById<ById<ById<ById<ByName<number>>>>>;
