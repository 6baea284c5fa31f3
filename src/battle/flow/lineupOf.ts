import type { battle } from '../../../build/types/messages';
import type { StartRecord } from '../sim/data/StartRecord';

/** Those who have fought, by place, as the server is told of them. */
export const lineupOf = ({ owarlist = [] }: Pick<StartRecord, 'owarlist'>): battle.unit[] =>
  owarlist.map(({ hero_id, pos = 0 }) => ({ hero_id: Number(hero_id), pos })).sort((a, b) => a.pos - b.pos);
