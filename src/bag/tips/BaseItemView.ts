import { BasePropItemBig } from '../../ui/item/BasePropItemBig';

/** A large icon that can show a level of its own. */
export class BaseItemView extends BasePropItemBig {
  setLevel(level: number): void {
    this.marks.show({ level });
  }
}
