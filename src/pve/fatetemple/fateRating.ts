import type { FateTempleRating } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What a battle of so many seconds earns, and what comes next. */
export interface Rating {
  readonly current: FateTempleRating;
  readonly next: FateTempleRating;
  readonly isLowest: boolean;
}

export function fateRating(seconds: number): Rating {
  const rows = Object.values(Conf.FateTempleRating), last = rows.length - 1;
  const at = rows.findIndex(({ Seconds }) => Seconds >= seconds), place = at < 0 ? last : at;
  return { current: rows[place]!, next: rows[Math.min(place + 1, last)]!, isLowest: place === last };
}
