import type { kingsfight, kingsfightbase } from '../../../build/types/messages';
import type { KingsFightRoom } from '../../../build/types/tables';
import { FightModel } from '../../battle/flow/FightModel';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { StringUtils } from '../../framework/util/StringUtils';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { Toast } from '../../ui/toast/Toast';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightHelp } from './KingFightHelp';

type Player = kingsfightbase.Player;
export type Trophy = kingsfight.Trophy;

/** A fight for a seat, and what it has changed. */
export interface KingRecord extends Partial<kingsfightbase.BattleRecord> {
  r_play_info: Player;
  t_play_info: Player;
  result: number;
  /** The room that was conquered, for the first time in this season. */
  hasReward?: boolean;
  trophy_rid?: number;
  /** Nobody has fought: the player was strong enough to walk past the officers, from that room on. */
  isOneKill?: boolean;
  start_rid?: number;
}

interface Support {
  aideHero: number | undefined;
  allyHero: kingsfight.AllyHero[] | undefined;
  allFriHero?: kingsfight.AllyHero[];
}

const EMPTY = 2;

/** The king fight: its rooms, who sits there, and what the player has won. */
export class KingFightModel extends BaseModel {
  /** Not there before the first answer. */
  mainUI: kingsfight.S2c_lobby | undefined;
  /** By room; of a room with floors the one that came last. */
  rommInfosMap: Record<number, kingsfight.Room> = {};
  /** The room that the window shows, and the highest that is open. */
  curRoomId = 1;
  private highest = 1;
  allInfo: Support = { aideHero: undefined, allyHero: undefined };
  trophiesInfo: { list: Trophy[]; prelogs: kingsfight.RewardLog[] } | undefined;
  rankData: Partial<kingsfight.S2c_ranks> | undefined;

  get maxRoodId(): number {
    return this.highest;
  }

  setMaxRoodId(rid: number): void {
    this.highest = rid;
  }

  /** The room in which the player holds a seat. */
  get occupiedRoodId(): number {
    return this.mainUI?.occupied ?? 0;
  }

  get curRoomInfo(): kingsfight.Room | undefined {
    return this.rommInfosMap[this.curRoomId];
  }

  getRoomInfo(rid: number): kingsfight.Room | undefined {
    return this.rommInfosMap[rid];
  }

  // Lobby and rooms

  @post
  postMainUi(lobby: kingsfight.S2c_lobby) {
    this.mainUI = { ...lobby, conquer: lobby.conquer ?? [] };
    this.keepRoom(lobby.room);
    Object.assign(this.allInfo, { aideHero: lobby.aideHero, allyHero: lobby.allyHero });
    this.highest = lobby.room.rid;
    this.changeRoomId(lobby.room.rid);
    return lobby;
  }

  private keepRoom(room: kingsfight.Room) {
    const players = (room.players ?? []).toSorted((a, b) => (a.seat ?? 0) - (b.seat ?? 0));
    this.rommInfosMap[room.rid] = { ...room, players };
    return players;
  }

  @post
  postRoomInfo(room: kingsfight.Room) {
    const { mainUI } = this;
    if (!mainUI) return room;
    const players = this.keepRoom(room);
    if (players.some(({ uid }) => RoleModel.checkSelfUid(uid))) mainUI.occupied = room.rid;
    if (room.rid === KingFightHelp.RoomId_King) this.postUpdateKing(players[0]);
    return room;
  }

  @post
  postUpdateKing(king: Player | undefined) {
    if (!this.mainUI) return false;
    if (king) this.mainUI.king = king;
    else delete this.mainUI.king;
    return true;
  }

  @post
  postUpdateInfo() {}

  @post
  changeRoomId(rid: number) {
    this.curRoomId = rid;
    return rid;
  }

  // Trophies and logs

  @post
  postTrophiesInfo({ list = [], prelogs = [] }: Partial<kingsfight.S2c_trophies>) {
    this.trophiesInfo = { list, prelogs };
    return this.trophiesInfo;
  }

  @post
  postOpenTrophy(info: Partial<kingsfight.S2c_trophies>, tid: number) {
    this.trophiesInfo = { list: info.list ?? [], prelogs: info.prelogs ?? [] };
    return { info, tid };
  }

  isCanGetTrophy(trophy?: Trophy): boolean {
    return !!trophy?.isOpen && !trophy.taked;
  }

  /** Those of all players are kept. */
  @post
  postRewardLogs(logs: kingsfight.RewardLog[], isOfAll: boolean) {
    if (isOfAll && this.trophiesInfo) this.trophiesInfo.prelogs = logs;
    return logs;
  }

  // Who may fight for a seat

  @post
  postBuyTicket({ battleTimes, buyTimes }: kingsfight.S2c_buy_times) {
    Object.assign(this.mainUI ?? {}, { battleTimes, buyTimes });
    return true;
  }

  @post
  postGetBoxReward({ seat }: kingsfight.C2s_seat) {
    const box = this.getRoomInfo(KingFightHelp.RoomIdBox)?.players?.[seat - 1];
    if (box) box.defeat = EMPTY;
    return seat;
  }

  /** Are all rooms below the king's conquered? */
  canFightBox(): boolean {
    const { RoomId_King, RoomIdBox } = KingFightHelp, conquered = this.mainUI?.conquer?.filter((rid) => rid !== RoomId_King) ?? [];
    return conquered.length === RoomIdBox - 2;
  }

