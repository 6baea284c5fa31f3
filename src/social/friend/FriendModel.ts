import type { friend } from '../../../build/types/messages';
import { FightType } from '../../battle/sim/fightTypes';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';

export type Friend = friend.Friend;
type Uid = number | string | null | undefined;

/** Whose lists are meant: of both kinds of servers, the own, the others. */
export const ServerKind = { ALL: 0, OWN: 1, CROSS: 2 } as const;

const indexOf = (list: readonly Friend[], uid: Uid) => list.findIndex((one) => one.uid === Number(uid));
/** Those who are there come first, and of them the strongest. */
const sorted = (list: readonly Friend[]) => list.toSorted((a, b) => b.is_online - a.is_online || b.score - a.score);

/** A list that comes in two parts: that of the own server and that of the others. */
class Parts {
  private own: Friend[] | null = null;
  private cross: Friend[] | null = null;

  /** Have both come? */
  get isKnown(): boolean {
    return !!this.own && !!this.cross;
  }

  set(isCross: boolean, list: Friend[] | null): void {
    this[isCross ? 'cross' : 'own'] = list;
  }

  of(kind: number = ServerKind.ALL): readonly Friend[] {
    const { own, cross } = this;
    return [...((kind !== ServerKind.CROSS && own) || []), ...((kind !== ServerKind.OWN && cross) || [])];
  }

  put(one: Friend): void {
    this.drop(one.uid);
    // A list that is still to come has him in it.
    (one.server_id ? this.cross : this.own)?.unshift(one);
  }

  /** Answers whether he was there. */
  drop(uid: number): boolean {
    const found = [this.own, this.cross].find((list) => list && indexOf(list, uid) >= 0);
    found?.splice(indexOf(found, uid), 1);
    return !!found;
  }
}

/** The player's friends, those who would like to be, and those of whom he wants to hear nothing. */
export class FriendModel extends BaseModel {
  private readonly friends = new Parts();
  private readonly blacks = new Parts();
  /** Who has asked, the last first. */
  applyList: Friend[] = [];
  /** What the last search has found. */
  findList: Friend[] = [];

  get friendList(): readonly Friend[] {
    return this.friends.of();
  }

  /** Before both lists of friends have come, nobody can be said to be none. */
  get isKnown(): boolean {
    return this.friends.isKnown;
  }

  listFriends(kind?: number): Friend[] {
    return sorted(this.friends.of(kind));
  }

  listBlacks(kind?: number): readonly Friend[] {
    return this.blacks.of(kind);
  }

  checkIsFriend(uid: Uid): boolean {
    return this.getIsInFriendList(uid, ServerKind.ALL);
  }

  getIsInFriendList(uid: Uid, kind: number): boolean {
    return indexOf(this.friends.of(kind), uid) >= 0;
  }

  getIsInBlackList(uid: Uid, kind: number): boolean {
    return indexOf(this.blacks.of(kind), uid) >= 0;
  }

  setFriends({ is_cross, list = [] }: Partial<friend.S2c_Friend_List>): void {
    this.friends.set(!!is_cross, [...list]);
    this.dispatch('FRIEND_INFO_MAIN_UI_BACK');
  }

  addFriend(one: Friend): void {
    this.friends.put(one);
    this.setApplies(this.applyList.filter(({ uid }) => uid !== one.uid));
    this.setFound(this.findList.filter(({ uid }) => uid !== one.uid));
    this.dispatch('FRIEND_INFO_MAIN_UI_BACK');
  }

  dropFriend(uid: number): void {
    if (!this.friends.drop(uid)) return;
    this.dispatch('FRIEND_INFO_MAIN_UI_BACK');
    this.dispatch('FRIEND_DELETE_SUCCESS', uid);
  }

  setBlacks({ is_cross, list = [] }: Partial<friend.S2c_Black_List>): void {
    this.blacks.set(!!is_cross, [...list]);
    this.dispatch('FRIEND_BLACKLIST_BACK', list);
  }

  setApplies(list: readonly Friend[] = []): void {
    this.applyList = [...list];
    this.dispatch('FRIEND_APPLY_UPDATE');
  }

  setFound(list: readonly Friend[] = []): void {
    this.findList = [...list];
    this.dispatch('FRIEND_FIND_UPDATE');
  }

  /** Fights the first friend, for developers: the server sets up his side. */
  showServerFight(): void {
    const [first] = this.friendList;
    if (first) call('FightCtrl.openFight', FightType.FRIEND, first.uid);
  }

  override reset(): void {
    for (const list of [this.friends, this.blacks]) for (const isCross of [false, true]) list.set(isCross, null);
    this.applyList = [];
    this.findList = [];
  }
}
