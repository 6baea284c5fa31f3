/*
 * Works out the halo of a line-up and draws its icon, keeping the result in a public field so that
 * a screen can read it after a tap. Children take no touches, so a tap lands on the widget itself.
 */
import { type Parts, Widget } from '../../engine';
import { full } from '../../ui/kit/look';
import { BattleConfigsHelper } from '../../battle/flow/BattleConfigsHelper';
import { FightModel } from '../../battle/flow/FightModel';
import type { Halo, Haloed } from '../../battle/flow/halo';

const skin = {
  self: { is: 'Self', width: 72, height: 72, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgHalo: { is: 'Picture', midX: 0, midY: 0, width: 60, height: 60 },
  imgNone: { is: 'Picture', midX: 0, midY: 0, width: 56, height: 56, source: 'com_camp_0_png', greyed: true, alpha: 0.7 },
} satisfies Parts;

/** Shows the halo of a line-up; a tap is the screen's. */
export class ArrayHaloButton extends Widget<typeof skin> {
  static override skin: object = skin;
  halo: Halo = { id: 0, lightDarkNum: 0 };

  show(side: readonly Haloed[]): void {
    this.halo = FightModel.ins().getHaloIdByList(side);
    const { imgHalo, imgNone } = this.ui, { id } = this.halo;
    imgHalo.source = BattleConfigsHelper.getHaloIcon(id);
    // An id of 0 stands for no halo, and then the greyed camp picture appears.
    imgNone.visible = !id;
  }
}
