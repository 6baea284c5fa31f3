import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** By kind: the towers of the careers, and that of the spirits. */
const CAREERS = [13, 14, 15, 16];
const [SPIRITS, STELLAR] = [21, 126];
const SPIRIT_TOWER = 1109;
/** What he spends on each of them a day. */
const SECONDS = 150;

/** The smaller towers, while they are open and he wins. */
export default function towers(life: Life): void {
  if (life.has(Func.SUB_TOWERS)) CAREERS.forEach((type, i) => {
    const until = life.played + SECONDS;
    while (life.played < until && life.fight('small towers', type, { kind: i + 1 }));
  });
  if (life.has(SPIRIT_TOWER)) while (life.fight('spirit tower', SPIRITS) !== undefined);
  while (life.fight('stellar tower', STELLAR));
}
