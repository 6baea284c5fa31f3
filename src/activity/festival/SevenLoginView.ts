/*
 * Turns the login data of one activity into rows of days. The page works out each day's state and
 * gives the row its actions as functions, so the row needs to know nothing of the activity's ids.
 * After a claim the page is redrawn through the model's events.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { DayState } from '../../welfare/sign/DayState';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';
import { days } from './festivalSkin';
import type { LoginDay } from './SevenLoginItem';

const skin = eventPage({ list: { ...days, rowClass: 'SevenLoginItem', scale: 1.16 } } satisfies Parts);

/** Each of the first seven days on which the player comes brings something. */
export class SevenLoginView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const { _model } = this;
    this.setActTitleImg();
    this.refreshOn(this.refresh, _model.postSetNewHeroInfo, _model.postUpdateNewHero);
    this.sentViewUiMsg();
  }

  private refresh() {
    // The data is kept by subtype, so this page reads just its own entry.
    const info = this._model.newHeroData[this.subType], { _ctrl, themeId, tab_no, subType } = this;
    if (!info) return;
    const { login_days, sign_list = [], dinfo = [] } = info;
    this.updateTime();
    this.ui.actImg.text = StringUtils.format(Lang.FESTIVAL_LOGIN_WORDS, dinfo.length);
    this.ui.list.rows.replaceAll(dinfo.map(({ rinfo }, i): LoginDay => {
      // Taken is tested first. With 3 login days and day 1 in the list, day 1 is TAKEN, days 2 and
      // 3 are READY and day 4 is AHEAD.
      const day_no = i + 1, status = sign_list.includes(day_no) ? DayState.TAKEN : day_no <= login_days ? DayState.READY : DayState.AHEAD;
      return {
        day_no, status, reward: RewardHelp.allRewardInfo(rinfo)[0],
        claim: () => _ctrl.sendGetNewHReward(day_no, themeId, tab_no, subType), turn: () => this.sentViewUiMsg(),
      };
    }));
  }
}
