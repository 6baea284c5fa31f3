/*
 * Sends the player's friend requests to the server and writes the replies into FriendModel, which
 * tells the views. Three messages also come unasked: a new request, a new friend and a lost one.
 * Friends and blacklist arrive in two halves, own server and others, so each half has its own
 * call, and the is_cross in the reply decides which one is replaced.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { Toast } from '../../ui/toast/Toast';
import { FriendModel } from './FriendModel';

const OWN = 0;
const CROSS = 1;

/** Friends, requests and the blacklist, for players of this server and of others. */
export class FriendCtrl extends BaseController<FriendModel> {
  constructor() {
    super(FriendModel.ins());
    // The newest request goes first; a repeated one replaces the earlier entry instead of standing
    // there twice.
    this.listen(4009, ({ friend }) => this.model.setApplies([friend, ...this.model.applyList.filter(({ uid }) => uid !== friend.uid)]));
    this.listen(4010, ({ friend }) => {
      this.model.addFriend(friend);
      Toast.popTip(StringUtils.format(Lang.FRIEND_NEW, asText(friend.name)));
    });
    this.listen(4011, ({ uid }) => this.model.dropFriend(uid));
  }

  // Friends

  friendMain(): void {
    this.send(4000, { is_cross: OWN }, (list) => this.model.setFriends(list));
  }

  /** Who only comes in hears nothing of a refusal. */
  crossMain(isAsked = true): void {
    this.send(4000, { is_cross: CROSS }, (list) => this.model.setFriends(list), isAsked ? undefined : () => {});
  }

  friendAdd(uids: readonly number[]): void {
    // Success means only that the request is out: those asked leave the search results, and the
    // friendship itself comes with message 4010.
    this.send(4001, { uids: [...uids] }, () => {
      this.model.setFound(this.model.findList.filter(({ uid }) => !uids.includes(uid)));
      Toast.popTip(Lang.FRIEND_ASKED);
    });
  }

  friendDelete(uid: number): void {
    // If message 4011 reports the same loss, the second dropFriend finds nobody and dispatches
    // nothing.
    this.send(4004, { uid }, () => this.model.dropFriend(uid));
  }

  search(word: string): void {
    this.send(4005, { word }, ({ list }) => this.model.setFound(list));
  }

  // Requests

  requestApplyList(): void {
    this.send(4002, {}, ({ list }) => this.model.setApplies(list));
  }

  /** Without a number: all of them. */
  answerApply(isAgreed: boolean, uid?: number): void {
    // The uid field is left out entirely when none is given; that is how all requests are meant.
    this.send(4003, { is_agree: isAgreed ? 1 : 0, ...(uid && { uid }) }, ({ list }) => this.model.setApplies(list));
  }

  // The blacklist

  friendBlack(): void {
    this.send(4006, { is_cross: OWN }, (list) => this.model.setBlacks(list));
  }

  crossBlack(): void {
    this.send(4006, { is_cross: CROSS }, (list) => this.model.setBlacks(list));
  }

  friendToBlack(uid: number): void {
    this.send(4007, { uid }, (list) => {
      this.model.dropFriend(uid);
      this.model.setBlacks(list);
      // Dispatched last, so that listeners find him gone from the friends and the blacklist up to
      // date.
      this.model.dispatch('FRIEND_TOBACK_SUCCESS');
    });
  }

  friendCancelBlack(uid: number): void {
    this.send(4008, { uid }, (list) => this.model.setBlacks(list));
  }

  // The server knows where somebody plays.

  crossToBlack(uid: number): void {
    // One request serves both kinds of servers, so the cross variants just pass the uid on.
    this.friendToBlack(uid);
  }

  crossCancelBlack(uid: number): void {
    this.friendCancelBlack(uid);
  }
}
