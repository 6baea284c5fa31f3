import { Vopen } from '../../../framework/view/ViewMgr';
import { RelicArrayView, savedLineups } from './RelicArrayView';

/** The line-ups against other players on the board: of one, two and three heroes. */
export class RelicTowerArrayView extends RelicArrayView {
  static showArrayView(): void {
    Vopen(RelicTowerArrayView, savedLineups([43, 44, 45]), true);
  }
}
