/*
 * Shows a magic ware as a bare icon, found through its row in `MagicData`.
 */
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { StatRow } from '../sim/FightStat';

const skin = {
  self: { is: 'Self', width: 54, height: 54 },
  imgIcon: { is: 'Picture', width: 54, height: 54 },
} as const;

/** A magic ware among those of a side. */
export class ResultMagicItem extends BaseItemRender<StatRow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // `HeroNo` is the key of that row, not the item number.
    const item = Conf.MagicData[this.data.HeroNo]?.ItemNo;
    // Null clears the picture that an earlier row may have left.
    this.ui.imgIcon.source = item ? PathUtil.getIconPath(item) : null;
  }
}
