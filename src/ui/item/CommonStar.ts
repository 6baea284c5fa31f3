import { Row } from '../../engine';
import { CommonStarSkin } from './CommonStarSkin';

/** One star of a list; its data says whether it is reached. */
export class CommonStar extends Row<'bright' | 'dark', typeof CommonStarSkin> {
  static override skin: object = CommonStarSkin;

  protected override dataChanged(): void {
    this.state = this.data as 'bright';
  }
}
