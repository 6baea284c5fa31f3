/*
 * Lists the skills that points can buy, with the points left, a reset, and the suit steps that
 * give points. The skill rows are filled once from the configuration, while showPoints refreshes
 * everything that changes with the model. initUI ends by asking for the magic info, after the
 * redraw has been tied to its news.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { across, onPaper, small } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';
import { countAt, SUITS } from './fires';
import type { ForceSuit } from './RelicForceYHSuitItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, title: '异火赐福', parts: {
      imgPoint: { is: 'Picture', left: 34, top: 84, width: 44, height: 44 },
      labPoint: { is: 'Label', ...onPaper.heading, left: 86, top: 88 },
      btnReset: { is: 'PaperButton', ...small, right: 30, top: 76, label: '重 置' },
      scroll: { is: 'ListBox', ...across, top: 152, bottom: 290, parts: {
        list: { is: 'List', rowClass: 'RelicForceBlessItem', column: { gap: 10 } },
      } },
      well: {
        is: 'Inset', ...across, bottom: 30, height: 246, parts: {
          listSuit: { is: 'List', rowClass: 'RelicForceYHSuitItem', midX: 0, midY: 0, grid: { columns: 2, gap: 16, gapY: 4 } },
        },
      },
    },
  },
} satisfies Parts;

/**
 * Only this button number from ConfirmWin sends the reset; any other closes the question without
 * effect.
 */
const SURE = 1;

/** All that the relic force teaches, and where the points for it come from. */
export class RelicForceYHSkillView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const model = RelicModel.ins(), { btnReset, imgPoint, list } = this.ui;
    imgPoint.source = PathUtil.getVirtualPath(Conf.MagicElfBaseData.BlessItem.toLowerCase());
    this.addTouchEvent(btnReset, () => Vopen('ConfirmWin', {
      content: Lang.RELIC_FORCE_RESET, cbFun: (button) => button === SURE && RelicCtrl.ins().sendMagicReset(),
    }));
    // The set of skills is fixed by the table, so later changes need just touched() on these rows
    // and no new list. Whole-number keys come in ascending order.
    list.rows.replaceAll(Object.keys(Conf.MagicBlessSkills).map(Number));
    this.refreshOn(this.showPoints, model.pushMagicInfo, model.postMagicElfUI);
    RelicCtrl.ins().sendMagicInfo();
  }

  private showPoints() {
    const { labPoint, btnReset, list, listSuit } = this.ui, { blessPoint, magicList, fires } = RelicModel.ins();
    labPoint.text = `${blessPoint}`;
    btnReset.enabled = magicList.length > 0;
    list.rows.touched();
    // Steps without points are left out. star counts the fires that have at least the stars of the
    // step: stars 2, 3 and 5 give 2 for step 3. Both suits must keep equally many steps, since the
    // pairing below takes the second suit's step by the index of the first.
    const steps = SUITS.map((SuitNo) => Object.entries(Conf.MagicElfSuit[SuitNo]!).flatMap(([key, { Light }]): ForceSuit[] => {
      return Light ? [{ SuitNo, StarCnt: Number(key), Light, star: countAt(fires, SuitNo, Number(key)) }] : [];
    }));
    // The suits stand side by side.
    listSuit.rows.replaceAll(steps[0]!.flatMap((step, i) => [step, steps[1]![i]!]));
  }
}
