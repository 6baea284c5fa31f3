import { WinPushMgr } from '../../framework/view/WinPushMgr';
import type { WindowName } from '../../framework/view/windows';
import { ThemeActivityModel } from './ThemeActivityModel';
import { ThemeActHelper } from './ThemeActHelper';

/** The events with guests of another world. */
export class LinkThemeActivityModel extends ThemeActivityModel {
  override getActivityView(): WindowName {
    return 'NuviThemeActMainView';
  }

  /** Does an activity of that type run? */
  checkIsDuring(actType: number): boolean {
    return !!this.getThemeActInfo(actType);
  }

  /** What the activities want to say to who has just come in, once he stands in the city. */
  showHeroTrialDialog(): void {
    for (const tab of this.getThemetInfo()) {
      const view = ThemeActHelper.popUpOf(this.getThemeActivityViewByType(tab.act_type, tab.actsub_type));
      if (view) WinPushMgr.addWin({ view, param: [tab], doViews: ['AirShipView'] });
    }
  }
}
