/*
 * Shows the old and the new camp side by side after a change. Open fills both cards from the two
 * camp numbers and then lets the cards, the sign between them and the sentence below arrive one
 * after another.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { landInTurn } from '../../ui/kit/arriveNow';
import { darkVeil, onPaper, onPicture } from '../../ui/kit/look';
import { campName } from './linkedCamps';

/**
 * This and the three pieces below are shared by both cards, which keeps them alike. `as const`
 * keeps `is` a literal type instead of a plain string when a piece is put into the skin.
 */
const card = { is: 'Paper', width: 270, height: 326 } as const;
const icon = { is: 'Picture', midX: 0, top: 30, width: 90, height: 90 } as const;
const name = { is: 'Label', ...onPaper.heading, midX: 0, top: 132 } as const;
const words = { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 178, width: 226, alignX: 'middle', lineGap: 4 } as const;

const skin = {
  backRect: darkVeil,
  grpAll: {
    is: 'Group', midX: 0, midY: -30, column: { gap: 24, alignX: 'middle' }, childrenTouchable: false, parts: {
      comRewardView: { is: 'ComRewardBg' },
      grpCamps: {
        is: 'Group', row: { gap: 16, alignY: 'middle' }, parts: {
          cardOld: { ...card, parts: { imgOld: icon, labOld: name, labOldDes: words } },
          imgTo: { is: 'Picture', source: 'kit/becomes', scale: 1.3 },
          cardNew: { ...card, parts: { imgNew: icon, labNew: name, labNewDes: words } },
        },
      },
      labTip: { is: 'Label', ...onPicture.heading },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
} satisfies Parts;

/** A linked hero fights for another camp now. */
export class HeroChangeSuccessView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open({ camp_new, camp_old }: { camp_new: number; camp_old: number }): void {
    super.open();
    const { ui } = this;
    this.hideBtnClose();
    ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.showRewardTitle();
    this.setImgTitle('liandong_success_png');
    // Each line pairs a camp with the parts of its card, and `as const` keeps the lines tuples, so
    // every name in the loop has its own type. With camp_old 1 and camp_new 3 the left card gets
    // com_camp_1_png and the right one com_camp_3_png.
    const sides = [[camp_old, ui.imgOld, ui.labOld, ui.labOldDes], [camp_new, ui.imgNew, ui.labNew, ui.labNewDes]] as const;
    for (const [camp, picture, title, des] of sides) {
      picture.source = `com_camp_${camp}_png`;
      title.text = campName(camp);
      // A camp without a description leaves the place empty.
      des.text = Lang.LIANDONG_DES[camp] ?? '';
    }
    ui.labTip.text = StringUtils.format(Lang.LIANDONG_TIPS, campName(camp_new));
    // The order of the array is the order of arrival, from the old camp to the sentence that names
    // the new one.
    landInTurn([ui.cardOld, ui.imgTo, ui.cardNew, ui.labTip]);
  }
}
