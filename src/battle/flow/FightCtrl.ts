import { BaseController } from '../../framework/event/BaseController';
import { layers } from '../../framework/view/layers';
import type { View } from '../../framework/view/View';
import { Vopen } from '../../framework/view/ViewMgr';
import { FightModel } from './FightModel';

const BY_HAND = 1;
const BY_ITSELF = 2;

/** Hears of line-ups and of how the player wants his battles. */
export class FightCtrl extends BaseController<FightModel> {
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

  /** The battle of that type that goes on, in front or behind. */
  getFightViewByType(type: number): View | undefined {
    const { LAYER_FIGHT: layer } = layers;
    const views = Array.from({ length: layer.count }, (_, i) => layer.at(i) as View & { getFightType?(): number });
    return views.find((view) => view.getFightType?.() === type);
  }

  /** Shows the record of a battle, or those of a queue from one of them on. */
  requestFightRecord(fid: string): void {
    Vopen('StatisticsResult', fid);
  }

  sendQueueRecord(fids: readonly string[], index: number, flag = false): void {
    Vopen('StatisticsQueueResult', fids, index, flag);
  }
}
