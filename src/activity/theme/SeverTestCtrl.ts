import { BaseController } from '../../framework/event/BaseController';
import { RoleModel } from '../../role/RoleModel';

/** Sends whatever a developer wants to try. */
export class SeverTestCtrl extends BaseController<undefined> {
  constructor() {
    super(undefined);
  }

  /** Only for accounts that the server lets try things. The console tells how much came back, and not what. */
  sentProto(id: number, body: object): void {
    if (RoleModel.ins()._gmLevel <= 0) return;
    this.send(id as 801, body as never, (reply) => console.error('当前协议返回：', id, JSON.stringify(reply).length));
  }
}
