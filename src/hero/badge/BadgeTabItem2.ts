/*
 * Draws the tab of one rarity with a picture for each state, a light that runs while the tab is
 * selected, and a red mark. New data sets the pictures, makes the light once, and then brings the
 * selection look and the mark up to date.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { delayFrame } from '../../framework/event/marks';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import { BadgeModel } from './BadgeModel';

// dragon/ui/yeqian_{lan,jin,hong}
const LIGHTS = ['yeqian_lan', 'yeqian_jin', 'yeqian_hong'];
/**
 * Half of the tab's width and height of 88, so the light sits in the centre.
 */
const MIDDLE = 44;
const FAINT = 0.7;

const skin = {
  self: { is: 'Self', width: 88, height: 88 },
  grEft: { is: 'Group', touchable: false, childrenTouchable: false },
  iconImg: { is: 'Picture', ...full, in: { selected: { visible: false } } },
  upImg: { is: 'Picture', ...full, visible: false, in: { selected: { visible: true } } },
  redImg: { is: 'RedDot', right: 2, top: 2 },
} satisfies Parts<'selected'>;

/** The tab of a rarity. */
export class BadgeTabItem2 extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;
  private light: BaseUIEntity | null = null;

  protected override addEvents(): void {
    const model = BadgeModel.ins();
    this.refreshOn(this.showRed, model.postTabRed, model.postItemRed);
  }

  protected override dataChanged(): void {
    const { iconImg, upImg, grEft } = this.ui;
    // img_bowuzhi_yeqian_{4,6,8}{,2}_png
    iconImg.source = `img_bowuzhi_yeqian_${this.data}_png`;
    // Rarity 6 gives img_bowuzhi_yeqian_62_png here, which the selected state shows in place of
    // iconImg.
    upImg.source = `img_bowuzhi_yeqian_${this.data}2_png`;
    // The light goes by the tab's place in the list, not by its rarity; a place beyond the third
    // falls back to the first light. Once made it is kept, also when the data changes.
    this.light ??= createDB(LIGHTS[this.itemIndex] ?? LIGHTS[0]!, MIDDLE, MIDDLE, grEft);
    this.invalidateState();
    this.showRed();
  }

  @delayFrame(1)
  protected override invalidateState(): void {
    this.alpha = this.selected ? 1 : FAINT;
    this.ui.grEft.visible = this.selected;
    // The light is missing until the first data has come, so a change of selection before that
    // must pass over it.
    if (this.selected) this.light?.resume();
    else this.light?.pause();
  }

  private showRed() {
    const model = BadgeModel.ins();
    // The model's data holds owned badges alone, so a rarity of which the player has none shows no
    // mark.
    this.ui.redImg.visible = Object.values(model.data).some(({ badgeNo, cfg }) => cfg.Rare === this.data && model.getRedPoint(1, badgeNo));
  }
}
