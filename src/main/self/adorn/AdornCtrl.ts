import { Lang } from '../../../framework/config/Lang';
import { BaseController } from '../../../framework/event/BaseController';
import { Toast } from '../../../ui/toast/Toast';
import { AdornModel } from './AdornModel';

/** Asks what the player can dress up with, and lets him wear it. */
export class AdornCtrl extends BaseController<AdornModel> {
  constructor() {
    super(AdornModel.ins());
  }

  requestHeroList(): void {
    this.send(3110, undefined, ({ avatars }) => this.model.setAvatars(avatars ?? []));
  }

  /** The mark has moved already: a refusal brings it back. */
  requestChooseHead(hero_no: number, fashion_no: number, special_no: number): void {
    this.send(3111, { hero_no, fashion_no, special_no }, () => Toast.popTip(Lang.CHANGE_SUCCEED), (code) => {
      Toast.popError(code);
      this.requestHeroList();
    });
  }

  requestGetNameTitle(): void {
    this.send(3112, undefined, ({ titles }) => this.model.setTitles(titles ?? []));
  }
}
