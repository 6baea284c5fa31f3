import type { sent } from '../../../../build/types/messages';
import type { Group, Heard, RowClass } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { call } from '../../../framework/event/features';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';
import { Toast } from '../../../ui/toast/Toast';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import type { ArrayDisplay } from '../ArrayDisplay';
import type { ArrayArgs, SpiritPlan } from '../ArrayPlans';
import { ArraySystemHelper } from '../ArraySystemHelper';
import { ArrayView } from '../ArrayView';
import type { FieldEntry } from '../FieldEntry';
import { lineupScore } from '../../../records/lineupScore';
import { sortHero } from '../sortHero';
import { ArrayQueueTabRenderer, type TeamTab } from './ArrayQueueTabRenderer';
import type { TeamOrder } from './TeamOrder';

/** These battles begin behind the screen, which stays. */
const STAYS = [57, 58];

/**
 * The player sets several teams that fight one after the other, each against its own enemy. One of them is shown: the
 * display, the line-up and the fight type of the base are those of that team.
 */
export class ArrayQueueView extends ArrayView<readonly ArrayDisplay[]> {
  // What modes may change

  /** The team that is shown first, counted from 0. */
  openTeam = 0;
  override isQueueArray = true;
  /** Does it close when the battles are asked for? */
  isCloseView = true;
  /** Does a plan of spirits or of magic wares go to all teams? */
  isRefreshAllSpirit = true;
  isRefreshAllMagic = true;

  // By team

  _queueDisplay: readonly ArrayDisplay[];
  /** Only those of the team that is shown have figures. */
  _queueTeamA: FieldEntry[][] = [];

  constructor(layer: Group | null, displays: readonly ArrayDisplay[], isArena?: boolean, arenaType?: number, adType?: number) {
    super(layer, displays[0]!, isArena, arenaType, adType);
    this._queueDisplay = displays;
  }

