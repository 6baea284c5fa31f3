/*
 * Plays a waiting animation for a moment, then shows both teams with a countdown, and sends the
 * own team's order when the time is up. The opened match is kept in one field that nearly all
 * later steps read: seek starts a timer, the timer calls found, and found either starts the
 * countdown or goes straight to fight. Both buttons and fight first ask isOver, which closes the
 * window itself when battles are no longer possible. Another mode can extend the class and replace
 * the protected methods, while the sequence stays the same.
 */
import type { teammatch } from '../../../build/types/messages';
import { FightModel } from '../../battle/flow/FightModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';
import { TeamAreMatchSkin } from './TeamAreMatchSkin';

/**
 * Delay between seek and found. The teams already came with open, so the wait does not depend on
 * any answer.
 */
const SEEKS = 3000;

/** Somebody of one of the teams. */
export interface MatchRow {
  readonly uid: number;
  readonly name: string;
  /** His points. */
  readonly int?: number;
  readonly score: number;
  readonly srvname: string;
  readonly headInfo: { readonly photo: string; readonly grade: number; readonly headframe: number };
  readonly state: 'own' | 'ene';
}

type Side = readonly Omit<teammatch.Fighter, 'point'>[];

/** What a match is made of, whichever mode has found it. */
export interface TeamMatch {
  readonly left?: Side;
  readonly right?: Side;
  /** So often others can be wanted. */
  readonly rcount: number;
  /** When the battles begin, in the server's seconds. */
  readonly ftime: number;
}

/**
 * Gathers the three head fields into headInfo, where frame becomes headframe, and copies the rest.
 * Side leaves out point, hence the cast: one who carries 12 points gets int 12, one without gets
 * 0. A missing side gives an empty list.
 */
const rowsOf = (side: Side = [], state: MatchRow['state']) => side.map(({ photo, grade, frame, ...one }): MatchRow => {
  return { ...one, int: (one as Partial<teammatch.Fighter>).point ?? 0, headInfo: { photo, grade, headframe: frame }, state };
});

/** Two teams that have found each other, until they fight. */
export class TeamAreMatch extends BaseWin<typeof TeamAreMatchSkin> {
  static override skin: object = TeamAreMatchSkin;
  static override readonly keepUnderVisible: boolean = true;
  protected match!: TeamMatch;
  private ani: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { btnAgain, btnOrder } = this.ui;
    this.addTouchEvent(btnAgain, () => this.seekAgain());
    // isOver comes first because it also closes the window; the order is not opened on top of a
    // match that can no longer be fought.
    this.addTouchEvent(btnOrder, () => !this.isOver() && this.openOrder());
  }

  // What another mode does differently

  protected get isCanBattle(): boolean {
    return TeamArenaModel.ins().isCanBattle;
  }

  /**
   * Takes the uids in the order of fighting, first fighter first.
   */
  protected sendOrder(uids: readonly number[]): void {
    TeamArenaCtrl.ins().sendFit(uids);
  }

  protected askAgain(): void {
    TeamArenaCtrl.ins().reqMU(1);
  }

  protected openOrder(): void {
    // Hands over a remaining span, not a moment; the order window adds it to the server's time
    // again.
    Vopen('TeamArePlayerView', this.secondsLeft);
  }

  protected hearOrder(): void {
    TeamArenaModel.ins().onEv('TA_AR_FIT', () => this.showTeams(), this);
  }

  // What all do

  override addModelEvents(): void {
    this.hearOrder();
  }

  override open(match: TeamMatch): void {
    super.open();
    this.match = match;
    this.seek();
  }

  /**
   * Rounded down, so with 0.4 seconds to go it is already 0 and counts as begun. It goes negative
   * afterwards, and it needs match to be set.
   */
  private get secondsLeft(): number {
    return Math.floor(this.match.ftime - utilHooks.serverTime());
  }

  private seek() {
    const { grpAni } = this.ui;
    this.showGroups(false);
    // Reuses an animation that is still there, so a second search before found does not stack
    // another one on it.
    this.ani ??= createDB('matching', 0, 0, grpAni);
    // A timer still pending from an earlier search would call found too early and a second time.
    TimerMgr.ins().remove(this.found, this);
    TimerMgr.ins().delayTimer(SEEKS, this.found, this);
  }

  private showGroups(isFound: boolean) {
    const { grpAni, grpBack, grpVs, grpMatch } = this.ui;
    grpAni.visible = !isFound;
    for (const group of [grpBack, grpVs, grpMatch]) group.visible = isFound;
  }

  private found() {
    const { btnAgain, labTime } = this.ui, { rcount, ftime } = this.match;
    this.ani?.release();
    this.ani = null;
    this.showGroups(true);
    this.showTeams();
    btnAgain.label = StringUtils.format(Lang.TE_AR_AGAIN, rcount);
    // A match may be opened late or its time may pass during the animation; then there is nothing
    // to count down.
    if (this.secondsLeft <= 0) return this.fight();
    // Rounded up, so the last second reads 1 until it is over: 1200 ms shows 2, 300 ms shows 1.
    const tick = (_: unknown, ms: number) => (labTime.text = StringUtils.format(Lang.TE_AR_TI_DO, Math.ceil(ms / 1000)));
    TimeDownController.until(labTime, ftime, tick, () => this.fight());
  }

  private showTeams() {
    const { listLeft, listRight } = this.ui, { left, right } = this.match;
    listLeft.rows.replaceAll(rowsOf(left, 'own'));
    listRight.rows.replaceAll(rowsOf(right, 'ene'));
  }

  /** The time is up: the team fights in the order in which it stands. */
  private fight() {
    if (this.isOver()) return;
    // An open order window runs its own countdown and sends what the player has arranged. Sending
    // the original order from here as well could override his choice.
    if (!Vmgr.getView('TeamArePlayerView')) this.sendOrder((this.match.left ?? []).map(({ uid }) => uid));
    this.closeSelf();
  }

  private seekAgain() {
    const { listLeft, listRight } = this.ui;
    if (this.isOver()) return;
    this.askAgain();
    // The request above goes out in either case; without further tries the teams stay on view
    // instead of giving way to the animation.
    if (this.match.rcount <= 0) return;
    listLeft.rows.replaceAll([]);
    listRight.rows.replaceAll([]);
    this.seek();
  }

  /** The season does not wait for those who are late. */
  private isOver(): boolean {
    // A true result means the window is already closing, so callers have to stop at once.
    if (this.isCanBattle) return false;
    Toast.popTip(Lang.TE_AR_BATTLE_OVER);
    this.closeSelf();
    return true;
  }

  override close(): void {
    super.close();
    // Drops a found that is still waiting, which would otherwise work on a closed window.
    TimerMgr.ins().removeAll(this);
  }

  /** Who leaves before it begins is not drawn into it later; a lost line keeps nobody from it. */
  override closeSelf(): void {
    // Asked before the window closes. Since secondsLeft is rounded down, leaving within the last
    // second does not withdraw the team.
    if (this.secondsLeft > 0) FightModel.ins().leaveMatch();
    super.closeSelf();
  }
}
