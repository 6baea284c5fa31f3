/*
 * Shows the treasures used most in the recorded battles for a floor, and below them the whole
 * table of treasures. Opening sends two requests, one for the player's marks and one for the
 * records. The replies come back through the two models, and both end in `showMarks`, which
 * rebuilds the rows and the button. A tap only sends a request; the marks on the screen change
 * once the model has the answer.
 */
import type { skycracktower } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { SkyCrackCtrl } from '../skycrack/SkyCrackCtrl';
import { SkyCrackModel } from '../skycrack/SkyCrackModel';
import { StellarTowerCtrl } from './StellarTowerCtrl';
import { StellarTowerModel } from './StellarTowerModel';
import type { Suggested } from './StellarTowerRecommendItem';

const MOST = 5;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1130, title: '推荐宝物', parts: {
      labHint: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 84, text: '标记的宝物出现时会显示推荐' },
      headUsed: { is: 'Heading', midX: 0, top: 118 },
      listUsed: { is: 'List', midX: 0, top: 164, rowClass: 'StellarTowerRecommendItem', row: { gap: 10 } },
      headAll: { is: 'Heading', midX: 0, top: 326, text: '全部宝物' },
      scroll: { is: 'ListBox', ...across, top: 372, bottom: 130, parts: {
        listAll: { is: 'List', rowClass: 'StellarTowerRecommendItem', grid: { columns: 5, gap: 10, gapY: 12, pad: { left: 4, top: 4 } } },
      } },
      btnAll: { is: 'GoldButton', midX: 0, bottom: 34, label: '一键标记' },
    },
  },
} satisfies Parts;

/** The treasures that help on a floor, by what others have used there. Those that the player marks stand out when they are on offer. */
export class StellarTowerRecommendView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * The most used first; empty from opening until the records arrive.
   */
  private used: number[] = [];

  override initUI(): void {
    super.initUI();
    const { listAll, listUsed, btnAll } = this.ui, model = SkyCrackModel.ins(), ctrl = SkyCrackCtrl.ins();
    for (const list of [listAll, listUsed]) {
      this.addTouchList<Suggested>(list, ({ item }) => ctrl.skyCrackSetSuggestBoxReq(item.box_no));
    }
    // `unmarked` is read at the tap, so the request carries the marks as they are then.
    this.addTouchEvent(btnAll, () => ctrl.skyCrackSetManySuggestBoxReq(this.unmarked));
    this.observe(StellarTowerModel.ins().getRecordCB, this.showUsed);
    this.refreshOn(this.showMarks, model.skyCrackCatSuggestBox, model.skyCrackSetSuggestBox, model.skyCrackSetManySuggestBox);
  }

  override open(_kind: number, floor: number): void {
    super.open();
    // Drops the treasures of the floor shown before. If the marks arrive ahead of the records, the
    // upper list is empty and the button is disabled for now.
    this.used = [];
    this.ui.headUsed.text = StringUtils.format(Lang.STELLAR_USED, floor);
    SkyCrackCtrl.ins().skyCrackCatSuggestBoxReq();
    StellarTowerCtrl.ins().sendGetRecord(floor, StellarTowerModel.ins().curBossIdx);
  }

  private get unmarked(): number[] {
    // With 4, 7 and 9 in `used` and 7 marked, this gives 4 and 9. The button therefore marks at
    // most `MOST` treasures and not the whole lower list.
    return this.used.filter((no) => !SkyCrackModel.ins().suggest_no.includes(no));
  }

  /** Those that most have used come first. */
  private showUsed({ fastOne, scoreOne, recent = [] }: skycracktower.S2c_battle_list) {
    const counts = new Map<number, number>();
    for (const pass of [fastOne, scoreOne, ...recent]) {
      for (const { box_no } of pass?.boxes ?? []) counts.set(box_no, (counts.get(box_no) ?? 0) + 1);
    }
    // Treasures with equal counts keep the order in which they were first met, as the map keeps
    // insertion order and the sort is stable. A battle sent both as `fastOne` and in `recent`
    // counts twice.
    this.used = [...counts].sort(([, a], [, b]) => b - a).slice(0, MOST).map(([no]) => no);
    this.showMarks();
  }

  private showMarks() {
    const { listAll, listUsed, btnAll } = this.ui, model = SkyCrackModel.ins();
    const row = (box_no: number): Suggested => ({ box_no, isMarked: model.suggest_no.includes(box_no) });
    listUsed.rows.replaceAll(this.used.map(row));
    // Keys of an object are strings, while `suggest_no` holds numbers: without `Number` no
    // treasure here would be found among the marks.
    listAll.rows.replaceAll(Object.keys(model.getBoxCfgByVer()).map((no) => row(Number(no))));
    btnAll.enabled = this.unmarked.length > 0;
  }
}
