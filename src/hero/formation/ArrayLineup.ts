import type { battle, hero } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { AssistFightHelp } from '../../ui/head/AssistFightHelp';
import { AssistFightModel } from '../AssistFightModel';
import { HeroModel } from '../HeroModel';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { FightConst } from '../../battle/sim/FightConst';
import type { ArrayEntity, FigureOptions } from './ArrayEntity';
import { ArrayField, type FieldOwner } from './ArrayField';
import { type AssistEntry, ArrayPlans } from './ArrayPlans';
import { ArraySystemHelper } from './ArraySystemHelper';
import type { FieldEntry } from './FieldEntry';
import { LineupVoice } from './LineupVoice';
import { BORROWED, grownOf, LENT, type OfferedHero } from './OfferedHero';
import { refusalOf } from './refusalOf';
import { sortHero } from './sortHero';

type Enemies = battle.S2c_display['ewarlist'];

/** One of several teams, for who takes somebody off it. */
export interface ArrayTeam {
  readonly teamIdx: number;
  readonly curArray: FieldEntry[];
}

/** A line-up screen, as far as it is about who fights: the heroes to choose from, and those on the field. */
export class ArrayLineup extends ArrayPlans implements FieldOwner {
  maxHeroInField: number = FightConst.FIELD_MAX_NUM;
  /** `isMercenary` of those whom the mode lends. */
  sysMerHeroType = LENT;
  /** Does it set several teams? */
  isQueueArray = false;
  /** The heroes in the list. */
  _heroList: OfferedHero[] = [];
  /** What is left of heroes and enemies from battles before, by id. */
  _hpObj: Record<string, number> = {};
  _rageObj: Record<string, number> = {};
  private readonly voice = new LineupVoice(this);

  get _enemys(): ArrayEntity[] {
    return this.ui.field.enemies;
  }

  /** The number of the hero who has just begun to speak; 0 for nobody. */
  get _soundUpHeroId(): number {
    return this.voice.heroNo;
  }

  // The beginning

  /** All leave the field. */
  override clear(): void {
    const { field } = this.ui;
    for (const entry of this._curArray) field.takeOff(entry);
    field.clearEnemies();
    this._curArray = [];
    this._queueAssistA = [];
  }

  initByData(): void {
    this.initTeam();
    this.initHerolist();
  }

  /** Those whom the server proposes, and the enemy. */
  initTeam(): void {
    const { own_assist, owarlist, sscore, extra_scorerate = 0 } = this._displayData;
    this._queueAssistA.push(this.parseAssistArrayInfo(own_assist?.hero_id) ?? null);
    this.setAssistBattleType();
    if (sscore !== undefined) this.showOwnPower(sscore * (1 + extra_scorerate / 10000));
    for (const { hero_id, pos } of owarlist) this.place(pos, hero_id);
    this.showEnemySide();
  }

  protected showEnemySide(): void {
    const { ewarlist, emy_assist } = this._displayData;
    if (!this.isArena) this.refreshRightFP();
    this.setAssistEnemy(emy_assist, this.createEnemy(ewarlist), this.isAssistSecret());
    if (!this.isArena) this.ui.rightHalo.show((ewarlist ?? []).map((one) => ({ camp: ArrayField.campOfEnemy(one), pos: one.pos })));
    this.sortEntitys();
  }

  /** Somebody at his place, without a figure; nothing for one who can't be had any more. */
  protected entryOf(pos: number, id: number): FieldEntry | undefined {
    const bagHero = id ? this.getBagHero(id) : undefined;
    return bagHero && { pos, id, bagHero, no: bagHero.HeroNo };
  }

  /** He comes onto the field. */
  protected place(pos: number, id: number): FieldEntry | undefined {
    const entry = this.entryOf(pos, id);
    if (!entry) return undefined;
    entry.entity = this.createHero(pos, id);
    this._curArray.push(entry);
    return entry;
  }

  // The heroes to choose from

  initHerolist(): void {
    const { limitCamps = [], sys_mercenary = [], role_mercenary = [], trial_heros = [] } = this._displayData;
    const guests = [
      ...sys_mercenary.map((one) => this.lentHero(one, this.sysMerHeroType)),
      ...role_mercenary.map((one) => this.lentHero(one, BORROWED)),
      ...trial_heros.map((one) => this.trialHero(one)),
    ];
    const mayFight = ({ HeroNo }: OfferedHero) => !limitCamps.length || limitCamps.includes(Conf.HeroData[HeroNo]?.Camp ?? 0);
    const offer = [...this.getBagHeroList(limitCamps).map(copyOf), ...guests.filter(mayFight)];
    this.displayHero = Object.fromEntries(offer.map((one) => [one.Id, one]));
    const { campTab } = this.ui;
    campTab.setHeros(offer);
    campTab.setClickCallBackFun(new CallFunc(this.onCampTabChange, this), limitCamps);
    this.onCampTabChange(offer);
    if (!this.ui.middle.visible) PHPReportAPI.ins().error('布阵middle组没显示');
  }

