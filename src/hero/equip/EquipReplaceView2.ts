/*
 * Puts a row of tabs above the equipment picker. A chosen tab can swap the sub-kind held in arg,
 * after which the inherited refreshView builds the list anew. getTabDatas yields no rows here, so
 * the tabs stay empty unless a deriving class supplies them.
 */
import { GODEQUIP_KINDS } from '../../framework/util/constants';
import { across } from '../../ui/kit/look';
import { EquipReplaceView } from './EquipReplaceView';
import { equipReplaceSkin } from './equipReplaceSkin';
import { GodEquipStrengthRpRenderer } from './god/GodEquipStrengthRpRenderer';

const skin = equipReplaceSkin({ tabs: { is: 'BoxTabs', ...across, top: 78 } }, 66);

/** The same with a tab for each place. */
export class EquipReplaceView2 extends EquipReplaceView<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui;
    tabs.rows.replaceAll(this.getTabDatas());
    this.addEUIEvent(tabs, 'selected', this.onTabTouch);
  }

  override open(...args: unknown[]): void {
    this.ui.tabs.selectedIndex = 0;
    super.open(...args);
  }

  override setItemRender(): void {
    this.rowClass = GodEquipStrengthRpRenderer;
  }

  protected getTabDatas(): { title: string }[] {
    return [];
  }

  protected onTabTouch(): void {
    // Only a sub-kind follows the tab; when arg is a worn piece it stays, and so does the old
    // sub-kind if GODEQUIP_KINDS has no entry at that index.
    if (typeof this.arg === 'number') this.arg = GODEQUIP_KINDS[this.ui.tabs.selectedIndex] ?? this.arg;
    this.refreshView();
  }
}
