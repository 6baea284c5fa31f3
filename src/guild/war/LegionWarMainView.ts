/*
 * Draws the own legion's strongholds from LegionWarModel, together with the team of the one that
 * is chosen. Opening the window calls sendMainUi, and the LEGION_WAR_CHANGE that the model raises
 * when it takes in a state runs showWar, which ends in showTeam. Choosing a stronghold asks the
 * server for nothing: it only moves the mark and redraws from the same model.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { DEFENCE } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { onNews } from '../../framework/event/onNews';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { LegionWarActState } from './LegionWarConst';
import { LegionWarCtrl } from './LegionWarCtrl';
import { LegionWarHelp } from './LegionWarHelp';
import { LegionWarMainSkin } from './LegionWarMainSkin';
import { LegionWarModel } from './LegionWarModel';
import type { LegionWarPoint } from './LegionWarPoint';

/** The five strongholds of the own legion, and who defends them. */
export class LegionWarMainView extends BaseWin<typeof LegionWarMainSkin> {
  static override skin: object = LegionWarMainSkin;
  static override readonly funcId = Func.LEGION_WAR;
  /** The stronghold whose team is shown. */
  private chosen = 1;

  override initUI(): void {
    super.initUI();
    const { btnSet } = this.ui, clock = GameSceneModel.ins();
    this.setBtnHelp(Func.LEGION_WAR);
    // Strongholds are numbered from 1, as in the keys of pointDict, while fightType and the texts
    // are lists from 0. Tapping the third part gives i = 2 and chooses 3, which setTeams turns
    // back into fightType[2].
    this.forts.forEach((fort, i) => this.addTouchEvent(fort, () => this.choose(i + 1)));
    this.addTouchEvent(btnSet, () => this.setTeams());
    this.refreshOn(this.showWar, ...LegionWarModel.ins().on('LEGION_WAR_CHANGE'));
    // A redraw would not do at a new day, as act_state and end_time change only with a new state
    // from the server.
    onNews([...clock.on('EVENT_ZERO_HOUR'), ...clock.newDay], () => LegionWarCtrl.ins().sendMainUi(), this);
  }

  override open(): void {
    super.open();
    LegionWarCtrl.ins().sendMainUi();
  }

  private get forts(): LegionWarPoint[] {
    // The skin needs a part named fort1, fort2 and so on for each entry of fightType, since the
    // number of entries decides how many are looked up.
    return LegionWarHelp.fightType.map((_, i) => this.part<LegionWarPoint>(`fort${i + 1}`)!);
  }

  private choose(no: number) {
    this.chosen = no;
    this.showWar();
  }

  private setTeams() {
    const { fightType } = LegionWarHelp;
    if (LegionWarHelp.checkPermission()) FightCtrl.ins().arrayGetMoreFormation(fightType, DEFENCE, fightType[this.chosen - 1]!);
  }

  private showWar() {
    const { mainUi, pointDict } = LegionWarModel.ins(), { head } = this.ui;
    // Without a state there is nothing to draw; the event of the first one calls this again.
    if (!mainUi) return;
    const { act_state, end_time: end } = mainUi, day = LegionWarHelp.getDay(), title = Lang.LEGION_WAR_STATES[act_state] ?? '';
    // A truce counts only while the state is Fighting, so its words cannot replace those of
    // another state.
    const isTruce = act_state === LegionWarActState.Fighting && LegionWarHelp.isTruceTime();
    head.show({
      title: day > 0 ? StringUtils.format(Lang.LEGION_WAR_DAY, day) : title, end, done: () => LegionWarCtrl.ins().sendMainUi(),
      words: isTruce ? Lang.LEGION_WAR_TRUCE : Lang.LEGION_WAR_ENDS[act_state] ?? '',
    });
    // A stronghold that the state does not list is skipped and keeps what it showed before.
    this.forts.forEach((fort, i) => pointDict[i + 1] && fort.show(pointDict[i + 1]!, this.chosen === i + 1));
    this.showTeam();
  }

  private showTeam() {
    // A stronghold that is not in pointDict falls back to an empty name and no heroes, so it reads
    // as undefended and the rows of the last choice are cleared.
    const { labPoint, labWho, listTeam, btnSet } = this.ui, { name = '', heroes = [] } = LegionWarModel.ins().pointDict[this.chosen] ?? {};
    const isOfficer = LegionWarHelp.checkPermission(false);
    labPoint.text = Lang.LEGION_WAR_POINTS[this.chosen - 1]!;
    labWho.text = name ? StringUtils.format(Lang.LEGION_WAR_GUARD, name) : Lang.LEGION_WAR_NOBODY;
    listTeam.rows.replaceAll(LegionWarHelp.formatHeroes(heroes, isOfficer));
    // Grey is only the look here; setTeams asks for the permission again at the tap.
    btnSet.greyed = !isOfficer;
  }
}
