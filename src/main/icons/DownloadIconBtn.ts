import { call } from '../../framework/event/features';
import { CommonIconBtn } from './CommonIconBtn';

/** The gift for having all files on the phone. */
export class DownloadIconBtn extends CommonIconBtn {
  override get isShowRP(): boolean {
    return super.isShowRP || !!call('DownloadGiftModel.getDownloadRed');
  }

  protected override addEvents(): void {
    super.addEvents();
    this.hear('DownloadGiftModel', 'REFRESHDOWNLOADGIFT', 'DOWNLOAD_COMPLETE_BACK');
  }
}
