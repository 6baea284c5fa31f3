/*
 * Draws one row of a list as an icon with its name below, and opens the screen that belongs to it.
 * The tap reads `data` when it happens, so it follows the row that the item holds by then.
 */
import type { BattleJumpWay } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vmgr } from '../../framework/view/ViewMgr';
import { onPicture } from '../../ui/kit/look';

export const WAY_WIDTH = 112;

/**
 * The icon takes the upper 88 of 128, which leaves 40 for the name.
 */
const skin = {
  self: { is: 'Self', width: WAY_WIDTH, height: 128 },
  imgIcon: { is: 'Picture', midX: 0, top: 0, width: 88, height: 88 },
  labName: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0 },
} satisfies Parts;

/** A way to become stronger: a tap leads there. */
export class BattleResultWayItemRenderer extends BaseItemRender<BattleJumpWay, typeof skin> {
  static override skin: object = skin;

  protected override built(): void {
    this.on('tap', () => Vmgr.jump2ViewById(this.data.FuncNo));
  }

  protected override dataChanged(): void {
    this.ui.imgIcon.source = this.data.Icon;
    this.ui.labName.text = this.data.Name;
  }
}
