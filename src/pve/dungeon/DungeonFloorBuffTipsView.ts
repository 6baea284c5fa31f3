/*
 * Shows a paper with the party's buffs near the touched point. The texts are filled in first, then
 * the layout settles, and only then is the paper placed, because its height depends on the number
 * of lines.
 */
import type { dungeon } from '../../../build/types/messages';
import { clamp, type Parts, type Point } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { arriveNow } from '../../ui/kit/arriveNow';
import { full, onPaper } from '../../ui/kit/look';

const WIDTH = 460;
const EDGE = 16;

const skin = {
  backRect: { is: 'Plate', ...full, alpha: 0 },
  grpTip: {
    is: 'Paper', width: WIDTH, parts: {
      grpText: {
        is: 'Group', left: 26, right: 26, top: 22, bottom: 24, column: { gap: 10 }, parts: {
          labHead: { is: 'Label', ...onPaper.strong },
          labText: { is: 'Label', ...onPaper.body, maxWidth: WIDTH - 52, lineGap: 10 },
        },
      },
    },
  },
} satisfies Parts;

/** What strengthens the party in this period, beside the finger. */
export class DungeonFloorBuffTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open({ x, y }: Point, buffs: readonly dungeon.Item[]): void {
    super.open();
    const { grpTip, labHead, labText } = this.ui;
    labHead.text = buffs.length ? Lang.DUNGEON_FLOOR_BUFF_TIPS1 : Lang.DUNGEON_FLOOR_BUFF_TIPS2;
    labText.text = buffs.map(({ itemNo, amount }) => lineOf(itemNo, amount)).join('\n');
    // Without buffs the empty label leaves the column, so that it takes up no room below the head.
    labText.inLayout = !!buffs.length;
    this.settle();
    // The paper would end at the finger, but keeps its distance from the edges: a touch at x 300
    // gives 300 - 460 = -160, which becomes 16.
    grpTip.x = clamp(x - WIDTH, EDGE, this.width - WIDTH - EDGE);
    grpTip.y = clamp(y + EDGE, EDGE, this.height - grpTip.height - EDGE);
    arriveNow(grpTip);
  }
}

function lineOf(itemNo: number, amount: number): string {
  // The strength counts per piece: 5 with an amount of 3 puts 15% into the name. An unknown item
  // gives an empty line.
  const { ItemName = '', ItemClientExtra: [strength = 0] = [] } = Conf.DungeonItemCnf[itemNo] ?? {};
  return StringUtils.format(ItemName, `${strength * amount}%`);
}
