/*
 * Shows how a raised blessing lifts attack and health, from the level before to the new one.
 * FateDuelHelper.showBuffUp opens it after a battle, and closing it lets the model show the
 * rewards it has kept.
 */
import { Conf } from '../../framework/config/Conf';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { FateDuelHelper } from './FateDuelHelper';
import { FateDuelModel } from './FateDuelModel';

/** A battle has raised the blessing. Rewards that still wait are shown afterwards. */
export class FateDuelBuffUpView extends RiseView {
  override titNameSource = 'fateDuel_up_png';

  override open(level: number, themeNo: number): void {
    super.open();
    const model = FateDuelModel.ins(), levels = FateDuelHelper.levelsOf(model.chapterData?.buff_des_no ?? 1);
    const liftOf = (at: number) => {
      // Levels count from 1 but the array from 0. For level 1 the earlier side reads levels[-1],
      // which is undefined and gives 0, and the new side reads levels[0].
      const { Rate = 0 } = levels[at - 1] ?? {};
      return { AckRate: Rate, MaxHpRate: Rate };
    };
    // A theme without an entry falls back to theme 1.
    const { ImgBuff } = (Conf.HeroFatefulDuelCfg[themeNo] ?? Conf.HeroFatefulDuelCfg[1]!)[1]!;
    this.show({
      after: `${ImgBuff}_png`, steps: AttrSteps.of(liftOf(level - 1), liftOf(level)), closed: () => model.showKeptRewards(),
    });
  }
}
