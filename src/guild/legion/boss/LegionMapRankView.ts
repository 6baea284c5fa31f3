/*
 * Shows one map's ranking once the server has answered. Opening writes the map's name at once and
 * sends the request; the rows come later, when LegionBossModel posts the answer and the observer
 * set up in initUI hands it to show. So the window stands open for a while with only its title
 * filled in.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '地图排行', parts: {
      labMap: { is: 'Label', ...onPaper.strong, midX: 0, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 124, bottom: 164, parts: { list: { is: 'List', rowClass: 'LegionBossRankItem', column: { gap: 10 } } } },
      self: { is: 'LegionBossRankItem', ...across, bottom: 32, state: 'role2', visible: false },
      labNone: { is: 'Label', ...onPaper.note, midX: 0, bottom: 76, text: '您尚未通关此地图' },
    },
  },
} satisfies Parts;

/** Who of the legion has cleared a map, the hardest and fastest first. */
export class LegionMapRankView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.observe(LegionBossModel.ins().postMapRank, this.show);
  }

  override open(map: number): void {
    super.open();
    this.ui.labMap.text = Conf.ArmyGroupBossMap[map]!.Name;
    LegionBossCtrl.ins().sendGetMapRank(map);
  }

  /**
   * Either field may be missing. Without rank_map the list is empty, and without self_rank the
   * note labNone takes the place of the player's own row, so just one of the two is seen.
   */
  private show({ rank_map = [], self_rank }: Partial<carmy_boss.S2c_MapRank>) {
    const { scroll, list, self, labNone } = this.ui;
    self.visible = !!self_rank;
    labNone.visible = !self_rank;
    if (self_rank) self.data = self_rank;
    scroll.empty = Lang.LEGION_BOSS_TIP42;
    // toSorted gives a new array and leaves the one in the answer as it came; ranks 3, 1, 2 are
    // shown as 1, 2, 3.
    EuiUtils.setListPlayRun(list, rank_map.toSorted((a, b) => a.rank - b.rank));
  }
}
