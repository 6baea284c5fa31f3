import { BaseController } from '../framework/event/BaseController';
import { HeroModel } from './HeroModel';

/** Hears of the player's heroes. */
export class HeroCtrl extends BaseController<HeroModel> {
  constructor() {
    super(HeroModel.ins());
    this.listen(56, ({ hinfo = [] }) => this.model.setHeroInfo(hinfo));
    this.listen(53, ({ hinfo }) => this.model.addHero(hinfo));
    this.listen(57, ({ id }) => this.model.delHero(id));
  }
}
