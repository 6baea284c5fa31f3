/*
 * Shows the rules of favour beneath the heart with the current grade. Title and text come from one
 * entry of the rule config.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { spilceByTit } from '../../../ui/rule/pieces';
import { FAVOUR_RULES } from './FavorHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, parts: {
      comHeart: { is: 'FavorHeartCom', midX: 0, top: 92 },
      scroll: { is: 'ListBox', ...across, top: 230, bottom: 30, parts: { list: { is: 'List', rowClass: 'HelpTitItem', column: { gap: 12 } } } },
    },
  },
} satisfies Parts;

/** How favour works. */
export class FavorTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    // Without an entry both stay empty and the window still opens.
    const { Desc = '', RuleDesc = '' } = Conf.RuleData[FAVOUR_RULES] ?? {};
    this.setTitle(Desc);
    this.ui.comHeart.refreshGrade();
    // The rules are one long text; it is cut into pieces here, one for each row of the list.
    this.ui.list.rows.replaceAll(spilceByTit(RuleDesc));
  }
}
