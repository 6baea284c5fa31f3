import type { Parts } from '../../engine';
import { buttonSkin } from '../kit/buttonSkin';
import { KitButton } from '../kit/KitButton';

const { self, imgBack, grpFace, imgRed } = buttonSkin('gold');
const { size, bold, colour } = grpFace.parts.label;

const skin = {
  self,
  imgBack,
  grpFace: {
    ...grpFace, parts: {
      img_icon: { is: 'Picture', width: 40, height: 40 },
      lab_price: { is: 'Label', size, bold, colour },
      lab_text: { is: 'Label', size: 24, bold, colour },
    },
  },
  imgRed,
} satisfies Parts<'down' | 'off'>;

export interface PriceTag {
  /** The picture of the money. */
  source: string;
  price: number | string;
  text: string;
}

/** A button that says what it costs. */
export class ComPriceBtn1View extends KitButton<typeof skin> {
  static override skin: object = skin;

  setData({ source, price, text }: PriceTag): void {
    const { img_icon, lab_price, lab_text } = this.ui;
    img_icon.source = source;
    lab_price.text = `${price}`;
    lab_text.text = text;
  }
}
