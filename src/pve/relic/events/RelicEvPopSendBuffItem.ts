/*
 * Draws one friend, with figure, head, name and server, and sends him the blessing. A touch on the
 * button closes the window that holds the list and then confirms the step with the friend's uid.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vclose } from '../../../framework/view/ViewMgr';
import { RoleHelper } from '../../../role/RoleHelper';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';

/**
 * The name and its server share a column, so the pair stays in the middle of the row. The column
 * starts at 246, and a name of the full 180 ends at 426.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 136 },
  imgBack: rowBack,
  grpModel: { is: 'HeroFigure', x: 72, y: 116, scale: 0.4 },
  comHead: { is: 'BaseHeadView', x: 142, midY: 0 },
  grpName: {
    is: 'Group', x: 246, midY: 0, column: { gap: 8 }, parts: {
      labName: { is: 'Label', ...onPaper.strong, maxWidth: 180 }, serName: { is: 'Label', ...onPaper.note },
    },
  },
  btnConfirm: { is: 'GreenButton', ...small, right: 16, midY: 0, label: '送祝福' },
} satisfies Parts;

/** Somebody who can be sent a blessing. */
export class RelicEvPopSendBuffItem extends BaseItemRender<jet_throne.Friend, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The uid is read at the touch and not when the event is added, so the request goes by the
    // data that the row holds at that time.
    this.addTouchEvent(this.ui.btnConfirm, () => {
      Vclose('RelicEventPopSendBuffView');
      RelicCtrl.ins().sendConfirmStep(this.data.uid);
    });
  }

  protected override dataChanged(): void {
    const { grpModel, comHead, labName, serName } = this.ui;
    const { model, server_name, name, photo, grade, headframe, uid, server_id } = this.data;
    grpModel.show(model);
    serName.text = RoleHelper.serAndName(server_name);
    labName.text = name;
    comHead.setPlayerInfo(photo, grade, headframe);
    comHead.setTouchHead(uid, 1, server_id, 3);
  }
}
