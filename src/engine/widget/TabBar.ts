import { Arrange } from '../display/Arrange';
import { List } from './List';

/** A list side by side of which one item is always selected. */
export class TabBar<T = any> extends List<T> {
  /** Asked before a tap selects another tab; exactly `false` refuses. */
  check: ((index: number) => unknown) | null = null;

  constructor() {
    super();
    this.arrange = new Arrange('row');
  }

  override get selectedIndex() {
    return super.selectedIndex < 0 && this.rows.length ? 0 : super.selectedIndex;
  }
  override set selectedIndex(value: number) {
    super.selectedIndex = value < 0 && this.rows.length ? 0 : value;
  }

  override $placeChildren() {
    super.selectedIndex = this.selectedIndex;
    super.$placeChildren();
  }

  protected override $choose(index: number) {
    if (this.check?.(index) !== false) super.$choose(index);
  }
}
