/*
 * The player's own tab: entries to other windows, a button for each line-up, a check box for
 * answering without choosing a line-up, and today's invitations. Taps open windows or go to
 * AppointFightCtrl, while the list and the box are drawn from AppointFightModel when it or the
 * role reports a change. The tab keeps no state of its own.
 */
import type { launch_battle } from '../../../build/types/messages';
import type { Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { across, full } from '../../ui/kit/look';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Side } from './AppointFightModel';

interface Way extends TabEntry {
  readonly window: WindowName;
}

const SEND = 'AppointFightSendView';
const size = { width: 150, height: 136 } as const;
const ways: readonly Way[] = [
  { ...size, darkImg: 'img_yuezhan_fqyz', window: SEND },
  { ...size, darkImg: 'img_yuezhan_yzjl', redArr: [41601, 41605], window: 'AppointFightRecordView' },
  { ...size, darkImg: 'img_yuezhan_sclb', window: 'AppointFightCollectView' },
];

/**
 * btnAttack and btnGuard take both edges from `across` and then clear one with NaN, so that each
 * hangs on its own edge and keeps the width of 306.
 */
const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 14, right: 14, top: 16, bottom: 12, parts: {
      listWays: { is: 'List', rowClass: 'ComTabItem', midX: 0, top: 20, row: { gap: 56 } },
      btnAttack: { is: 'BlueButton', ...across, right: NaN, top: 176, width: 306, label: '进攻阵容' },
      btnGuard: { is: 'BlueButton', ...across, left: NaN, top: 176, width: 306, label: '防守阵容' },
      boxSkip: { is: 'Check', left: 34, top: 270, label: '应战时直接使用防守阵容' },
      head: { is: 'Heading', ...across, top: 332, text: '今日约战' },
      scroll: {
        is: 'ListBox', left: 18, right: 18, top: 382, bottom: 18, parts: { list: { is: 'List', rowClass: 'AppointFightInviteItem', column: { gap: 10 } } },
      },
    },
  },
} satisfies Parts;

/**
 * The higher set_state comes first, then received invitations before the player's own, then the
 * later launch_time. With equal states, one received at 100 stands before one sent at 200, because
 * 0 - 1 decides before the times are compared.
 */
const later = (a: launch_battle.Invitation, b: launch_battle.Invitation) =>
  b.set_state - a.set_state || Number(a.is_launch) - Number(b.is_launch) || b.launch_time - a.launch_time;

/** The player's own side: his line-ups, and the invitations of today. */
export class AppointFightInfoView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  protected override built(): void {
    this.ui.scroll.empty = `${Lang.APPOINT_FIGHT_TIPS13}\n发起约战，请一位玩家来比一场`;
  }

  override onAdded(): void {
    const { listWays, btnAttack, btnGuard, boxSkip } = this.ui, model = AppointFightModel.ins(), ctrl = AppointFightCtrl.ins();
    // Reads the box from the model each time, so the model, not the box, holds the truth.
    const showSkip = () => (boxSkip.selected = model.getArraySkipState(Side.GUARD));
    listWays.rows.replaceAll(ways);
    this.addTouchList(listWays, ({ item }: RowTap<Way>) => {
      // The entries open windows and are no real tabs, so none may stay marked.
      listWays.selectedIndex = -1;
      // Only the way to the sending window has to pass checkIsCanInvite; the other entries open
      // without it.
      if (item.window !== SEND || model.checkIsCanInvite(true)) Vopen(item.window);
    });
    this.addTouchEvent(btnAttack, () => ctrl.setFightArray(Side.ATTACK));
    this.addTouchEvent(btnGuard, () => ctrl.setFightArray(Side.GUARD));
    // This is the state that an invitation row asks for when the player accepts.
    this.addEUIEvent(boxSkip, 'change', () => ctrl.setSkipArray(Side.GUARD, boxSkip.selected ? 1 : 0));
    this.refreshOn(showSkip, ...RoleModel.ins().on('ATTRS_CHANGED'));
    // The tap has already changed the mark before the server answers, so a setback must put the
    // model's state back into the box.
    onSetback(showSkip, this);
    this.observe(model.RecordInfoFinish, this.showRecords);
    // The list holds the invitations of one day, so a new day has to fetch it again; without an
    // argument getRecordInfo asks for Records.TODAY.
    this.refreshOn(() => ctrl.getRecordInfo(), ...GameSceneModel.ins().newDay);
  }

  private showRecords() {
    this.fillList(this.ui.list, AppointFightModel.ins().todayRecord.toSorted(later));
  }
}
