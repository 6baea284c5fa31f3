import type { ById, ByName, Int } from '../kinds';

/** What titles add to all heroes. */
export type NameTitleAttrCnf = ByName<Int>;

export type Table = ById<NameTitleAttrCnf>;
