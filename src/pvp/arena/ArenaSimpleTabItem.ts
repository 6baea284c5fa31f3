import { RedPointModel } from '../../role/RedPointModel';
import { Tab } from '../../ui/kit/Tab';
import { ArenaModel } from './ArenaModel';

/** A tab of the arena: its red points are one of the arena's own, and those of the server behind it. */
export class ArenaSimpleTabItem extends Tab {
  protected override isRed(): boolean {
    const [own, ...ofServer] = this.entry.redArr ?? [];
    return own !== undefined && (ArenaModel.ins().getRedPoint(own) || RedPointModel.ins().checkArrRP(ofServer));
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, ArenaModel.ins().postTotal);
  }
}
