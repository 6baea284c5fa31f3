import type { endlessfight } from '../../../build/types/messages';
import { post } from '../../framework/event/marks';
import { RunModel } from './RunModel';

export type { StepResult } from './RunModel';

/** What is known of the heroes whom friends lend to each other. */
export interface Support {
  /** The own hero who is lent to friends. */
  aideHero?: number | undefined;
  /** Who helps the player. */
  allyHero?: endlessfight.AllyHero | undefined;
  allFriHero?: endlessfight.AllyHero[];
}

/** What both endless modes know. */
export abstract class EndLessCommonModel<I extends Support = Support> extends RunModel {
  /** As the server sent it last; each answer replaces all of it. */
  allInfo: Partial<I> = {};
  isPlayEnterEff = true;
  /** The layer of the battle of a camp that was opened last; 0 for none. */
  currBattleLevel = 0;
  /** Whoever helps in the line-up; goes with each battle of the run. */
  assist_id: number | undefined;
  private first: number | undefined;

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
