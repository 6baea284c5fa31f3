/*
 * Lists all frames of the config table, sorted by how near they are to being worn. It asks for the
 * player's frames when it is added, and rebuilds the list when RoleModel reports a change. Each
 * row gets only an id and an owned flag; HeadSkinRenderer looks up the rest.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { RoleCtrl } from '../RoleCtrl';
import { RoleModel } from '../../../role/RoleModel';
import { full } from '../../../ui/kit/look';
import { mayActivate } from './mayActivate';

export interface HeadSkin {
  id: number;
  isActive: boolean;
}

const skin = {
  self: { is: 'Self', ...full },
  scroll: { is: 'ListBox', ...full, parts: {
    list: { is: 'List', rowClass: 'HeadSkinRenderer', column: { gap: 12, pad: { top: 2, bottom: 8 } } },
  } },
} satisfies Parts;

/** The frames around the player's picture: what can be unlocked, what he has, and the others. */
export class HeadSkinView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.refreshOn(this.refreshView, ...RoleModel.ins().on('EVENT_HEAD_SKIN_CHANGE'));
    RoleCtrl.ins().requestAllHeadFrame();
  }

  private refreshView() {
    const owned = RoleModel.ins().headFrameArr;
    // Ownership is tested first, so an owned frame ranks 1 even if its unlocking item is still in
    // the bag. With frame 1 owned, 2 out of reach and 3 ready to unlock, the ranks are 1, 2 and 0,
    // and the list reads 3, 1, 2.
    const orderOf = ({ id, isActive }: HeadSkin) => (isActive ? 1 : mayActivate(Conf.HeadFrameData[id]) ? 0 : 2);
    const frames = Object.keys(Conf.HeadFrameData).map((key) => ({ id: Number(key), isActive: owned.includes(Number(key)) }));
    this.ui.list.rows.replaceAll(frames.sort((a, b) => orderOf(a) - orderOf(b)));
  }
}
