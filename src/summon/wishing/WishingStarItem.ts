/*
 * A camp's tile in the star point window, built on a check box so that a radio group can hold it.
 * `setData` fills in the camp's picture and its cost, while the selected state alone changes the
 * frame and lights the glow.
 */
import type { WishingPondDivineCnf } from '../../../build/types/tables';
import { CheckBox, type Parts } from '../../engine';
import { PropItemInfo } from '../../records/PropItemInfo';
import { full, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 172, height: 206 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { selected: { source: 'kit/row-own' } } },
  imgGlow: { is: 'Picture', midX: 0, top: 12, width: 140, height: 140, source: 'kit/glow', visible: false, in: { selected: { visible: true } } },
  imgCamp: { is: 'Picture', midX: 0, top: 38, width: 84, height: 84 },
  grpCost: {
    is: 'Group', midX: 0, bottom: 16, row: { gap: 4, alignY: 'middle' }, parts: {
      imgMoney: { is: 'Picture', width: 34, height: 34 }, labCost: { is: 'Label', ...onPaper.strong },
    },
  },
} satisfies Parts<'selected'>;

/** A camp that star points summon from. */
export class WishingStarItem extends CheckBox<typeof skin> {
  static override skin: object = skin;
  /**
   * Null until `setData` has run; the chosen camp is not read from here but from the radio group's
   * value.
   */
  data: WishingPondDivineCnf | null = null;

  setData(option: WishingPondDivineCnf): void {
    const { imgCamp, imgMoney, labCost } = this.ui;
    this.data = option;
    imgCamp.source = `com_camp_${option.camp}_png`;
    imgMoney.source = PropItemInfo.getSmallIconUrl('starpoint');
    // The plain number from the table, not shortened as the balance in the window is.
    labCost.text = `${option.Cost}`;
  }
}
