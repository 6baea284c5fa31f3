import { Conf } from '../../framework/config/Conf';
import { RES_UIPANEL } from '../../framework/util/resDirs';
import { HeroTrialModel } from '../HeroTrialModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Leads to the trial of heroes, and shows one of them. It is there only while something can be tried. */
export class HeroTrialIcon extends CommonIconBtn {
  override get isShowRP(): boolean {
    return true;
  }

  override dataChanged(): void {
    super.dataChanged();
    this.ui.btn.icon = `${RES_UIPANEL}uiPanel_btn_herotrial${Conf.HeroTrialCnf.HeroNos[0]}.png`;
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, HeroTrialModel.ins().postUpdateInfo);
  }
}
