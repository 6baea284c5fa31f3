/*
 * Shows the grand prize that is being played for, or a plus sign while none is chosen. Its owner
 * calls show with the board's info, and everything visible is worked out from that. The view
 * itself keeps only isThemeAct, which a tap passes on so that the choice opens for the right bag.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RedPointModel } from '../../role/RedPointModel';
import { onPicture } from '../../ui/kit/look';
import type { BagInfo } from './LuckyBagModel';

const skin = {
  self: { is: 'Self', width: 150, height: 164 },
  imgSlot: { is: 'Picture', midX: 0, top: 0, width: 116, height: 116, source: 'kit/slot' },
  icon: { is: 'BasePropItemBig', midX: 0, top: -2, touchable: false },
  imgMore: { is: 'Picture', midX: 0, top: 34, width: 48, height: 48, source: 'kit/plus', touchable: false },
  imgWon: { is: 'Badge', midX: 0, top: 82, height: 32, colour: 'green', text: '已获得', touchable: false },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 8 },
  imgRed: { is: 'RedDot', right: 8, top: -8, visible: false },
} satisfies Parts;

/** The grand prize of a lucky bag; a tap leads to its choice. */
export class ThemeLuckyBagSelect extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** Of the event; else of the treasure. */
  isThemeAct = true;

  /** `red` is the server's red point that says that none is chosen. */
  show({ heart_itemno, heart_vitemno, heartcount = 0, is_heartget }: BagInfo, red = 0): void {
    const { icon, imgMore, imgWon, imgRed, labName } = this.ui, hasPrize = !!(heart_itemno || heart_vitemno);
    icon.visible = hasPrize;
    // An item number goes before a virtual one. With neither, the icon keeps its old data but is
    // hidden by now.
    if (heart_itemno) icon.data = PropItemInfo.createCfgItem(heart_itemno, heartcount, false);
    else if (heart_vitemno) icon.data = PropItemInfo.createVirtualdItem(heart_vitemno, heartcount, false);
    imgMore.visible = !hasPrize;
    imgWon.visible = hasPrize && is_heartget === 1;
    labName.text = hasPrize ? '终极大奖' : '选择大奖';
    // A red of 0, the default, means no red point, and the model is not asked.
    imgRed.visible = !hasPrize && !!red && RedPointModel.ins().getRPByNo(red);
  }

  protected override addEvents(): void {
    // isThemeAct is read at the tap, so it may still be set after the listener is added.
    this.addTouchEvent(this, () => Vopen('ThemeLuckyBagPropView', this.isThemeAct));
  }
}
