/*
 * Lets the player arrange three teams for one side, attack or defence, and copy the other side's
 * line-up into it. openGuard and openAttack set the model's fightType and open the screen; the
 * constructor picks the side. A tap on btnOnUp asks for the other side's teams, onArrayBack merges
 * them into those on the screen, and inherit keeps them, opens the screen again with them and
 * starts the copying of spirits and magic. Only the defence has the choice of a hidden team, which
 * mayBeSaved checks and sends.
 */
import type { battle, star_arena } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, DEFENCE } from '../../battle/sim/fightTypes';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import type { ArrayArgs } from '../../hero/formation/ArrayPlans';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { askMagic, copyMagic, magicToCome, saveSpirits, takeRest } from '../../hero/formation/queue/otherSide';
import type { Group } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { StarArenaArrayHideView } from './StarArenaArrayHideView';
import { StarArenaHelper } from './StarArenaHelper';
import { StarArenaModel } from './StarArenaModel';
import { TrioArrayView } from './TrioArrayView';

const FIRST_TEAM = 86;

/** The teams; against a rival, with his number. */
type Displays = readonly ArrayDisplay[] & { readonly $arg?: { readonly uid: string } };

/** The three teams of the star arena that attack, or those that defend. One side can take over the other's. */
export class StarArenaArrayView extends TrioArrayView {
  /** The side whose line-up can be taken over. */
  readonly extendAdType = this.adType === ATTACK ? DEFENCE : ATTACK;
  /** What was taken over. */
  private extData: Displays | null = null;
  private isInheriting = false;
  private isCopyingMagic = false;
  private hideView: StarArenaArrayHideView | null = null;

  constructor(layer: Group | null, displays: Displays, isArena?: boolean, arenaType?: number, adType?: number) {
    // A rival's number alone makes this an attack. Without one, whatever is not ATTACK counts as
    // DEFENCE, undefined too.
    super(layer, displays, isArena, arenaType, displays.$arg || adType === ATTACK ? ATTACK : DEFENCE);
  }

  /** Opens the saved defence; its line-ups must be there. */
  static openGuard(): void {
    // isSecret reads this from the model and not from the screen, so it has to be set before the
    // screen opens.
    StarArenaModel.ins().fightType = DEFENCE;
    const displays = StarArenaHelper.fightTypes.map((type) => ArraySystemHelper.getArrayDisplayData(type, DEFENCE));
    Vopen(StarArenaArrayView, displays, true, undefined, DEFENCE);
  }

  /** Opens the line-up against a rival. */
  static openAttack({ uid, teams = [] }: star_arena.S2c_display): void {
    StarArenaModel.ins().fightType = ATTACK;
    // The number is put on a copy, so the array in the message stays as it came.
    Vopen(StarArenaArrayView, Object.assign([...teams], { $arg: { uid } }), false, undefined, ATTACK);
  }

  override initUI(): void {
    super.initUI();
    const { btnOnUp, fight, up } = this.ui;
    btnOnUp.label = this.adType === ATTACK ? Lang.CHOOSE_EXTEND_GUARD : Lang.CHOOSE_EXTEND_ATTACK;
    Object.assign(fight, { width: 250, midX: -20 });
    // On the attack hideView stays null, which mayBeSaved takes as nothing to check.
    if (this.adType === DEFENCE) this.hideView = up.add(Object.assign(new StarArenaArrayHideView(), { right: 12, top: 100 }));
  }

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAYDATAEVENT', this.onArrayBack, this);
  }

  /**
   * inherit comes through here again, so the button is set after the base class has done its part
   * and is there for another tap.
   */
  override open(displays: readonly ArrayDisplay[], ...mode: ArrayArgs): void {
    super.open(displays, ...mode);
    const { btnOnUp } = this.ui;
    btnOnUp.visible = btnOnUp.inLayout = true;
  }

  // What the other side has

  override onBtnOneUp(): void {
    if (!StarArenaHelper.checkSetArray(this.extendAdType)) return Toast.popTip(Lang.STAR_ARENA_NO_ATT_ARRAY);
    // Taken over before: the kept teams are laid out again without asking for them a second time.
    if (this.extData) return this.inherit(this.extData);
    this.isInheriting = true;
    FightCtrl.ins().arrayGetMoreFormation(StarArenaHelper.fightTypes, this.extendAdType);
  }

  onArrayBack(types: readonly number[]): void {
    // Other requests can raise this event too. The flag drops answers that this screen has not
    // asked for, and the look for 86 drops those for other teams; clearing the flag then lets one
    // request take one answer.
    if (!this.isInheriting || !types.includes(FIRST_TEAM)) return;
    this.isInheriting = false;
    this.fightTypes = types;
    // The rival stays whom he is.
    this.inherit(this._queueDisplay.map((display, team) => {
      // Teams are matched by their place: the display at index 1 takes the line-up of types[1].
      // Just these four fields change, all else in the display is kept.
      const { owarlist, own_assist, oelflist, otrees_grade } = ArraySystemHelper.getArrayDisplayData(types[team]!, this.extendAdType);
      return { ...display, owarlist, own_assist, oelflist, otrees_grade } as ArrayDisplay;
    }));
  }

  private inherit(displays: Displays) {
    this.extData = displays;
    // The screen gets a shallow copy of each display, so a field that it replaces there doesn't
    // change what extData keeps for the next tap.
    this.open(displays.map((one) => ({ ...one })));
    takeRest(this, this.askMagic, () => saveSpirits(displays, this.adType, true));
  }

  private askMagic() {
    askMagic(StarArenaHelper.fightTypes, this.extendAdType);
    this.isCopyingMagic = true;
  }

  /** The plans of all three teams are saved once, when the last one has come. */
  override refreshMagic1(): void {
    super.refreshMagic1();
    const { fightTypes } = StarArenaHelper;
    // Each plan that arrives comes through here. While some are still to come nothing is copied,
    // and the flag falls before the copying so that later refreshes don't copy again.
    if (!this.isCopyingMagic || magicToCome(fightTypes, this.extendAdType)) return;
    this.isCopyingMagic = false;
    copyMagic(fightTypes, this.extendAdType, this.adType);
  }

  override getMagicSelectIdx(): number {
    return StarArenaHelper.getBattleTypeIndex(this.fightType);
  }

  // What the rival hides

  override get isSecret(): boolean {
    return StarArenaModel.ins().fightType === ATTACK && StarArenaHelper.getEnemyHide(this._selTeamIdx);
  }

  /** There may be somebody who helps a team that he hides. */
  override setAssistEnemy(assist: battle.ShownEnemy | undefined, hasEnemy: boolean, isSecret: boolean): void {
    super.setAssistEnemy(assist, hasEnemy || isSecret, isSecret);
  }

  // Saving

  protected override mayBeSaved(): boolean {
    if (!this.hideView) return true;
    if (!this.hideView.checkCnt()) return false;
    // The choice goes out as a message of its own, and only after the check has passed.
    this.hideView.saveHide();
    return true;
  }

  override onBtnBack(): void {
    if (!this.extData) return this.closeSelf();
    ConfirmWin.show({
      content: Lang.STAR_ARENA_ARRAY_SAVE_TIPS, btnLabels: Lang.KF_ARR_TIP_BTNS,
      // Button 0 leaves without saving; the other one does the same as the button that saves.
      cbFun: (button) => (button ? this.onBtnFight() : this.closeSelf()),
    });
  }
}
