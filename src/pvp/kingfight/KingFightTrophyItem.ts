/*
 * Draws one trophy row and lets the player take it. The chest, badge, button and waiting note
 * follow from the trophy's isOpen and taked flags, while the model decides whether the button may
 * appear. A tap sends the trophy's id through the controller; the row itself changes nothing.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel, type Trophy } from './KingFightModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 142 },
  imgBack: rowBack,
  imgChest: { is: 'Picture', left: 18, midY: 0, width: 92, height: 80 },
  labName: { is: 'Label', ...onPaper.heading, size: 24, left: 128, top: 12 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 128, bottom: 12, scale: 0.74, row: { gap: 12 } },
  btnTake: { is: 'GreenButton', ...small, right: 16, midY: 0, red: true },
  imgTaken: { is: 'Badge', colour: 'green', right: 40, midY: 0, text: '已领取' },
  labWait: { is: 'Label', ...onPaper.note, right: 36, midY: 0, text: '未征服' },
} satisfies Parts;

/** The trophy of a room: it can be opened once after its conquest. */
export class KingFightTrophyItem extends BaseItemRender<Trophy, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The id is read at the tap, so a row that has been given another trophy sends the right one.
    this.addTouchEvent(this.ui.btnTake, () => KingFightCtrl.ins().sendOpenTrophy(this.data.tid));
  }

  protected override dataChanged(): void {
    const { imgChest, labName, list, btnTake, imgTaken, labWait } = this.ui, { tid, isOpen, taked } = this.data;
    // A room without config has no officer, and its rewards are looked up under number 0.
    const { Officer, TrophyNo = 0 } = KingFightHelp.getRRoomCnf(tid) ?? {};
    imgChest.source = taked ? 'kit/chest-open' : 'kit/chest';
    imgChest.greyed = !isOpen;
    // A room without an officer is named as the king's.
    labName.text = Officer ? `${KingFightHelp.getRoomName(tid)}　${StringUtils.format('考官{0}', Officer)}` : Lang.KF_KING;
    list.rows.replaceAll(PropType.getRewardList(TrophyNo));
    btnTake.label = Lang.PICK;
    btnTake.visible = KingFightModel.ins().isCanGetTrophy(this.data);
    imgTaken.visible = !!taked;
    // A trophy not yet open shows a grey chest and this note; one already taken shows the open
    // chest and the badge.
    labWait.visible = !isOpen;
  }
}
