/*
 * Lists the configured difficulties in a window, one row for each, and scrolls so that the
 * player's own comes into sight. The rows go in at once; the scroll position follows a frame
 * later.
 */
import { frames, type Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { RelicModel } from '../RelicModel';

const ABOVE = 5;
/**
 * Must equal the height in the skin of RelicTowerHardItem, with no gap in the list; otherwise the
 * scroll position drifts further off with each row.
 */
const ROW = 62;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '遗迹难度', parts: {
      labHard: { is: 'Label', ...onPaper.strong, left: 30, width: 220, top: 92, alignX: 'middle', text: '难度' },
      labPower: { is: 'Label', ...onPaper.strong, midX: 0, width: 200, top: 92, alignX: 'middle', text: '战力要求' },
      labReward: { is: 'Label', ...onPaper.strong, right: 30, width: 180, top: 92, alignX: 'middle', text: '奖励系数' },
      scroll: { is: 'ListBox', ...across, top: 136, bottom: 36, parts: {
        itemList: { is: 'List', rowClass: 'RelicTowerHardItem', column: { gap: 0 } },
      } },
    },
  },
} satisfies Parts;

/** How hard the relic tower can be; the player's own difficulty is green. */
export class RelicTowerHardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { itemList, scroll } = this.ui, rows = Object.values(Conf.JetHardDegree);
    itemList.rows.replaceAll(rows);
    const own = rows.findIndex(({ HardNo }) => HardNo === RelicModel.ins().uiInfo?.hard_no);
    // Index 8 gives 62 * 3 = 186; an index up to 5, or -1 when nothing matches, stays at the top.
    frames.nextFrame(() => this.stage && (scroll.scrollY = ROW * Math.max(0, own - ABOVE)));
  }
}
