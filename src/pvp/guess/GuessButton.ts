import type { Label } from '../../engine';
import { buttonSkin } from '../../ui/kit/buttonSkin';
import { KitButton } from '../../ui/kit/KitButton';
import { onInk } from '../../ui/kit/look';

const skin = buttonSkin('blue');

/** Guesses on one side of a contest: 1 the left, 2 the right. */
export class GuessButton extends KitButton<typeof skin> {
  static override skin = skin;
  side = 1;

  init(side: number): void {
    this.side = side;
  }

  /** For effects that end when it leaves. */
  rmvEff(): void {}

  setGray(on: boolean): void {
    this.greyed = on;
  }

  setImgDice(source: string): void {
    this.icon = source;
  }

  setTxt(text: string): void {
    this.label = text;
  }

  setLblVis(on: boolean): void {
    const label = this.part<Label>('label')!;
    label.visible = label.inLayout = on;
  }

  /** Without a colour the usual one. */
  setTextColor(colour: number = onInk.body.colour): void {
    this.part<Label>('label')!.colour = colour;
  }
}
