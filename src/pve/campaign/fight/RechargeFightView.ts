import type { Group } from '../../../engine';
import type { StartRecord } from '../../../battle/sim/data/StartRecord';
import { CharpterFightView } from './CharpterFightView';

/** A battle of the campaign that has a gift in it: it comes with its row of the guide. */
export class RechargeFightView extends CharpterFightView {
  constructor(parent: Group | null, start: StartRecord, readonly cfg?: unknown) {
    super(parent, start);
  }
}
