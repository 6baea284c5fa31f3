/*
 * Shows a lent hero together with a line that names the player he helps.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { MercenaryHeroData } from './MercenaryHeroData';
import { mercenaryRow, showMercenary } from './mercenaryRow';

/**
 * Only the width limit of the name is added; the rest of the label stays as in the shared row.
 */
const BorrowViewItemSkin = { ...mercenaryRow, labName: { ...mercenaryRow.labName, maxWidth: 480 } } as const;

/** One of the player's heroes who helps somebody else. */
export class MercenaryBorrowItem extends BaseItemRender<MercenaryHeroData, typeof BorrowViewItemSkin> {
  static override skin: object = BorrowViewItemSkin;

  protected override dataChanged(): void {
    const { data, ui } = this;
    // Data without a hero number draws nothing and leaves the row as it was.
    if (!data.HeroNo) return;
    showMercenary(ui, data);
    ui.labName.runs = TextFlow(StringUtils.format(Lang.MERCENARY_ASSIST_DES, asText(data.hirer)));
  }
}
