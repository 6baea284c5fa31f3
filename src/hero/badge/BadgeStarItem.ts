import { Row } from '../../engine';
import { CommonStarSkin } from '../../ui/item/CommonStarSkin';

/** A star that a badge has. */
export class BadgeStarItem extends Row<unknown, typeof CommonStarSkin> {
  static override skin: object = CommonStarSkin;

  protected override dataChanged(): void {
    this.state = 'bright';
  }
}
