import { tables } from '../../../sandbox/data';
import type { Life } from '../Life';

/** What the day brings to whoever comes, and his first days besides. */
export default function sign(life: Life): void {
  life.ask('sign', 1442, { day_no: 0 });
  for (const day of Object.keys(tables.NDaySigninRewardCnf)) life.ask('first days', 404, { day: Number(day) });
}
