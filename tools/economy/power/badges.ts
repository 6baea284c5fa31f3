/*
 * Casts first, then asks for the badges by number, then raises those he owns, where a falsy answer
 * ends each loop.
 */
import { tables } from '../../../sandbox/data';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** Casts what he has metal for, and raises all badges, the lowest first. */
export default function badges(life: Life): void {
  if (!life.has(Func.BADGE)) return;
  const ask = (id: number, body: object) => life.ask('badges', id, body), own = life.state.badges;
  for (const id of Object.keys(tables.WorkShopInfo)) while (ask(3540, { id: Number(id), cnt: 1 }));
  for (const no of Object.keys(tables.GoldBadgeInfo)) ask(1358, { badge_no: Number(no) });
  const byGrade = () => Object.keys(own).map(Number).sort((a, b) => own[a]!.grade - own[b]!.grade);
  for (const badge_no of byGrade()) while (ask(1360, { badge_no }));
  // It stops at the first badge accepted and sorts again, so of grades 2, 2 and 5 both twos reach
  // 3 before one goes on.
  while (byGrade().some((badge_no) => ask(1359, { badge_no })));
}
