/*
 * Shows a list of players that can be narrowed by typing a name. Adding the tab asks for the lobby
 * without a name, and the search button asks again with one. The list is filled only from the
 * observed `lobby` value, so neither request touches the rows itself.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Toast } from '../../ui/toast/Toast';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  input: { is: 'InputBox', left: 0, right: 166, top: 0, prompt: '输入玩家名字' },
  btnSearch: { is: 'BlueButton', right: 0, top: 0, width: 152, height: 64, label: '搜 索' },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 80, bottom: 0, parts: { list: { is: 'List', rowClass: 'WorldTeamInviteRow', column: { gap: 10 } } },
  },
} satisfies Parts;

/** Players of all servers who could join the team. */
export class WorldTeamSearchPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { btnSearch, scroll, list } = this.ui;
    scroll.empty = Lang.NOT_DATA;
    this.addTouchEvent(btnSearch, () => this.search());
    // A lobby that carries no list is drawn as an empty one.
    this.observe(WorldTeamModel.ins().lobby, (found) => this.fillList(list, found.list ?? []));
    WorldTeamCtrl.ins().askLobby();
  }

  private search() {
    const name = this.ui.input.text.trim();
    // The name is trimmed first, so spaces alone end in the hint and send no request.
    if (name) WorldTeamCtrl.ins().askLobby(name);
    else Toast.popTip(Lang.ROLE_NAME_NOT_NULL);
  }
}
