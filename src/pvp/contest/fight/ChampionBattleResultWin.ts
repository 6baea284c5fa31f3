import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import type { FightView } from '../../../battle/view/FightView';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { ChampionModel } from '../ChampionModel';
import { Contest } from '../championRecords';
import type { MatchState } from './ChampionFightView';

const OWN = 8;

/** How the player's own match in a championship has ended. */
export class ChampionBattleResultWin extends BaseFightResult {
  private match: MatchState | undefined;

  override open(view: FightView, match?: MatchState): void {
    this.match = match;
    super.open(view);
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { lblFightName, strengBtn, btnData } = this.ui, { fightType = OWN, state = 0, round = 0 } = this.match ?? {};
    lblFightName.text = ChampionModel.ins().getOpenState(fightType === OWN ? Contest.LOCAL : Contest.CROSS, state, round);
    DisplayUtils.setVisibleAndLayout(strengBtn, !this.isWin);
    btnData.visible = false;
  }
}
