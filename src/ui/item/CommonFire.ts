import { type Parts, Row } from '../../engine';

const skin = { imgFire: { is: 'Picture', width: 48, height: 56, source: 'icon_fire_png' } } satisfies Parts;

/** A flame. */
export class CommonFire extends Row<unknown, typeof skin> {
  static override skin: object = skin;
}
