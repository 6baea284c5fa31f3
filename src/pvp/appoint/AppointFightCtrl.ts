/*
 * Carries messages about appointed fights between the server and AppointFightModel. Answers come
 * back either to the callback given to `send` or to the listeners set up in the constructor, and
 * most of what they bring is written into the model for the views to observe. A line-up may have
 * to come first: the invitation then waits in `model.waiting`, and `goOn` sends or accepts it once
 * the line-up is saved.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { Toast } from '../../ui/toast/Toast';
import { AppointFightModel, Invited, Records, type Waiting } from './AppointFightModel';

const AGREES = 1;

/** Asks for fights by appointment. */
export class AppointFightCtrl extends BaseController<AppointFightModel> {
  constructor() {
    super(AppointFightModel.ins());
    const { model } = this;
    this.listen(2765, ({ record_info }) => model.changeRecord(record_info));
    this.listen(2771, (info) => model.changeMatch(info));
    this.listen(2786, ({ get_type, hall_info }) => model.setHall(get_type, hall_info ?? []));
    this.listen(2791, ({ record_info }) => {
      // Whatever is not AGREED is told as a refusal, so a further state would need words of its
      // own here.
      const words = record_info.set_state === Invited.AGREED ? Lang.APPOINT_FIGHT_AGREED : Lang.APPOINT_FIGHT_REFUSED;
      model.changeRecord(record_info);
      Toast.popTip(StringUtils.format(words, asText(record_info.role_info.name)));
    });
    this.listen(2803, ({ get_type, record_info }) => model.setRecords(get_type, record_info ?? []));
    this.listen(2807, ({ role_info }) => model.changePerson(role_info));
    this.listen(2813, ({ role_info }) => model.setPeople(role_info ?? []));
  }

  getMainInfo(): void {
    this.send(2814, {}, (info) => this.model.setMainInfo(info));
  }

  // Line-ups

  /** Opens the line-up of that side, for itself. */
  setFightArray(side: number): void {
    this.askArray(side, undefined);
  }

  /** Opens the line-up of that side first; once it is confirmed, the invitation is sent or accepted. */
  resetArray(side: number, waiting: Waiting): void {
    this.askArray(side, waiting);
  }

  private askArray(side: number, waiting: Waiting | undefined) {
    // Also written when nothing waits: opening a line-up for itself must clear an invitation left
    // from before, or saving would send it.
    this.model.waiting = waiting;
    FightCtrl.ins().arraySystemRequest(FightType.APPOINTED, side, true);
  }

  /** The line-up is confirmed: what has waited for it goes on. */
  goOn(waiting: Waiting): void {
    // The keys tell the two kinds apart: { uid, roomType } becomes a new invitation, { index_id }
    // accepts one that has been received.
    if ('uid' in waiting) this.sendInvite(waiting.uid, waiting.roomType);
    else this.dealWithInvite(waiting.index_id, AGREES);
  }

  setSkipArray(set_type: number, skip_state: number): void {
    this.send(2823, { set_type, skip_state });
  }

  // Invitations

  getLaunchInfo(): void {
    this.send(2792, {});
  }

  sendInvite(uid: number, launch_type: number): void {
    this.send(2794, { uid, launch_type }, ({ fight_cnt }) => {
      // The answer holds only the new count, which goes into a copy of the main info. Before that
      // info has come there is nothing to update, and just the message is shown.
      const { mainInfo } = this.model;
      if (mainInfo) this.model.setMainInfo({ ...mainInfo, fight_cnt });
      Toast.popTip(Lang.APPOINT_FIGHT_SENT);
    });
  }

  getRecordInfo(get_type: number = Records.TODAY): void {
    this.send(2790, { get_type });
  }

  /** `set_type`: 1 agrees, 0 refuses. */
  dealWithInvite(index_id: number, set_type: number): void {
    this.send(2763, { index_id, set_type }, ({ record_info }) => this.model.changeRecord(record_info), (code) => {
      Toast.popError(code);
      // After an error the row on the screen may be out of date, so today's records are fetched
      // again.
      this.getRecordInfo();
    });
  }

  // Matches

  getHallInfo(get_type: number): void {
    this.send(2782, { get_type });
  }

  /** `set_type` 1 likes one of the players of a match. */
  sendLike(set_type: number, index_id: number, msg_id: string, uid: number): void {
    // The answer itself is not read here; the call makes the observers of the hall draw their
    // matches again.
    this.send(2804, { set_type, index_id, msg_id, uid }, () => this.model.hallInfoFinish());
  }

  /** `set_type`: 1 keeps the match, 0 lets it go. */
  sendCollect(index_id: number, set_type: number): void {
    // Only keeping is confirmed in words: with 0 the `&&` stops before the tip.
    this.send(2779, { index_id, set_type }, () => set_type && Toast.popTip(Lang.ABATTOIR_TIP24));
  }

  sendGetLottery(): void {
    this.send(2774, {}, ({ lottery_cnt }) => {
      const { mainInfo } = this.model;
      if (mainInfo) this.model.setMainInfo({ ...mainInfo, lottery_cnt });
    });
  }

  // Rankings

  sendGetRank(rank_type: number): void {
    this.send(2787, { rank_type }, (ranks) => this.model.sendGetRank(ranks));
  }

  getRankVideo(uid: number): void {
    this.send(2775, { uid }, (match) => this.model.getRankVideo(match));
  }
}
