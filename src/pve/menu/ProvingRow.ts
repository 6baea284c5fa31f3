import type { Experience } from '../../../build/types/tables';
import { CardRow } from '../../ui/select/CardRow';
import { ProvingWidgetItemRenderer } from './ProvingWidgetItemRenderer';

/** One card, or two side by side. */
export class ProvingRow extends CardRow<Experience> {
  protected override makeCard() {
    return new ProvingWidgetItemRenderer();
  }
}
