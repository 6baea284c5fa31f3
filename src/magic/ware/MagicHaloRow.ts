/*
 * Pairs a halo button with the text for that many wares. The count is handed to the button, which
 * lights as many stars, and also picks the text and its colour.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 156 },
  ink: { is: 'Ink', left: 0, right: 0, top: 0, bottom: 0 },
  btnHalo: { is: 'MagicHaloButton', left: 22, midY: -4 },
  labText: { is: 'Label', ...onInk.body, size: 22, left: 128, midY: 0, maxWidth: 460, lineGap: 6 },
} satisfies Parts;

/** What so many wares bring; green when they stand there. */
export class MagicHaloRow extends BaseItemRender<{ readonly count: number; readonly isMet: boolean }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { btnHalo, labText } = this.ui, { count, isMet } = this.data;
    const texts = [Lang.MAGIC_BOX_HALO_TIPS1, Lang.MAGIC_BOX_HALO_TIPS2, Lang.MAGIC_BOX_HALO_TIPS3];
    btnHalo.data = count;
    // The count must lie between 1 and 3, as count 1 reads index 0 and there are three texts.
    labText.text = texts[count - 1]!;
    const { colour } = onInk.body, { weak } = colours.ink;
    // The row for one ware keeps the plain colour whether it is met or not; from two on it is
    // green or weak.
    labText.colour = count === 1 ? colour : isMet ? ColorUtil.DARK_COMMON_GREEN : weak;
  }
}
