import { ATTACK, DEFENCE, FightType } from '../../battle/sim/fightTypes';
import { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onPicture } from '../../ui/kit/look';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { ArrayDisplay, EnemyData } from '../../hero/formation/ArrayDisplay';
import type { SpiritPlan } from '../../hero/formation/ArrayPlans';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import type { OfferedHero } from '../../hero/formation/OfferedHero';
import { ArrayHeroItemNoTeam } from '../../hero/formation/queue/ArrayHeroItemNoTeam';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import { saveSpirits, takeRest } from '../../hero/formation/queue/otherSide';

const HEROES = 5;

/** The opponent that was matched; what he has is kept by team, from 1 on. */
interface Matched {
  readonly enemyArray?: Record<number, EnemyData['enemy']>;
  readonly enemyMagic?: Record<number, EnemyData['enemyMagic']>;
  readonly enemyScore?: Record<number, number>;
  readonly enemyElf?: Record<number, EnemyData['enemyElf']>;
  readonly enemytreeGrade?: number;
  readonly magicBoxUnlock?: readonly number[];
}

/** With the saved line-up of that side, against whom the player was matched with. */
function displaysOf(side: number): ArrayDisplay[] {
  const matched = feature<{ enemyInfo?: Matched }>('ChooseModel')?.enemyInfo;
  const { enemyArray, enemyMagic, enemyScore, enemyElf, enemytreeGrade = 0, magicBoxUnlock } = matched ?? {};
  return [ArraySystemHelper.getArrayDisplayData(FightType.CHOOSE_ARENA, side, HEROES, {
    enemy: enemyArray?.[1], enemyMagic: enemyMagic?.[1], enemyElf: enemyElf?.[1] ?? [], enemytreeGrade,
    ...(enemyScore?.[1] && { enemyScore: enemyScore[1] }), ...(magicBoxUnlock && { magicBoxUnlock }),
  })];
}

/** The line-up for a match that begins by itself, or the one that defends. */
export class ChooseArrayView extends ArrayQueueView {
  /** The other side, whose line-up can be taken over. */
  readonly extendAdType = this.adType === ATTACK ? DEFENCE : ATTACK;
  /** What was taken over. */
  extData: readonly ArrayDisplay[] | null = null;
  /** The plan of magic wares that comes is the other side's, and is to be kept for this one. */
  isSaveMagic = false;
  /** When the match begins, in seconds of the server; 0 where none waits. */
  private _sTime = 0;
  private lblTime: Label | null = null;
  /** The line-up of the other side is on its way. */
  private isInheriting = false;
  /** The match begins when the line-up is saved. */
  private isStarting = false;

  static open(startTime: number, side = ATTACK, isArena = true, canInherit = false): void {
    Vopen(ChooseArrayView, displaysOf(side), isArena, undefined, side, startTime, canInherit);
  }

