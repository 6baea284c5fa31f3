/*
 * Holds the teams being edited and keeps figures, hero list, halo and power in step with them.
 * Teams are loaded from the saved line-ups by initQueueTeam, and onChangeTeam must follow it to
 * put the figures on the field. After that, taps on the list, taps on the field and drags change
 * `queueTeam` and end in changed(), which redraws what depends on it. Entries of teams that are
 * not shown have a place but no figure.
 */
import { ATTACK, FightType } from '../../../battle/sim/fightTypes';
import { Lang } from '../../../framework/config/Lang';
import { CallFunc } from '../../../framework/event/CallFunc';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseEuiView } from '../../../framework/view/BaseEuiView';
import { AssistFightHelp } from '../../../ui/head/AssistFightHelp';
import { AssistFightModel } from '../../AssistFightModel';
import { HeroModel } from '../../HeroModel';
import { HeroTrialModel } from '../../HeroTrialModel';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { Toast } from '../../../ui/toast/Toast';
import { FightModel } from '../../../battle/flow/FightModel';
import { FightConst } from '../../../battle/sim/FightConst';
import type { FieldOwner } from '../ArrayField';
import { ArraySystemHelper } from '../ArraySystemHelper';
import type { FieldEntry } from '../FieldEntry';
import { LineupVoice } from '../LineupVoice';
import { lineupScore } from '../../../records/lineupScore';
import { grownOf, type OfferedHero } from '../OfferedHero';
import { refusalOf } from '../refusalOf';
import { sortHero } from '../sortHero';
import { ArraySystemFormationSkin } from './ArraySystemFormationSkin';

const { FIELD_MAX_NUM: FIELD, FIELD_POS_ASSIT: ASSIST } = FightConst;

/** The teams of the line-up editor, one for each fight type, and the heroes to choose from. */
export class ArraySystemTeams extends BaseEuiView<typeof ArraySystemFormationSkin> implements FieldOwner {
  static override skin: object = ArraySystemFormationSkin;

  allFightTypes: readonly number[] = [];
  /** 1 for attack, 2 for defence. */
  ackType = ATTACK;
  /** By team. The assist stands at the sixth place. */
  queueTeam: FieldEntry[][] = [];
  /**
   * Indexes `allFightTypes` and `queueTeam` alike, so the two must stay in the same order.
   */
  _selTeamIdx = 0;
  /**
   * The heroes on offer by Id. The score is counted from these, not from the `bagHero` of the
   * entries.
   */
  displayHero: Record<number, OfferedHero> = {};
  _heroList: OfferedHero[] = [];
  private readonly voice = new LineupVoice(this);

  get curFightType(): number {
    return this.allFightTypes[this._selTeamIdx] ?? FightType.CAMPAIGN;
  }

  get curTeamInfo(): FieldEntry[] {
    return (this.queueTeam[this._selTeamIdx] ??= []);
  }

  get isMultiFormation(): boolean {
    return this.allFightTypes.length > 1;
  }

  /** So many heroes a team can have: the assist is one more. */
  get filedmaxNumCanUse(): number {
    return AssistFightHelp.canAssist(this.curFightType) && AssistFightModel.ins().isUnlocked ? ASSIST : FIELD;
  }

  getAssist(team = this._selTeamIdx): FieldEntry | undefined {
    return this.queueTeam[team]?.find(({ pos }) => pos === ASSIST);
  }

  // The teams as the server keeps them

  initQueueTeam(): void {
    const model = HeroModel.ins(), own = model.getHeroListByCampAndCareer();
    // Trial heroes are offered for attack only.
    const heroes = this.ackType === ATTACK ? [...own, ...HeroTrialModel.ins().getHeroItemInfos()] : own;
    // Each hero is copied, so that fields set on the offered one, as followHeroes does, leave the
    // model's own object alone.
    const offer = heroes.map((one): OfferedHero => Object.assign(new HeroItemInfo(), one));
    this.displayHero = Object.fromEntries(offer.map((one) => [one.Id, one]));
    // Comes before `queueTeam` is replaced: the old entries are needed to take their figures off
    // the field.
    this.clear();
    this._selTeamIdx = 0;
    // When none of the types has a saved line-up, the first team starts from that of the campaign.
    // With two empty types, team 0 gets the campaign's heroes and team 1 stays empty.
    const isEmpty = this.allFightTypes.every((type) => !FightModel.ins().getArrayData(type).owarlist.length);
    this.queueTeam = this.allFightTypes.map((type, team) => this.savedTeam(isEmpty && !team ? FightType.CAMPAIGN : type, team));
    const { campTab } = this.ui;
    campTab.setHeros(offer);
    campTab.setClickCallBackFun(new CallFunc(this.onCampTabChange, this));
    this.onCampTabChange(offer);
  }

