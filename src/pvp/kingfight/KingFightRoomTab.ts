/*
 * Draws one room in the bottom tab bar, with its picture, short name, conquest mark and lock. The
 * data is just the room id; the rest is read from the model, so the tab redraws on three of the
 * model's posts as well as on new data.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { navTab } from '../../ui/kit/tabSkin';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel } from './KingFightModel';

const skin = {
  ...navTab,
  self: { is: 'Self', width: 98, height: 132 },
  imgDone: { is: 'Picture', right: 8, top: 60, width: 30, height: 30, source: 'kit/check-on' },
} satisfies Parts;

/** A room of the ladder: conquered, open, or still locked. */
export class KingFightRoomTab extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { postMainUi, postRoomInfo, postUpdateInfo } = KingFightModel.ins();
    this.refreshOn(this.dataChanged, postMainUi, postRoomInfo, postUpdateInfo);
  }

  protected override dataChanged(): void {
    const { icon, label, imgRed, imgDone, imgLock } = this.ui, { data: rid } = this, model = KingFightModel.ins();
    // kf_room_{1,2,3,4,5,7}_png
    icon.source = `kf_room_${rid}_png`;
    // Just the first two characters of the room name are shown.
    label.text = KingFightHelp.getRoomName(rid).slice(0, 2);
    imgRed.visible = false;
    imgDone.visible = !!model.mainUI?.conquer?.includes(rid);
    // The box room has its own test; the other rooms are asked with true, the trial flag that
    // KingFightSeat passes for its officer.
    imgLock.visible = rid === KingFightHelp.RoomIdBox ? !model.canFightBox() : !model.canSeatFight(rid, true);
  }
}
