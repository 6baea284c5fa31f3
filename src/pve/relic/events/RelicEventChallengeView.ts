/*
 * Holds what the fight windows of a cell share: the trigger that the server sent, the rewards, the
 * list of enemies and the confirm button that starts the fight. A subclass calls open here first,
 * then sets fightType and passes its heroes to setHeroList.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Fits, Label, Ui, Visual } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropType } from '../../../records/PropType';
import { headsOfSent } from '../../../hero/formation/PlayerLineup';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import type { fightBelow } from './RelicEventSkin';

/** A fight for the hero's cell: whom he meets, and what a win brings. */
export abstract class RelicEventChallengeView<S extends Fits<S> = any> extends BaseWin<S> {
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  trigger: jet_throne.S2c_Trigger | undefined;
  fightType = 0;

  protected get below(): Ui<typeof fightBelow> {
    return this.ui as Ui<typeof fightBelow>;
  }

  protected get cell() {
    return RelicHelp.getAreaCnf(this.trigger?.in_degree ?? 0);
  }

  override initUI(): void {
    super.initUI();
    const btnConfirm = this.part<Visual>('btnConfirm');
    if (btnConfirm) this.addTouchEvent(btnConfirm, () => {
      // Read before the window closes, so the fight does not depend on what closing leaves in the
      // fields.
      const { fightType } = this;
      this.closeSelf();
      RelicCtrl.ins().openFight(fightType);
    });
  }

  override open(trigger: jet_throne.S2c_Trigger): void {
    super.open();
    // Must be stored before cell is read, since that getter finds the config through the trigger's
    // in_degree.
    this.trigger = trigger;
    const { EleType = 0, RewardNo = 0 } = this.cell ?? {}, labDesc = this.part<Label>('labDesc');
    this.below.listReward.rows.replaceAll(PropType.getRewardList(RewardNo));
    if (labDesc) labDesc.runs = TextFlow(Conf.JetThroneEle[EleType]?.TriggerDesc ?? '');
  }

  /**
   * A trigger without heroes gives the empty default, which clears the list instead of leaving the
   * enemies of the last fight.
   */
  setHeroList(heroes: readonly jet_throne.HeroEntry[] = []): void {
    this.below.list.rows.replaceAll(headsOfSent(heroes));
  }
}
