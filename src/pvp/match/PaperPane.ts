/*
 * Lays a sheet of paper into a tab view and puts a single pane on it, of the class that the
 * subclass names in `pane`. The pane's parent is set first, then the pane is registered, and only
 * then can index 0 be shown.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { PaneClass } from '../../framework/view/TabPaneStack';
import { across, full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 16, bottom: 12, parts: { grpPane: { is: 'Group', ...across, top: 24, bottom: 20 } },
  },
} satisfies Parts;

/** Another pane on a sheet of paper. */
export abstract class PaperPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  protected abstract readonly pane: PaneClass;

  override onAdded(): void {
    this.setTabParent(this.ui.grpPane);
    this.addTabPane(this.pane, undefined, 100);
    this.showTabView(0);
  }
}
