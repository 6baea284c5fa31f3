/*
 * Draws one place for a spirit: its icon at half size, and a lock while the place is not open.
 * Missing data is allowed and shows as an empty, locked place.
 */
import type { Parts } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropItemInfo } from '../../records/PropItemInfo';
import { full } from '../../ui/kit/look';
import type { ContestSpirit } from '../../hero/formation/ContestSide';

const skin = {
  self: { is: 'Self', width: 52, height: 52, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  icon: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.5 },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 30, height: 30 },
} satisfies Parts;

/** A spirit beside a line-up that is only shown; a tap shows how it looks. */
export class ChampionMyArraySpiritItem extends BaseItemRender<ContestSpirit | undefined, typeof skin> {
  static override skin: object = skin;
  /**
   * The type is plain string, not this one name, so that a subclass can put another picture here.
   */
  protected readonly lock: string = 'kit/lock';

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      const { ItemNo } = this.data ?? {};
      // The check of the function comes first, so it runs for an empty place too; the preview
      // needs both it and an item number.
      if (ActivateUtils.checkIdAndTip(Func.SPIRITS) && ItemNo) Vopen('SpiritPreview', ItemNo);
    });
  }

  protected override dataChanged(): void {
    const { icon, imgLock } = this.ui, { ItemNo, isOpen = false } = this.data ?? {};
    icon.visible = !!ItemNo;
    // An empty place only hides the icon, which keeps its former data until the next spirit comes.
    if (ItemNo) icon.data = PropItemInfo.createCfgItem(ItemNo, 1, false) ?? null;
    imgLock.source = this.lock;
    imgLock.visible = !isOpen;
  }
}
