import type { gluttonfeast } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ActivityStatus } from '../../welfare/limited/LimitActivateModel';
import { type Feast, type Foods, themeFeast } from './feasts';
import { type FeastTime, GuildDishModel } from './GuildDishModel';

/** The tab of an event that has it. */
export interface FeastPlace {
  themeact_no: number;
  tab_no: number;
  subType: number;
}

/** The same for the festival that a guild prepares in a theme event. */
export class GuildDishZTModel extends GuildDishModel {
  override readonly feast: Feast = themeFeast;
  place: FeastPlace = { themeact_no: 0, tab_no: 0, subType: 1 };
  /** When the event ends, once the server has said so. */
  private end = 0;

  override get foodCfg(): Foods {
    return Object.fromEntries((Conf.ThemFeastFood[this.place.subType - 1] ?? []).map((food, i) => [i + 1, food]));
  }

  override get time(): FeastTime | undefined {
    if (!this.isGuest || !this.end) return undefined;
    return { status: this.end > GameSceneModel.ins().serverTime ? ActivityStatus.RUNNING : ActivityStatus.ANNOUNCED, end_time: this.end };
  }

  override postMain(main: gluttonfeast.S2c_MainUi): void {
    if (main.left) this.end = GameSceneModel.ins().serverTime + main.left;
    super.postMain(main);
  }

  get isMember(): boolean {
    return this.isGuest;
  }
}
