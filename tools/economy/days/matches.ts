import { tables } from '../../../sandbox/data';
import { type Life, MENUS } from '../Life';

/** The matches of a day that cost nothing, and what they lead to. */
export default function matches(life: Life): void {
  for (let { left = 0 } = life.ask('matches', 1376) ?? {}; left > 0; left--) {
    life.ask('matches', 1369);
    life.ask('matches', 1372);
    life.pass(MENUS);
  }
  for (const { Times: times } of tables.TXRankingCnf.Boxes) life.ask('matches', 2306, { times });
  for (const grade of Object.keys(tables.TXRankingGrade)) life.ask('matches', 1363, { grade: Number(grade) });
}
