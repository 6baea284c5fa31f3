import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { rulesSkin } from '../theme/LimitedTimeHelpView';
import { bagOf } from './bags';

const skin = rulesSkin('奖励详情', 'LuckyBagHelpItem') satisfies Parts;

interface Wanted {
  /** The row of the rules. */
  readonly help_id: number;
  /** Of the event; else of the treasure. */
  readonly isThemeAct: boolean;
}

/** The rules of a lucky bag, and how many of each prize are still in it. */
export class LuckyBagHelpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open({ help_id, isThemeAct }: Wanted): void {
    super.open();
    const bag = bagOf(isThemeAct);
    bag.model.onEv('LUCKYBAG_HELP_UPDATE', () => this.refreshView(help_id, isThemeAct), this);
    bag.askPool();
  }

  private refreshView(rule: number, isThemeAct: boolean) {
    const { labDesc, list, scroll } = this.ui, row = Conf.RuleData[rule];
    if (!row) return;
    labDesc.runs = TextFlow((row.RuleDesc ?? '').replaceAll('#T#', '\n'));
    list.rows.replaceAll(bagOf(isThemeAct).model.getLuckyBagHelpInfo()?.ilist ?? []);
    EuiUtils.stopTo0(scroll);
  }
}
