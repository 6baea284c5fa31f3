import type { Label } from '../../engine';
import { inkTab } from '../kit/tabSkin';
import { ComPopTabTitleItem } from './ComPopTabTitleItem';

const CHOSEN = 0x866d5e;
const OTHER = 0xd0c4a6;

/** A quiet one on ink. */
export class ComPopTabTitleItem5 extends ComPopTabTitleItem {
  static override skin: object = inkTab;

  protected override dataChanged(): void {
    super.dataChanged();
    this.invalidateState();
  }

  protected override invalidateState(): void {
    this.part<Label>('label')!.colour = this.selected ? CHOSEN : OTHER;
  }
}
