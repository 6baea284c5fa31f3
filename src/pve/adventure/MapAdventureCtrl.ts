/*
 * Sends the player's steps on the map to the server and puts the answers into the model. Views
 * call these methods and do not get the data back from them; they read the model afterwards.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { MapAdventureModel } from './MapAdventureModel';

/** The map adventure: leads the player from place to place. */
export class MapAdventureCtrl extends BaseController<MapAdventureModel> {
  constructor() {
    super(MapAdventureModel.ins());
  }

  requestChepter(_type: number): void {
    this.send(3221, {}, (info) => this.model.setInfo(info));
  }

  enterMainMap(): void {
    Vopen('MapAdventureEctypView');
  }

  /** The tasks of the day lie on the same map. */
  enterTaskMap(): void {
    this.enterMainMap();
  }

  fight(x: number, y: number, kind: number): void {
    // The kind of the place is stored before the fight opens, since it is not among the arguments
    // of `openFight`.
    this.model.monQuality = kind;
    FightCtrl.ins().openFight(FightType.MAP_ADVENTURE, this.model.stage, x, y);
  }

  openChest(id: number): void {
    this.send(3222, { id }, ({ info, rinfo }) => {
      // The model is brought up to date even when the chest holds nothing; a missing or empty
      // reward list brings just a toast.
      this.model.setInfo(info);
      if (rinfo?.length) RewardModel.ins().showRewardInfo(rinfo);
      else Toast.popTip(Lang.ADV_TAKEN);
    });
  }

  /** Asks who waits on the way. */
  askHelpers(show: () => void): void {
    this.send(3223, {}, ({ heros }) => {
      // The offer must be stored before `show` runs, because the windows opened there read it from
      // the model.
      this.model.setOffer(heros);
      show();
    });
  }

  hire({ Id, HeroNo }: HeroItemInfo): void {
    // The server is told the hero's own `Id`, while `HeroNo` finds his name in the configuration.
    this.send(3224, { heroId: Id }, (info) => {
      this.model.setInfo(info);
      Toast.popTip(StringUtils.format(Lang.MAZE_HIRED, Conf.HeroData[HeroNo]?.Name));
    });
  }

  /** The stage is done: on to the next. */
  sendFinishTask(ectype_tpye: number, ectype_no: number): void {
    this.send(390, { ectype_tpye, ectype_no }, (info) => this.model.setInfo(info));
  }

  /** The stage begins anew. */
  sendReseltMsg(ectype_tpye: number, ectype_no: number): void {
    this.send(389, { ectype_tpye, ectype_no }, (info) => this.model.setInfo(info));
  }
}