  /** The player's own heroes of these camps, camp after camp; of all where none is given. */
  getBagHeroList(camps: readonly number[]): readonly OfferedHero[] {
    const heroes = (camp?: number) => HeroModel.ins().getHeroListByCampAndCareer(camp);
    // One who counts for two camps comes once.
    return camps.length ? [...new Set(camps.flatMap(heroes))] : heroes();
  }

  getBagHero(id: number): OfferedHero | undefined {
    const { sys_mercenary, role_mercenary, trial_heros } = this._displayData;
    const own = HeroModel.ins().getHeroInfoById(id), among = (heroes?: readonly hero.HeroInfo[]) => heroes?.find(({ Id }) => Id === id);
    if (own) return own;
    const [lent, borrowed, onTrial] = [among(sys_mercenary), among(role_mercenary), among(trial_heros)];
    if (lent) return this.lentHero(lent, this.sysMerHeroType);
    if (borrowed) return this.lentHero(borrowed, BORROWED);
    return onTrial && this.trialHero(onTrial);
  }

  private lentHero(info: hero.HeroInfo, isMercenary: number): OfferedHero {
    return Object.assign(HeroModel.ins().transHeroItemStruct(info, undefined, isMercenary), { Camp: info.Camp });
  }

  private trialHero(info: hero.HeroInfo): OfferedHero {
    return Object.assign(this.lentHero(info, 0), { isTrial: true });
  }

  // The list

  /** The heroes of the chosen camp. Who fell in battles before can't fight again. */
  onCampTabChange(heroes: OfferedHero[]): void {
    this._heroList = heroes;
    for (const one of heroes) {
      one.fightType = this.fightType;
      one.hp = this._hpObj[one.Id];
      one.rage = this._rageObj[one.Id] ?? 0;
      one.isDead = one.hp === 0;
    }
    const isOn = (id: number) => id === this.getAssistId() || this._curArray.some((entry) => entry.id === id);
    for (const { Id, isDead } of heroes) if (isDead && isOn(Id)) this.removeById(Id);
    this.refresHeroList1();
  }

  parseList(): void {
    const { fightType, _heroList, _curArray, displayHero, _queueAssistA } = this;
    ArraySystemHelper.parseHeroList(fightType, _heroList, _curArray, displayHero, _queueAssistA).sort(sortHero);
  }

  /** Other heroes are shown: the list begins anew. */
  refresHeroList1(): void {
    const { scroller, listHero } = this.ui;
    this.parseList();
    EuiUtils.stopTo0(scroller);
    EuiUtils.setListPlayRun(listHero, this._heroList);
    this.refreshHalo();
    this.refreshHeroFP();
  }

  /** The line-up has changed. */
  refresHeroList(): void {
    this.parseList();
    EuiUtils.listReplaceAll(this.ui.listHero, this._heroList);
    this.refreshHalo();
    this.refreshHeroFP();
  }

  /** Heroes have grown while the screen was open: the player can go to them from here. */
  protected followHeroes(): void {
    if (!this._heroList.length) return;
    for (const shown of new Set([...Object.values(this.displayHero), ...this._heroList])) {
      const own = shown.isMercenary || shown.isTrial ? undefined : this.getBagHero(shown.Id);
      if (own) Object.assign(shown, grownOf(own));
    }
    this.refresHeroList();
  }

  getHeroRareById(id: number): number | undefined {
    return this._heroList.find(({ Id }) => Id === id)?.Rare;
  }

  onTouchHeroList(hero: OfferedHero): void {
    this.ui.listHero.selectedIndex = -1;
    this.doTouchList(hero);
  }

  doTouchList(hero: OfferedHero): void {
    const refusal = refusalOf(hero, this.fightType);
    if (refusal) return Toast.popTip(refusal);
    if (hero.isChoose) return this.onTouchChoosedHeor(hero.Id);
    const pos = this.addById(hero.Id);
    if (pos) this.ui.field.land(pos);
  }

  /** He stands in the line-up already. */
  onTouchChoosedHeor(id: number): void {
    this.removeById(id);
  }

  // Who comes and goes

  /** Answers his place, 0 for one who has become the assist, and nothing where there is no room. */
  addById(id?: number): number | undefined {
    if (this._curArray.length >= this.maxHeroInField) return this.addAssist(id);
    const pos = PLACES.find((place) => !this.isInPos(place));
    const entry = pos && id ? this.place(pos, id) : undefined;
    if (!entry) return undefined;
    this.refresHeroList();
    this.sortEntitys();
    this.voice.speak(entry.bagHero);
    return pos;
  }

  /** Has the team that is shown a free place for an assist? */
  protected get wantsAssist(): boolean {
    const isOpen = AssistFightModel.ins().isUnlocked && AssistFightHelp.canAssist(this.fightType);
    return isOpen && !this._queueAssistA[this._selTeamIdx];
  }