  /** May the player fight there? `tells` lets him hear why not. */
  canSeatFight(rid: number, isTrial: boolean, tells = false): boolean {
    const refusal = this.refusalOf(rid, isTrial);
    if (refusal && tells) Toast.popTip(refusal);
    return !refusal;
  }

  private refusalOf(rid: number, isTrial: boolean): string {
    const conquered = this.mainUI?.conquer ?? [], { RoomId_King, RoomIdBox } = KingFightHelp;
    const officerOf = (room: number) => StringUtils.format(Lang.KF_SEAT_FT0, KingFightHelp.getRoomName(room));
    if (isTrial) return rid - 1 > 0 && !conquered.includes(rid - 1) ? officerOf(rid - 1) : '';
    if (rid === RoomIdBox) return this.canFightBox() ? '' : officerOf(RoomIdBox - 2);
    if (rid !== RoomId_King && !conquered.includes(rid)) return Lang.KF_SEAT_FT;
    return (KingFightHelp.getRRoomCnf(rid)?.PreOccRoom ?? 0) > this.occupiedRoodId ? Lang.KF_SEAT_FT2 : '';
  }

  /** Calls `pass` where the player may fight; without a challenge he is offered one first, and taps again. */
  seatFightCheck(pass: () => void, isTrial: boolean, rid: number): void {
    if (!this.canSeatFight(rid, isTrial, true)) return;
    const needsChallenge = !isTrial && rid !== KingFightHelp.RoomIdBox;
    if (!needsChallenge || (this.mainUI?.battleTimes ?? 0) > 0) return pass();
    if (this.purchasesLeft <= 0) Toast.popTip(Lang.KF_SEAT_FT_CNT1);
    else this.buyTicket();
  }

  private get purchasesLeft(): number {
    return KingFightHelp.getCanBuyTicketCnfs().length - (this.mainUI?.buyTimes ?? 0);
  }

  buyTicket(then?: () => void): void {
    const { purchasesLeft: left } = this;
    if (left <= 0) return Toast.popTip(Lang.KF_SEAT_FT_CNT2);
    const { Price: needNum } = KingFightHelp.getCanBuyTicketCnfs()[this.mainUI?.buyTimes ?? 0]!;
    const buyLimitDesc = StringUtils.format(Lang.KF_FT_BUY_TIPS1, left);
    ConfirmBuyUseMonWin.showBuyView(Lang.KF_FT_BUY_TIPS2, { type: MoneyType.RealYuanBao, needNum, buyLimitDesc }, () => {
      KingFightCtrl.ins().sendBuyTicket(then);
    });
  }

  // The teams that defend

  @post
  setHiddenArray(type: number, isHidden: boolean) {
    const model = FightModel.ins(), saved = model.findArrayData(type);
    if (!saved) return false;
    const { owarlist, assist, oelflist, otrees_grade, omagiclist } = saved;
    model.setArrayFormationData(type, owarlist, assist, oelflist, otrees_grade, isHidden ? 1 : 0, omagiclist);
    return true;
  }

  isHiddenBattleType(type: number): boolean {
    return !!FightModel.ins().findArrayData(type)?.hidden;
  }

  getHiddenBattleTypes(): number[] {
    return KingFightHelp.allBattleTypes.filter((type) => this.isHiddenBattleType(type));
  }

  /** The fight types of the teams that defend the player's seat. */
  get defenceTypes(): readonly number[] {
    return KingFightHelp.battleTypesOf(this.mainUI?.teams ?? 0);
  }

  /** So many of them must be hidden. */
  get hiddenNeeded(): number {
    return this.getHideCnt(KingFightHelp.getRRoomCnf(this.occupiedRoodId || 1));
  }

  /** The same by the row of a room. */
  getHideCnt({ HideCnt = 0 }: Partial<KingsFightRoom> = {}): number {
    return HideCnt === 1 || (this.mainUI?.teams ?? 0) <= 2 ? 1 : HideCnt;
  }

  // For the windows that show it

  @post
  postRefreshRank(ranks: Partial<kingsfight.S2c_ranks>) {
    this.rankData = ranks;
    return ranks;
  }

  @post
  postRecordInfo(info: kingsfight.S2c_box_battle_info) {
    return info;
  }

  @post
  postFloor(floors: kingsfight.S2c_room_floors) {
    return floors;
  }

  /** Lets the seats show these models, for who draws them. */
  @post
  postTestQModel(list: readonly number[]) {
    return list;
  }

  // Heroes of friends

  changeSupHero({ aideHero }: Partial<kingsfight.S2c_change_aide_hero>): void {
    this.allInfo.aideHero = aideHero;
    this.dispatch('CHANGE_OWN_INFO');
  }

  friendHero({ heros = [] }: Partial<kingsfight.S2c_ally_Heros>): void {
    this.allInfo.allFriHero = heros;
    this.dispatch('FRI_SUP_INFO');
  }

  chooseFridHero({ allyHero }: kingsfight.S2c_choose_ally_hero): void {
    if (allyHero) this.allInfo.allyHero = [...(this.allInfo.allyHero ?? []), allyHero];
    this.dispatch('CHO_FRI_SUP_INFO');
  }

  /** All of it outlasts a lost line. */
  override reset(): void {}
}
