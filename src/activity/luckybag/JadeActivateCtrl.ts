import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { JadeActivateModel } from './JadeActivateModel';
import { ThemeTreausreModel } from './ThemeTreausreModel';

/** Hears which activities come round, and asks for their data. */
export class JadeActivateCtrl extends BaseController<JadeActivateModel> {
  constructor() {
    super(JadeActivateModel.ins());
    this.listen(4630, ({ acts }) => {
      this.model.setActs(acts ?? []);
      call('ActivateModel.updateIcon');
    });
  }

  /** There is only one with a board. */
  sendJadeAct(act_no: number): void {
    this.send(4631, { act_no }, (info) => ThemeTreausreModel.ins().onLuckyBagUpdate(info));
  }
}
