/*
 * Shows players who can be invited and finds others by name. The requests go out through
 * TeamArenaCtrl, and their answers come back as model events, which are turned into rows here. The
 * pane has two modes: the sorted list with the buttons for friends and refreshing, and a search
 * result with the button that leads back. A refresh locks its button while coolDown runs down, and
 * the timer for this has to end with the pane.
 */
import type { teammatch } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';

type Found = Partial<teammatch.S2c_invite_list>;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  input: { is: 'InputBox', left: 0, right: 166, top: 0, prompt: '输入玩家名字' },
  btnSearch: { is: 'BlueButton', right: 0, top: 0, width: 152, height: 64, label: '搜 索' },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 80, bottom: 92, parts: {
      list: { is: 'List', rowClass: 'TeamAreInviteRenderer', column: { gap: 10 } },
    },
  },
  labNone: { is: 'EmptyNote', visible: false },
  btnFriends: { is: 'PaperButton', left: 0, bottom: 4, width: 220, label: '邀请好友' },
  btnRefresh: { is: 'BlueButton', right: 0, bottom: 4, width: 220 },
  btnBack: { is: 'PaperButton', midX: 0, bottom: 4, width: 260, label: '返回列表', visible: false },
} satisfies Parts;

/** Other players who could be invited, or found by their names. */
export class TeamAreTeUpOthPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * Seconds until the refresh button can be used again; refresh sets it and tick counts it down.
   */
  private coolDown = 0;

  override onAdded(): void {
    const { labNone, btnSearch, btnRefresh, btnFriends, btnBack } = this.ui, model = TeamArenaModel.ins(), ctrl = TeamArenaCtrl.ins();
    model.onEv('TA_AR_INLI', (found: Found) => this.showList(found), this);
    model.onEv('TA_AR_IN_BA', (invited: teammatch.S2c_invite) => this.showInvited(invited), this);
    model.onEv('TA_AR_SER_BACK', (found: Found) => this.showFound(found), this);
    labNone.text = Lang.NOT_DATA;
    this.addTouchEvent(btnSearch, () => this.search());
    this.addTouchEvent(btnRefresh, () => this.refresh());
    this.addTouchEvent(btnBack, () => ctrl.reqIn());
    this.addTouchEvent(btnFriends, () => Vopen('TeamAreFriView'));
    // Asked without the refresh flag, like the way back from a search, so this starts no cooldown.
    ctrl.reqIn();
    // The skin gives btnRefresh no label, so this call also supplies its first one.
    this.resetRefresh();
  }

  override onRemoved(): void {
    super.onRemoved();
    // The countdown is registered under this pane; left running, it would go on calling tick after
    // the removal.
    TimerMgr.ins().removeAll(this);
  }

  private showList({ list = [] }: Found) {
    // Highest score first, and the higher uid first among equals. toSorted copies, so the array of
    // the answer keeps its order.
    this.fillList(this.ui.list, list.toSorted((a, b) => b.score - a.score || b.uid - a.uid));
    this.ui.labNone.visible = !list.length;
    this.showButtons(true);
  }

  private showFound({ list = [] }: Found) {
    const { labNone, scroll, list: rows } = this.ui;
    labNone.visible = !list.length;
    // A search without a hit shows only the note; rows and buttons stay in the mode they were in.
    if (!list.length) return;
    EuiUtils.stopTo0(scroll);
    this.showButtons(false);
    // Search results keep the order of the answer, unlike the list above.
    rows.rows.replaceAll(list);
  }

  private showButtons(isList: boolean) {
    const { btnFriends, btnRefresh, btnBack } = this.ui;
    btnFriends.visible = btnRefresh.visible = isList;
    btnBack.visible = !isList;
  }

  private showInvited({ uid }: teammatch.S2c_invite) {
    const { rows } = this.ui.list, at = (rows.items as teammatch.Invitable[]).findIndex((one) => one.uid === uid);
    // The row is replaced by a copy that is marked as invited. If the list has changed since the
    // tap and the uid is gone, findIndex gives -1 and nothing happens.
    if (at >= 0) rows.put({ ...rows.at(at), invited: 1 }, at);
  }

  private search() {
    const { text } = this.ui.input;
    if (text) TeamArenaCtrl.ins().reqFinPl(text);
    else Toast.popTip(Lang.ROLE_NAME_NOT_NULL);
  }

  // The server does not look for others all the time

  private refresh() {
    const { btnRefresh } = this.ui;
    TeamArenaCtrl.ins().reqIn(1);
    // The number serves both as the seconds shown and as the number of ticks. With 10 the label
    // counts from 10 down to 1, and the tenth tick reaches 0 and frees the button.
    this.coolDown = Conf.TeamMatchCnf.CDNum;
    btnRefresh.enabled = false;
    this.showCoolDown();
    TimerMgr.ins().doTimer(SECOND, this.coolDown, this.tick, this);
  }

  private tick() {
    if (--this.coolDown > 0) this.showCoolDown();
    else this.resetRefresh();
  }

  private showCoolDown() {
    this.ui.btnRefresh.label = DateUtils.getFormatBySecond(this.coolDown, Span.LARGEST_UNIT);
  }

  private resetRefresh() {
    const { btnRefresh } = this.ui;
    TimerMgr.ins().remove(this.tick, this);
    btnRefresh.label = Lang.REFRESH;
    btnRefresh.enabled = true;
  }
}