  private savedTeam(type: number, team: number): FieldEntry[] {
    const { owarlist, assist } = FightModel.ins().getArrayData(type);
    // The assist is saved apart from the others. He joins the list at his fixed place if there is
    // one and the fight type allows it.
    const all = [...owarlist, ...(assist && AssistFightHelp.canAssist(type) ? [{ hero_id: assist, pos: ASSIST }] : [])];
    // A saved hero who can no longer be found is left out, and his place stays free.
    return all.flatMap(({ hero_id, pos }) => this.entryOf(hero_id, pos, team) ?? []);
  }

  protected entryOf(id: number, pos: number, team = this._selTeamIdx): FieldEntry | undefined {
    const bagHero = this.getBagHero(id);
    // `teamNo` counts from 1 and is set only when several teams are edited.
    return bagHero && { id, pos, bagHero, no: bagHero.HeroNo, teamNo: this.isMultiFormation ? team + 1 : undefined };
  }

  getBagHero(id: number): OfferedHero | undefined {
    // The model comes first; the offered copy serves where the model has no answer.
    return HeroModel.ins().getHeroInfo2(id) ?? this.displayHero[id];
  }

  /** All figures leave, and every team is empty. */
  override clear(): void {
    for (const entry of this.queueTeam.flat()) this.takeOff(entry);
    this.ui.field.showMarkers();
    this.queueTeam = this.allFightTypes.map(() => []);
  }

  /** Only the team that is shown has figures. */
  private takeOff(entry: FieldEntry) {
    if (entry.entity) this.ui.field.takeOff(entry);
  }

  /** Shows the chosen team. */
  onChangeTeam(): void {
    const { field, assist } = this.ui;
    // Goes over all teams, because `_selTeamIdx` may have moved already and the old figures belong
    // to another team. Entries without a figure are passed over.
    for (const entry of this.queueTeam.flat()) this.takeOff(entry);
    field.showMarkers();
    for (const entry of this.curTeamInfo) this.stand(entry);
    // The mark of the sixth place shows only while that place may be used and nobody stands there.
    field.showMarker(ASSIST, this.isOpen(ASSIST) && !this.getAssist());
    field.sortEntitys();
    assist.setFightType(this.curFightType);
    this.changed();
  }

  protected stand(entry: FieldEntry): void {
    entry.entity = this.ui.field.createHero(entry.pos, entry.bagHero, entry.pos === ASSIST);
  }

  // The list

  onCampTabChange(heroes: OfferedHero[]): void {
    this._heroList = heroes;
    this.parseList();
    EuiUtils.stopTo0(this.ui.scroller);
    EuiUtils.setListPlayRun(this.ui.listHero, heroes);
  }

  /** From here the player can go to his heroes: some grow there, and others go for them. */
  protected followHeroes(): void {
    const { displayHero, _heroList: listed } = this;
    // Nothing is offered before initQueueTeam has run, so there is nothing to follow.
    if (!Object.keys(displayHero).length) return;
    const ownOf = ({ Id }: OfferedHero) => HeroModel.ins().getHeroInfoById(Id);
    // A trial hero stays until he expires, any other as long as the model still knows him.
    const isThere = (one: OfferedHero) => (one.isTrial ? !HeroTrialModel.ins().isExpire(one.Id) : !!ownOf(one));
    // Both the offered heroes and the listed ones are brought up to date; one without a
    // counterpart in the model is updated from himself.
    for (const shown of [...Object.values(displayHero), ...listed]) Object.assign(shown, grownOf(ownOf(shown) ?? shown));
    const gone = Object.values(displayHero).filter((one) => !isThere(one));
    for (const { Id } of gone) delete displayHero[Id];
    if (gone.length) this.ui.campTab.setHeros(Object.values(displayHero));
    // Must precede the removals below: each of them ends in changed(), which builds the list from
    // `_heroList`.
    this._heroList = listed.filter(isThere);
    for (const { Id } of gone) this.removeById(Id);
    // Needed even when nobody has gone, since growth changes the rows and the power.
    this.changed();
  }

