import type { Parts } from '../../../engine';
import { AppVars } from '../../../framework/util/AppVars';
import { BaseFightUI } from './BaseFightUI';

/** Below the buttons that some hosts put over the page. */
const BELOW_HOST = 170;

const skin = { btnSkip: { is: 'FightButton', x: 609, top: 15, label: '跳过' } } satisfies Parts;

/** Around the opening story there is only the way out. */
export class DramaFightUI extends BaseFightUI<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    if (AppVars.isMiniGame) this.ui.btnSkip.top = 15 + BELOW_HOST;
  }

  override onBtnSkip(): void {
    this._fightView.closeSelf();
  }

  protected override checkBtnShipStatues(): void {}

  override showSkipG(): void {}
}
