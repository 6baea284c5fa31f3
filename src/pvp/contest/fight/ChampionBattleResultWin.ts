/*
 * Shows the player how his own championship match has ended. ChampionFightView hands over the
 * match when the fight is over; open keeps it and picks the player's team from it, and doInitUI
 * then writes the stage and, after a victory, who has met.
 */
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import type { RewardPart } from '../../../battle/result/ResultRewards';
import type { FightView } from '../../../battle/view/FightView';
import { Label } from '../../../engine';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { onPicture } from '../../../ui/kit/look';
import { ChampionModel } from '../ChampionModel';
import { Contest } from '../championRecords';
import type { MatchState } from './ChampionFightView';

/**
 * The fight type of the LOCAL contest; whatever else comes is named as CROSS.
 */
const OWN = 8;

/** How the player's own match in a championship has ended. */
export class ChampionBattleResultWin extends BaseFightResult {
  private match: Partial<MatchState> | undefined;

  override open(view: FightView, match?: Partial<MatchState>): void {
    // Match and team are set before the base class opens, so that what it runs from there already
    // finds them. Without a match the player counts as the first side.
    this.match = match;
    this.ownTeam = match?.isSecond ? 'teamB' : 'teamA';
    super.open(view);
  }

  /** A victory brings nothing but the next match. */
  protected override $getRewardSkinName(): RewardPart {
    return this.isWin ? 'lines' : 'ways';
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { lblFightName, strengBtn, btnData } = this.ui, { fightType = OWN, state = 0, round = 0, names = [] } = this.match ?? {};
    lblFightName.text = ChampionModel.ins().getOpenState(fightType === OWN ? Contest.LOCAL : Contest.CROSS, state, round);
    DisplayUtils.setVisibleAndLayout(strengBtn, !this.isWin);
    btnData.visible = false;
    if (this.isWin) this.addLine(Object.assign(new Label(), onPicture.heading, { text: names.join('　VS　') }));
  }
}
