import { DayCell, type SignDay } from '../../welfare/sign/DayCell';
import { indentOf } from './festivalSkin';

/** A day of a festival's sign-in, in its place among the others. */
export abstract class FestivalDay<D extends SignDay> extends DayCell<D> {
  protected override dataChanged(): void {
    super.dataChanged();
    this.offsetX = indentOf(this.index, this.list?.rows.length ?? 0);
  }
}
