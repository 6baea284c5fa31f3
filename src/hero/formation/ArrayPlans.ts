import type { battle } from '../../../build/types/messages';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import type { Group } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { call, feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { RES_DIR_FIGHT_MAP } from '../../framework/util/resDirs';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { Func } from '../../gate/Func';
import { FightModel } from '../../battle/flow/FightModel';
import type { ArrayDisplay, BoxedWare } from './ArrayDisplay';
import { ArenaArraySkin, ArraySkin } from './ArraySkin';
import type { FieldEntry } from './FieldEntry';
import { lineupScore } from '../../records/lineupScore';
import type { OfferedHero } from './OfferedHero';
import type { MagicSlot } from './slots/ArrayMagicItemRenderer';

const USUAL_MAP = '001';
/** The assist makes room for the spirits above him. */
const ASSIST_Y = 91;
const ASSIST_BELOW = 161;

/** What a line-up screen is opened with behind its display, see its constructor. */
export type ArrayArgs = readonly [isArena?: boolean, arenaType?: number, adType?: number, elfAdType?: number];

/** Who helps a team. */
export type AssistEntry = Omit<FieldEntry, 'pos' | 'entity'>;

/** A plan of spirits: a list for each team. */
export interface SpiritPlan {
  /** The fight type that it is for. */
  readonly battleType?: number;
  readonly formations?: readonly { readonly forms?: readonly { readonly id: number | string; readonly pos: number }[] }[];
}

interface MagicForm {
  readonly magicNo: number;
  readonly posId: number;
}

/** What the line-up screen asks of the magic wares. */
interface Magic {
  readonly curAdType?: number;
  readonly curBattlePlan?: { readonly formations?: readonly MagicForm[] };
  battlePlanMap?: Readonly<Record<number, Readonly<Record<number, readonly MagicForm[]>> | undefined>>;
  setMagicArray?(wares?: readonly BoxedWare[], ofOther?: boolean, unlocked?: readonly number[]): MagicSlot[];
}

const magic = () => feature<Magic>('MagicModel');

/** A line-up screen, as far as it is about power: that of both sides, halos, spirits and magic wares. */
export class ArrayPlans extends BaseEuiView<typeof ArraySkin> {
  static override skin: object = ArraySkin;
  override background = true;

  _displayData: ArrayDisplay;
  fightType = 0;
  /** Who stands on the field, in the order in which they came. */
  _curArray: FieldEntry[] = [];
  /** By team. */
  _queueAssistA: (AssistEntry | null)[] = [];
  /** The team that is shown; 0 where there is only one. */
  _selTeamIdx = 0;
  /** All who can be chosen, by id. */
  displayHero: Record<number, OfferedHero> = {};
  /** By team. */
  teamSpirt: (readonly battle.Elf[])[] = [];
  teamMagic: (readonly BoxedWare[])[] = [];
  /** The fight types of several teams. */
  fightTypes: readonly number[] = [];
  protected mapFolder = '';

  /**
   * With `isArena` it saves the line-up of `arenaType` and no battle follows. `adType` is 1 for attack and 2 for
   * defence; `elfAdType` the same for the plans of spirits and magic wares.
   */
  constructor(
    layer: Group | null, display: ArrayDisplay, readonly isArena = false, readonly arenaType: number = FightType.ARENA,
    readonly adType = ATTACK, readonly elfAdType = adType,
  ) {
    super(layer);
    this._displayData = display;
    if (isArena) this.skin = ArenaArraySkin;
    this.refreshMap();
    this.setResources([`${this.mapFolder}behind1.png`, `${this.mapFolder}1.png`]);
  }

  refreshMap(): void {
    const { battle_bg: map } = this._displayData;
    this.mapFolder = `${RES_DIR_FIGHT_MAP}map_${map && map.length >= USUAL_MAP.length ? map : USUAL_MAP}/`;
  }

  protected get modeRow() {
    return Conf.HeroArrayName[this.fightType];
  }

  // Power

  /** How strong the heroes on the field are, with the assist and the spirits of a display: its own, where none is given. */
  getScore(display?: Pick<ArrayDisplay, 'oelflist'>, assistId?: number): number {
    const { oelflist } = display ?? this._displayData, helper = display ? assistId : this.getAssistId();
    const heroes = [...this._curArray.map(({ id }) => id), helper ?? 0].map((id) => this.displayHero[id]);
    return lineupScore(heroes, oelflist, this._displayData.extra_scorerate);
  }

  getAssistId(): number | undefined {
    return this._queueAssistA[this._selTeamIdx]?.id;
  }

  refreshHeroFP(): void {
    const score = this.getScore();
    this.showOwnPower(score);
    this._displayData.fpA = score;
  }

  protected showOwnPower(score: number): void {
    this.ui.labLeftFight.text = CommonUtils.transNum(score);
    FightModel.ins().score = `${score}`;
  }

  refreshRightFP(): void {
    const { labRightFight, labSecret } = this.ui, isSecret = this.isFPSecret();
    labSecret.visible = labSecret.inLayout = isSecret;
    labRightFight.visible = labRightFight.inLayout = !isSecret;
    labRightFight.text = CommonUtils.transNum(this._displayData.tscore ?? 0);
  }

  /** The halo of those on the field. */
  refreshHalo(): void {
    this.ui.leftHalo.show(this._curArray.map(({ entity, pos }) => ({ camp: entity?.info.camp, pos })));
  }

  // What opponents may hide

  /** Does he hide the whole team that is shown? */
  get isSecret(): boolean {
    return false;
  }

  isAssistSecret(): boolean {
    return this.isSecret;
  }

  isQueenSecret(): boolean {
    return this.isSecret;
  }

  isSpiritSecret(): boolean {
    return this.isSecret;
  }

  isFPSecret(): boolean {
    return this.isSecret;
  }

  // Spirits

  getSpirtSelectIdx(): number {
    return this._selTeamIdx;
  }

  /** Spirits and assist share the edge of the field. */
  protected showSpiritPlaces(): void {
    const { leftSpirt, rightSpirt, leftAssist, rightAssist } = this.ui, { PetBattle, ShieldPet } = this.modeRow ?? {};
    const isOn = !PetBattle && !ShieldPet && ActivateUtils.checkIsOpen(Func.SPIRITS), y = isOn ? ASSIST_BELOW : ASSIST_Y;
    leftSpirt.visible = isOn;
    rightSpirt.visible = isOn && !this.isArena;
    leftAssist.y = rightAssist.y = y;
  }

  refreshSpirit(): void {
    const { eelflist, etrees_grade } = this._displayData;
    this.ui.rightSpirt.data = { data: call('SpiritHelper.setSpiritArray', eelflist, etrees_grade, this.isSpiritSecret()), isRight: true };
    this.showOwnSpirits();
  }

  protected showOwnSpirits(): void {
    const { oelflist, otrees_grade } = this._displayData, data = call('SpiritHelper.setSpiritArray', oelflist, otrees_grade);
    this.ui.leftSpirt.data = { data, figType: this.fightType, adType: this.elfAdType, teamNo: this._selTeamIdx + 1 };
    this.upSpRed();
    this.refreshHeroFP();
  }

  /** There are spirits, and none stands in the line-up. */
  upSpRed(): void {
    const { leftSpirt, imgSpRed } = this.ui, { oelflist } = this._displayData;
    const waits = () => !oelflist!.length && !!call('SpiritTreeModel.getNoOnSpirilData')?.length;
    imgSpRed.visible = leftSpirt.visible && (!oelflist || waits());
  }

  /** The player has changed his plan of spirits. */
  refreshSpirit1({ formations = [] }: SpiritPlan = {}): void {
    formations.forEach(({ forms = [] }, team) => (this.teamSpirt[team] = forms.map((form) => this.getElfItem(form))));
    this._displayData.oelflist = [...(this.teamSpirt[this.getSpirtSelectIdx()] ?? [])];
    this.showOwnSpirits();
  }

  getElfItem({ id, pos }: { readonly id: number | string; readonly pos: number }): battle.Elf {
    return { itemNo: feature('SpiritHelper')?.getSpirilById(id)?.ItemNo ?? 0, pos, id: `${id}` };
  }

  // Magic wares

  getMagicSelectIdx(): number {
    return this._selTeamIdx;
  }

  protected showMagicPlaces(): void {
    const { leftMagic, rightMagic } = this.ui, isOn = !this.modeRow?.PetBattle && ActivateUtils.checkIsOpen(Func.MAGIC_WARES);
    leftMagic.visible = isOn;
    rightMagic.visible = isOn && !this.isArena;
    if (isOn) call('MagicCtrl.sendGetBattle', this.fightType, this.adType);
  }

  refreshMagic(): void {
    const { emagiclist, magicBoxUnlockInfo } = this._displayData;
    this.ui.rightMagic.data = { data: magic()?.setMagicArray?.(emagiclist, true, magicBoxUnlockInfo) ?? [], isRight: true };
    this.refreshMagicData();
  }

  /** Those in the own boxes. */
  protected get wares(): readonly BoxedWare[] | undefined {
    return this._displayData.omagiclist;
  }

  refreshMagicData(): void {
    const data = magic()?.setMagicArray?.(this.wares) ?? [];
    this.ui.leftMagic.data = { data, figType: this.fightType, adType: this.elfAdType };
    this.refreshHeroFP();
  }

  /** The player has changed his plan of magic wares, or it has come. */
  refreshMagic1(): void {
    const { curAdType = 0, curBattlePlan, battlePlanMap } = magic() ?? {}, team = this.getMagicSelectIdx();
    const type = this.adType === curAdType ? this.fightTypes[team] : this.fightType;
    const forms = (type !== undefined && battlePlanMap?.[curAdType]?.[type]) || curBattlePlan?.formations;
    if (!forms) return;
    const wares = forms.map(({ magicNo, posId: pos }) => ({ magicNo, pos }));
    this._displayData.omagiclist = wares;
    this.teamMagic = [];
    this.teamMagic[team] = wares;
    this.refreshMagicData();
  }

  protected forgetMagicPlans(): void {
    const model = magic();
    if (model) model.battlePlanMap = {};
  }
}
