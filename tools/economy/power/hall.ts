import { tables } from '../../../sandbox/data';
import type { Hero } from '../../../sandbox/hero/heroes';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** Experience that he has too much of becomes crystals, and those lift everybody. */
export default function hall(life: Life): void {
  if (!life.has(Func.JADE_THRONE)) return;
  const ask = (id: number, body = {}) => life.ask('hall', id, body), { CrystalExp, CrystalMax } = tables.JadeThroneCnf;
  ask(750);
  ask(748);
  while (ask(745));
  const most = CrystalExp * CrystalMax;
  if (life.number('HeroExp') > 10 * most) ask(749, { heroExp: most });
  // Who can't rise by himself any more rises with the hall, and leaves it when he can.
  const isFull = ({ HeroNo, Rare, Grade }: Hero) => Grade >= tables.HeroUpRare[Rare]![tables.HeroData[HeroNo]!.Camp]!.GradeMax;
  if (life.team.every(isFull)) ask(779);
  while (ask(778));
  for (const hero of life.team) {
    if (hero.BackupGrade && !isFull(hero)) ask(746, { seq: 0, heroId: hero.Id });
    else if (isFull(hero)) life.state.throne.slots.some((_, i) => ask(751, { seq: i + 1, heroId: hero.Id }));
  }
}
