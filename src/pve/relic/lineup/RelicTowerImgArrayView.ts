import { Vopen } from '../../../framework/view/ViewMgr';
import { RelicArrayView, savedLineups } from './RelicArrayView';

/** The line-ups for trials and guards on the board: of three, four and five heroes. */
export class RelicTowerImgArrayView extends RelicArrayView {
  static showArrayView(): void {
    Vopen(RelicTowerImgArrayView, savedLineups([50, 51, 52]), true);
  }
}
