/*
 * Lists the modes that servers play together, in an order of its own and with one of the two team
 * arenas left out. The answer that opened the window is shown first; later ones arrive through
 * CrossModel's postUi and replace all rows.
 */
import type { contests } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { call } from '../../framework/event/features';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { crossTypes } from './CrossCtrl';
import { CrossModel } from './CrossModel';

/** Where each kind stands in the list. */
const crossTypesSrot = [1, 2, 3, 5, 4];
/** The arena of teams in its two forms, of which there is one at a time. */
const TEAMS = 3, WORLD_TEAMS = 5;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '跨服分组', parts: {
      scroll: {
        is: 'ListBox', ...across, top: 90, bottom: 36, empty: '还没有跨服玩法\n开启后，同组的服务器会列在这里', parts: {
          list: { is: 'List', rowClass: 'CrossItemView', column: { gap: 12, pad: { top: 6, bottom: 6 } } },
        },
      },
    },
  },
} satisfies Parts;

/** The modes that several servers play together. */
export class CrossView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(reply: Partial<contests.S2c_cross_ui> = {}): void {
    super.open();
    this.show(reply);
    this.observe(CrossModel.ins().postUi, this.show);
  }

  private show({ ainfo = [] }: Partial<contests.S2c_cross_ui>) {
    // This is the form to hide: 3 once isChange is true, otherwise 5.
    const { scroll, list } = this.ui, other = call('WorldTeamModel.isChange') ? TEAMS : WORLD_TEAMS;
    // Type 4 is at index 3 and gets place 5, type 5 gets place 4, so 5 stands before 4. An unknown
    // type gets 0 and comes first.
    const place = ({ act_type }: contests.CrossMode) => crossTypesSrot[crossTypes.indexOf(act_type)] ?? 0;
    list.rows.replaceAll(ainfo.filter(({ act_type }) => act_type !== other).sort((a, b) => place(a) - place(b)));
    scroll.scrollY = 0;
  }
}
