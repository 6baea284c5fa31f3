/*
 * Shows two line-ups side by side by turning each raw team into display data with teamOf and
 * handing it to its item. AppointFightVSItem builds on both the class and the skin, so the part
 * names itemLeft and itemRight have to stay in step with dataChanged.
 */
import type { launch_battle } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { teamOf } from './teamOf';

/** Two line-ups that meet. */
export interface Teams {
  readonly left: launch_battle.TeamInfo | undefined;
  readonly right: launch_battle.TeamInfo | undefined;
}

export const teamsSkin = {
  self: { is: 'Self', percentWidth: 100, height: 288 },
  itemLeft: { is: 'AppointFightPlayerTipsItem', left: 8, top: 4 },
  imgLine: { is: 'Plate', midX: 0, top: 16, width: 2, height: 252, colour: 0xc7a56b },
  itemRight: { is: 'AppointFightPlayerTipsItem', right: 8, top: 4 },
} satisfies Parts;

/** Two line-ups side by side. */
export class AppointFightVSTipsItem<T extends Teams = Teams> extends BaseItemRender<T, typeof teamsSkin> {
  static override skin: object = teamsSkin;

  protected override dataChanged(): void {
    const { itemLeft, itemRight } = this.ui, { left, right } = this.data;
    // An undefined team still yields a line-up without heroes, so a reused row doesn't go on
    // showing the earlier one.
    itemLeft.data = teamOf(left);
    itemRight.data = teamOf(right);
  }
}
