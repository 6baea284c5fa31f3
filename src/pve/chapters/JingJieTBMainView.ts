/*
 * One window around a single tab pane, with a top strip above it and a button back. The pane is
 * registered while the UI is built and shown as tab 0 on opening, along with the place that was
 * asked for.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { full } from '../../ui/kit/look';
import { JingJieTBChapterLinkTabPan } from './JingJieTBChapterLinkTabPan';

const skin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/sky_stairs.jpg' },
  grpPane: { is: 'Group', ...full, top: 84 },
  comTopView: { is: 'TopStrip', title: '剑域', moneys: [2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 24 },
} satisfies Parts;

/** The star chapters. */
export class JingJieTBMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.STAR_CHAPTERS;

  override initUI(): void {
    super.initUI();
    this.setTabParent(this.ui.grpPane);
    this.addTabPane(JingJieTBChapterLinkTabPan);
  }

  /** At that chapter and section, or where the player has come to. */
  override open(chapter?: number, section?: number): void {
    super.open();
    // Without a chapter the section is dropped too: `open(0, 3)` hands the pane undefined, not
    // half a place.
    this.showTabView(0, chapter ? { chapter, section } : undefined);
  }
}
