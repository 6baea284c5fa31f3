/*
 * Shows the room that the player looks at, with its seats or boxes, the king, the challenges left
 * and the time of the season. Opening the window, a new day or a regained line asks for the lobby;
 * the answer goes into KingFightModel, whose news makes updateView draw everything from there.
 * Choosing a tab changes the room in the model first and then asks for its players, so the answer
 * is drawn for the new room. The window itself keeps little more than its slots, the position of
 * the scene and whether the tabs have moved.
 */
import { clamp, frames, type Label, Tween, type Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onNews } from '../../framework/event/onNews';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { colours } from '../../ui/kit/look';
import type { KingFightBox } from './KingFightBox';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightFriTabBtn } from './KingFightFriTabBtn';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel } from './KingFightModel';
import type { KingFightSeat } from './KingFightSeat';
import { KingFightViewSkin } from './KingFightViewSkin';

const MUSIC = 25;
const SEATS = 15;
const BOXES = 6;
const ON_FLOOR = 10;
const TALL_ROOM = 1;
/**
 * The place of a player who has no seat number.
 */
const OFFICER = 0;
/** How far an arrow moves the scene, and how fast. */
const STEP = 520;
/**
 * Milliseconds for each unit of way: a full step of 520 takes about 376, and a shorter one near
 * the edge takes less.
 */
const SPEED = 520 / 720;
const WAIT = 50;
const TABS_MS = 200;
const Red = { TROPHY: 26802, DEFENCE: 26806 } as const;

/** The rooms of the king fight: who sits there, the king above them, and the ways to all that belongs to it. */
export class KingFightMainView extends BaseWin<typeof KingFightViewSkin> {
  static override skin: object = KingFightViewSkin;
  static override readonly funcId = Func.KING_FIGHT;
  override titNameSource = 'img_biaoti_sjtx_ysz_png';
  override bgSoundId = MUSIC;
  /** Have the tabs moved to the room that is shown? */
  scrolled = false;
  private readonly rooms = KingFightHelp.getRRoomIds_noKing();
  private readonly seats: KingFightSeat[] = [];
  private readonly boxes: KingFightBox[] = [];

  override initUI(): void {
    super.initUI();
    const { ui } = this, ctrl = KingFightCtrl.ins(), model = KingFightModel.ins(), parts: Record<string, unknown> = ui;
    // Seats are named from 0, the officer's, but boxes from 1. That is why box i shows the player
    // of seat i + 1 further down.
    for (let i = 0; i < SEATS; i++) this.seats.push(parts[`slotSeat${i}`] as KingFightSeat);
    for (let i = 1; i <= BOXES; i++) this.boxes.push(parts[`boxSeat${i}`] as KingFightBox);
    ui.slotKing.visible = false;
    ui.tabs.rows.replaceAll(this.rooms);
    this.setBtnHelp(Conf.KingsFightCnf.HelpID);
    const ways: readonly (readonly [Visual, () => void])[] = [
      [ui.btnKingDef, () => ctrl.reqKingDefFormation()], [ui.btnRoomDef, () => ctrl.reqRoomDefFormation()],
      [ui.btnTrophy, () => Vopen('KingFightTrophyView')], [ui.btnRecord, () => ctrl.reqBattleRecords()],
      [ui.btnReward, () => Vopen('KingFightRewardsView')], [ui.btnAddCnt, () => model.buyTicket()],
      [ui.btnFriend, () => Vopen('KingFightFriendView')], [ui.btnShop, () => Vopen('KingShopView')],
      [ui.btnFloor, () => Vopen('KingFightChooseView')], [ui.btnOneKill, () => KingFightHelp.showOneKillTips()],
      [ui.btnPrev, () => this.moveBy(-STEP)], [ui.btnNext, () => this.moveBy(STEP)],
    ];
    for (const [button, go] of ways) this.addTouchEvent(button, go);
    this.addEUIEvent(ui.tabs, 'selected', () => this.chooseRoom(ui.tabs.selectedItem as number));
    this.addEUIEvent(ui.scene, 'scroll', () => this.showScroll());
    // The middle depends on the widths of the seats and the scene, so it waits for the next frame.
    frames.nextFrame(() => this.toMiddle());
  }

