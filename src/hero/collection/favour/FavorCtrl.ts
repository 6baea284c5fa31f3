import type { hero_feel } from '../../../../build/types/messages';
import { BaseController } from '../../../framework/event/BaseController';
import { FavorModel } from './FavorModel';

/** Asks the server what heroes feel, and gives them what the player has for them. */
export class FavorCtrl extends BaseController<FavorModel> {
  constructor() {
    super(FavorModel.ins());
    this.listen(1313, ({ feels }) => this.model.setFeels(feels));
    this.listen(2291, ({ ids = [] }) => ids.forEach((id) => this.model.heard.add(id)));
  }

  sendEatProp(hero_no: number, item_no: number): void {
    this.send(1318, { hero_no, item_no }, (reply) => this.model.postEatProp(reply, item_no, hero_no));
  }

  /** 1: a gift is given so often that it fills the grade. */
  sendSetFellState(state: number): void {
    this.send(1849, { state });
  }

  /** Answers with the grades whose reward was taken. */
  askRewards(hero_no: number, show: (taken: readonly number[]) => void): void {
    this.send(1315, { hero_no }, ({ taken = [] }: Partial<hero_feel.S2c_HeroRewardUi>) => show(taken));
  }

  takeReward(hero_no: number, grade: number, taken: () => void): void {
    this.send(1314, { hero_no, grade }, taken);
  }

  /** The player reads something that the hero has never said before. */
  hear(id: number): void {
    const { heard } = this.model;
    if (heard.has(id)) return;
    heard.add(id);
    this.send(2292, { id });
  }
}
