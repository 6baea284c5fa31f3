import { Conf } from '../../framework/config/Conf';
import { GuildDishNoticeUIItem } from './GuildDishNoticeUIItem';
import type { Foods } from './feasts';

/** The same at the feast of several servers. */
export class GuildDishNoticeUIKFItem extends GuildDishNoticeUIItem {
  protected override get foodCfg(): Foods {
    return Conf.CFeastFood;
  }
}
