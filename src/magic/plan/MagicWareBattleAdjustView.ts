/*
 * Changes the line-up of wares for one fight type and side with the means of the inherited window.
 * That window calls put, swap and takeOff; each of them describes a new plan, and save sends it
 * whole to the server. Nothing is altered here: the model's plan is only read, and the window is
 * drawn again when the model reports news. A plan must be known before it can be changed, so
 * opening asks for it.
 */
import type { magic } from '../../../build/types/messages';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import { MagicCtrl } from '../MagicCtrl';
import { MagicModel, type WareSlot } from '../MagicModel';
import { MagicWareAdjustView } from '../ware/MagicWareAdjustView';
import { MagicWareBattleItem } from './MagicWareBattleItem';
import { RecomBossMagicWareBattleItem } from './RecomBossMagicWareBattleItem';
import { RecomMagicWareBattleItem } from './RecomMagicWareBattleItem';

/** Chooses the magic wares of one fight type and side; the box keeps its own. */
export class MagicWareBattleAdjustView extends MagicWareAdjustView {
  private fightType: number = FightType.CAMPAIGN;
  private side = ATTACK;

  /** Where some wares are better than others, they are marked; against a boss it is his list that counts. */
  override open(fightType: number = FightType.CAMPAIGN, side = ATTACK, isRecommended = false, isBoss = false): void {
    super.open();
    Object.assign(this, { fightType, side });
    // isBoss counts only together with isRecommended; alone it leaves the plain rows.
    const Recommended = isBoss ? RecomBossMagicWareBattleItem : RecomMagicWareBattleItem;
    this.ui.list.rowClass = isRecommended ? Recommended : MagicWareBattleItem;
    this.askPlan();
  }

  protected override listenToPlaces(): void {
    const model = MagicModel.ins();
    this.refreshOn(this.refresh, model.postGetBattleInfo, model.postChangeBattle, ...model.on('boxInfo'));
  }

  /** Nothing until the server has told it. */
  private get plan(): readonly magic.Place[] | undefined {
    // An absent plan and an empty one differ: the first has to be asked for, the second can be
    // changed.
    return MagicModel.ins().battlePlanMap[this.side]?.[this.fightType];
  }

  protected override get slots(): WareSlot[] {
    return MagicModel.ins().setMagicForm(this.plan);
  }

  protected override put(place: number, ware: number): void {
    // What stood on the place is dropped first, so that a place never has two entries. The new
    // ware goes to the end of the list.
    this.save((plan) => [...plan.filter(({ posId }) => posId !== place), { posId: place, magicNo: ware }]);
  }

  protected override swap(place: number, other: number): void {
    // Only the places are exchanged: with 1 and 2 given, the ware of 1 gets 2 and the other way
    // round, and 3 stays. If one of the two is empty, the ware simply moves there.
    const to = (posId: number) => (posId === place ? other : posId === other ? place : posId);
    this.save((plan) => plan.map(({ posId, magicNo }) => ({ posId: to(posId), magicNo })));
  }

  protected override takeOff(place: number): void {
    this.save((plan) => plan.filter(({ posId }) => posId !== place));
  }

  private save(change: (plan: readonly magic.Place[]) => readonly magic.Place[]) {
    const { plan, fightType, side } = this;
    // The message carries the full plan, so one built on nothing would replace what the server
    // has. Without a plan the change is dropped and the plan asked for; the player has to tap
    // again.
    if (plan) MagicCtrl.ins().sendChangeBattle(fightType, side, change(plan));
    else this.askPlan();
  }

  private askPlan() {
    MagicCtrl.ins().sendGetBattle(this.fightType, this.side);
  }
}
