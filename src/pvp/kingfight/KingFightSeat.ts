/*
 * Shows one seat of a room and starts a fight for it when tapped. Setting data stores the player
 * and redraws figure, name, score and tag; the seat number decides whether he counts as the
 * officer. A tap goes through the model's check, which is handed openFight as its callback.
 * KingFightThrone builds on this class by overriding the tag and openFight.
 */
import type { kingsfightbase } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, onPicture } from '../../ui/kit/look';
import { KingFightModel } from './KingFightModel';

const OFFICER = 0;
const WIDTH = 180;
const NAME = 22;
/** A straw man. */
const DUMMY = '5015';

export const seatSkin = {
  self: { is: 'Self', width: WIDTH, height: 262 },
  imgStep: { is: 'Picture', midX: 0, bottom: 52, width: 156, height: 60, source: 'kf_seat_png' },
  figure: { is: 'HeroFigure', x: WIDTH / 2, y: 174, scale: 0.66 },
  imgFight: { is: 'Picture', midX: 0, top: 0, width: 46, height: 46, source: 'kf_fight_png' },
  labTag: { is: 'Badge', colour: 'gold', midX: 0, bottom: 50 },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 26 },
  labPower: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 2 },
} satisfies Parts;

/** A seat of a room, and who holds it. A tap challenges him. */
export class KingFightSeat extends BaseView<typeof seatSkin> {
  static override skin: object = seatSkin;
  /**
   * Set this before data: showPlayer reads it through isWood and tag, and does not run again when
   * the number alone changes. Seat 0 is the officer's.
   */
  seat = 0;
  /** The player is so strong that he need not fight here. */
  isOneKill = false;
  protected player: kingsfightbase.Player | null = null;

  constructor() {
    super();
    this.touchable = true;
    // Taps on the figure or the labels count as taps on the seat itself.
    this.childrenTouchable = false;
    this.on('tap', this.fight, this);
  }

  get data(): kingsfightbase.Player | null {
    return this.player;
  }
  set data(player: kingsfightbase.Player | null) {
    this.player = player;
    this.showPlayer();
  }

  /** Does nobody who plays sit here, but for the officer? */
  get isWood(): boolean {
    // Seat 3 with a player whose uid is 0 is wood and gets the dummy figure. Seat 0 with the same
    // player is not, and keeps his own photo.
    return !!this.player && this.seat !== OFFICER && !this.player.uid;
  }

  get isCanFight(): boolean {
    const { player, isTrial } = this;
    // An empty seat cannot be fought for, and the model is not asked about it.
    return !!player && KingFightModel.ins().canSeatFight(player.rid ?? 0, isTrial);
  }

  protected get isTrial(): boolean {
    return this.seat === OFFICER;
  }

  setImgFightVis(isShown: boolean): void {
    this.ui.imgFight.visible = isShown;
  }

  /** Another figure, for who draws them. */
  showModel(image: string): void {
    this.ui.figure.show(image);
  }

  protected showPlayer(): void {
    const { figure, labName, labPower, labTag } = this.ui, { player } = this;
    // With no player these defaults empty the figure and the texts, so nothing of the last holder
    // stays.
    const { name = '', srvname, photo = '', score = 0, uid } = player ?? {};
    const isOwn = RoleModel.checkSelfUid(uid);
    figure.show(this.isWood ? DUMMY : photo);
    labName.text = player ? RoleHelper.serAndName(srvname, name) : '';
    labName.colour = isOwn ? colours.ink.good : colours.ink.word;
    // Done after the text is set, since the fitting depends on it. The name may take 186 units, 6
    // more than the seat's width.
    fitWords(labName, NAME, WIDTH + 6);
    labPower.text = player ? Lang.SCORE + CommonUtils.transNum(Number(score)) : '';
    labTag.text = this.tag;
    labTag.visible = !!player && !!labTag.text;
  }

  protected get tag(): string {
    return this.isTrial ? '考官' : '';
  }

  private fight() {
    const { player, seat } = this;
    // An empty seat and the player's own seat ignore the tap.
    if (!player || RoleModel.checkSelfUid(player.uid)) return;
    const rid = player.rid ?? 0;
    // rid and seat were read before the check, so the callback opens the fight that was tapped,
    // even if the seat has been given another player by then.
    KingFightModel.ins().seatFightCheck(() => this.openFight(rid, seat), this.isTrial, rid);
  }

  protected openFight(rid: number, seat: number): void {
    FightCtrl.ins().openFight(FightType.KING_FIGHT, false, rid, seat);
  }
}
