/*
 * Shows in a scrolling window what the stages of the tree give, one TreeStageRow for each. The
 * caller passes the present stage as an index from zero, and open fills the list anew.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { SpiritHelper } from '../spirit/SpiritHelper';
import type { StageEntry } from './TreeStageRow';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, title: '树屋阶段', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'TreeStageRow', reuse: false, column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What the stages of the tree give; the present one is marked. */
export class SpiritTreeUpRareView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(rare = 0): void {
    super.open();
    const stages = SpiritHelper.getRareAtrrInfos();
    // Each stage is copied before isNow is added, so the helper's own entries stay unmarked. With
    // rare 2 the third row is marked.
    this.ui.list.rows.replaceAll(stages.map((stage, i): StageEntry => ({ ...stage, isNow: i === rare })));
  }
}
