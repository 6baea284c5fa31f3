import { BaseController } from '../../framework/event/BaseController';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { offSetback, onSetback } from '../../framework/net/setback';
import { WishingPondModel } from './WishingPondModel';

/** Nobody waits longer for a draw. */
const LONGEST = 10000;

/** Draws from the wishing pond, and changes heroes there. */
export class WishingPondCtrl extends BaseController<WishingPondModel> {
  constructor() {
    super(WishingPondModel.ins());
  }

  /** One hero or ten of a camp. The tavern rests until they are there. */
  requestCampDraw(camp: number, count: number): void {
    this.model.dispatch('VIEW_TOUCH_CLICK', false);
    onSetback(this.wake, this);
    TimerMgr.ins().delayTimer(LONGEST, this.wake, this);
    this.send(470, { camp, count }, () => {
      this.wake();
      this.model.dispatch('WISHING_POND_REFRESH');
    });
  }

  /** A legendary hero of a camp, for star points. */
  requestBuyStar(camp: number): void {
    this.send(617, { camp }, () => this.model.dispatch('POND_STAR_REWARD_BACK'));
  }

  /** Is a hero proposed from an earlier time? */
  requestHeroInfo(): void {
    this.send(506, {}, (reply) => {
      this.model.keep(reply);
      this.model.dispatch('EXCHANGE_HERO_SELECT');
    });
  }

  /** Whom would the pond give for this one? The answer takes the place of an open proposal. */
  requestHeroExchange(heroId: number): void {
    this.send(473, { heroId }, (reply) => {
      this.model.keep(reply);
      this.model.dispatch('EXCHANGE_HERO_REFRESH');
    });
  }

  requestCancelHero(done?: () => void): void {
    this.send(505, {}, () => {
      this.model.keep({});
      this.model.dispatch('CANCEL_CHANGE_HERO');
      done?.();
    });
  }

  requestHeroConfirm(): void {
    this.send(471, {}, () => {
      this.model.keep({});
      this.model.dispatch('CHANGE_HERO_BTN_OK');
    });
  }

  private wake() {
    offSetback(this.wake, this);
    TimerMgr.ins().remove(this.wake, this);
    this.model.dispatch('VIEW_TOUCH_CLICK', true);
  }
}
