/*
 * Draws one row of the server list: lamp, name, state and the player's role there.
 * `ServerChooseView` pairs each server with its role, and `dataChanged` writes the pair into the
 * parts.
 */
import { type Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { onPaper, rowBack } from '../../ui/kit/look';
import { lampOf, type ServerRow } from '../enter/servers';

/** A server, with the role that the player has there. */
export interface ServerEntry {
  server: ServerRow;
  /**
   * Left undefined where the player has no role.
   */
  role?: { actorname: string; level: number };
}

const skin = {
  self: { is: 'Self', width: 410, height: 92 },
  imgBack: rowBack,
  imgState: { is: 'Picture', left: 14, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 58, top: 14 },
  labState: { is: 'Label', ...onPaper.note, left: 58, bottom: 12 },
  labRole: { is: 'Label', ...onPaper.note, right: 18, midY: 0, alignX: 'end' },
} satisfies Parts<'selected'>;

export class ServerItem extends BaseItemRender<ServerEntry, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { server, role } = this.data;
    const { imgState, labName, labState, labRole } = this.ui;
    const status = lampOf(server.server_status);
    imgState.source = `img_denglu_fu${status}_png`;
    labName.text = server.name;
    // `lampOf` has to give 1 to 3, while the list counts from 0: status 2 takes index 1,
    // `SERVER_FREE`.
    labState.text = [Lang.SERVER_BUSY, Lang.SERVER_FREE, Lang.SERVER_CLOSED][status - 1]!;
    // The empty text clears a role that the row showed before.
    labRole.text = role ? `${role.actorname}\n${CommonUtils.getLevelStr(role.level)}` : '';
  }
}
