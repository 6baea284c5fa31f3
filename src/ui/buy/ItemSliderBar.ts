import { clamp, type Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

/** The buttons go no further; a finger on the slider does. */
const MOST = 9999;
const end = { midY: 0, width: 74, height: 60 } as const;
const step = { midY: 0, width: 56, height: 56 } as const;

const skin = {
  self: { is: 'Self', width: 580, height: 64 },
  minBtn: { is: 'PaperButton', ...end, left: 0 },
  reduceOne: { is: 'MinusButton', ...step, left: 84 },
  sliderH: { is: 'SlideBar', left: 150, right: 150, midY: 0 },
  addOne: { is: 'PlusButton', ...step, right: 84 },
  maxBtn: { is: 'PaperButton', ...end, right: 0 },
} satisfies Parts;

type Hear = (count: number) => void;

/** Lets the player choose how many, from one to what he can have. */
export class ItemSliderBar extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;
  minNum = 1;
  curCount = 1;
  maxCount = 0;
  private hear: Hear | null = null;
  private owner: object | undefined;

  /** Sets it up. `hear` is called with the count now and after each change. */
  updateSlider(value: number, most: number, hear?: Hear, owner?: object): void {
    const { sliderH } = this.ui;
    this.minNum = most > 1 ? 1 : 0;
    this.maxCount = Math.max(1, most);
    this.hear = hear ?? null;
    this.owner = owner;
    Object.assign(sliderH, { min: this.minNum, max: this.maxCount, thumbTouchable: most > 1 });
    sliderH.value = clamp(value, 1, this.maxCount);
    this.changed();
  }

  getCurValue(): number {
    return this.curCount;
  }

  protected override built(): void {
    this.ui.minBtn.label = Lang.BTN_MIN;
    this.ui.maxBtn.label = Lang.BTN_MAX;
    this.ui.sliderH.value = 1;
  }

  protected override addEvents(): void {
    const { minBtn, reduceOne, sliderH, addOne, maxBtn } = this.ui;
    this.addTouchEvent(minBtn, () => this.choose(1));
    this.addTouchEvent(reduceOne, () => this.choose(this.curCount - 1));
    this.addTouchEvent(addOne, () => this.choose(this.curCount + 1));
    this.addTouchEvent(maxBtn, () => this.choose(this.maxCount));
    this.addEUIEvent(sliderH, 'change', this.changed);
  }

  private choose(count: number) {
    if (!this.maxCount) return;
    this.ui.sliderH.value = clamp(count, 1, Math.min(this.maxCount, MOST));
    this.changed();
  }

  private changed() {
    this.curCount = this.ui.sliderH.value;
    this.hear?.call(this.owner, this.curCount);
  }
}