  private parseList() {
    const all = this.queueTeam.flat(), assists = all.filter(({ pos }) => pos === ASSIST);
    ArraySystemHelper.parseHeroList(this.curFightType, this._heroList, all, this.displayHero, assists).sort(sortHero);
  }

  /** Somebody has come, gone or taken another place. */
  protected changed(): void {
    const { listHero, assist, comHalo } = this.ui;
    this.parseList();
    EuiUtils.listReplaceAll(listHero, this._heroList);
    assist.data = this.getAssist()?.bagHero ?? null;
    // The camp is read from the figure, so an entry must have been through stand() before this
    // runs; otherwise its camp is undefined.
    comHalo.show(this.curTeamInfo.map(({ entity, pos }) => ({ camp: entity?.info.camp, pos })));
    this.refreshFP();
  }

  protected refreshFP(): void {
    const score = this.getScore();
    this.ui.labFight.text = CommonUtils.transNum(score);
    FightModel.ins().score = `${score}`;
  }

  protected getScore(): number {
    return lineupScore(this.curTeamInfo.map(({ id }) => this.displayHero[id]));
  }

  onTouchHeroList(hero: OfferedHero): void {
    // No row stays selected: a tap puts a hero in or takes him out, and that is all.
    this.ui.listHero.selectedIndex = -1;
    this.doTouchList(hero);
  }

  doTouchList(hero: OfferedHero): void {
    const refusal = refusalOf(hero, this.curFightType);
    if (refusal) return Toast.popTip(refusal);
    if (hero.isChoose) return this.removeById(hero.Id);
    const pos = this.addById(hero.Id);
    // Both 0, for an assist, and undefined, for no room, skip the landing.
    if (pos) this.ui.field.land(pos);
  }

  /** Answers his place, 0 for one who has become the assist, and nothing where there is no room. */
  addById(id: number): number | undefined {
    // Takes the lowest free place: with 1, 2 and 4 taken he gets 3. The sixth comes last, and only
    // where an assist is allowed.
    const team = this.curTeamInfo, pos = PLACES.slice(0, this.filedmaxNumCanUse).find((place) => !team.some((one) => one.pos === place));
    if (!pos) {
      Toast.popTip(Lang.FIGHT_MAX_NUM);
      return undefined;
    }
    const entry = this.entryOf(id, pos);
    if (!entry) return undefined;
    team.push(entry);
    this.stand(entry);
    this.ui.field.sortEntitys();
    this.changed();
    if (pos === ASSIST) return 0;
    this.voice.speak(entry.bagHero);
    return pos;
  }

  /** He leaves whatever team he is in. */
  removeById(id: number): void {
    for (const team of this.queueTeam) {
      // Where he is not in the team, `at` is -1 and `entry` is undefined, so the team is passed
      // over before the splice could cut off its last hero.
      const at = team.findIndex((one) => one.id === id), entry = team[at];
      if (!entry) continue;
      team.splice(at, 1);
      this.voice.hush(entry.no);
      this.takeOff(entry);
    }
    this.changed();
  }

  /** The team that is shown becomes empty. */
  onOneDown(): void {
    // splice(0) empties the array in place and hands back its entries, so `queueTeam` keeps the
    // same array.
    for (const entry of this.curTeamInfo.splice(0)) this.takeOff(entry);
    this.changed();
  }

  // The field

  fighters(): readonly FieldEntry[] {
    return this.curTeamInfo;
  }

  tapped({ id }: FieldEntry): void {
    this.removeById(id);
  }

  isOpen(pos: number): boolean {
    return pos <= this.filedmaxNumCanUse;
  }

  dropped(picked: FieldEntry, partner: FieldEntry | undefined): void {
    // Reads `pos` as it is after the drop, so the places must be exchanged before this is called.
    // `partner` is undefined when the place was free.
    for (const entry of [picked, partner]) entry?.entity?.showAssist(entry.pos === ASSIST);
    this.changed();
  }
}

/**
 * The places from 1 up to that of the assist, in the order in which addById tries them.
 */
const PLACES: readonly number[] = Array.from({ length: ASSIST }, (_, i) => i + 1);
