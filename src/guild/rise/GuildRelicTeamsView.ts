/*
 * Lists the teams of the guild in their fighting order, either to be arranged and saved or just to
 * be read. Opening requests the teams, and the list is filled when the model reports them. The
 * player's office decides between the two forms, and each row is told the outcome along with its
 * team. Saving goes through the controller, which calls back into the window.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GuildModel } from '../core/GuildModel';
import { mayDo } from '../core/office';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import type { TeamRow } from './RiseTeamRow';

/**
 * In the state "reads" the save button is hidden and the list takes over its room, as its bottom
 * edge goes from 126 to 36.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 700, height: 1060, title: '出战顺序', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 84 },
      scroll: {
        is: 'ListBox', left: 20, right: 20, top: 126, bottom: 126, in: { reads: { bottom: 36 } }, parts: {
          list: { is: 'List', rowClass: 'RiseTeamRow', column: { gap: 10 } },
        },
      },
      btnSave: { is: 'GoldButton', midX: 0, bottom: 32, label: '保 存', in: { reads: { visible: false } } },
    },
  },
} satisfies Parts<'reads'>;

/** Who fights for the guild in the knockout, and in which order. Leaders change it. */
export class GuildRelicTeamsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // The message and the closing wait for the callback, so until it runs the window stays open
    // with the order in it.
    this.addTouchEvent(this.ui.btnSave, () => GuildRelicCtrl.ins().saveTeams(() => {
      Toast.popTip(Lang.RISE_TEAMS_SAVED);
      this.closeSelf();
    }));
    // Guild info is listened to as well, so that the right to arrange is asked again when it
    // changes.
    this.refreshOn(this.refresh, ...GuildRelicModel.ins().on('REFRESH_SETTING_LIST'), ...GuildModel.ins().on('GUILD_INFO_CHANGE'));
  }

  override open(): void {
    super.open();
    GuildRelicCtrl.ins().requestTeams();
  }

  private refresh() {
    const { labHint, list } = this.ui, { MostFighters, MostHidden } = Conf.CClubLeagueBaseData, mayOrder = mayDo('IsNotice');
    this.state = mayOrder ? '' : 'reads';
    labHint.text = mayOrder ? StringUtils.format(Lang.RISE_TEAMS_HINT, MostFighters, MostHidden) : Lang.RISE_TEAMS_READ;
    // The flag travels with the team because a row does not see the state of the window.
    list.rows.replaceAll(GuildRelicModel.ins().settingTeamList.map((team): TeamRow => ({ team, mayOrder })));
  }
}
