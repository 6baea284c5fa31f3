/*
 * The link between the server's messages and KingFightModel. Requests go out by number, and most
 * replies are handed straight to a `post` method of the model, which the windows observe. Battle
 * records are the exception: they first alter the lobby data in `mainUI`, may open the next room,
 * and are then passed to FightModel. Hence `mainUI` must be loaded before records or the defence
 * can be handled; until then those calls return without effect. Saving a defence also depends on
 * the hidden teams kept in the model.
 */
import type { kingsfight, sent } from '../../../build/types/messages';
import { curtain } from '../../battle/flow/curtain';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { FightType, WON } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { feature } from '../../framework/event/features';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { InformationInfo } from '../../social/information/InformationInfo';
import { Toast } from '../../ui/toast/Toast';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel, type KingRecord } from './KingFightModel';

/**
 * The seat sent along with RoomId_King, as `sendBattleKing` gets none from its caller.
 */
const THRONE = 1;

type Forms = sent.role.Formation[];

/** Asks for the king fight: its rooms, fights for seats, their defence, and what they bring. */
export class KingFightCtrl extends BaseController<KingFightModel> {
  constructor() {
    super(KingFightModel.ins());
    this.listen(1623, (king) => this.model.postUpdateKing(king));
    this.listen(1641, (record) => this.pushBattleResult(record));
    this.listen(1618, (room) => this.model.postRoomInfo(room));
    this.listen(1699, this.roomsChanged);
  }

  sendMainUI(): void {
    this.send(1622, {}, (lobby) => this.model.postMainUi(lobby));
  }

  /** The player does not look any more: who moves need not be told. */
  sendLeave(): void {
    this.send(1660, {});
  }

  /** With `switches` the windows go on to that room. */
  repRoomInfo(rid: number, floor?: number, switches = false): void {
    // A floor that is undefined or 0 is left out of the message altogether.
    this.send(1624, { rid, ...(floor && { floor }) }, (room) => {
      // The room becomes current before its data is posted, so observers that compare with
      // `curRoomId` already see the new one.
      if (switches) this.model.changeRoomId(room.rid);
      this.model.postRoomInfo(room);
    });
  }

  private roomsChanged({ list = [] }: kingsfight.S2c_update_rooms) {
    const { RoomId_King } = KingFightHelp, { curRoomId } = this.model;
    if (list.includes(RoomId_King)) this.repRoomInfo(RoomId_King);
    if (list.includes(curRoomId)) this.repRoomInfo(curRoomId);
  }

  sendFloorMsg(rid: number): void {
    this.send(2246, { rid }, (floors) => this.model.postFloor(floors));
  }

  sendGetRank(): void {
    this.send(1738, {}, (ranks) => this.model.postRefreshRank(ranks));
  }

  // Fights

  sendBattleKing(forms: Forms): void {
    this.sendBattleRoomSeat(forms, KingFightHelp.RoomId_King, THRONE);
  }

  /** The battles come as records, and then what they have changed. */
  sendBattleRoomSeat(forms: Forms, rid: number, seat: number): void {
    // No success callback is given, as the outcome arrives as a pushed record. On an error code
    // the line-up screen is closed and the curtain, which that screen may have lowered before
    // sending, goes up again.
    this.send(1621, { forms, rid, seat }, undefined, (code) => {
      Vclose('KingFightArrayView');
      curtain.rise();
      Toast.popError(code);
    });
  }

  pushBattleResult(record: KingRecord): void {
    if (!this.model.mainUI) return;
    // This must precede `setFightResult`: the copy made there has to carry `hasReward` and
    // `trophy_rid`, which `change` writes into the record.
    this.change(record);
    FightModel.ins().setFightResult({ ...record }, FightType.KING_FIGHT, false);
    this.tellChange();
  }

  updateBattleResult(record: KingRecord): void {
    if (!this.model.mainUI) return;
    this.change(record);
    this.tellChange();
  }

  private tellChange() {
    this.model.mainUI!.attend = 1;
    this.model.postUpdateInfo();
  }

  /**
   * Brings lobby and record up to date after a fight. Callers must have checked `mainUI`. Times,
   * teams and occupation are taken over whatever the result; conquests follow from a win alone.
   */
  private change(record: KingRecord) {
    const { mainUI } = this.model, { r_play_info, t_play_info, occupy, result, battleTimes = 0, teams } = record;
    mainUI!.battleTimes = battleTimes;
    // A record with no team count, or 0, keeps the old one.
    if (teams) mainUI!.teams = teams;
    // Both copies are made before either is assigned, so neither contains the other's new
    // `occupied`. Assigning the objects themselves would make them refer to each other in a
    // circle.
    if (occupy) [r_play_info.occupied, t_play_info.occupied] = [{ ...t_play_info }, { ...r_play_info }];
    if (result !== WON) return;
    const { seat = 0, rid = 0 } = t_play_info, conquered = (mainUI!.conquer ??= []), { RoomId_King, RoomIdBox } = KingFightHelp;
    // A win counts as a conquest if the target has no seat or sits in the throne room, and once
    // per room. Seat 3 of room 2 does not count; seat 0 of room 2 does, and so does seat 1 of room
    // 6.
    if ((!seat || rid === RoomId_King) && !conquered.includes(rid)) {
      Object.assign(record, { hasReward: true, trophy_rid: rid });
      conquered.push(rid);
      this.openNext(rid);
    }
    // The box room is asked for again after each win there, also when it was conquered before.
    if (rid === RoomIdBox) this.repRoomInfo(RoomIdBox);
  }