  override initUI(): void {
    super.initUI();
    const { grpTeams, tabTeam, change } = this.ui;
    grpTeams.visible = true;
    tabTeam.rowClass = this.getRendererCls();
    this.addEUIEvent(tabTeam, 'selected', (tap) => this.onTabTeam(tap));
    this.addTouchEvent(change, () => this.onBtnChange());
  }

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('EVENT_QUEUE_CHANGE', this.onQueueChange, this);
  }

  override open(displays: readonly ArrayDisplay[], ...mode: ArrayArgs): void {
    this._queueDisplay = displays;
    this._selTeamIdx = this.openTeam;
    super.open(displays, ...mode);
    this.setTeamTab();
  }

  // The teams

  override clear(): void {
    super.clear();
    this._queueTeamA = [];
  }

  override initTeam(): void {
    const displays = this._queueDisplay;
    this._queueTeamA = displays.map(({ owarlist }) => owarlist.flatMap(({ hero_id, pos }) => this.entryOf(pos, hero_id) ?? []));
    this._queueAssistA = displays.map(({ own_assist }, team) => this.parseAssistArrayInfo(own_assist?.hero_id, team + 1) ?? null);
    this.changeTeam();
  }

  /** Shows the team `_selTeamIdx`. */
  changeTeam(): void {
    const { field } = this.ui, display = this._queueDisplay[this._selTeamIdx]!;
    for (const entry of this._curArray) if (entry.entity) field.takeOff(entry);
    field.clearEnemies();
    field.showMarkers();
    this._displayData = display;
    this.fightType = display.battle_type;
    this._curArray = this._queueTeamA[this._selTeamIdx]!;
    for (const entry of this._curArray) entry.entity = this.createHero(entry.pos, entry.id);
    this.setAssistBattleType();
    this.showEnemySide();
    this.showTitle();
    this.refresHeroList();
    this.refreshSpirit();
  }

  onTabTeam({ data }: Heard<'selected'>): void {
    this._selTeamIdx = data;
    this.changeTeam();
    this.showMagicPlaces();
    this.refreshMagic();
  }

  /** What draws a team's tab. */
  getRendererCls(): RowClass<TeamTab> {
    return ArrayQueueTabRenderer;
  }

  setTeamTab(): void {
    const { tabTeam, leftSpirt } = this.ui, hasSpirits = leftSpirt.visible && !!call('SpiritTreeModel.getNoOnSpirilData')?.length;
    tabTeam.rows.replaceAll(this._queueDisplay.map(({ oelflist }, team): TeamTab => {
      return { teamNo: team + 1, isRed: hasSpirits && !oelflist?.length };
    }));
    tabTeam.selectedIndex = this._selTeamIdx;
  }

  // The heroes to choose from

  /** Who stands in any team counts as chosen. */
  override parseList(): void {
    const { fightType, _heroList, _queueTeamA: teams, _queueAssistA: assists, displayHero } = this;
    teams.forEach((team, i) => {
      for (const entry of team) entry.teamNo = i + 1;
    });
    assists.forEach((assist, i) => assist && (assist.teamNo = i + 1));
    ArraySystemHelper.parseHeroList(fightType, _heroList, teams.flat(), displayHero, assists).sort(sortHero);
  }

  /** One of the team that is shown leaves it; one of another team comes over. */
  override onTouchChoosedHeor(id: number): void {
    const isHe = (one: { readonly id: number } | null) => one?.id === id;
    const fights = this._queueTeamA.findIndex((team) => team.some(isHe)), helps = this._queueAssistA.findIndex(isHe);
    const teamIdx = fights < 0 ? helps : fights;
    if (teamIdx < 0) return;
    if (teamIdx === this._selTeamIdx) return this.removeById(id);
    const curArray = this._queueTeamA[teamIdx]!;
    if (fights >= 0 && curArray.length < 2) return Toast.popTip(Lang.ARRAY_QUEUE_TIP1);
    if (this._curArray.length >= this.maxHeroInField && !this.wantsAssist) return Toast.popTip(Lang.ARRAY_QUEUE_TIP2);
    this.removeById(id, { teamIdx, curArray });
    const pos = this.addById(id);
    if (pos) this.ui.field.land(pos);
  }

  // Spirits and magic wares

  override refreshSpirit1(plan?: SpiritPlan): void {
    this.teamSpirt = [];
    super.refreshSpirit1(plan);
    if (this.isRefreshAllSpirit) this._queueDisplay.forEach((one, team) => (one.oelflist = [...(this.teamSpirt[team] ?? [])]));
    this.setTeamTab();
  }

  override refreshMagic1(): void {
    super.refreshMagic1();
    const isKnown = this.teamMagic.length > 0;
    if (isKnown && this.isRefreshAllMagic) this._queueDisplay.forEach((one, team) => (one.omagiclist = this.teamMagic[team] ?? []));
    this.setTeamTab();
  }

  // The order of the teams

  onBtnChange(): void {
    const { _queueTeamA: team, _queueAssistA: assists, _queueDisplay: display, adType } = this;
    Vopen('ArrayQueueChangeView', { team, assists, display, replace: true, adType });
  }

  /** The player has changed heroes between the teams, or whole teams. */
  onQueueChange({ teams, assits }: TeamOrder): void {
    this._queueTeamA = teams;
    this._queueAssistA = assits;
    this.changeTeam();
  }

  // The battle

  override checkArray(): boolean {
    return this._queueTeamA.every((team, i) => {
      if (team.length) return this.checkTrials(team);
      Toast.popTip(StringUtils.format(Lang.QUEUE_ARRAY_NO_EMPTY, i + 1));
      return false;
    });
  }

  override checkAssistUpArray(next: () => void): void {
    const assists = this._queueAssistA, without = assists.flatMap((assist, i) => (assist ? [] : [i]));
    const team = without.includes(this._selTeamIdx) ? this._selTeamIdx : without.at(-1);
    const used = [...this._queueTeamA.flat(), ...assists.filter((one) => one !== null)];
    if (team === undefined || !this.ui.leftAssist.checkUpArray(undefined, used, this._heroList)) return next();
    ConfirmWin.showTips(StringUtils.format(Lang.QUEUE_ASSISTFT_SAVE_TIP, team + 1, this.aim), next);
  }

  /** Begins the battles of all teams. */
  override dealFight(): void {
    const cinfo = this._queueDisplay.map((display, team) => {
      display.fpA = this.powerOf(team);
      return { fid: display.fid ?? '', ...this.chosen(team) };
    });
    FightCtrl.ins().confirmStartQueue({ cinfo });
    if (this.isCloseView && !STAYS.includes(this.fightType)) this.closeSelf();
  }

  /** All teams as the server keeps them. */
  parseFormations(): sent.role.Formation[] {
    return this._queueDisplay.map(({ battle_type }, team) => ({ ad_type: this.adType, battle_type, ...this.chosen(team) }));
  }

  /** Who fights for a team. */
  protected chosen(team: number): Pick<sent.role.Formation, 'assist_id'> & Required<Pick<sent.role.Formation, 'owarlist'>> {
    const assist = this._queueAssistA[team], owarlist = this._queueTeamA[team]!.map(({ id: hero_id, pos }) => ({ hero_id, pos }));
    return { owarlist, ...(assist && { assist_id: assist.id }) };
  }

  private powerOf(team: number) {
    const { oelflist, extra_scorerate } = this._queueDisplay[team]!;
    const ids = [...this._queueTeamA[team]!.map(({ id }) => id), this._queueAssistA[team]?.id ?? 0];
    return lineupScore(ids.map((id) => this.displayHero[id]), oelflist, extra_scorerate);
  }
}
