/*
 * Draws one person in the list of possible opponents and sends the invitation when his button is
 * tapped. The row is redrawn from its data, both when the list fills it and when the model reports
 * a change to the same person. A tap first goes through the checks in refusal; only when none
 * applies does it reach AppointFightCtrl, either directly or by way of the attack line-up. The
 * kind of match is not in the row but is read from the model's roomType at the moment of the tap.
 */
import type { launch_battle } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { showPlayer } from '../../ui/head/showPlayer';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onPaper, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { uiHooks } from '../../ui/uiHooks';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Side } from './AppointFightModel';

const INVITED = 1;
const MEDALS = 3;
const NAME = 24;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgRank: { is: 'Picture', x: 10, midY: 0, width: 66, height: 66, visible: false, in: { top: { visible: true } } },
  grpRank: {
    is: 'Group', x: 6, midY: 0, width: 74, height: 40, in: { top: { visible: false } },
    parts: { labRank: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 } },
  },
  comHead: { is: 'BaseHeadView', x: 86, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, size: NAME, x: 186, top: 24 },
  labPower: { is: 'Label', ...onPaper.note, x: 186, top: 60 },
  btnSend: { is: 'GoldButton', ...small, width: 136, right: 14, midY: 0 },
} satisfies Parts<'top'>;

/** Somebody who can be invited. */
export class AppointFightSendItem extends BaseItemRender<launch_battle.LaunchRole, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnSend, () => this.send());
    // The model reports a change to each row, so a row picks out its own person by uid; the
    // question mark covers a row that has no data yet. The redraw reads this.data and not the
    // record passed in, so the new battle_state must already be in the row's own data.
    this.observe(AppointFightModel.ins().changePerson, ({ uid }: launch_battle.LaunchRole) => uid === this.data?.uid && this.dataChanged());
  }

  protected override dataChanged(): void {
    const { imgRank, labRank, labName, btnSend } = this.ui, { rank, battle_state } = this.data, isInvited = battle_state === INVITED;
    showPlayer(this.ui, this.data);
    fitWords(labName, NAME, 240);
    // The state 'top' swaps the parts in the skin: ranks 1 to 3 show imgRank and hide grpRank,
    // while rank 4 and below show the plain number. The source is cleared for the latter, so a
    // reused row keeps no medal.
    this.state = rank <= MEDALS ? 'top' : '';
    imgRank.source = rank <= MEDALS ? `icon_public_paiming_${rank}_png` : null;
    labRank.text = `${rank}`;
    btnSend.enabled = !isInvited;
    btnSend.label = isInvited ? Lang.APPOINT_FIGHT_SUCCESS : Lang.APPOINT_FIGHT_SUCCESS2;
  }

  /** Why nobody, or he, can't be invited now. */
  private refusal(): string | undefined {
    // The checks run in order and the first that applies gives the text, so a player who fails
    // several sees just one reason. Both counts of battles, his own and that of the person in the
    // row, are held against the same RoleBattleCnt: with a limit of 3, a count of 2 passes and 3
    // is refused.
    const { MaxBattleCnt, RoleBattleCnt, NeedItemNo, NeedItemCnt } = Conf.LaunchBattleBase, role = RoleModel.ins();
    if (!Number(role.getAttrValue(RoleAttr.CloudTopArenaUnlockRank))) return Lang.APPOINT_FIGHT_TIPS3;
    if (AppointFightModel.ins().todayFightCnt >= MaxBattleCnt) return Lang.APPOINT_FIGHT_TIPS4;
    if (Number(role.getAttrValue(RoleAttr.LaunchBattleCnt)) >= RoleBattleCnt) return Lang.APPOINT_FIGHT_TIPS5;
    if (this.data.battle_cnt >= RoleBattleCnt) return Lang.APPOINT_FIGHT_TIPS6;
    return uiHooks.itemsHeld(NeedItemNo) < NeedItemCnt ? Lang.ITEM_NOT_ENOUGHT : undefined;
  }

  private send() {
    // With the skip state set for the attack side the invitation goes out at once. Otherwise uid
    // and roomType are handed to resetArray, so that the invitation's details go along with the
    // line-up step.
    const refusal = this.refusal(), { roomType } = AppointFightModel.ins(), { uid } = this.data, ctrl = AppointFightCtrl.ins();
    if (refusal) Toast.popTip(refusal);
    else if (AppointFightModel.ins().getArraySkipState(Side.ATTACK)) ctrl.sendInvite(uid, roomType);
    else ctrl.resetArray(Side.ATTACK, { uid, roomType });
  }
}