  override addModelEvents(): void {
    // The model keeps its data over a lost line, so it may be stale and is asked for again.
    const scene = GameSceneModel.ins(), ask = () => KingFightCtrl.ins().sendMainUI();
    onNews([...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS')], ask, this);
  }

  protected override addEvents(): void {
    super.addEvents();
    const model = KingFightModel.ins(), red = RedPointModel.ins();
    this.refreshOn(this.updateView, model.postMainUi, model.postRoomInfo, model.postUpdateInfo);
    this.observe(model.postUpdateKing, () => this.showKing());
    this.observe(model.postBuyTicket, () => this.showChallenges());
    this.refreshOn(this.showRed, red.postServerRPUpdate, red.postNewFuncRPUpdate);
    this.observe(model.postTestQModel, (list: readonly number[]) => {
      this.seats.slice(0, list.length).forEach((seat, i) => seat.data && seat.showModel(`${list[i]}`));
    });
  }

  override open(): void {
    super.open();
    this.scrolled = false;
    KingFightCtrl.ins().sendMainUI();
    KingFightCtrl.ins().returnTowerFight();
  }

  override close(): void {
    super.close();
    // Drops what is still waiting for its frame, such as the move of the tabs, which would
    // otherwise run on a closed window.
    TimerMgr.ins().removeAll(this);
    Tween.stop(this.ui.scene);
    KingFightCtrl.ins().sendLeave();
  }

  private chooseRoom(rid: number) {
    const model = KingFightModel.ins();
    // The room already shown is not asked for again, so the tab that updateView sets itself leads
    // to no further request.
    if (rid === model.curRoomId) return;
    model.changeRoomId(rid);
    KingFightCtrl.ins().repRoomInfo(rid);
  }

  // All of it

  private updateView() {
    const { mainUI, curRoomId, curRoomInfo } = KingFightModel.ins(), { tabs, barTrophy, btnFloor, grpCnt } = this.ui;
    if (!mainUI) return;
    this.showRed();
    // A room without a tab gives -1, which becomes the first tab.
    tabs.selectedIndex = Math.max(0, this.rooms.indexOf(curRoomId));
    this.showChallenges();
    this.updataRoomView();
    barTrophy.max = KingFightHelp.MaxTrophyCnt;
    barTrophy.value = mainUI.conquer?.length ?? 0;
    // Two frames later, as scrollTabs reads the width of the tabs. It sets the mark itself, so
    // later news leaves alone the place to which the player has scrolled them.
    if (!this.scrolled) TimerMgr.ins().setDelayFrame(2, this.scrollTabs, this, []);
    grpCnt.visible = KingFightHelp.isInSeason();
    this.countDown();
    btnFloor.visible = btnFloor.inLayout = curRoomId === TALL_ROOM && (curRoomInfo?.maxFloor ?? 0) > 1;
  }

  private showChallenges() {
    const { battleTimes = 0 } = KingFightModel.ins().mainUI ?? {}, { good, bad } = colours.ink, colour = battleTimes > 0 ? good : bad;
    this.ui.labCnt.runs = TextFlow(StringUtils.format(Lang.KF_SEAT_FT_CNT3, battleTimes, colour));
  }

  private countDown() {
    const { labSeason, labTime } = this.ui, { start, end } = KingFightHelp.season(), isOn = KingFightHelp.isInSeason();
    labSeason.text = isOn ? Lang.KF_COUNTDOWN_END : Lang.KF_COUNTDOWN_START;
    // At zero the lobby is asked for, and its answer leads back here to count towards the other
    // end.
    showTimeLeft(labTime as Label, isOn ? end : start, { style: Span.TWO_UNITS, done: () => KingFightCtrl.ins().sendMainUI() });
  }

  private showRed() {
    const red = RedPointModel.ins(), { btnTrophy, btnFriend, btnRoomDef } = this.ui;
    btnTrophy.red = red.getServerRP(Red.TROPHY);
    btnFriend.red = red.checkArrRP(KingFightFriTabBtn.rpNos);
    btnRoomDef.red = red.getServerRP(Red.DEFENCE);
  }

  // The room

  private updataRoomView() {
    const model = KingFightModel.ins(), { curRoomId: rid, curRoomInfo: room } = model, { labRoom, scene, grpBox, btnOneKill } = this.ui;
    if (!room) return;
    labRoom.text = KingFightHelp.getRoomName(rid);
    const isBoxes = rid === KingFightHelp.RoomIdBox, isKill = this.isAhead(rid) && KingFightHelp.canKill(rid);
    const { players = [] } = room, floor = room.floor || 1;
    scene.visible = !isBoxes;
    grpBox.visible = isBoxes;
    btnOneKill.visible = isKill;
    // Turns seat numbers into places on the shown floor, ten to a floor: seat 13 on floor 2
    // becomes 13 - 10 = 3. A player without a seat gets place 0.
    const shown = new Map(players.map((player) => [player.seat ? player.seat - ON_FLOOR * (floor - 1) : OFFICER, player]));
    this.boxes.forEach((box, i) => (box.data = (isBoxes && shown.get(i + 1)) || null));
    if (isBoxes) this.toMiddle();
    else this.showSeats(shown, isKill);
    this.showArrows();
    this.showKing();
  }

  private showSeats(players: ReadonlyMap<number, NonNullable<KingFightSeat['data']>>, isKill: boolean) {
    let dummy: KingFightSeat | undefined, canFight = false;
    this.seats.forEach((seat, i) => {
      const player = players.get(i) ?? null;
      seat.visible = !!player;
      // The slot keeps the full number, 13 in the case above, and not its place on the floor.
      seat.seat = player?.seat ?? OFFICER;
      seat.data = player;
      if (!player) return;
      seat.isOneKill = isKill && i === OFFICER;
      const mayFight = seat.isCanFight && !RoleModel.checkSelfUid(player.uid);
      seat.setImgFightVis(mayFight);
      if (seat.isWood) dummy = seat;
      else canFight ||= mayFight;
    });
    // The wooden one can be fought only while nobody else here can be. This is known only after
    // the loop, so the mark it got there is put right now.
    dummy?.setImgFightVis(!canFight);
  }

  /** Has the player still to come through that room? */
  private isAhead(rid: number): boolean {
    const model = KingFightModel.ins(), { maxRoodId, mainUI } = model;
    if (rid === KingFightHelp.RoomIdBox) return !model.canFightBox();
    // With room 2 as the highest open one, room 1 lies behind, room 3 ahead, and room 2 is ahead
    // until it is conquered.
    return rid === maxRoodId ? !mainUI?.conquer?.includes(rid) : rid > maxRoodId;
  }

  /** The king may change with the room: he is shown once for both. */
  private showKing() {
    frames.beforeDraw(this.drawKing, this);
  }

  private drawKing() {
    const { slotKing, btnKingDef } = this.ui, { mainUI } = KingFightModel.ins(), king = mainUI?.king;
    slotKing.visible = !!mainUI;
    slotKing.data = king ?? null;
    // Read after the king has been handed to the slot, as whether he can be fought may depend on
    // who sits there.
    slotKing.setImgFightVis(slotKing.isCanFight && !RoleModel.checkSelfUid(king?.uid));
    btnKingDef.visible = RoleModel.checkSelfUid(king?.uid);
  }

  // The scene moves under the finger, and the hall behind it a little less

  private get room(): number {
    // How far the scene can scroll; 0 when all seats fit.
    return Math.max(0, this.ui.grpSeats.width - this.ui.scene.width);
  }

  private toMiddle() {
    this.ui.scene.scrollX = this.room / 2;
    this.showScroll();
  }

  private showScroll() {
    // With a hall 1000 wide, a scene of 640 and 720 to scroll, the ratio is 360 / 720 = 0.5, so
    // both reach their ends together. Without room to scroll it is 0, which avoids dividing by
    // zero.
    const { scene, imgBg } = this.ui, ratio = this.room ? (imgBg.width - scene.width) / this.room : 0;
    // The clamp keeps the hall from leaving its edge when the scene is pulled beyond its end.
    imgBg.x = -clamp(scene.scrollX, 0, this.room) * ratio;
    this.showArrows();
  }

  private showArrows() {
    const { scene, btnPrev, btnNext } = this.ui;
    // The tolerance of 0.1 keeps an arrow from staying on for a rest too small to see.
    btnPrev.visible = scene.visible && scene.scrollX >= 0.1;
    btnNext.visible = scene.visible && scene.scrollX + 0.1 <= this.room;
  }

  private moveBy(way: number) {
    const { scene } = this.ui, to = clamp(scene.scrollX + way, 0, this.room), ms = Math.abs(to - scene.scrollX) * SPEED;
    // The scene's own motion and an earlier step are stopped first, or they would pull against the
    // new one.
    scene.halt();
    Tween.stop(scene);
    Tween.of(scene, { onStep: () => this.showScroll() }).wait(WAIT).to({ scrollX: to }, ms);
  }

  /** The tab before the chosen one comes first, as far as they can move. */
  private scrollTabs() {
    const { tabs, scrTabs } = this.ui, most = Math.max(0, tabs.contentWidth - scrTabs.width), { selectedIndex: at } = tabs;
    // The mean width of a tab times the tabs that go before: with 6 tabs in 600 and index 3
    // chosen, 100 * 2 = 200. Index 0 and 1 both give 0.
    const before = tabs.contentWidth / this.rooms.length * Math.max(0, at - 1);
    this.scrolled = true;
    Tween.of(scrTabs).wait(WAIT).to({ scrollX: Math.min(most, before) }, TABS_MS);
  }
}
