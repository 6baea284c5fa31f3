import type { ClientKinds, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { across, onPaper } from '../../ui/kit/look';
import type { LimitedHeroInfo } from './LimitedHeroListItem';
import { ThemeActBaseWin } from './ThemeActBaseWin';

/** Rules, and below them the things that they are about, four in a row. */
export const rulesSkin = (title: string, rowClass: keyof ClientKinds) =>
  ({
    backRect: { is: 'Veil' },
    groupBg: {
      is: 'WinFrame', midX: 0, midY: 0, height: 900, title, parts: {
        scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
          body: { is: 'Group', percentWidth: 100, column: { gap: 20 }, parts: {
            labDesc: { is: 'Label', ...onPaper.body, percentWidth: 100, lineGap: 8 },
            list: { is: 'List', rowClass, grid: { columns: 4, gap: 12, gapY: 18, pad: { left: 6, bottom: 12 } } },
          } },
        } },
      },
    },
  }) satisfies Parts;

/** The rules of a draw, and what it can give. */
export class LimitedTimeHelpView extends ThemeActBaseWin<ReturnType<typeof rulesSkin>> {
  static override skin: object = rulesSkin('概率说明', 'LimitedHeroListItem');
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  /** With what the player has chosen: a hero, or a spirit by its item. */
  override open(rule: number, chosen: unknown = 0): void {
    super.open();
    this.show(rule, this._model?.getDrawCardPro(Number(chosen)) ?? []);
  }

  protected show(rule: number, rows: readonly LimitedHeroInfo[]): void {
    const { labDesc, list } = this.ui, { RuleDesc = '' } = Conf.RuleData[rule] ?? {};
    labDesc.runs = TextFlow(RuleDesc.replaceAll('#T#', '\n'));
    list.rows.replaceAll(rows);
  }
}
