import { BaseController } from '../../framework/event/BaseController';
import { FightModel } from './FightModel';

const BY_HAND = 1;
const BY_ITSELF = 2;

/** Keeps line-ups and how the player wants his battles. */
export class FightLineups extends BaseController<FightModel> {
  constructor() {
    super(FightModel.ins());
    this.listen(189, ({ bformation: owarlist = [], assist_id }) => (this.model.fightFormation = { owarlist, assist_id }));
  }

  /** Keeps the speed of battles and whether they run by themselves; without them it only asks. */
  requestFightSetting(speed?: number, auto = false): void {
    const change = speed === undefined ? {} : { Speed: speed === 1 ? 1 : 2, Way: auto ? BY_ITSELF : BY_HAND };
    this.send(211, change, ({ Speed, Way }) => {
      this.model.fightTimeScale = Speed || 1;
      this.model.fightAuto = Way === BY_ITSELF;
    });
  }
}
