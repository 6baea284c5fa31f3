import { Clock, type Group, Tween } from '../../../engine';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { FightModel } from '../../flow/FightModel';
import { CountDownView } from './CountDownView';
import { FightStartEffetcView } from './FightStartEffetcView';

const COUNTED = 'EVENT_COUNT_DONW_COMPLETE';
/** Its place in the HUD: before the bars, behind the buttons. */
const PLACE = 3;

/** What comes before the first blow: the countdown where there is one, and the start effect. */
export class FightStart {
  effect: FightStartEffetcView | null = null;
  /** The time of the battle, between whose steps it runs. */
  private readonly time = new Clock();
  private counted: (() => void) | null = null;

  step(ms: number): void {
    this.time.step(ms);
  }

  prepare(hud: Group): void {
    this.end();
    this.effect = hud.add(new FightStartEffetcView(this.time), PLACE);
  }

  /** Counts down on the screen, and calls when that is over. */
  countDown(then: () => void): void {
    this.counted = () => {
      this.stopCounting();
      then();
    };
    FightModel.ins().onEv(COUNTED, this.counted, this);
    Vopen(CountDownView);
  }

  after(ms: number, then: () => void): void {
    Tween.of(this, { clock: this.time }).wait(ms).call(then);
  }

  /** All of it is over, and calls nobody any more. */
  end(): void {
    Tween.stop(this);
    if (this.stopCounting()) Vclose(CountDownView);
    this.effect?.stop();
    this.effect = null;
  }

  private stopCounting(): boolean {
    const { counted } = this;
    this.counted = null;
    if (counted) FightModel.ins().offEv(COUNTED, counted, this);
    return !!counted;
  }
}
