import type { gold_badge } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { whenChanged } from '../../framework/event/whenChanged';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { RewardModel } from '../../ui/reward/RewardModel';
import { BadgeShowType } from './BadgeInfo';
import { BadgeModel, eBadgeEvent } from './BadgeModel';

type Reply<T> = Partial<T>;
type Numbered = Reply<gold_badge.S2c_UnLock>;

/**
 * Both are handed to BadgeUpSuccessView, to tell it which success it shows.
 */
const WOKEN = 0;
const STAR = 2;

/** What somebody else's client wrote. */
const whole = (value: unknown) => (Number.isSafeInteger(Number(value)) ? Number(value) : 0);

/** Asks the server about badges. */
export class BadgeCtrl extends BaseController<BadgeModel> {
  constructor() {
    super(BadgeModel.ins());
    this.listen(1357, (push) => this.doGetInfo(push));
  }

  doGetInfo(push: Reply<gold_badge.S2c_BadgeInfo>): void {
    this.model.setData(push);
  }

  /** Wakes a badge from its fragments. */
  sendActivity(badge_no: number): void {
    // Runs before the request is sent, and so before its reply can change anything.
    call('BadgeView.setPower');
    this.send(1358, { badge_no }, (reply) => {
      this.celebrate(badge_no, WOKEN);
      this.activityBack(reply);
    });
  }

  sendLvUp(badge_no: number): void {
    call('BadgeView.setPower');
    this.send(1359, { badge_no }, (reply) => this.lvBack(reply));
  }

  sendStarUp(badge_no: number): void {
    // Noted before sending, since by the time of the reply the push may already have brought the
    // new star.
    const before = this.model.getDataByItemNo(badge_no)?.star;
    call('BadgeView.setPower');
    this.send(1360, { badge_no }, (reply) => {
      // The wait is set up before the reply is posted, so nothing that observers of starUpBack do
      // can come ahead of it.
      this.celebrate(badge_no, STAR, before);
      this.starUpBack(reply);
    });
  }

  /** Casts fragments: once, or ten times. */
  sendWorkShop(id: number, cnt: number): void {
    this.send(3540, { id, cnt }, ({ rinfo }) => RewardModel.ins().showRewardInfo(rinfo));
  }

  /** Melts the fragments of a badge that has all its stars. */
  sendMelt(badge_no: number): void {
    this.send(3541, { badge_no }, ({ rinfo }) => RewardModel.ins().showRewardInfo(rinfo));
  }

  /** What all badges give together. */
  sendGetAllAttrInfo(): void {
    this.send(1389, {}, (reply) => this.callBackAttrInfo(reply));
  }

  /** What a badge would be at that level and star. The answer tells what was asked. */
  sendGetItemInfo(badge_no: number, grade: number, star: number): void {
    const question = { badge_no, grade, star };
    // The question is spread last, so its badge, grade and star win over fields of the same name
    // in the reply.
    this.send(1393, question, (reply) => this.callBackGetInfo({ ...reply, ...question }));
  }

  /** Shows a badge that somebody shared; all the numbers are his. */
  sendLookOtherInfo(badgeNo: number, lv: number, star: number, uid: number, serverId: number, serverType: number): void {
    // The names on the left must keep the order of the values on the right. whole turns "12" into
    // 12, while 1.5, "abc" or undefined become 0.
    const [badge_no, grade, stars, who, server_id, server_type] = [badgeNo, lv, star, uid, serverId, serverType].map(whole) as [
      number, number, number, number, number, number,
    ];
    // A number without an entry in the table ends here, before anything is sent or opened.
    if (!Conf.GoldBadgeInfo[badge_no]) return;
    // The player's own badge isn't asked for: it is shown as the model has it now, not with the
    // shared numbers, and not at all if he doesn't own it.
    if (who !== RoleModel.ins().getAttrValue(RoleAttr.Uid)) {
      this.send(1396, { badge_no, grade, star: stars, uid: who, server_id, server_type }, (reply) => this.callBackOtherInfo(reply));
      return;
    }
    const own = this.model.getDataByItemNo(badge_no);
    if (own) Vopen('TipsBadge', own, BadgeShowType.own);
  }

  @post
  activityBack(reply: Numbered) {
    return reply;
  }

  @post
  lvBack(reply: Numbered) {
    return reply;
  }

  @post
  starUpBack(reply: Numbered) {
    return reply;
  }

  @post
  callBackAttrInfo(reply: Reply<gold_badge.S2c_GetAllInfo>) {
    return reply;
  }

  @post
  callBackGetInfo(reply: Reply<gold_badge.S2c_GetBadgeAttr>) {
    return reply;
  }

  callBackOtherInfo(reply: Reply<gold_badge.S2c_GetBadgeAttr>): void {
    const { badge_no = 0, grade = 0, star = 0, attr_info = {}, appreisal = 0, suit_index } = reply;
    if (!Conf.GoldBadgeInfo[badge_no]) return;
    // init changes falseData itself and returns it, so the window gets that one object, and the
    // next badge looked at overwrites it.
    Vopen('TipsBadge', this.model.falseData.init(badge_no, { badge_no, grade, star, attr_info, appreisal }), BadgeShowType.other, suit_index);
  }

  /** `before` are the stars that the badge had; none while it slept. */
  private celebrate(badge_no: number, what: number, before?: number) {
    // While the model has no such badge, the missing star falls back to `before` and nothing
    // counts as changed. A woken badge has `before` undefined, so even star 0 differs; a rise from
    // 2 to 3 differs as well. Only then is info() sure to be there for the window.
    const { model } = this, info = () => model.getDataByItemNo(badge_no), isHigher = () => (info()?.star ?? before) !== before;
    whenChanged(this, isHigher, model.on(eBadgeEvent.BADGE_INFO), () => Vopen('BadgeUpSuccessView', info()!, what));
  }
}
