/*
 * Shows wares in a scrolling list whose kind of row a subclass can choose by its name.
 */
import type { ClientKinds, Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import type { MagicWareInfo } from '../MagicWareInfo';

const skin = {
  self: { is: 'Self', width: 640, height: 420 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: { list: { is: 'List', column: { gap: 10 } } } },
} satisfies Parts;

/** A list of magic wares. */
export class MagicListView extends BaseView<typeof skin> {
  static override skin: object = skin;
  protected readonly rowName: keyof ClientKinds = 'MagicListItem';

  set data(wares: readonly MagicWareInfo[]) {
    const { list } = this.ui;
    // Read here and not while constructing, so that a subclass's rowName is in place; it is set
    // before the rows that use it.
    list.rowClass = this.rowName;
    list.rows.replaceAll(wares);
  }
}
