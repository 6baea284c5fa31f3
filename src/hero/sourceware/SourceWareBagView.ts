/*
 * Shows the bag's chips on filtered pages and opens the recycling window from a button. The
 * filters are built when the pane is added; PageStacks does the listing, so nothing here redraws
 * the chips.
 */
import type { PageFilter } from '../../bag/page/PageStacks';
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { across } from '../../ui/kit/look';
import { chipRare, chipRarities, chipRarityName } from './chipRarities';
import { SourceChipRecycleView } from './SourceChipRecycleView';

const CHIPS = 13;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  paper: {
    is: 'Paper', left: 12, right: 12, top: 10, bottom: 4, parts: {
      stacks: { is: 'PageStacks', ...across, top: 26, bottom: 124 },
      btnRecycle: { is: 'GoldButton', midX: 0, bottom: 28, label: '回 收' },
    },
  },
} satisfies Parts;

/** The chips that no ware holds. */
export class SourceWareBagView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { stacks, btnRecycle } = this.ui;
    // The first page takes every chip, and the others match one rarity exactly rather than that
    // one and above. A chip of rarity 4 thus appears under the first title and under its own.
    stacks.offer(CHIPS, [
      { title: '全部', isIn: () => true },
      ...chipRarities().map((rare): PageFilter => ({ title: chipRarityName(rare), isIn: (chip) => chipRare(chip) === rare })),
    ]);
    this.addTouchEvent(btnRecycle, () => Vopen(SourceChipRecycleView));
  }
}