  private addAssist(id?: number): number | undefined {
    const entry = this.wantsAssist ? this.parseAssistArrayInfo(id) : undefined;
    if (!entry) {
      Toast.popTip(Lang.FIGHT_MAX_NUM);
      return undefined;
    }
    this.setAssist(entry);
    this.refresHeroList();
    return 0;
  }

  /** Of the team that is shown. */
  private setAssist(entry: AssistEntry | null) {
    this._queueAssistA[this._selTeamIdx] = entry;
    this.ui.leftAssist.data = entry?.bagHero ?? null;
  }

  /** Takes somebody off the team that is shown, or another one. */
  removeById(id: number, { teamIdx, curArray }: ArrayTeam = { teamIdx: this._selTeamIdx, curArray: this._curArray }): void {
    const isShown = teamIdx === this._selTeamIdx;
    if (this._queueAssistA[teamIdx]?.id === id) {
      if (isShown) this.setAssist(null);
      else this._queueAssistA[teamIdx] = null;
      return this.refresHeroList();
    }
    const at = curArray.findIndex((one) => one.id === id), entry = curArray[at];
    if (entry) {
      curArray.splice(at, 1);
      this.voice.hush(entry.no);
      if (isShown) this.ui.field.takeOff(entry);
    }
    this.refresHeroList();
  }

  /** The whole team leaves. */
  onOneDown(): void {
    for (const entry of this._curArray.splice(0)) this.ui.field.takeOff(entry);
    this.ui.field.showMarkers();
    if (this._queueAssistA[this._selTeamIdx]) this.setAssist(null);
    this.refresHeroList1();
  }

  onPutOffHero({ heroItem, fightType }: { heroItem?: HeroItemInfo; fightType?: number } = {}): void {
    if (heroItem && fightType === this._displayData.battle_type) this.onTouchChoosedHeor(heroItem.Id);
  }

  getArrayByPos(pos: number): FieldEntry | undefined {
    return this._curArray.find((entry) => entry.pos === pos);
  }

  isInPos(pos: number): boolean {
    return !!this.getArrayByPos(pos);
  }

  // The assist

  parseAssistArrayInfo(id?: number, teamNo = this.isQueueArray ? this._selTeamIdx + 1 : undefined): AssistEntry | undefined {
    const bagHero = id ? this.getBagHero(id) : undefined;
    return bagHero && { id: bagHero.Id, teamNo, bagHero, no: bagHero.HeroNo };
  }

  setAssistBattleType(): void {
    const { leftAssist, rightAssist } = this.ui;
    for (const slot of [leftAssist, rightAssist]) slot.setFightType(this.fightType);
    leftAssist.data = this._queueAssistA[this._selTeamIdx]?.bagHero ?? null;
  }

  setAssistEnemy(assist: battle.ShownEnemy | undefined, hasEnemy: boolean, isSecret: boolean): void {
    const { rightAssist } = this.ui;
    if (!hasEnemy) {
      rightAssist.visible = false;
      return;
    }
    const { no = 0, rare = 0, grade = 0, fgrade, fashion_no = 0 } = assist ?? {};
    rightAssist.isSecret = isSecret;
    rightAssist.data = assist
      ? Object.assign(new HeroItemInfo(no), { assistType: 1, Rare: rare, Grade: fgrade || grade, FashionNo: fashion_no })
      : null;
  }

  // The field

  createHero(pos: number, id: number): ArrayEntity {
    return this.ui.field.createHero(pos, this.getBagHero(id)!);
  }

  /** Answers whether there is another side. */
  createEnemy(enemies?: Enemies): boolean {
    if (!enemies?.length || this.isArena) return false;
    const standing = enemies.filter(({ enemy_id }) => this._hpObj[enemy_id] !== 0);
    standing.forEach((enemy, i) => this.delayAddEnemy(enemy, i === standing.length - 1));
    return true;
  }

  delayAddEnemy(enemy: battle.ShownEnemy, isLast: boolean): void {
    this.ui.field.createEnemy(enemy);
    if (isLast) this.sortEntitys();
  }

  createEntity(options: FigureOptions): ArrayEntity {
    return this.ui.field.createEntity(options);
  }

  sortEntitys(): void {
    this.ui.field.sortEntitys();
  }

  fighters(): readonly FieldEntry[] {
    return this._curArray;
  }

  tapped({ id }: FieldEntry): void {
    this.removeById(id);
  }

  isCanSelectPos(_pos: number, _picked: FieldEntry, _partner?: FieldEntry): boolean {
    return true;
  }
}

const PLACES: readonly number[] = Array.from({ length: FightConst.FIELD_MAX_NUM }, (_, i) => i + 1);

/** The screen writes its marks on the copy. */
const copyOf = (one: HeroItemInfo): OfferedHero => Object.assign(new HeroItemInfo(), one);
