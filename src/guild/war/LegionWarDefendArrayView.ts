/*
 * Lets the player edit the five defending teams of the legion war in one window and save them
 * together. Each team has its own fight type, and its index from 0 is the number of its stronghold
 * less one. Taps pass through `mayChange` before the base class acts on them; saving is checked in
 * `checkArray` and sent in `dealFight`. What is on the screen is compared with `_queueDisplay`,
 * the line-ups the window was opened with.
 */
import type { role } from '../../../build/types/messages';
import { DEFENCE } from '../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import type { FieldEntry } from '../../hero/formation/FieldEntry';
import type { OfferedHero } from '../../hero/formation/OfferedHero';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { LegionWarChallengeState } from './LegionWarConst';
import { LegionWarCtrl } from './LegionWarCtrl';
import { LegionWarHelp, type WarTeam } from './LegionWarHelp';
import { LegionWarModel } from './LegionWarModel';

/** The teams of the five strongholds. Where somebody has fought, all stays as it is. */
export class LegionWarDefendArrayView extends ArrayQueueView {
  override fightTypes = LegionWarHelp.fightType;

  /** Opens with the saved line-ups, which must be there, and the team of that fight type. */
  static open(_reply?: Partial<role.S2c_get_more_formation>, type = LegionWarHelp.fightType[0]!): void {
    const displays = LegionWarHelp.fightType.map((one) => ArraySystemHelper.getArrayDisplayData(one, DEFENCE));
    // The place of the type in the list is the team to show: type 123 gives index 2, the third
    // stronghold.
    Vopen(LegionWarDefendArrayView, displays, true, undefined, DEFENCE, LegionWarHelp.fightType.indexOf(type));
  }

  override open(displays: readonly ArrayDisplay[], isArena?: boolean, arenaType?: number, adType?: number, team = 0): void {
    // An unknown type arrives as -1 from `indexOf` and becomes the first team. The field is set
    // first so that it holds while the base class opens.
    this.openTeam = Math.max(0, team);
    super.open(displays, isArena, arenaType, adType);
  }

  /** As they stand on the screen. */
  private get edited(): WarTeam[] {
    // Heroes and assist come from the screen, the spirits from the line-up with the same index, so
    // both lists must keep the order of the strongholds. The array is built anew at each read.
    return this.parseFormations().map(({ owarlist = [], assist_id }, i) => {
      return { owarlist, own_assist: assist_id ? { hero_id: assist_id } : undefined, oelflist: this._queueDisplay[i]!.oelflist ?? [] };
    });
  }

  // What was fought for stays

  /** Can the team that is shown be changed? The player is told why not. */
  private mayChange(hero?: OfferedHero): boolean {
    const no = this._selTeamIdx + 1, state = LegionWarModel.ins().pointDict[no]?.battle_state;
    // Two things forbid a change: the shown stronghold was fought for, or the tapped hero is bound
    // to another team that is locked. Without a hero only the first is checked.
    const isFought = state === LegionWarChallengeState.Challenged || (!!hero && LegionWarHelp.isLockedHero(this.edited, hero, no));
    if (isFought) Toast.popTip(Lang.LEGION_WAR_FOUGHT);
    return !isFought;
  }

  override doTouchList(hero: OfferedHero): void {
    if (this.mayChange(hero)) super.doTouchList(hero);
  }

  override tapped(entry: FieldEntry): void {
    if (this.mayChange()) super.tapped(entry);
  }

  override onOneDown(): void {
    if (this.mayChange()) super.onOneDown();
  }

  override isCanSelectPos(): boolean {
    // Asks for the state directly and not through `mayChange`, which would raise a tip.
    return LegionWarModel.ins().pointDict[this._selTeamIdx + 1]?.battle_state !== LegionWarChallengeState.Challenged;
  }

  // Saving

  /** Strongholds may stay empty, but no spirit stands in two of them. */
  override checkArray(): boolean {
    const { edited } = this;
    if (!this._queueTeamA.every((team) => this.checkTrials(team))) return false;
    // Finds the first team that shares a spirit with another one. If the second and fourth team
    // have the same, `twice` is 1 and the tip names stronghold 2.
    const twice = edited.findIndex(({ oelflist = [] }, i) => oelflist.some(({ id = '' }) => LegionWarHelp.isLockSpirit(edited, id, i + 1)));
    if (twice >= 0) Toast.popTip(StringUtils.format(Lang.LEGION_WAR_SPIRIT_TWICE, twice + 1));
    // The waiting time is looked at last, because `adjustSaveCd` raises its own tip and the player
    // should read one reason at a time.
    return twice < 0 && !LegionWarHelp.adjustSaveCd();
  }

  override dealFight(): void {
    // The window closes in the callback, after the answer has reached the model, and not when the
    // question is sent.
    if (LegionWarHelp.checkPermission()) LegionWarCtrl.ins().sendSetTeams(this.parseFormations(), () => this.closeSelf());
  }

  override onBtnBack(): void {
    const before = this._queueDisplay.map(({ owarlist, own_assist }): WarTeam => ({ owarlist, own_assist }));
    if (LegionWarHelp.same(this._queueTeamA, this._queueAssistA, before)) return this.closeSelf();
    // Button 0 closes without saving; another one goes through `onBtnFight`.
    ConfirmWin.show({
      content: Lang.LEGION_WAR_UNSAVED, btnLabels: Lang.KF_ARR_TIP_BTNS, cbFun: (button) => (button ? this.onBtnFight() : this.closeSelf()),
    });
  }
}
