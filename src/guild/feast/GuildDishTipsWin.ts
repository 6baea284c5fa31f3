import { BaseWin } from '../../framework/view/BaseWin';
import { GuildDishRechatgeSkin } from './GuildDishRechatgeSkin';

/** Says in three lines how a feast goes. */
export class GuildDishTipsWin extends BaseWin<typeof GuildDishRechatgeSkin> {
  static override skin: object = GuildDishRechatgeSkin;
  static override readonly keepUnderVisible = true;
}
