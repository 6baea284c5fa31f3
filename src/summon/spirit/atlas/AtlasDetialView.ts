/*
 * Lists what the stars of a card give, one row for each entry of its AttrCfg, and marks the active
 * star. The rows are built once on opening, from the entry as it is then; the window listens to no
 * events.
 */
import { type Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, full } from '../../../ui/kit/look';
import type { AtlasEntry } from '../SpiritHelper';

const AtlasDetialSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      groupBg: {
        is: 'WinFrame', midX: 0, midY: 0, height: 920, parts: {
          scroll: { is: 'ListBox', ...across, top: 76, bottom: 30, parts: {
            list: { is: 'List', rowClass: 'AtlasDetialItemView', column: { gap: 12, pad: { top: 6, bottom: 6 } } },
          } },
        },
      },
    },
  },
} satisfies Parts;

/** What each star of a card gives. */
export class AtlasDetialView extends BaseWin<typeof AtlasDetialSkin> {
  static override skin: object = AtlasDetialSkin;
  static override readonly keepUnderVisible = true;
  override background = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_sxyl_ysz_png';

  override open({ AttrCfg, Star }: AtlasEntry): void {
    super.open();
    // Stars count from 1 and the index from 0: Star 2 marks the row with index 1. Star 0 would
    // need index -1, so a card that isn't active marks no row.
    this.ui.list.rows.replaceAll(AttrCfg.map(({ AttrNo }, i) => ({ Star: i + 1, AttrNo, Cur: i === Star - 1 })));
  }
}
