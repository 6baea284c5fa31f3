/*
 * Plays incoming gifts one at a time, each with a banner, a small animation and, for high gifts, a
 * large one with a spoken answer. `insertOneMsg` queues a gift and wakes `playNext` if nothing
 * plays; `playNext` loads the animations, `start` shows them once they are settled, and timers
 * lead on through `leave` or straight to the next gift. The timers belong to this object, so
 * `hide` can break off the chain at any step. `playing` stays true from the first gift until the
 * queue is found empty.
 */
import type { platform_war } from '../../../../build/types/messages';
import { type Group, type Parts, Tween } from '../../../engine';
import { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { viewHooks } from '../../../framework/view/viewHooks';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { full, onInk, onPicture } from '../../../ui/kit/look';
import { PeakPart } from '../PeakPart';

export type PeakGiftMessage = platform_war.S2c_PushGift;

/** Animations that are not there by then are not waited for. */
const PATIENCE = 3000;
/**
 * Milliseconds that a gift stays after its longest entrance.
 */
const STAY = 3000;
const GROWTH = 200;
/** So many wait; the oldest of more go. */
const MOST = 50;
const TO_LOAD = -2;
const Action = { ENTER: 'ruchang', STAY: 'tingliu', LEAVE: 'chuchang' } as const;
/** The middle of both sides. */
const BIG = { x: 290, y: 290 } as const;
const NAME = { size: 20, width: 236 } as const;

const skin = {
  self: { is: 'Self', width: 290, height: 290, touchable: false, childrenTouchable: false },
  grSmallEff: { is: 'Group', x: 145, y: 150, width: 0, height: 0 },
  grInfo: {
    is: 'Group', left: 6, right: 6, top: 0, height: 64, visible: false, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
      labName: { is: 'Label', ...onInk.strong, size: NAME.size, left: 16, top: 8 },
      labGiven: { is: 'Label', ...onInk.note, size: 18, left: 16, bottom: 7 },
      labCnt: { is: 'Label', ...onPicture.title, size: 28, letterGap: 0, right: 14, bottom: 4 },
    },
  },
  grBubble: { is: 'Bubble', midX: 0, top: 214, visible: false },
} satisfies Parts;

/** The gifts for one of the two who meet, one after the other. */
export class PeakGiftEffComponent extends PeakPart<typeof skin> {
  static override skin: object = skin;
  /**
   * Whose gifts play here: `PeakGiftEffView` compares it with the `t_uid` of a gift.
   */
  uid = 0;
  private queue: PeakGiftMessage[] = [];
  private gift: PeakGiftMessage | undefined;
  private playing = false;
  private small: BaseUIEntity | null = null;
  private big: BaseUIEntity | null = null;
  /** The animations that are still on their way. */
  private coming = 0;

  /**
   * The gift that plays has already left the queue, so a 51st waiting one pushes out the oldest
   * that waits, not the one on screen. Calling `playNext` while one plays would cut it off.
   */
  insertOneMsg(gift: PeakGiftMessage): void {
    this.queue.push(gift);
    if (this.queue.length > MOST) this.queue.shift();
    if (!this.playing) this.playNext();
  }

  /** Stops, and forgets all that wait. */
  shield(): void {
    this.queue = [];
    this.playing = false;
    this.hide();
  }

  /** Forgets what others have given; what shows may end. */
  shieldOther(): void {
    // Only gifts from the player himself stay in the queue; `gift` and its timers are left alone.
    this.queue = this.queue.filter(({ r_uid }) => RoleModel.checkSelfUid(r_uid));
  }

  protected override leftStage(): void {
    super.leftStage();
    this.shield();
  }

