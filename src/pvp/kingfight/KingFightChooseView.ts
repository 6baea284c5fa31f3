/*
 * Shows the floors of the room that is current when the window is set up, and asks for a floor's
 * room data on a tap before closing. The list is filled through the model's event, so the observer
 * is registered before the request goes out.
 */
import type { kingsfight } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightModel } from './KingFightModel';

const skin = listWindow('选择楼层', 560, 'KingFightFloorItem');

/** The floors of the room that is shown: a tap leads to one. */
export class KingFightChooseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // `curRoomId` is read once here: the request and later taps use the same room, even if the
    // model moves to another one meanwhile.
    const { list } = this.ui, model = KingFightModel.ins(), ctrl = KingFightCtrl.ins(), { curRoomId } = model;
    this.observe(model.postFloor, ({ floors = [] }: Partial<kingsfight.S2c_room_floors>) => list.rows.replaceAll(floors));
    this.addTouchList(list, ({ item }) => {
      ctrl.repRoomInfo(curRoomId, item.floor);
      this.closeSelf();
    });
    ctrl.sendFloorMsg(curRoomId);
  }
}
