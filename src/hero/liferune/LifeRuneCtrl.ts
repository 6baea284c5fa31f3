import type { reward } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { HeroModel } from '../HeroModel';
import { LifeRuneModel } from './LifeRuneModel';

type Rewards = readonly reward.OneRewardInfo[];

/** Asks the server about the life runes of heroes. */
export class LifeRuneCtrl extends BaseController<LifeRuneModel> {
  constructor() {
    super(LifeRuneModel.ins());
    this.listen(1740, (rune) => this.model.postLifeRuneUpdate(rune));
    // They come with the heroes, also after a lost connection.
    HeroModel.ins().onEv('HERO_FRAME_BAKC', this.sendAllLifeRune, this);
  }

  sendAllLifeRune(): void {
    this.send(1348, {}, ({ linfo }) => this.model.postLifeRuneAll(linfo ?? []));
  }

  sendActivateLifeRune(hero_id: number, life_rune_no: number): void {
    this.send(1354, { hero_id, life_rune_no }, (rune) => this.model.postLifeRuneUpdate(rune));
  }

  /** Raises the rune of a hero by so many levels. */
  sendUpgradeLifeRune(hero_id: number, cnt: number): void {
    this.send(1349, { hero_id, cnt }, (rune) => this.model.postLifeRuneUpdate(rune));
  }

  sendExchangeLifeRune(hero_id: number, life_rune_no: number): void {
    this.send(1350, { hero_id, life_rune_no }, (rune) => this.model.postExchange(rune));
  }

  /** What comes back for it. */
  sendResetPreview(hero_id: number, show: (rewards?: Rewards) => void): void {
    this.send(1353, { hero_id }, ({ rinfo }) => show(rinfo));
  }

  sendResetLifeRune(hero_id: number, done: (rewards?: Rewards) => void): void {
    this.send(1351, { hero_id }, ({ rinfo }) => {
      this.model.postDelLifeRune(hero_id);
      done(rinfo);
    });
  }
}