  /**
   * Clears the last gift before it takes the next, and that is also how the last one disappears:
   * with an empty queue `playing` turns false and nothing more is scheduled.
   */
  private readonly playNext = () => {
    this.hide();
    const gift = (this.gift = this.queue.shift());
    this.playing = !!gift;
    if (!gift) return;
    const { Effect, High } = Conf.PlatformWarGift[gift.item_no] ?? {};
    if (Effect) this.small = this.bring(Effect, this.ui.grSmallEff);
    // The large animation is added to the parent, to be centred over both sides. It is no child of
    // this part, so hiding this part would not remove it; `hide` has to release it.
    if (Effect && High && this.parent) this.big = this.bring(`${Effect}_big`, this.parent, BIG);
    TimerMgr.ins().delayTimer(PATIENCE, this.start, this);
  };

  private bring(dbName: string, parent: Group, place = { x: 0, y: 0 }) {
    // A missing animation counts as settled too. With two on their way, the first takes `coming`
    // from 2 to 1 and nothing happens; the second takes it to 0, which is falsy, and `start` runs.
    const settled = () => --this.coming || this.start();
    this.coming++;
    return parent.add(Object.assign(new BaseUIEntity({ dbName, loopTime: TO_LOAD, onLoad: settled, onMissing: settled }), place));
  }

  private start() {
    const { gift, small, big, ui: { grInfo, labName, labGiven, labCnt } } = this, timers = TimerMgr.ins();
    // Drops the patience timer when the animations were quicker. It also clears the timers of an
    // earlier run if an animation settles after the patience has run out and starts the gift
    // again.
    timers.removeAll(this);
    if (!gift) return;
    labName.text = gift.r_name;
    fitWords(labName, NAME.size, NAME.width, 26);
    labGiven.text = Lang.PEAK_SET_TIP6;
    labCnt.text = `x${gift.item_cnt}`;
    grInfo.visible = true;
    // Entrances of 800 and 1200 give max(800, 1200) + 3000 = 4200 milliseconds. Without any
    // animation the banner still stays for 3000.
    const stays = Math.max(this.enter(small), this.enter(big)) + STAY;
    if (big) this.speak(gift);
    timers.delayTimer(stays, big?.isReady ? this.leave : this.playNext, this);
  }

  /** Answers how long it takes. */
  private enter(entity: BaseUIEntity | null): number {
    const length = entity?.dbAni?.lengthOf(Action.ENTER) ?? 0;
    entity?.play(Action.ENTER, 1);
    // Bound to `this`, so `hide` removes it before it could play on an animation that has been
    // released.
    if (entity) TimerMgr.ins().delayTimer(length, () => entity.play(Action.STAY), this);
    return length;
  }

  private leave() {
    // `big` is set here: `start` chooses this way only when it is ready, and `hide` removes the
    // timer whenever it clears `big`.
    this.big!.play(Action.LEAVE, 1);
    TimerMgr.ins().delayTimer(this.big!.dbAni?.lengthOf(Action.LEAVE) ?? 0, this.playNext, this);
  }

  /** A great gift is answered by who gets it. */
  private speak({ t_voice_no = 0 }: PeakGiftMessage) {
    // No row for the voice means neither bubble nor sound.
    const voice = Conf.PlatformWarVoice[t_voice_no], { grBubble } = this.ui;
    if (!voice) return;
    grBubble.text = voice.Text;
    Object.assign(grBubble, { visible: true, scale: 0.9 });
    Tween.of(grBubble).to({ scale: 1 }, GROWTH);
    viewHooks.playSound(voice.SoundNo);
  }

  /**
   * Undoes all that one gift has set up, but leaves the queue and `playing` to the caller.
   * `coming` goes back to 0 so that the next gift counts only its own animations.
   */
  private hide() {
    const { grInfo, grBubble } = this.ui;
    TimerMgr.ins().removeAll(this);
    Tween.stop(grBubble);
    grInfo.visible = grBubble.visible = false;
    this.small?.release();
    this.big?.release();
    this.small = this.big = null;
    this.gift = undefined;
    this.coming = 0;
  }
}
