import { tables } from '../../../sandbox/data';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const SECTION = 37;

/** The next sections of the star chapters, their chests, and the day's quick battles. */
export default function chapters(life: Life): void {
  if (!life.has(Func.STAR_CHAPTERS)) return;
  const ask = (id: number, body = {}): any => life.ask('star chapters', id, body), won = () => Object.values(life.state.chapters.won).flat().length;
  for (let before = -1; before < won();) {
    before = won();
    life.fight('star chapters', SECTION);
  }
  for (const chapter of Object.keys(tables.JingjieFightChapterCnf)) while (ask(1053, { chapter: Number(chapter), stars: 0 }));
  while (ask(1052));
}
