/*
 * Draws one box of the grid and requests its content when it is tapped. A closed box shows a chest
 * and its number, an opened one the item and the name of who opened it. Besides the box itself,
 * the isGet of the model counts, which the boxes share: once it is set, closed ones are drawn
 * faded and ignore taps.
 */
import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleModel } from '../../role/RoleModel';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../ui/kit/look';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import type { RelicBoxInfo } from '../relic/records';

const NAME = 20;

const skin = {
  self: { is: 'Self', width: 146, height: 146 },
  imgBack: rowBack,
  imgChest: { is: 'Picture', midX: 0, top: 12, width: 92, height: 92, source: 'kit/chest' },
  item: { is: 'BasePropItem', midX: 0, top: 8, scale: 0.96, visible: false },
  grpName: {
    is: 'Group', left: 6, right: 6, bottom: 8, height: 28, parts: { labName: { is: 'Label', ...onPaper.note, size: NAME, midX: 0, midY: 0 } },
  },
} satisfies Parts;

/** A box: it shows what was in it, and who has opened it. */
export class RiseBoxItem extends BaseItemRender<RelicBoxInfo, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      const { BoxType, BoxNo, IsGet } = this.data;
      if (!IsGet && !GuildRelicModel.ins().boxMainInfo.isGet) GuildRelicCtrl.ins().requestBoxReward(BoxType, BoxNo);
    });
  }

  protected override leftStage(): void {
    super.leftStage();
    // Keeps a tween from running on for a chest that has left the stage.
    Tween.stop(this.ui.imgChest);
  }

  protected override dataChanged(): void {
    const { imgChest, item, labName } = this.ui, { IsGet, Reward, PlayerName = '', Uid, BoxNo } = this.data;
    // The same condition as in the tap handler. Keep the two alike, or a box would look open to
    // taps that it ignores.
    const canOpen = !IsGet && !GuildRelicModel.ins().boxMainInfo.isGet;
    imgChest.visible = !IsGet;
    item.visible = IsGet;
    if (Reward) item.data = Reward;
    labName.text = IsGet ? PlayerName : `${BoxNo}`;
    // The group is 146 - 6 - 6 = 134 wide and 28 high, so a long player name has to be fitted into
    // it.
    fitWords(labName, NAME, 132, 28);
    this.state = Uid && RoleModel.checkSelfUid(Uid) ? 'selected' : '';
    this.alpha = canOpen || IsGet ? 1 : 0.6;
  }
}