  private openNext(rid: number) {
    // On a ladder of 1, 2, 3, conquering 2 gives place 1 and so room 3, while 3 has no successor.
    // The throne is not on the ladder; without the test for -1 its place would lead to the first
    // room.
    const ladder = KingFightHelp.getRRoomIds_noKing(), place = ladder.indexOf(rid), next = place < 0 ? undefined : ladder[place + 1];
    if (!next) return;
    this.model.setMaxRoodId(next);
    this.repRoomInfo(next, undefined, true);
  }

  reqBattleRecords(): void {
    this.send(1620, {}, (records) => Vopen('KingFightRecordView', records));
  }

  sendBuyTicket(then?: () => void): void {
    this.send(1700, {}, (times) => {
      // The model takes the new count before `then` runs, so the caller can already read it.
      this.model.postBuyTicket(times);
      then?.();
      Toast.popTip(Lang.KF_FT_BUY_TIPS3);
    });
  }

  /** Walks past the officers of all rooms that the player is far too strong for. */
  sendOneKill(): void {
    this.send(2425, {}, ({ sroom: start_rid, eroom, r_play_info, t_play_info }) => {
      // This record is built here and does not pass through `change`, so `mainUI` stays as it was
      // until the lobby is asked for again below.
      const record: KingRecord = { isOneKill: true, start_rid, trophy_rid: eroom, result: WON, hasReward: true, r_play_info, t_play_info };
      Vopen('KingFightResultView', record);
      const main = Vmgr.getView('KingFightMainView');
      if (main) main.scrolled = false;
      this.model.changeRoomId(eroom);
      this.sendMainUI();
      this.repRoomInfo(eroom);
    });
  }

  /** Brings back a fight that goes on behind other screens. */
  returnTowerFight(): void {
    // `some` stops at the first fight type that reports success, so at most one fight is brought
    // back.
    KingFightHelp.allBattleTypes.some((type) => FightCtrl.ins().returnFightView(type));
  }

  // The defence

  /** How the line-up screen opens. */
  setArrayParam(isKing: boolean): void {
    // `isMulti` starts at two teams; with no lobby loaded the count is 0 and the flag false.
    Object.assign(feature('KingFightArrayView') ?? {}, { isKing, isMulti: (this.model.mainUI?.teams ?? 0) > 1 });
  }

  reqKingDefFormation(): void {
    this.askDefence(true);
  }

  reqRoomDefFormation(): void {
    this.askDefence(false);
  }

  private askDefence(isKing: boolean) {
    // How many teams defend is told with the lobby.
    if (!this.model.mainUI) return;
    // The flags are set before the request so that they stand when the reply is handled. Throne
    // and rooms send the same empty message and differ in `isKing` alone.
    this.setArrayParam(isKing);
    this.send(1628, {}, ({ forms = [] }) => FightCtrl.ins().s2cArrayGetMoreFormation({ more_foramtion: forms }, FightType.KING_FIGHT));
  }

  sendSaveKingDefFormation(forms: Forms, saved: () => void): void {
    this.saveDefence(forms, saved);
  }

  sendSaveRoomDefFormation(forms: Forms, saved: () => void): void {
    this.saveDefence(forms, saved);
  }

  /** What the server refuses stays on the screen. */
  private saveDefence(forms: Forms, saved: () => void) {
    const { model } = this;
    // With too few hidden teams nothing is sent and `saved` is not called, so the screen stays
    // open with its line-ups.
    if (model.getHiddenBattleTypes().length < model.hiddenNeeded) return Toast.popTip(Lang.KF_ARR_TIP2);
    // Each line-up is copied with `hidden` as 1 or 0, looked up by its fight type; the caller's
    // objects are not altered.
    const body = { forms: forms.map((form) => ({ ...form, hidden: model.isHiddenBattleType(form.battle_type) ? 1 : 0 })) };
    this.send(1627, body, () => {
      saved();
      Toast.popTip(Lang.ARRAYSAVESUCCESS);
    });
  }

  // Trophies and boxes

  reqTrophies(): void {
    this.send(1616, {}, (trophies) => this.model.postTrophiesInfo(trophies));
  }

  sendOpenTrophy(tid: number): void {
    this.send(1619, { tid }, (trophies) => this.model.postOpenTrophy(trophies, tid));
  }

  reqAllRewardLogs(): void {
    // Both kinds of log end in the same model method; the flag tells everybody's (true) from the
    // player's own (false).
    this.send(1617, {}, ({ logs = [] }) => this.model.postRewardLogs(logs, true));
  }

  reqMyRewardLogs(): void {
    this.send(1625, {}, ({ logs = [] }) => this.model.postRewardLogs(logs, false));
  }

  sendGetBoxReward(seat: number): void {
    this.send(1715, { rid: KingFightHelp.RoomIdBox, seat }, (box) => this.model.postGetBoxReward(box));
  }

  /** Asks who has emptied a box. */
  sendRecordInfo(rid: number, seat: number): void {
    this.send(1800, { rid, seat }, (info) => this.model.postRecordInfo(info));
  }

  // Heroes of friends

  sendChangeHero(heroId: number): void {
    this.send(1716, { heroId }, (reply) => this.model.changeSupHero(reply));
  }

  reqFriHero(cursor: number, count: number): void {
    this.send(1717, { cursor, count }, (reply) => this.model.friendHero(reply));
  }

  sendChooseFriHero(owner: number, heroId: number): void {
    this.send(1718, { owner, heroId }, (reply) => this.model.chooseFridHero(reply));
  }

  lookFriHeroInfo(owner: number, heroId: number): void {
    this.send(1719, { owner, heroId }, (reply) => InformationInfo.lookOtherHeroData(reply));
  }
}
