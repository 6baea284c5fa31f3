/*
 * Shows the places of both sides after the last battle in the adventure arena. They are built
 * once, at set-up, from the result that FightModel holds at that moment; a battle that ends later
 * does not change an open window.
 */
import { FightType } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { FightModel } from '../../battle/flow/FightModel';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { rankList } from './fight/rankList';

const ArenaFightBaseResultSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 320, title: '挑战结果', parts: {
      grpRanks: { is: 'Group', midX: 0, midY: 16 },
      none: { is: 'EmptyNote', visible: false },
    },
  },
} satisfies Parts;

/** The places of both after the last battle in the adventure arena. */
export class CadvarenaFightResultView extends BaseWin<typeof ArenaFightBaseResultSkin> {
  static override skin: object = ArenaFightBaseResultSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { grpRanks, none } = this.ui, ranks = rankList(FightModel.ins().getFightResult(FightType.ADVENTURE_ARENA));
    // When rankList returns nothing, the note that the skin keeps hidden is turned on instead.
    if (ranks) grpRanks.add(ranks);
    else Object.assign(none, { visible: true, text: Lang.CADVARENA_NO_RESULT });
  }
}
