import { BaseController } from '../../../framework/event/BaseController';
import { call } from '../../../framework/event/features';
import { delayFrame } from '../../../framework/event/marks';
import { AppVars } from '../../../framework/util/AppVars';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import { Func } from '../../../gate/Func';
import { HeroTrialModel } from '../../HeroTrialModel';

const DAILY_KEY = '_HeroTrialDailyCnt_';

/** Lends the player heroes for a trial, and offers it once a day. */
export class HeroTrialCtrl extends BaseController<HeroTrialModel> {
  constructor() {
    super(HeroTrialModel.ins());
    this.listen(1479, (push) => {
      this.model.postUpdateInfo(push);
      this.loginCheck();
    });
  }

  /** Takes the trial with that hero. All who come are presented, one after the other. */
  sendGetHero(heroNo: string): void {
    this.send(1480, { heroNo }, (reply) => {
      this.model.postUpdateInfo(reply);
      call('HeroTrialMainView.showTrailHeroCard', this.model.getHeroItemInfos(0, 0, 0, false));
    });
  }

  /** The first look of the day opens the window, where there is still something to try. */
  @delayFrame(6)
  loginCheck(): void {
    const { model } = this;
    const mayLook = model.isInited() && model.isLoginViewOpend && ActivateUtils.checkIsOpen(Func.HERO_TRIAL, false, false);
    if (!mayLook || !model.isFirstLogin) return;
    model.isFirstLogin = false;
    const key = DAILY_KEY + CommonUtils.getDailyKey(), count = Number(CommonUtils.getLocalStorage(key)) || 0;
    if (count < 1 && model.isOpen() && !AppVars.isMiniGmAudit) {
      WinPushMgr.addWin({ view: 'HeroTrialMainView', doViews: ['AirShipView'], isNews: true });
    }
    CommonUtils.saveLocalStorage(key, count + 1);
  }
}
