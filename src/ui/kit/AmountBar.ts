import { type Parts, Widget } from '../../engine';
import { onPaper } from './look';

const skin = {
  self: { is: 'Self', width: 520, height: 64 },
  btnMinus: { is: 'MinusButton', left: 0, midY: 0, width: 56, height: 56 },
  slider: { is: 'SlideBar', left: 72, right: 152, midY: 0 },
  btnPlus: { is: 'PlusButton', right: 84, midY: 0, width: 56, height: 56 },
  labAmount: { is: 'Label', ...onPaper.heading, right: 0, width: 76, alignX: 'end', midY: 0 },
} satisfies Parts;

/** Lets the player choose how many. Raises "change". */
export class AmountBar extends Widget<typeof skin> {
  static override skin: object = skin;

  get max() {
    return this.ui.slider.max;
  }
  set max(value: number) {
    this.ui.slider.max = value;
    this.show();
  }

  get value() {
    return this.ui.slider.value;
  }
  set value(value: number) {
    this.ui.slider.value = value;
    this.show();
  }

  protected override built() {
    const { btnMinus, btnPlus, slider } = this.ui;
    slider.min = 1;
    slider.on('change', this.changed, this);
    btnMinus.on('tap', () => this.step(-1));
    btnPlus.on('tap', () => this.step(1));
  }

  private step(by: number) {
    const before = this.value;
    this.value += by;
    if (this.value !== before) this.raise('change');
  }

  private changed() {
    this.show();
    this.raise('change');
  }

  private show() {
    this.ui.labAmount.text = `${this.value}`;
  }
}
