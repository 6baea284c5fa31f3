import type { ById, ByName } from '../kinds';

/** Attributes that soul disks add. */
export type Table = ById<ByName<number>>;
