/*
 * Plays three team modes one after the other, each driven by the answers to its questions: a falsy
 * answer ends the loops that repeat a question. Progress in the trial is read from the life's
 * state, whereas chapters and passes of the other steps come from the tables.
 */
import { tables } from '../../../sandbox/data';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const FOREIGN_PASSES = 8;
const MATCH = 30;
const WEEK_GOALS = [1, 2, 3, 4, 5, 6];

/** Where several teams fight: the trial of the gods, the spirits of runes, and the arenas of teams. */
export default function teams(life: Life): void {
  const ask = (source: string, id: number, body = {}): any => life.ask(source, id, body);
  // Starting at -1 lets the first attempt run with no wins yet; an attempt that leaves the count
  // unchanged ends the loop.
  for (let won = -1; life.has(Func.FOREIGN_LAND) && won < life.state.foreign.won;) {
    won = life.state.foreign.won;
    // After 17 wins this asks for chapter 1 + 2 = 3, pass 1 + 1 = 2.
    ask('trial of the gods', 2328, { chap: 1 + Math.floor(won / FOREIGN_PASSES), pass: 1 + (won % FOREIGN_PASSES) });
  }
  for (const chap of Object.keys(tables.ForeignChapterCnf)) ask('trial of the gods', 3602, { chap: Number(chap) });
  while (ask('trial of the gods', 3601));
  for (const diff_no of Object.keys(tables.RuneSpiritPassData).map(Number)) {
    const { Chapters } = tables.RuneSpiritPassData[diff_no]!, source = 'rune spirits';
    if (!life.has(Func.RUNE_SPIRITS) || !ask(source, 2671, { diff_no })) break;
    for (const chap_no of Object.keys(Chapters).map(Number)) {
      for (const pass of Object.keys(Chapters[chap_no]!.Passes)) ask(source, 2668, { diff_no, chap_no, pass_no: Number(pass) });
      ask(source, 2673, { diff_no, chap_no });
    }
  }
  for (const [match, goal] of [[4872, 4881], [4886, 0]] as const) {
    while (ask('team arena', match)) life.pass(MATCH);
    // A goal of 0 marks an arena without week goals to collect.
    if (goal) for (const no of WEEK_GOALS) ask('team arena', goal, { no });
  }
}
