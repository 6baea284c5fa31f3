import { Conf } from '../../framework/config/Conf';
import { GuildDishRollNoticeItem } from './GuildDishRollNoticeItem';
import type { Foods } from './feasts';

/** The same at the feast of several servers. */
export class GuildDishRollNoticeKFItem extends GuildDishRollNoticeItem {
  protected override get foodCfg(): Foods {
    return Conf.CFeastFood;
  }
}
