import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { GuildDishNoticeItem } from './GuildDishNoticeItem';
import type { Foods } from './feasts';

/** Who has done what for the festival of a theme event. */
export class GuildDishNoticeZTItem extends GuildDishNoticeItem {
  override getCfg(): Foods[number] | undefined {
    const { subType = 1, foodNo } = this.data;
    return Conf.ThemFeastFood[subType - 1]?.[foodNo - 1];
  }

  override getLang1(): string {
    return Lang.ZT_GUILD_DISH16;
  }
}
