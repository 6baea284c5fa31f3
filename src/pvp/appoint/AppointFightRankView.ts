/*
 * Shows two kinds of rankings under tabs, with the player's own row below the list. A tab sends a
 * request, and showRanks fills the list when the model passes on the answer. When a new list for
 * the hall comes, the chosen ranking is asked for again, so an open page keeps up with the day's
 * matches.
 */
import type { launch_battle } from '../../../build/types/messages';
import type { Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { StageUtils } from '../../framework/view/StageUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { full } from '../../ui/kit/look';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Hall, type Match } from './AppointFightModel';

const LIST = { height: 675, top: 84 };
const DESIGNED = 1440;
/** What the own row takes below the list. */
const OWN = 166;

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 14, right: 14, midY: 0, parts: {
      tabs: { is: 'TabBar', rowClass: 'ComTabTitleItem', left: 24, top: 2, row: {} },
      scroll: {
        is: 'ListBox', left: 16, right: 16, top: LIST.top, parts: { list: { is: 'List', rowClass: 'AppointFightRankItem', column: { gap: 8 } } },
      },
      own: { is: 'AppointFightRankItem', left: 16, right: 16, bottom: 20, visible: false },
    },
  },
} satisfies Parts;

/** Who has won most, and who has fought most. */
export class AppointFightRankView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // Rankings are counted from 1 in the request and tabs from 0, so the first tab asks for 1.
    const { tabs, own } = this.ui, model = AppointFightModel.ins(), ask = (index: number) => AppointFightCtrl.ins().sendGetRank(index + 1);
    own.isOwn = true;
    tabs.rows.replaceAll(Lang.APPOINT_FIGHT_RANK.map((title) => ({ title })));
    tabs.selectedIndex = 0;
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => ask(index));
    // Lists of videos or of kept matches use the same mark; they don't change the rankings and are
    // passed over.
    this.observe(model.hallInfoFinish, (type?: number) => type === Hall.HALL && ask(tabs.selectedIndex));
    this.observe(model.sendGetRank, this.showRanks);
    this.observe(model.getRankVideo, (match: Match) => Vopen('AppointFightResultRecord', match));
    // Comes after the observers, so that no answer can arrive before somebody listens.
    ask(0);
  }

  protected override resized(): void {
    super.resized();
    const { paper, scroll } = this.ui;
    // A tenth of the difference from the designed height goes to the list: at 1440 it is 675 high,
    // at 1240 it is 675 - 20 = 655. The paper is then 84 + 655 + 166 = 905.
    scroll.height = LIST.height - (DESIGNED - StageUtils.ins().uiRootHeight) / 10;
    paper.height = LIST.top + scroll.height + OWN;
  }

  private showRanks({ rank_role = [], self_rank }: Partial<launch_battle.S2c_GetRankInfo>) {
    const { list, scroll, own } = this.ui;
    scroll.empty = Lang.APPOINT_FIGHT_TIPS25;
    own.visible = !!self_rank;
    // The row gets no data without self_rank, because its dataChanged takes the fields apart and
    // would fail on undefined; hiding it is enough.
    if (self_rank) own.data = self_rank;
    this.fillList(list, rank_role);
  }
}
