/*
 * Shows two heads at the ends of a strip 580 wide, the player's own at the left and a blank one
 * under a large question mark at the right. It takes no touches, neither itself nor through its
 * children.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { onPicture } from '../../ui/kit/look';

const head = { is: 'BaseHeadView', top: 0, scale: 1.3 } as const;

const skin = {
  self: { is: 'Self', width: 580, height: 116, touchable: false, childrenTouchable: false },
  own: { ...head, left: 0 },
  other: { ...head, right: 0 },
  grpWho: { is: 'Group', right: 0, top: 0, width: 116, height: 116, parts: {
    labWho: { is: 'Label', ...onPicture.title, size: 56, letterGap: 0, midX: 0, midY: 0, text: '？' },
  } },
} satisfies Parts;

/** The player and the place of somebody who is still sought for him: the search runs between them. */
export class SeekPair extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { own, other } = this.ui, role = RoleModel.ins();
    // Photo, level and frame are read from the role when the events are added; nothing here
    // listens for later changes.
    own.setPlayerInfo(role.getAttrValue(RoleAttr.Photo), role.lv, role.getAttrValue(RoleAttr.HeadFrame));
    // Nobody has been found yet, so this head gets its defaults instead of a player's data.
    other.setDefaultAll();
  }
}
