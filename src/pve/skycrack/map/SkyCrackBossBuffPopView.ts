/*
 * Lets the player put together the challenge entries for a boss, or merely lists those in force
 * when opened without a layer. The choice lives in the model as a working copy: opening fills it
 * from curBossInfo, the rows change it, and the count above the list follows. Nothing reaches the
 * server until the save button sends the working copy, so closing the window otherwise leaves the
 * boss as he was.
 */
import type { sky_crack } from '../../../../build/types/messages';
import type { SkyCrackAdv } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, title: '挑战词条', parts: {
      labCount: { is: 'Label', ...onPaper.strong, midX: 0, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 124, bottom: 130, in: { fight: { bottom: 36 } }, empty: '首领没有额外的词条', parts: {
        list: { is: 'List', rowClass: 'SkyCrackAdvItem', column: { gap: 8 } },
      } },
      btnSave: { is: 'GoldButton', midX: 0, bottom: 34, label: '确 定', in: { fight: { absent: true } } },
    },
  },
} satisfies Parts<'fight'>;

/**
 * Flattens the table of kinds and numbers into one list of entries. Object keys are strings, so
 * they are turned into numbers; the rows compare them with === and would otherwise never find
 * themselves chosen.
 */
const all = (): sky_crack.Adv[] =>
  Object.entries(Conf.SkyCrackAdv).flatMap(([type, steps]: [string, Readonly<Record<string, SkyCrackAdv>>]) => {
    return Object.entries(steps).map(([no, { Star }]) => ({ adv_type: Number(type), adv_no: Number(no), star_cnt: Star }));
  });

/** What makes a boss harder: one entry of each kind. During his battle it only tells which ones count. */
export class SkyCrackBossBuffPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /**
   * A layer of 0, also the default, means the fight state: no save button, and a list that reaches
   * further down.
   */
  override open(layer = 0): void {
    super.open();
    const model = SkyCrackModel.ins(), { list, btnSave } = this.ui, { adv_info = [] } = model.curBossInfo ?? {};
    // Each entry is copied, so that edits don't touch curBossInfo. It comes before the rows are
    // filled, because they ask the model which of them are chosen.
    model.postPopAdvInfos_Clinet(adv_info.map((entry) => ({ ...entry })));
    this.state = layer ? '' : 'fight';
    list.rows.replaceAll(layer ? all() : adv_info);
    this.refreshOn(this.showCount, model.postPopAdvInfos_Clinet);
    // From here on everything concerns saving, which needs a layer to save for.
    if (!layer) return;
    this.addTouchEvent(btnSave, () => {
      SkyCrackCtrl.ins().sendSetAdvHard(layer, [...model.buffPopAdvInfos]);
      this.closeSelf();
    });
  }

  /**
   * Entries worth 1, 2 and 3 stars give a count of 3 and a sum of 6; without entries both are 0.
   */
  private showCount() {
    const { buffPopAdvInfos: chosen, MaxAdvAddCnt } = SkyCrackModel.ins(), stars = chosen.reduce((sum, { star_cnt }) => sum + star_cnt, 0);
    this.ui.labCount.text = StringUtils.format(Lang.CRACK_ADV_CNT, chosen.length, MaxAdvAddCnt, stars);
  }
}
