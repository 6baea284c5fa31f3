import type { role } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, DEFENCE } from '../../battle/sim/fightTypes';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import type { ArrayArgs } from '../../hero/formation/ArrayPlans';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import { askMagic, copyMagic, magicToCome, saveSpirits, takeRest } from '../../hero/formation/queue/otherSide';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { LegionLightWarCtrl } from './LegionLightWarCtrl';
import { LegionLightWarHelper } from './LegionLightWarHelper';
import { LegionLightWarModel } from './LegionLightWarModel';

const FIRST_TEAM = 146;

const displaysOf = (side: number) => LegionLightWarHelper.fightTypes.map((type) => ArraySystemHelper.getArrayDisplayData(type, side));

/** Three teams that challenge, or are kept for attack or defence. One side can take over the other's. */
export class LegionLightWarArrayView extends ArrayQueueView {
  /** Does the next one that opens save its teams? Otherwise it challenges. */
  static setArray = false;

  override fightTypes = LegionLightWarHelper.fightTypes;
  /** The side whose line-ups can be taken over. */
  readonly extendAdType = this.adType === ATTACK ? DEFENCE : ATTACK;
  /** What was taken over. */
  extData: readonly ArrayDisplay[] | null = null;
  /** So many plans of magic wares are still to come. */
  saveMagicCnt = 0;
  private isInheriting = false;
  private isSaving = false;

  /** Opens with line-ups that were asked for. */
  static openView({ more_foramtion: [first] = [] }: Partial<role.S2c_get_more_formation>): void {
    const side = first?.ad_type || ATTACK;
    Vopen(LegionLightWarArrayView, displaysOf(side), true, undefined, side);
  }

  override initUI(): void {
    super.initUI();
    Object.assign(this.ui.fight, { width: 250, midX: -20 });
  }

  /** Does a battle follow? */
  get isChallenge(): boolean {
    return !LegionLightWarArrayView.setArray;
  }

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAYDATAEVENT', this.onArrayBack, this);
    FightModel.ins().onEv('ARRAY_SUCCESS_EVENT', this.hearSaved, this);
    // Refused or lost: what the player has set stays on the screen.
    onSetback(() => (this.isSaving = this.isInheriting = false), this);
  }

  override open(displays: readonly ArrayDisplay[], ...mode: ArrayArgs): void {
    super.open(displays, ...mode);
    const { fight, btnOnUp } = this.ui;
    fight.label = this.isChallenge ? Lang.CHALLENGE : Lang.SAVE;
    btnOnUp.visible = btnOnUp.inLayout = true;
    btnOnUp.label = Lang.LEGION_LIGHT_WAR_TIP15[this.adType === ATTACK ? 0 : 1]!;
  }

  override close(): void {
    super.close();
    LegionLightWarArrayView.setArray = false;
  }

  // What the other side has

  override onBtnOneUp(): void {
    if (this.extData) return this.inherit(this.extData);
    this.isInheriting = true;
    FightCtrl.ins().arrayGetMoreFormation(LegionLightWarHelper.fightTypes, this.extendAdType);
  }

  onArrayBack(types: readonly number[]): void {
    if (!this.isInheriting || !types.includes(FIRST_TEAM)) return;
    this.isInheriting = false;
    const others = displaysOf(this.extendAdType);
    // Whoever is challenged stays.
    this.inherit(this._queueDisplay.map((display, team) => {
      const { owarlist, own_assist, oelflist, otrees_grade, hidden } = others[team]!;
      return { ...display, owarlist, own_assist, oelflist, otrees_grade, hidden } as ArrayDisplay;
    }));
  }

  private inherit(displays: readonly ArrayDisplay[]) {
    this.extData = displays;
    this.open(displays.map((one) => ({ ...one })), false, undefined, this.adType);
    takeRest(this, this.askMagic, () => saveSpirits(displays, this.adType));
  }

  private askMagic() {
    const { fightTypes } = LegionLightWarHelper;
    askMagic(fightTypes, this.extendAdType);
    this.saveMagicCnt = fightTypes.length;
  }

  /** The plans are saved once, when the last one has come. */
  override refreshMagic1(): void {
    super.refreshMagic1();
    const { fightTypes } = LegionLightWarHelper;
    if (!this.saveMagicCnt) return;
    this.saveMagicCnt = magicToCome(fightTypes, this.extendAdType);
    if (!this.saveMagicCnt) copyMagic(fightTypes, this.extendAdType, this.adType);
  }

  // The end

  /** No team is empty while somebody is free. */
  override checkArray(): boolean {
    const used = new Set([...this._queueTeamA.flat(), ...this._queueAssistA].map((one) => one?.no));
    const isFree = Object.values(this.displayHero).some(({ HeroNo, isTrial, isLock }) => !used.has(HeroNo) && !(isTrial && isLock));
    return this._queueTeamA.every((team, i) => {
      if (team.length || !isFree) return this.checkTrials(team);
      Toast.popTip(StringUtils.format(Lang.QUEUE_ARRAY_NO_EMPTY, i + 1));
      return false;
    });
  }

  override dealFight(): void {
    const { shipId, devId } = LegionLightWarModel.ins(), teams = this.parseFormations();
    if (this.isChallenge) return LegionLightWarCtrl.ins().sendChallenge(shipId, devId, teams);
    this.isSaving = true;
    FightCtrl.ins().arraySetMoreFormation(teams);
  }

  private hearSaved() {
    if (this.isSaving) this.closeSelf();
  }
}
