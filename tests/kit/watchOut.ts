import type { FightRecordView } from '../../src/battle/view/replay/FightRecordView';
import { layers } from '../../src/framework/view/layers';
import type { Game } from './play';

const MOST = 4;
const REST = 2500;

/** The battle that is watched. */
export const watched = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightRecordView | null;

/** Skips one battle of a match after the other until that result is there. Answers who has fought on the left. */
export async function watchOut(game: Game, result: string): Promise<string[]> {
  const names: string[] = [];
  for (let round = 0; round < MOST && watched() && game.front !== result; round++) {
    const view = watched()!;
    names.push(view.getRecordData().nameA ?? '');
    if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
    await game.pass(REST);
  }
  return names;
}
