/*
 * Shows the rewards of one tower floor and the fights recorded on it. Opening fills the rewards
 * from the config at once, empties the record list and asks the server for the floor's records;
 * the answer reaches showRecords through getRecordCB, which initUI observes. On the last layer the
 * rows are the recent fights, elsewhere a fixed set of five slots.
 */
import type { skycracktower } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { StellarTowerCtrl } from './StellarTowerCtrl';
import { StellarTowerModel } from './StellarTowerModel';
import type { FloorRecord } from './StellarTowerRecordItem';

const [FASTEST, WEAKEST, LATEST] = [1, 2, 3] as const;
/**
 * Indexes into recent. With the fastest and the weakest row they make 2 + 3 = 5 rows, as many as
 * ROWS gives an empty last layer.
 */
const LATEST_ROWS = [0, 1, 2];
const ROWS = 5;

const StellarTowerRecordSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, parts: {
      boxReward: { is: 'Inset', ...across, top: 84, height: 152, parts: {
        labReward: { is: 'Label', ...onPaper.strong, left: 18, top: 10, text: '关卡奖励' },
        listReward: { is: 'List', left: 18, bottom: 10, rowClass: 'BasePropItem', row: { gap: 14 } },
      } },
      scroll: { is: 'ListBox', ...across, top: 252, bottom: 34, parts: {
        list: { is: 'List', rowClass: 'StellarTowerRecordItem', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** What a floor brings, and how others have fought for it. */
export class StellarTowerRecordView extends BaseWin<typeof StellarTowerRecordSkin> {
  static override skin: object = StellarTowerRecordSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_yongzhezhita_tangchuanbiaoti_png';

  override initUI(): void {
    super.initUI();
    this.observe(StellarTowerModel.ins().getRecordCB, this.showRecords);
  }

  override open(floor: number): void {
    super.open();
    const model = StellarTowerModel.ins(), { list, listReward } = this.ui;
    // Clears the rows of an earlier floor, which would otherwise stand until the answer comes.
    list.rows.replaceAll([]);
    listReward.rows.replaceAll(PropType.getFirstRewardList(model.getLayerCfg(floor)?.RewardNo ?? 0));
    StellarTowerCtrl.ins().sendGetRecord(floor, model.curBossIdx);
  }

  /**
   * The last layer with two recent fights gives two rows; with none, or without the field, five
   * empty ones. Another floor gets five rows even if recent is empty, as a slot without playInfo
   * is still a row.
   */
  private showRecords({ floor, fastOne, scoreOne, recent }: skycracktower.S2c_battle_list) {
    const latest = (playInfo?: skycracktower.PlayInfo): FloorRecord => ({ type: LATEST, playInfo });
    const rows = floor === StellarTowerModel.ins().lastLayer
      ? recent?.length ? recent.map(latest) : Array.from({ length: ROWS }, () => latest())
      : [{ type: FASTEST, playInfo: fastOne }, { type: WEAKEST, playInfo: scoreOne }, ...LATEST_ROWS.map((i) => latest(recent?.[i]))];
    this.ui.list.rows.replaceAll(rows);
  }
}
