import type { endlessfight } from '../../../build/types/messages';
import type { Start } from '../../battle/flow/Mode';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** What is known of the heroes whom friends lend to each other. */
export interface Support {
  /** The own hero who is lent to friends. */
  aideHero?: number | undefined;
  /** Who helps the player. */
  allyHero?: endlessfight.AllyHero | undefined;
  allFriHero?: endlessfight.AllyHero[];
}

/** How a battle of a run ended, and what may be chosen for the next one. */
export interface StepResult {
  /** 1 won. */
  readonly result: number;
  readonly buffs?: readonly number[];
  readonly step?: number;
  readonly level?: number;
  readonly wave?: number;
}

/** What both endless modes know. */
export abstract class EndLessCommonModel<I extends Support = Support> extends BaseModel {
  /** As the server sent it last; each answer replaces all of it. */
  allInfo: Partial<I> = {};
  isPlayEnterEff = true;
  /** The layer of the battle of a camp that was opened last; 0 for none. */
  currBattleLevel = 0;
  /** Whoever helps in the line-up; goes with each battle of the run. */
  assist_id: number | undefined;
  private result: StepResult | undefined;
  private first: number | undefined;

  get endlessResult(): StepResult | undefined {
    return this.result;
  }
  set endlessResult(result: StepResult | undefined) {
    this.result = result;
    this.dispatch('EVENT_ENDLESS_RESULT');
  }

  /** The next battle of the run, for the view that shows the last one. */
  set endlessRestart(start: Start) {
    this.dispatch('EVENT_ENDLESS_RESTART', start);
  }

  /** The server does not go on with the run: no view waits for its next battle. */
  refuseRun(): void {
    this.dispatch('EVENT_ENDLESS_REFUSED');
  }

  /** The buffs in the order in which the player likes them. */
  abstract get autoBuffOrder(): number[];

  /** The offered buff that he likes best. One that his order does not know comes last. */
  judgeBuff(offered: readonly number[]): number {
    const order = this.autoBuffOrder, placeOf = (buff: number) => (order.includes(buff) ? order.indexOf(buff) : Infinity);
    return offered.reduce((best, buff) => (placeOf(buff) < placeOf(best) ? buff : best), offered[0] ?? 0);
  }

  /** The first of two buffs that are to change places. */
  get firstNum(): number | undefined {
    return this.first;
  }
  set firstNum(buff: number | undefined) {
    this.first = buff;
    this.noticeSelect();
  }

  @post
  noticeSelect() {}

  /** The other one: answers the order with both exchanged. */
  setSecondNum(buff: number): number[] {
    const order = this.autoBuffOrder, [one, other] = [order.indexOf(this.first ?? buff), order.indexOf(buff)];
    if (one >= 0 && other >= 0) [order[one], order[other]] = [order[other]!, order[one]!];
    return order;
  }

  /** The server has the new order. */
  protected endExchange(): void {
    this.first = undefined;
  }

  // Heroes of friends

  changeSupHero(reply: Partial<endlessfight.S2c_change_aide_hero>): void {
    if (reply.heroId) this.support.aideHero = reply.heroId;
    this.dispatch('CHANGE_OWN_INFO', reply);
  }

  friendHero(reply: Partial<endlessfight.S2c_ally_Heros>): void {
    this.support.allFriHero = reply.heros ?? [];
    this.dispatch('FRI_SUP_INFO', reply);
  }

  chooseFridHero(reply: endlessfight.S2c_choose_ally_hero): void {
    if (reply.allyHero) this.support.allyHero = reply.allyHero;
    this.dispatch('CHO_FRI_SUP_INFO', reply);
  }

  private get support(): Support {
    return this.allInfo;
  }
}
