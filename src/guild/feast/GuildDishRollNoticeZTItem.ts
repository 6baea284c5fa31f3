import { Lang } from '../../framework/config/Lang';
import { toTheme } from './bind';
import { GuildDishRollNoticeItem } from './GuildDishRollNoticeItem';
import type { Foods } from './feasts';

/** The same at the feast of a theme event. */
export class GuildDishRollNoticeZTItem extends GuildDishRollNoticeItem {
  protected override get foodCfg(): Foods {
    return toTheme().model.foodCfg;
  }

  override getLang1(): string {
    return Lang.ZT_GUILD_DISH_ROLL;
  }
}
