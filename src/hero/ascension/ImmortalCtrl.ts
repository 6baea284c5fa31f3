import { BaseController } from '../../framework/event/BaseController';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ImmortalModel } from './ImmortalModel';

/** How many cards of a kind go for a slot. */
export interface CardCost {
  itemNo: number;
  cost: number;
}

/** Asks the server about runes, tasks and the last star rank of heroes. */
export class ImmortalCtrl extends BaseController<ImmortalModel> {
  constructor() {
    super(ImmortalModel.ins());
    this.listen(1680, (push) => this.model.postImmortalDataBack(push));
    this.listen(1685, (push) => this.model.postImmortalDataBack(push));
  }

  sendHeroUpImmortal(id: number): void {
    this.send(1689, { id }, (reply) => this.model.postHeroUpImmortalBack(reply));
  }

  /** Asks what a reset of his runes would bring. */
  sendRuneRinfo(heroId: number): void {
    this.send(1682, { heroId }, (reply) => this.model.postImRuneRinfoBack(reply, heroId));
  }

  sendRuneReset(heroId: number): void {
    this.send(1681, { heroId }, (reply) => this.model.postRuneResetBack(reply));
  }

  sendLightRune(heroId: number, rid: number, slot: number, costHeros: number[], heroItems: CardCost[] = []): void {
    this.send(1683, { heroId, rid, slot, costHeros, heroItems }, (reply) => this.model.postLightRuneBack(reply));
  }

  sendTakeTReward(heroId: number, tid: number): void {
    this.send(1684, { heroId, tid }, (reply) => this.model.postTakeTRewardBack(reply));
  }

  /** 1 shows all copies of a hero as the god that he is, 0 as before. */
  sendShowGodMove(heroNo: HeroItemInfo['HeroNo'], status: number): void {
    this.send(1799, { heroNo, status });
  }
}
