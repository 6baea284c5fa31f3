import type { ArenaEnterData } from '../../../build/types/tables';
import { CardRow } from '../../ui/select/CardRow';
import { ArenaSubItemView } from './ArenaSubItemView';

/** One contest, or two side by side. */
export class ArenaRow extends CardRow<ArenaEnterData> {
  protected override makeCard() {
    return new ArenaSubItemView();
  }
}
