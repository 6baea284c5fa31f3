import { BaseView } from '../../../framework/view/BaseView';
import { hudSkin } from './hudSkin';

/** Around a level with a door and its keys. */
export class CLGameUi extends BaseView<typeof hudSkin> {
  static override skin: object = hudSkin;
}
