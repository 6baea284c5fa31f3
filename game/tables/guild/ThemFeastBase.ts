import type { Feast } from '../shared';

/** The festival that a guild keeps in a theme event: it has no tasks and no shop of its own. */
export type Table = Feast;
