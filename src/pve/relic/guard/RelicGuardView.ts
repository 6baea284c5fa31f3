/*
 * Shows the guardians with the player's own rank below them, and leads to the window of rewards.
 * `open` asks for the guardians; their answer fills the list and sends the request for the
 * rewards, whose answer sets the red mark on the button. So the mark is brought up to date with
 * each list of guardians.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';
import { GuardViewSkin } from './RelicGuardSkin';

const READY = 1;

/** The guardians of the relics, the best one first. Whoever beats one takes his place. */
export class RelicGuardView extends BaseWin<typeof GuardViewSkin> {
  static override skin: object = GuardViewSkin;

  override initUI(): void {
    super.initUI();
    const model = RelicModel.ins(), { btnTargets } = this.ui;
    this.addTouchEvent(btnTargets, () => Vopen('RelicGuardTargetsView'));
    this.observe(model.postGuardianUI, this.showGuardians);
    this.observe(model.postGuardTargetRewards, ({ reward_info = [] }: Partial<jet_throne.S2c_TargetReward>) => {
      // One reward in this state is enough for the mark; with none, or no list, it goes out.
      btnTargets.red = reward_info.some(({ reward_state }) => reward_state === READY);
    });
  }

  override open(): void {
    super.open();
    RelicCtrl.ins().sendGuardianUI();
  }

  private showGuardians({ list = [], rank }: jet_throne.S2c_GuardianUI) {
    // The list is copied because `sort` works in place and would reorder the message itself.
    this.ui.list.rows.replaceAll([...list].sort((a, b) => a.Rank - b.Rank));
    // Rank 0 is replaced by the words for not being listed.
    this.ui.labRank.runs = TextFlow(StringUtils.format(Lang.RELIC_GUARD_OWN, rank || Lang.NOT_LISTED));
    RelicCtrl.ins().sendGuardTargetRewards();
  }
}
