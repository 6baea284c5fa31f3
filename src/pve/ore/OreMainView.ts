/*
 * Lays out the gorge window from a table of parts and wires the title button, which opens
 * OreTitleView and carries a red dot that follows the server. The other icons are classes named in
 * the table, so what they do is not set here.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';

const TITLE = 23104;

/**
 * Checked with satisfies instead of being typed as Parts, so that typeof skin keeps the names of
 * the parts for this.ui.
 */
const skin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/ore_volcano.jpg' },
  skyCrack: { is: 'SkyCrackEnterIcon', midX: 90, midY: -210 },
  oreWar: { is: 'OreEnterIcon', midX: -110, midY: 210 },
  oreShop: { is: 'OreShopIconView', midX: 190, midY: 330 },
  oreBubble: { is: 'OreBubbleCom', midX: 60, midY: 20 },
  btnTitle: { is: 'IconButton', right: 28, bottom: 24, icon: 'icon/funcicons/title.png', label: '称号' },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
  comTopView: { is: 'TopStrip', title: '裂谷', moneys: [42, 2] },
} satisfies Parts;

/** The gorge behind the city: the sky cracks above it, and below lie the mines. */
export class OreMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override background = true;

  override initUI(): void {
    super.initUI();
    const { btnTitle } = this.ui;
    this.addTouchEvent(btnTitle, () => Vopen('OreTitleView'));
    this.observeServerRedPoint(btnTitle, TITLE);
  }
}
