import type { Group } from '../../../engine';
import type { StartRecord } from '../../../battle/sim/data/StartRecord';
import { CharpterFightView } from './CharpterFightView';

/** A battle of the campaign in which people talk: it comes with the number of its level. */
export class DialogFightView extends CharpterFightView {
  constructor(parent: Group | null, start: StartRecord, readonly level?: number) {
    super(parent, start);
  }
}
