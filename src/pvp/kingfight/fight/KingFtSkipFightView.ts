import type { StartRecord } from '../../../battle/sim/data/StartRecord';
import { SkipFightView } from '../../../battle/view/SkipFightView';

/** One of the teams that fight for the throne, unseen. */
export class KingFtSkipFightView extends SkipFightView {
  static override readonly fightType = 83;

  constructor(starts: readonly StartRecord[], index: number, told: (result: number) => void) {
    super(null, starts[index]!, told);
  }
}