  override initUI(): void {
    super.initUI();
    const { grpTeams, listHero, btnOnUp, fight } = this.ui;
    grpTeams.visible = false;
    listHero.rowClass = ArrayHeroItemNoTeam;
    btnOnUp.label = this.adType === ATTACK ? Lang.CHOOSE_EXTEND_GUARD : Lang.CHOOSE_EXTEND_ATTACK;
    Object.assign(fight, { width: 250, midX: -20 });
  }

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAYDATAEVENT', this.onArrayBack, this);
    FightModel.ins().onEv('ARRAY_SUCCESS_EVENT', this.openFight, this);
  }

  override open(
    displays: readonly ArrayDisplay[], isArena?: boolean, arenaType?: number, adType?: number, startTime = 0, canInherit = false,
  ): void {
    super.open(displays, isArena, arenaType, adType);
    const { btnOnUp } = this.ui;
    this._sTime = startTime;
    btnOnUp.visible = btnOnUp.inLayout = this.adType === ATTACK || canInherit;
    if (this.adType === ATTACK) this.countDown();
    this.refBtnFightTxt();
  }

  // The match

  private countDown() {
    this.lblTime ??= this.ui.down.add(Object.assign(new Label(), onPicture.heading, { touchable: false, midX: 0, y: -48 }));
    const show = (label: Label, ms: number) => {
      label.runs = ms > 0 ? TextFlow(StringUtils.format(Lang.CHOOSE_COUNT_OPEN_FIGHT, Math.ceil(ms / 1000))) : [];
    };
    TimeDownController.until(this.lblTime, this._sTime, show, () => this.startFight());
  }

  private startFight() {
    call('ChooseCtrl.sendStartFight');
    this.closeSelf();
  }

  /** The line-up is saved. */
  openFight(): void {
    if (!this.isStarting) return;
    this.isStarting = false;
    Vclose('ChooseMatchingView');
    this.startFight();
  }

  private get isLastTeam() {
    return this._selTeamIdx >= this._queueDisplay.length - 1;
  }

  refBtnFightTxt(): void {
    const last = this.adType === DEFENCE ? Lang.SAVE_ARRAY : Lang.START_CHALLENGE;
    this.ui.fight.label = this.isLastTeam ? last : Lang.NEXT_TEAM;
  }

  /** Leads through the teams; behind the last one it saves them. */
  override onBtnFight(): void {
    if (this.isLastTeam) return super.onBtnFight();
    this.ui.tabTeam.selectedIndex = ++this._selTeamIdx;
    this.changeTeam();
    this.refBtnFightTxt();
  }

  override dealFight(): void {
    const isDefence = this.adType === DEFENCE, forms = this.parseFormations();
    this.isStarting = !isDefence && !!this._sTime;
    // The teams have types of their own, one behind the other.
    const teams = forms.map((form, team) => ({ ...form, battle_type: FightType.CHOOSE_ARENA + team, oelflist: [] }));
    FightCtrl.ins().arraySetMoreFormation(teams, isDefence);
    if (this.isStarting) return;
    this.closeSelf();
    if (!isDefence) Vopen('ChooseMatchingView');
  }

  /** Nobody leaves another team unasked. */
  override doTouchList(hero: OfferedHero): void {
    const { isChoose = false, teamNo } = hero, shown = this._selTeamIdx + 1;
    if (!isChoose || teamNo === shown) return super.doTouchList(hero);
    ConfirmWin.showTips(StringUtils.format(Lang.CHOOSE_HERO_IN_OTHER_TEAM, teamNo ?? '', shown), () => super.doTouchList(hero));
  }

  // What the other side has

  override onBtnOneUp(): void {
    if (this.extData) return this.inherit(this.extData);
    this.isInheriting = true;
    FightCtrl.ins().arrayGetMoreFormation(feature('ChooseHelper')?.fightTypes ?? [FightType.CHOOSE_ARENA], this.extendAdType);
  }

  onArrayBack(types: readonly number[]): void {
    if (!this.isInheriting || !types.includes(FightType.CHOOSE_ARENA)) return;
    this.isInheriting = false;
    this.inherit(displaysOf(this.extendAdType));
  }

  private inherit(displays: readonly ArrayDisplay[]) {
    this.extData = displays;
    Vopen(ChooseArrayView, displays.map((one) => ({ ...one })), this.isArena, undefined, this.adType, this._sTime);
    takeRest(this, this.askMagic, () => saveSpirits(displays, this.adType));
  }

  private askMagic() {
    this.isSaveMagic = true;
    call('MagicCtrl.sendGetBattle', FightType.CHOOSE_ARENA, this.extendAdType);
  }

  override refreshMagic1(): void {
    super.refreshMagic1();
    const { curAdType, curBattlePlan } = feature('MagicModel') ?? {};
    if (!this.isSaveMagic || curAdType === this.adType) return;
    this.isSaveMagic = false;
    call('MagicCtrl.sendChangeBattle', this.fightType, this.adType, curBattlePlan?.formations ?? [], false);
  }

  /** Only a plan for this match counts. */
  override refreshSpirit1({ battleType, formations = [] }: SpiritPlan = {}): void {
    const forms = battleType === FightType.CHOOSE_ARENA ? formations.at(-1)?.forms : undefined;
    this._displayData.oelflist = (forms ?? []).map((form) => this.getElfItem(form));
    this.showOwnSpirits();
  }
}
