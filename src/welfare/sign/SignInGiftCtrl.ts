import { BaseController } from '../../framework/event/BaseController';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateModel } from '../../gate/ActivateModel';
import { SignInGiftModel } from './SignInGiftModel';

const TAKEN = 1304;

/** Takes the gifts of a new player's first days. */
export class SignInGiftCtrl extends BaseController<SignInGiftModel> {
  constructor() {
    super(SignInGiftModel.ins());
    this.listen(405, (push) => this.change(() => this.model.setGiftInfo(push)));
  }

  C2sGetInfo(): void {
    this.send(406, {}, (reply) => this.change(() => this.model.setGiftInfo(reply)));
  }

  C2sTakeReward(day: number): void {
    this.send(404, { day }, (reply) => {
      console.debug(StringUtils.format(Log.LangLog[TAKEN]!, reply.day));
      this.change(() => this.model.setTake(reply.day));
    });
  }

  /** The icon comes with the first word of the server, and goes with the last gift. */
  private change(take: () => void) {
    const wasOpen = this.model.isOpen();
    take();
    if (this.model.isOpen() !== wasOpen) ActivateModel.ins().updateIcon();
  }
}
