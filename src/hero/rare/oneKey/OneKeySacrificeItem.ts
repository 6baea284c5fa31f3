/*
 * Draws one hero of the sacrifice choice and flips his flag when tapped. The flag lives in the
 * entry, which the window reads on saving; nothing is sent from here.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, ticked } from '../../../ui/kit/look';
import type { Sacrifice } from './HeroOneKeySacrificeView';

const skin = {
  self: { is: 'Self', width: 122, height: 142, childrenTouchable: false },
  head: { is: 'AvatarItemView', midX: 0, top: 0 },
  imgTick: { ...ticked, right: 4, top: -6 },
  labName: { is: 'Label', ...onPaper.note, midX: 0, top: 106 },
} satisfies Parts;

/** A tap allows him to go, or keeps him. */
export class OneKeySacrificeItem extends BaseItemRender<Sacrifice, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The listener is on the row itself, whose children take no touches, so a tap on the head
    // counts too.
    this.addTouchEvent(this, () => {
      this.data.isChosen = !this.data.isChosen;
      this.showChoice();
    });
  }

  protected override dataChanged(): void {
    this.ui.head.data = this.data.hero;
    this.ui.labName.text = this.data.hero.config?.Name ?? '';
    this.showChoice();
  }

  /**
   * Shared by new data and taps, so tick and fading can't disagree.
   */
  private showChoice() {
    const { head, imgTick } = this.ui;
    imgTick.source = this.data.isChosen ? 'kit/check-on' : 'kit/check-off';
    head.alpha = this.data.isChosen ? 1 : 0.7;
  }
}
