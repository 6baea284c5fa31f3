import { call } from '../../../framework/event/features';
import { ThemeActBossFightResultView } from './ThemeActBossFightResultView';

/** The same of an attempt that has ended behind other screens: it leads back to the boss. */
export class ThemeActBossFightResultViewFloat extends ThemeActBossFightResultView {
  protected override get look() {
    return 'win2' as const;
  }

  protected override onOk(): void {
    const [themeact, tab, boss] = this.fightParams;
    super.onOk();
    call('DreamLandCtrl.requeseBossEnter', themeact, tab, boss, true);
  }
}
