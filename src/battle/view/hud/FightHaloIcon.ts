/*
 * Shows one halo picture on a round disc and hides the whole widget while the side has none.
 */
import { type Parts, Widget } from '../../../engine';
import { full } from '../../../ui/kit/look';
import { BattleConfigsHelper } from '../../flow/BattleConfigsHelper';

const skin = {
  self: { is: 'Self', width: 64, height: 64 },
  camp: { is: 'Group', ...full, touchable: true, childrenTouchable: false, parts: {
    imgBack: { is: 'Picture', ...full, source: 'kit/hud-disc' },
    imgHalo: { is: 'Picture', midX: 0, midY: 0, width: 50, height: 50 },
  } },
} satisfies Parts;

/** The halo that the camps of a side give it. */
export class FightHaloIcon extends Widget<typeof skin> {
  static override skin: object = skin;

  /** 0 for none. */
  setHalo(haloId: number): void {
    // Hiding is what shows that there is no halo: the picture is looked up for 0 too, but then
    // nobody sees it.
    this.visible = haloId > 0;
    this.ui.imgHalo.source = BattleConfigsHelper.getHaloIcon(haloId);
  }
}
