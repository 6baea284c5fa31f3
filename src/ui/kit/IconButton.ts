import type { Parts } from '../../engine';
import { KitButton } from './KitButton';
import { notOff } from './buttonSkin';
import { onPicture } from './look';

const skin = {
  self: { is: 'Self', width: 84, height: 112 },
  icon: { is: 'Picture', midX: 0, top: 0, width: 84, height: 84 },
  label: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0 },
  imgRed: { is: 'RedDot', right: 0, top: -2, in: notOff },
} satisfies Parts<'off'>;

/** A picture with its word below, for what the scene leads to. */
export class IconButton extends KitButton<typeof skin> {
  static override skin = skin;

  /** The word may be a little wider than the picture. */
  protected override commit() {}
}
