/*
 * Shows a money's picture and amount on a dark strip, with a plus button that can be hidden. Its
 * properties keep no state of their own but read and write the parts directly.
 */
import { type Parts, type Picture, Widget } from '../../engine';
import { onInk } from './look';

export const moneySkin = {
  self: { is: 'Self', width: 176, height: 48 },
  imgBack: { is: 'Picture', left: 0, right: 0, midY: 0, height: 42, source: 'kit/money' },
  imgMoney: { is: 'Picture', left: -2, midY: 0, width: 44, height: 44 },
  labMoney: { is: 'Label', ...onInk.body, left: 48, midY: 0 },
  btnAdd: { is: 'PlusButton', right: -2, midY: 0 },
} satisfies Parts;

/** How much the player has of a money. */
export class MoneySlot extends Widget<typeof moneySkin> {
  static override skin: object = moneySkin;

  get icon() {
    return this.ui.imgMoney.source;
  }
  set icon(value: Picture['source']) {
    this.ui.imgMoney.source = value;
  }

  get amount() {
    return this.ui.labMoney.text;
  }
  /**
   * Takes a number or ready text such as '36.2万'; it's shown without any formatting, and reading
   * it back gives a string.
   */
  set amount(value: string | number) {
    this.ui.labMoney.text = `${value}`;
  }

  /** Can the player get more here? */
  get more(): boolean {
    return this.ui.btnAdd.visible;
  }
  set more(value: boolean) {
    this.ui.btnAdd.visible = value;
  }
}
