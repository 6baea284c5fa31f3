/*
 * Draws one pass on the map and answers taps on it. SkyCrackMainView hands in the pass together
 * with the screen's offset; the state then decides both the look and what a tap does, either
 * fetching a waiting treasure or opening the battle panel.
 */
import type { sky_crack } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { onPicture } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

/** A pass, and how far the map is moved on this screen. */
type PlacedPass = sky_crack.Pass & { _offset: number };

/**
 * This state counts as won too, with a chest still to be fetched.
 */
const WITH_TREASURE = 2;

const skin = {
  self: { is: 'Self', width: 120, height: 130, anchorX: 60, anchorY: 92, touchable: true, childrenTouchable: false },
  imgStone: { is: 'Picture', midX: 0, top: 18 },
  imgBox: { is: 'Picture', midX: 0, top: 0, width: 62, height: 62, source: 'kit/chest' },
  labNo: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** A pass on a way of the sky crack: ahead, next, or won. */
export class SkyCrackPassItem extends BaseItemRender<PlacedPass, typeof skin> {
  static override skin: object = skin;
  /** Where the skin has put it. */
  private home: number | null = null;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      const { pass_way, pass_no, pass_state } = this.data ?? {}, { curLayer } = SkyCrackModel.ins();
      // An item that has no data yet, or a way or pass number of 0, ignores the tap.
      if (!pass_way || !pass_no) return;
      if (pass_state === WITH_TREASURE) SkyCrackCtrl.ins().skyCrackGetBoxRewardReq(curLayer, pass_way, pass_no);
      else Vopen('SkyCrackBattleMonsterPanel', curLayer, pass_way, pass_no);
    });
  }

  protected override dataChanged(): void {
    const { imgStone, imgBox, labNo } = this.ui, { pass_way, pass_no, pass_state, _offset } = this.data;
    // The pass is next if it is the one that the model gives for fighting on this way.
    const isNext = SkyCrackModel.ins().getPassInfo4fight(pass_way)?.pass_no === pass_no;
    // The y from the skin is remembered once and the offset is added to that. With 600 and -140
    // each refresh gives 460; adding to the current y would move the item to 320 on the second
    // one.
    this.y = (this.home ??= this.y) + _offset;
    // Won is tested first, so state 2 also shows the won stone, with the chest above it.
    imgStone.source = `campaign_level_${pass_state ? 'won' : isNext ? 'now' : 'coming'}_png`;
    imgBox.visible = pass_state === WITH_TREASURE;
    labNo.text = `${pass_way}-${pass_no}`;
  }
}
