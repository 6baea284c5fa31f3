/*
 * Fills a window with the rules of one kind of draw and the chances of the heroes in its pool. The
 * kind comes in through open, which picks the rule text from a fixed table, finds the table row
 * through TavernModel and hands the sorted heroes to the list, where TavernRateItem draws them.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { takeLooks } from './takes';
import { TakeType } from './TavernConst';
import { TavernModel } from './TavernModel';

const RULES: Readonly<Record<number, string>> = {
  [TakeType.BASIC]: '每次召唤消耗一枚聚贤令，并得到积分。',
  [TakeType.FRIENDSHIP]: '每次召唤消耗友情点，并得到积分。',
  [TakeType.ADVANCED]: '每次召唤消耗一枚高级聚贤令，并得到积分；不够时可用钻石购买赠礼，附送召唤。选定阵营的英雄概率加倍。',
};
const COMMON = '有免费次数时，单次召唤不消耗任何东西。下面是每位英雄到来的概率。';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, title: '召唤说明', parts: {
      labRule: { is: 'Label', ...onPaper.body, ...across, top: 96, lineGap: 6 },
      scroll: { is: 'ListBox', ...across, top: 256, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'TavernRateItem', column: { gap: 10, pad: { top: 6 } } },
      } },
    },
  },
} satisfies Parts;

/** The rules of a draw, and how likely each hero is. */
export class TavernExplainView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override open(takeType: number): void {
    super.open();
    const { groupBg, labRule, list } = this.ui, model = TavernModel.ins(), { cnf } = model.getTypeConfig(takeType) ?? {};
    groupBg.title = takeLooks[takeType]?.name ?? '召唤说明';
    labRule.text = `${RULES[takeType] ?? ''}\n${COMMON}`;
    // The pool of the special rule comes first; a draw without one uses the pool numbered like its
    // RarityNum. The chances come from the RarityNum list in both cases.
    const pool = cnf?.specialRules?.[1]?.cardPoolId ?? cnf?.RarityNum ?? 0;
    list.rows.replaceAll(model.getCardPoolHero(pool, cnf?.RarityNum ?? 0).sort(model.heroSort));
  }
}
