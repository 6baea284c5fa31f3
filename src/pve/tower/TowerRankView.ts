/*
 * Shows a tower's ranking with the player's own place below it. open asks for the ranking of a
 * kind, TowerModel sorts and numbers the answer, and the event REFRESH_RANK_LIST brings both parts
 * to show.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { TowerCtrl } from './TowerCtrl';
import { TowerHelper } from './TowerHelper';
import type { TowerPlayer } from './TowerInfo';
import { TowerModel } from './TowerModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 160, parts: { list: { is: 'List', rowClass: 'TowerRankItem', column: { gap: 10 } } } },
      own: { is: 'TowerRankItem', ...across, bottom: 30 },
    },
  },
} satisfies Parts;

/** Who has climbed a tower highest. */
export class TowerRankView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(kind: number): void {
    super.open();
    // Hidden until the answer comes, since the row has no data before that.
    this.ui.own.visible = false;
    this.setTitle(TowerHelper.getSubTowerName(kind));
    // Registered before the request, so that the answer finds its listener.
    TowerModel.ins().onEv('REFRESH_RANK_LIST', this.show, this);
    TowerCtrl.ins().requestRank(kind);
  }

  private show({ myRankInfo, rankList }: { myRankInfo: TowerPlayer; rankList: TowerPlayer[] }) {
    const { scroll, list, own } = this.ui;
    // The text for an empty list is set with the answer, not while the player is still waiting.
    scroll.empty = Lang.RANK_EMPTY;
    list.rows.replaceAll(rankList);
    own.visible = true;
    own.setMyaRank(myRankInfo);
  }
}
