/*
 * Tab pane with the overall ranking and the player's own row beneath it. Each time it is added it
 * subscribes to the ranking post and asks for the ranking of the current event and tab; the answer
 * passes through the model, which also keeps the best few for the boss window, and is drawn here a
 * frame later.
 */
import type { dreamland } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { onPaper } from '../../ui/kit/look';
import { DreamLandCtrl } from './DreamLandCtrl';
import { DreamLandModel } from './DreamLandModel';

const DreamLandRankTabPanSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: {
    rankList: { is: 'List', rowClass: 'DreamLandRankPopRend', column: { gap: 10 } },
  } },
  lblNotPlayer: { is: 'Label', ...onPaper.body, midX: 0, midY: -60, visible: false },
  ownItem: { is: 'DreamLandRankPopRend', left: 0, right: 0, bottom: 0, visible: false },
} satisfies Parts;

/** Who has done best in the dreamland. */
export class DreamLandRankTabPan extends BaseTabPane<typeof DreamLandRankTabPanSkin> {
  static override skin: object = DreamLandRankTabPanSkin;

  override onAdded(): void {
    const model = DreamLandModel.ins(), { themeact_no, tab_no } = model.curIndexInfo;
    this.ui.lblNotPlayer.text = Lang.RANK_EMPTY;
    // The post returns the whole ranking, and it is taken from there, since the model stores only
    // the first three rows.
    this.observe(model.postTotalRank, (ranks) => TimerMgr.ins().setDelayFrame(1, this.showRanks, this, [ranks]));
    DreamLandCtrl.ins().requeseBossTotalRank(themeact_no, tab_no);
  }

  private showRanks({ rinfo = [], sinfo }: Partial<dreamland.S2c_boss_rank>) {
    const { rankList, ownItem, lblNotPlayer } = this.ui;
    // An answer without rows shows the notice for an empty ranking.
    lblNotPlayer.visible = !rinfo.length;
    EuiUtils.setListPlayRun(rankList, rinfo);
    if (sinfo) ownItem.showOwn(sinfo);
    // Someone without an entry of his own sees no row here.
    ownItem.visible = !!sinfo;
  }
}
