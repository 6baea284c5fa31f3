/*
 * Draws an offered buff as a card and plays its farewell when it is chosen. The view runs
 * showflyEffect first and calls onBtnFightHandler later, when the balls have landed; with no
 * targets it calls the handler alone. What the handler sends is already in the data.
 */
import { type Parts, Tween } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../../ui/kit/look';
import type { BuffOffer } from './BuffOffer';

/**
 * Milliseconds for shrinking; growing takes half of it, so then is called after 130 + 260 = 390.
 */
const FLY_OUT = 260;

/**
 * The anchor is half of 214 by 400, so the card scales about its middle. The view's starting point
 * for the balls relies on the same size.
 */
const skin = {
  self: { is: 'Self', width: 214, height: 400, anchorX: 107, anchorY: 200 },
  imgBack: { is: 'Picture', ...full, source: 'kit/paper-small' },
  imgChosen: { is: 'Picture', ...full, source: 'kit/row-own', visible: false, in: { selected: { visible: true } } },
  imgQuality: { is: 'Picture', midX: 0, top: 28, width: 132, height: 132 },
  icon: { is: 'EndLessTrialBuffItem', midX: 0, top: 44 },
  labTitle: { is: 'Label', ...onPaper.heading, midX: 0, top: 178 },
  imgLine: { is: 'Divider', left: 26, right: 26, top: 222 },
  labDesc: { is: 'Label', ...onPaper.body, size: 23, left: 20, right: 20, top: 242, alignX: 'middle', lineGap: 6 },
} satisfies Parts<'selected'>;

/** A buff that can be chosen for the next battle. */
export abstract class EndLessBuffRenderer extends BaseItemRender<BuffOffer, typeof skin> {
  static override skin: object = skin;

  /** Asks for the next battle, with this buff. */
  abstract onBtnFightHandler(): void;

  /** It grows, and goes. */
  showflyEffect(then: () => void): void {
    Tween.of(this).to({ scale: 1.12 }, FLY_OUT / 2, 'sineOut').to({ scale: 0.3, alpha: 0 }, FLY_OUT, 'sineIn').call(then);
  }

  protected override dataChanged(): void {
    const { imgQuality, icon, labTitle, labDesc } = this.ui, { QualityRes, buffData, Title, buffDes } = this.data;
    // The row names the picture without its ending: a QualityRes of "q3" loads "q3_png".
    imgQuality.source = `${QualityRes}_png`;
    icon.data = buffData;
    labTitle.text = Title;
    labDesc.runs = TextFlow(buffDes);
  }
}
