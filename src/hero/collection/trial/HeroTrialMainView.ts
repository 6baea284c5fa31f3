/*
 * Runs the trial window: it turns through the sets of heroes, counts down the time left and sends
 * the request for a trial. When the reply arrives, the controller calls the static
 * showTrailHeroCard, which opens the cards one by one and closes the window after the last. That
 * sequence lives in static fields, so it does not depend on an instance of the window. While the
 * window is open, a timer turns to the next set after a while.
 */
import { Conf } from '../../../framework/config/Conf';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { feature } from '../../../framework/event/features';
import { DateUtils } from '../../../framework/util/DateUtils';
import { SECOND } from '../../../framework/util/milliseconds';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { Span } from '../../../framework/util/timeStyles';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { TakeCardInfo } from '../../../records/TakeCardInfo';
import { OpenHelp } from '../../../ui/rule/OpenHelp';
import { HeroTrialModel } from '../../HeroTrialModel';
import { HeroTrialCtrl } from './HeroTrialCtrl';
import { HeroTrialDBEffectView } from './HeroTrialDBEffectView';
import { HeroTrialMainViewSkin } from './HeroTrialMainViewSkin';
import type { TrialHeroItemInfo } from './TrialHeroItemInfo';

const CARD_ENDS = 'SHOW_CARD_END';
/** The button rests so long after a press. */
const REST = 1000;

/** Offers heroes for a trial. Whoever takes it sees the card of each of them. */
export class HeroTrialMainView extends HeroTrialDBEffectView<typeof HeroTrialMainViewSkin> {
  static override skin: object = HeroTrialMainViewSkin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.HERO_TRIAL;
  /** Those whose cards are shown now, and the place of the next one. */
  private static trailHeros: readonly TrialHeroItemInfo[] = [];
  /**
   * Points at the card to open next, so it is already one ahead of the card on screen.
   */
  private static shouwIndex = 0;

  private subHeroIndex = 0;
  /**
   * Ticks, one a second, since the present set was shown.
   */
  private changeTickSec = 0;
  private countdown!: TimeDownController;

  /** Each card that closes brings the next one, until all were seen. */
  static showTrailHeroCard(heroes: readonly TrialHeroItemInfo[]): void {
    const tavern = feature('TavernModel');
    this.trailHeros = heroes;
    this.shouwIndex = 0;
    // Removing the handler first keeps a repeated start from adding it twice; two handlers would
    // skip a card at each closing.
    tavern?.offEv(CARD_ENDS, this.showNextCard, this);
    tavern?.onEv(CARD_ENDS, this.showNextCard, this);
    this.showNextCard();
  }

  static showNextCard(): void {
    // Past the end this gives undefined, which ends the sequence. An empty list therefore closes
    // the window at once.
    const hero = this.trailHeros[this.shouwIndex++];
    if (hero) Vopen('HeroCardView', TakeCardInfo.createCardInfo(hero.HeroNo, hero));
    else {
      // Without this, a card closed later for some other reason would run through here again.
      feature('TavernModel')?.offEv(CARD_ENDS, this.showNextCard, this);
      Vclose('HeroTrialMainView');
    }
  }

  override initUI(): void {
    super.initUI();
    const { btnPrev, btnNext, btnTrial, btnTips, labCountDown } = this.ui;
    this.countdown = new TimeDownController(labCountDown);
    this.addTouchEvent(btnPrev, () => this.turn(-1));
    this.addTouchEvent(btnNext, () => this.turn(1));
    this.addTouchEvent(btnTips, () => OpenHelp(Conf.HeroTrialCnf.HelpID));
    this.addTouchEvent(btnTrial, () => {
      HeroTrialCtrl.ins().sendGetHero(`${Conf.HeroTrialCnf.HeroNos[this.subHeroIndex]}`);
      // Keeps a quick second press from sending the request again.
      btnTrial.rest(REST);
    });
    // A changed trial brings a new end time, so the countdown starts afresh.
    this.observe(HeroTrialModel.ins().postGetHero, this.countDown);
  }

  override open(): void {
    super.open();
    const { btnPrev, btnNext, btnTrial } = this.ui;
    btnPrev.visible = btnNext.visible = this.setCount > 1;
    btnTrial.red = true;
    this.show(0);
    this.countDown();
    TimerMgr.ins().doTimer(SECOND, 0, this.tick, this);
  }

  override close(): void {
    super.close();
    // The timer is bound to this window and would go on turning sets after it closed.
    TimerMgr.ins().removeAll(this);
  }

  private get setCount(): number {
    return Conf.HeroTrialCnf.DBEffectHeroArr.length;
  }

  private show(index: number) {
    this.subHeroIndex = index;
    // A set chosen by hand also gets its full time before the next automatic turn.
    this.changeTickSec = 0;
    this.udpateHeroView(index);
    this.showEffectDB(index);
  }

  private turn(step: number) {
    // Adding the count keeps the remainder from going negative: from set 0 of 3, a step of -1
    // gives 2.
    this.show((this.subHeroIndex + step + this.setCount) % this.setCount);
  }

  private tick() {
    if (this.setCount < 2 || !this.ui.grpBottom.visible) return;
    // The count has to exceed the limit, so a ChangeTickSec of 5 turns on the sixth tick.
    if (++this.changeTickSec > Conf.HeroTrialCnf.ChangeTickSec) this.turn(1);
  }

  private countDown() {
    this.countdown.start(HeroTrialModel.ins().getEndTimeCdMs(), (label, msLeft) => {
      label.text = DateUtils.getFormatBySecond(msLeft / SECOND, Span.PADDED_UNITS);
      this.ui.grpTime.visible = msLeft > 0;
    });
  }
}
