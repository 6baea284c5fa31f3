import { ActivateUtils } from '../../framework/view/ActivateUtils';
import type { Locked } from '../../ui/kit/Locked';
import { Tab } from '../../ui/kit/Tab';
import type { KitTab } from '../../ui/kit/Tabs';
import { navTab } from '../../ui/kit/tabSkin';

export interface PlayBackTab extends KitTab {
  func: number;
  helpId: number;
  /** The picture of the window's title. */
  head: string;
}

/** Leads to a way to give heroes back. One that is closed can be tapped all the same: it shows its rules. */
export class HeroPlayBackTab extends Tab {
  static override skin: object = navTab;

  protected override dataChanged(): void {
    super.dataChanged();
    const { func } = this.data as PlayBackTab;
    this.part<Locked>('imgLock')?.show(func);
    this.greyed = !ActivateUtils.checkIsOpen(func);
  }
}
