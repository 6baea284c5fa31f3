/*
 * Adds to the ordinary tab a veil and a badge for a tier of the investment that has paid
 * everything. Whether it has is asked of PassinvestModel by the view type of the tab, both when
 * the tab gets its data and when the model reports a change.
 */
import { inkTab } from '../../ui/kit/tabSkin';
import { full } from '../../ui/kit/look';
import type { Parts } from '../../engine';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { ComTabTitleItem } from '../../ui/tab/ComTabTitleItem';
import { PassinvestModel } from './PassinvestModel';

export interface PassTab extends TabEntry {
  readonly viewType: number;
}

const skin = {
  ...inkTab,
  self: { is: 'Self', width: 196, height: 60 },
  imgMask: { is: 'Picture', ...full, source: 'kit/tab-ink-off', alpha: 0.5, visible: false, touchable: false },
  imgDrawn: { is: 'Badge', right: -2, top: -10, scale: 0.8, text: '已领完', colour: 'green', visible: false },
} satisfies Parts<'selected'>;

/** A tier of the investment in levels. It says when it has paid everything. */
export class PassinvestTabItem extends ComTabTitleItem<PassTab> {
  static override skin: object = skin;

  protected override addEvents(): void {
    super.addEvents();
    // A reward can be taken while the tab keeps the same data, so dataChanged alone would miss it.
    this.refreshOn(this.showDrawn, ...PassinvestModel.ins().on('REFRESH_INVEST', 'MAINUIBACK'));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showDrawn();
  }

  private showDrawn() {
    const isDrawn = PassinvestModel.ins().isPassInvestDrawALl(this.data.viewType);
    // Both parts start hidden in the skin and are switched together, in either direction.
    for (const name of ['imgMask', 'imgDrawn']) this.part(name)!.visible = isDrawn;
  }
}
