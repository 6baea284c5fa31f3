/*
 * Shows the offered buffs, counts the seconds down and turns one choice into the request for the
 * next battle. open packs what that request needs into each offer, so that a row can send it
 * alone. The button and the countdown both end in choose, which lets a single choice through. The
 * row then flies off, a ball goes to each target, and the row's handler runs when the last one has
 * landed, or at once if there are no targets.
 */
import type { battle } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { ArrayEndlessView } from './ArrayEndlessView';
import type { FightView } from '../../battle/view/FightView';
import { type Group, type Point, Random, time, type Touch, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { lockUntil } from '../../framework/util/lockUntil';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import type { BuffOffer, BuffRow, BuffSource, NextBattle, Placed } from './BuffOffer';
import { BuffSkin } from './BuffSkin';
import { BALL, EndLessBuffBallEffCom } from './EndLessBuffBallEffCom';
import type { EndLessBuffRenderer } from './EndLessBuffRenderer';

const FLIGHT = 500;
/** From the corner of an offer to where its balls come out. */
const OUT = { x: 107, y: 400 };
/**
 * Shifts and enlarges the effect that is played on the target when its ball lands.
 */
const UP = { x: 15, y: -50, scale: 1.5 };

/** Where a ball flies to. */
interface Target {
  readonly group: Group;
  readonly at: Point;
}

/**
 * id goes before hero_id, and text becomes a number: an id of "12" gives 12. With neither the
 * result is 0, which open treats as no assistant.
 */
const heroOf = ({ id, hero_id }: Placed) => Number(id ?? hero_id ?? 0);

/** The player chooses a buff before a battle, or one is chosen for him when his time is up. Then balls fly to his heroes. */
export abstract class EndLessBuffBaseView extends BaseWin<typeof BuffSkin> {
  static override skin: object = BuffSkin;
  static override readonly openLevel = 3;
  static override readonly keepUnderVisible = true;

  protected abstract readonly rowClass: new () => EndLessBuffRenderer;
  protected abstract readonly fightType: number;
  protected abstract readonly arrayView: 'ArrayEndlessTrailView' | 'ArrayEndlessCampView';
  /** Seconds to choose. */
  protected abstract readonly leftTime: number;
  protected abstract get usualAssist(): number | undefined;
  protected abstract rowOf(buff: number): BuffRow | undefined;
  /** What is about to be fought. */
  protected abstract point(source: BuffSource): string;
  /** Asks for the battle where there is nothing to choose. */
  protected abstract goWithout(next: NextBattle): void;

  /**
   * True when open was given a line-up, even an empty one. It decides where the balls fly and
   * whether a tap may reach the usual handling.
   */
  private isSelectTime = false;
  private isOutFight = false;
  /** Whole seconds that have gone, and when they were counted last. */
  private time = 0;
  /**
   * Moves on by whole seconds only, so that the rest of a late tick is carried into the next one.
   */
  private counted = 0;
  private isChosen = false;
  private balls: EndLessBuffBallEffCom[] = [];

  override initUI(): void {
    super.initUI();
    const { listBuff, btnConfirm, txtDesc } = this.ui;
    listBuff.rowClass = this.rowClass;
    txtDesc.text = Lang.ENDLESS_BUFFER_DESC;
    this.addTouchEvent(btnConfirm, () => this.confirm());
  }

  override open(source: BuffSource, lineup?: readonly Placed[], assistId?: number, isOutFight = false): void {
    super.open();
    this.isSelectTime = !!lineup;
    this.isOutFight = isOutFight;
    // A line-up passed in goes before the source's own. The assistant is joined with || so that 0
    // also falls back to usualAssist, and special comes last so that a mode can override the rest.
    const next: NextBattle = {
      queenId: source.own_queens?.id, heroPos: byPlace(lineup ?? source.owarlist ?? []), isSelectTime: this.isSelectTime,
      assistId: (lineup ? assistId : source.own_assist && heroOf(source.own_assist)) || this.usualAssist,
      ...this.special(isOutFight),
    };
    // Buffs without a row are dropped here, so an index in the list need not be the index in
    // source.buffs.
    const offers = (source.buffs ?? []).flatMap((buff) => this.offer(buff, next));
    const { listBuff, labPoint } = this.ui;
    listBuff.rows.replaceAll(offers);
    labPoint.text = this.point(source);
    this.showLeft();
    // Nothing to choose after a won battle: the request goes out without a countdown. From a
    // line-up screen the window stays open, and no timer starts.
    if (!offers.length && !this.isSelectTime) return this.goWithout(next);
    this.counted = time.sinceStart();
    // Removed before it is started, so that opening again does not leave two countdowns running.
    TimerMgr.ins().removeAll(this);
    if (offers.length) TimerMgr.ins().doTimer(SECOND, 0, this.countDown, this);
  }

  /** What one of the modes tells its offers besides. */
  protected special(_isOutFight: boolean): Partial<NextBattle> {
    return {};
  }

  private offer(buff: number, next: NextBattle): BuffOffer[] {
    const row = this.rowOf(buff);
    if (!row) return [];
    const { BuffSkill: id, Describe: buffDes, Title, QualityRes, Icon: buffIcon } = row;
    // next is spread first, so the fields of the buff win over any of the same name.
    return [{ ...next, id, buffDes, Title, QualityRes, buffData: { buffIcon } }];
  }

  // Choosing

  /** Also the seconds count that went by while nobody looked. */
  private countDown() {
    // Ticks at 1400 and 2600 ms after the start add 1 and then 2 seconds, since 1600 ms were still
    // uncounted at the second. The total is 3, which is 2600 ms rounded.
    const now = time.sinceStart(), seconds = Math.round((now - this.counted) / SECOND);
    this.time += seconds;
    this.counted += seconds * SECOND;
    this.showLeft();
    if (this.time < this.leftTime) return;
    // The last index is the length less one. If no row is found there, choose returns without
    // stopping the timer, and the next tick tries again.
    this.choose(new Random().whole(0, this.ui.listBuff.rows.length - 1));
  }

  private showLeft() {
    // A late tick can pass the limit: 12 seconds gone of 10 shows 0 and not -2.
    this.ui.labClose.runs = TextFlow(StringUtils.format(Lang.ENDLESS_BUFF_SEL, Math.max(0, this.leftTime - this.time)));
  }

  private confirm() {
    const { selectedIndex } = this.ui.listBuff;
    if (selectedIndex < 0) Toast.popTip(Lang.ENDLESS_NO_EMPTY);
    else this.choose(selectedIndex);
  }

  private choose(index: number) {
    const row = this.ui.listBuff.rowAt(index) as EndLessBuffRenderer | null;
    if (this.isChosen || !row) return;
    // Set before the animation, because the request is sent only after it, and a second press or
    // tick in between would otherwise send another.
    this.isChosen = true;
    TimerMgr.ins().removeAll(this);
    this.playChoice(row, () => row.onBtnFightHandler());
  }

  /** Opened in a battle it stays until something is chosen. */
  override onTouchTap(touch: Touch): void {
    if (this.isSelectTime && !this.isOutFight && !this.isChosen) super.onTouchTap(touch);
  }

  // What is seen of it

  private playChoice(row: EndLessBuffRenderer, then: () => void) {
    // The targets' positions are taken now, before anything moves, so a figure that shifts later
    // is not followed.
    const targets = this.isSelectTime ? this.figures() : this.fighters(), { twContainer, backRect, grpContent, comClose } = this.ui;
    if (!targets.length) return then();
    // Measured before the row grows and shrinks, which would move its corner. The lock lasts until
    // done, so that nothing is touched while the balls are under way.
    const start = twContainer.fromStage(...spread(row.toStage(0, 0))), unlock = lockUntil(this);
    const done = () => {
      unlock();
      then();
    };
    row.showflyEffect(() => {
      // The veil turns clear and the content goes, so that the heroes below can be seen as the
      // balls reach them.
      backRect.touchable = false;
      backRect.alpha = 0;
      grpContent.visible = comClose.visible = false;
      // Each ball counts down once when it is finished. With three targets the count runs 2, 1, 0,
      // and 0 calls done.
      let flying = targets.length;
      this.balls = targets.map((target) => this.fly(start, target, () => --flying || done()));
    });
  }

  private fly(start: Point, { group, at }: Target, then: () => void): EndLessBuffBallEffCom {
    const ball = this.ui.twContainer.add(new EndLessBuffBallEffCom());
    Object.assign(ball, { x: start.x + OUT.x, y: start.y + OUT.y });
    ball.createEffect();
    // Needs x and y to be set already, since the curve begins at the ball's present position.
    ball.setEndPos(at.x, at.y);
    Tween.of(ball).to({ scale: 0.4, Bezier: 1 }, FLIGHT, 'sineIn').call(() => {
      ball.clearEffect();
      ball.removeSelf();
      // The figure may have left the stage during the flight. The ball must still be counted, or
      // done would never run.
      if (!group.stage) return then();
      playOnce(group, { dbName: BALL, aniName: 'effect3', ...UP, endsByTouch: true, done: then });
    });
    return ball;
  }

  /** Those in the line-up screen. */
  private figures(): Target[] {
    const group = (Vmgr.getView(this.arrayView) as ArrayEndlessView | undefined)?.gpEntitys;
    // Without the line-up screen the length is 0, so group is not touched and the choice goes on
    // without balls.
    return Array.from({ length: group?.count ?? 0 }, (_, i) => group!.at(i) as Group).map((one) => this.target(one));
  }

  /** The living heroes of the battle. */
  private fighters(): Target[] {
    const view = FightCtrl.ins().getFightViewByType(this.fightType) as FightView | undefined;
    if (!view || view.isCutOut) return [];
    const living = view.battle.entityMgr.getOneSide(false).filter(({ info }) => !info._isDied);
    // A fighter without a body yields nothing, so fewer balls than living heroes may fly.
    return living.flatMap((entity) => view.bodies.of(entity) ?? []).map(({ _bodyLayer }) => this.target(_bodyLayer));
  }

  private target(group: Group): Target {
    // The middle of the group in twContainer's own coordinates, the same in which the balls move:
    // a group 60 wide and 100 high is hit at 30, 50 from its corner.
    return { group, at: this.ui.twContainer.fromStage(...spread(group.toStage(group.width / 2, group.height / 2))) };
  }

  override close(): void {
    super.close();
    TimerMgr.ins().removeAll(this);
    // splice empties the list, so closing again finds no balls. The tweens are stopped first, as
    // they would go on moving balls that are already removed.
    for (const ball of this.balls.splice(0)) {
      Tween.stop(ball);
      ball.clearEffect();
      ball.removeSelf();
    }
  }
}

const spread = ({ x, y }: Point): [number, number] => [x, y];

/**
 * map makes a new array, so sorting leaves the caller's line-up in its order. A missing place
 * counts as 0 and comes first among places above 0.
 */
const byPlace = (lineup: readonly Placed[]): battle.unit[] =>
  lineup.map((one) => ({ hero_id: heroOf(one), pos: one.pos ?? 0 })).sort((a, b) => a.pos - b.pos);

