/*
 * Makes a row for each day of the event and marks it by the sign data in the model. Without that
 * data the player counts as having come on 0 days, so no day from 1 on is reached.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import type { ListRow } from '../theme/ThemeListRow';

/** Each day on which the player comes during the event brings something. */
export class EventSignView extends ThemeListPanel {
  protected override news() {
    return this._model.on('SIGN_VIEW_UPDATE');
  }

  protected override words(): string {
    return StringUtils.format(Lang.EVENT_SIGN_WORDS, this._model.getSignInfoData()?.loginDay ?? 0);
  }

  protected override rows(): readonly ListRow[] {
    const { _model, _ctrl, themeId, tab_no } = this, { loginDay = 0, reward = [] } = _model.getSignInfoData() ?? {};
    // With loginDay 4, day 3 is reached, and it is taken once reward contains 3. A tap asks for
    // that very day.
    return _model.getViewDataList().map(({ day, rinfo }) => ({
      text: StringUtils.format(Lang.EVENT_SIGN_DAY, day), rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: day <= loginDay, isTaken: reward.includes(day), tap: () => _ctrl.requestSignInform(themeId, tab_no, day),
    }));
  }
}
