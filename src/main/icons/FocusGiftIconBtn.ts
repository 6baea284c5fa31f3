import { Lang } from '../../framework/config/Lang';
import { Toast } from '../../ui/toast/Toast';
import { CommonIconBtn } from './CommonIconBtn';

/** The gift for followers, while the server offers it. */
export class FocusGiftIconBtn extends CommonIconBtn {
  override viewOpen(): void {
    Toast.popTip(Lang.COMING_SOON);
  }
}
