/*
 * Loads, edits and saves kept line-ups, one team for each fight type. A team is known by its
 * index, which is shared by `allFightTypes`, `queueTeam`, the tabs and the forms built for the
 * server, so their order must agree. `showFormation` resets the state and sends the requests;
 * `onBtnSave` turns the teams into forms and checks trials, emptiness and assists before sending.
 * A single save is matched with its answer through `savingType`, while several teams go out in one
 * request.
 */
import type { sent } from '../../../../build/types/messages';
import { type Heard, Label, type RowTap } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { RES_DIR_FIGHT_MAP } from '../../../framework/util/resDirs';
import { StringUtils } from '../../../framework/util/StringUtils';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { AssistFightModel } from '../../AssistFightModel';
import { HeroModel } from '../../HeroModel';
import { HeroTrialModel } from '../../HeroTrialModel';
import { Func } from '../../../gate/Func';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';
import { Toast } from '../../../ui/toast/Toast';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import { FightConst } from '../../../battle/sim/FightConst';
import { ATTACK, clubMatchFightTypes, FightType } from '../../../battle/sim/fightTypes';
import { ArrayBubble } from '../ArrayBubble';
import { hintLook } from '../ArraySkin';
import type { FieldEntry } from '../FieldEntry';
import type { OfferedHero } from '../OfferedHero';
import type { TeamTab } from '../queue/ArrayQueueTabRenderer';
import { ArraySystemPlans } from './ArraySystemPlans';
import { chooseAuto, parsePos } from './deploy';

type Form = sent.role.Formation;

const { FIELD_POS_ASSIT: ASSIST } = FightConst;
const FIRST_PAGE = 1;
/** The second team of the guild war must not be empty. */
const GUILD_SECOND = 145;
const WITHOUT_SYNC = [25, GUILD_SECOND];
const BELOW_FIELD = 403;
const HIGHEST = 1440;
/** Under the top bar, or under the tabs of several teams. */
const PLANS_Y = 98;
const PLANS_BELOW = 168;
const PLANS_HEIGHT = 54;

/** Edits the line-ups that the server keeps, for one fight type or for several at once. */
export class ArraySystemFormationRender extends ArraySystemPlans {
  /** The fight type whose line-up is on its way to the server. */
  private savingType = 0;

  override initUI(): void {
    super.initUI();
    const { ui } = this, { ARRAY_POS, ARRAY_HERO_TIPS, ARRAY_CAMP_TIPS } = Conf.arraySystemCnf;
    ui.field.owner = this;
    ui.field.setPoints(ARRAY_POS);
    this.addTouchList(ui.listHero, ({ item }: RowTap<OfferedHero>) => this.onTouchHeroList(item));
    this.addEUIEvent(ui.tabTeam, 'selected', this.onTabTeam);
    this.addTouchEvent(ui.btnUp, () => this.onBtnUp());
    this.addTouchEvent(ui.btnSave, () => this.onBtnSave());
    this.addTouchEvent(ui.btnStrength, () => Vopen('BecomeStrongerWin'));
    this.addTouchEvent(ui.btnOneKeySync, () => this.openSyncTips());
    this.addTouchEvent(ui.comHalo, () => this.openCampDesView());
    this.addEUIEvent(this, 'resize', this.downSize);
    this.downSize();
    ui.btnStrength.visible = ui.btnStrength.inLayout = !CommonUtils.IsIosSmallAu;
    // Without a current chapter the id is 0; if no row or no `Back` comes of it, map `001` is
    // shown.
    const { Back } = call('CampaignHelper.getChapterCnf', feature('BattleModel')?.currChapterInfo?.ChapterId ?? 0) ?? {};
    const folder = `${RES_DIR_FIGHT_MAP}map_${Back ?? '001'}/`;
    ui.imgFar.source = `${folder}behind1.png`;
    ui.imgField.source = `${folder}1.png`;
    if (call('CampaignHelper.isBetween', ARRAY_HERO_TIPS)) {
      ui.down.add(Object.assign(new Label(Lang.ARRAY_HERO_TIPS), hintLook, { touchable: false, midX: 0, y: -45 }));
    }
    if (call('CampaignHelper.isBetween', ARRAY_CAMP_TIPS)) ui.campTab.add(Object.assign(new ArrayBubble(), { x: -60, y: -20 }));
  }

  protected override addEvents(): void {
    super.addEvents();
    this.observe(AssistFightModel.ins().postArrayOffHero, this.onPutOffHero);
    this.observe(AssistFightModel.ins().postUnlock, this.updateAssist);
    FightModel.ins().onEv('ARRAYDATAEVENT', this.saved, this);
    this.refreshOn(this.followHeroes, ...HeroModel.ins().on('HERO_GRADE_CHANGE', 'HERO_PROP_CHANGE', 'HERO_DEL_BAKC'));
  }

  override close(): void {
    super.close();
    this.ui.listHero.rows.replaceAll([]);
    TimerMgr.ins().removeAll(this);
  }

  private downSize() {
    // Moves by half of the change in height: 403 on a view 1440 high, 323 on one of 1280.
    this.ui.down.top = BELOW_FIELD + (this.height - HIGHEST) / 2;
  }

  /** Begins with these fight types: asks for what the server keeps of them. */
  showFormation(types: readonly number[], side = ATTACK): void {
    this.clear();
    // Forgets a save of the previous set, so that its late answer brings no message here.
    this.savingType = 0;
    // Set before the lines below, since tabs, layout and mode name have to follow the new set,
    // beginning with its first team.
    Object.assign(this, { ackType: side, _selTeamIdx: 0, allFightTypes: types });
    const { tabTeam, spirt, magic, assist } = this.ui, fight = FightCtrl.ins();
    tabTeam.rows.replaceAll(types.map((_, i): TeamTab => ({ teamNo: i + 1, isRed: false })));
    tabTeam.visible = this.isMultiFormation;
    // The first type decides for the whole set.
    const isPetBattle = !!Conf.HeroArrayName[types[0]!]?.PetBattle;
    spirt.visible = !isPetBattle && ActivateUtils.checkIsOpen(Func.SPIRITS);
    magic.visible = !isPetBattle && ActivateUtils.checkIsOpen(Func.MAGIC_WARES);
    spirt.y = magic.y = this.isMultiFormation ? PLANS_BELOW : PLANS_Y;
    // The assist moves up if neither plan is shown. With several teams it stands at 168 + 54 = 222
    // beneath a plan, or at 168 without one.
    assist.y = spirt.y + (spirt.visible || magic.visible ? PLANS_HEIGHT : 0);
    this.showMode();
    // The campaign line-up is wanted in any case; if it is among the types, the request below
    // already covers it.
    if (!types.includes(FightType.CAMPAIGN)) fight.arraySystemRequest(FightType.CAMPAIGN);
    if (this.isMultiFormation) fight.arrayGetMoreFormation(types, side);
    else fight.arraySystemRequest(types[0], side);
  }

  private showMode() {
    const { btnOneKeySync, labMode } = this.ui;
    btnOneKeySync.visible = ActivateUtils.checkIsOpen(Func.ONE_KEY_SYNC) && !WITHOUT_SYNC.includes(this.curFightType);
    labMode.text = Conf.HeroArrayName[this.curFightType]?.Name ?? '';
  }

  private onTabTeam({ data }: Heard<'selected'>) {
    // The index changes first, because everything after it works on the team now chosen.
    this._selTeamIdx = data;
    this.showMode();
    this.onChangeTeam();
    this.showMagicForms([this.curFightType], this.ackType);
  }

  onPutOffHero({ heroItem, fightType }: { heroItem?: HeroItemInfo; fightType?: number } = {}): void {
    // A hero taken off in another fight type leaves this team alone, and a call without arguments
    // does nothing.
    if (heroItem && fightType === this.curFightType) this.removeById(heroItem.Id);
  }

  /** The place for an assist has opened. */
  updateAssist(): void {
    // The marker invites an assist, so it shows just while the place is open and empty.
    this.ui.field.showMarker(ASSIST, this.isOpen(ASSIST) && !this.getAssist());
  }

  openCampDesView(): void {
    Vopen('ArraySystemListPanel', FIRST_PAGE, this.ui.comHalo.halo, false, this.allFightTypes, this.curFightType, this.ackType);
  }

  openSyncTips(): void {
    const { owarlist, assist_id } = this.formOf(this._selTeamIdx);
    Vopen('ArraySyncTipsView', this.curFightType, this.ackType, owarlist ?? [], assist_id ?? null);
  }

  // One key

  /** Fills the team that is shown with the best who are free. */
  onBtnUp(): void {
    this.onOneDown();
    // Read after `onOneDown`, so heroes whom that call frees can be chosen again. Teams on other
    // tabs still block their hero numbers.
    const used = new Set(this.queueTeam.flat().map(({ no }) => no));
    const free = this.filterSameHeroNo(this._heroList).filter(({ HeroNo }) => !used.has(HeroNo));
    const { fighters, assist } = chooseAuto(free, this.filedmaxNumCanUse), team = this.curTeamInfo;
    // The taken places are read anew for each hero, as `placeAt` adds to the team; reading them
    // once before the loop would hide the places just given.
    for (const hero of fighters) this.placeAt(hero, parsePos(hero, team.map(({ pos }) => pos), fighters.length));
    if (assist) this.placeAt(assist, ASSIST);
    this.ui.field.sortEntitys();
    this.changed();
  }

  private placeAt({ Id }: OfferedHero, pos: number) {
    // No entry means that the hero is skipped and his place stays free.
    const entry = this.entryOf(Id, pos);
    if (!entry) return;
    this.curTeamInfo.push(entry);
    this.stand(entry);
  }

  filterHeroList(heroes: readonly OfferedHero[]): OfferedHero[] {
    // Trial heroes may join just for an attack, and in fight types listed for trials; for a
    // defence they are dropped.
    const mayTry = this.ackType === ATTACK && Conf.HeroTrialCnf.PlayTypes.includes(this.curFightType);
    return heroes.filter(({ isTrial }) => mayTry || !isTrial);
  }

  /** Of each hero number the first. */
  filterSameHeroNo(heroes: readonly OfferedHero[]): OfferedHero[] {
    const seen = new Set<number>();
    // Trial heroes are filtered out first, so one who may not play cannot take the number from an
    // owned hero. `seen.add` returns the set, which counts as true: numbers 5, 8, 5 leave the
    // first 5 and the 8.
    return this.filterHeroList(heroes).filter(({ HeroNo }) => !seen.has(HeroNo) && seen.add(HeroNo));
  }

  // Saving

  onBtnSave(): void {
    // Looks at all teams, not just the one shown. Nothing is sent if a trial has run out; the
    // heroes are refreshed instead.
    if (this.queueTeam.flat().some(({ id, bagHero }) => bagHero.isTrial && HeroTrialModel.ins().isExpire(id))) {
      Toast.popTip(Lang.H_TRIAL_EXPIRE);
      return this.followHeroes();
    }
    const forms = this.allFightTypes.map((_, team) => this.formOf(team)), isEmpty = ({ owarlist }: Form) => !owarlist?.length;
    // A single line-up is not tested for emptiness. Of several, at least one must have fighters,
    // and the second guild team must have its own.
    if (!this.isMultiFormation) return this.checkAssistUp(forms, () => this.saveOne(forms[0]!));
    const guildTeam = forms.find(({ battle_type }) => battle_type === GUILD_SECOND);
    if (guildTeam && isEmpty(guildTeam)) return Toast.popTip(Lang.FIGHT_FORMATION_EMPTY_CCLUBMATHCTWO);
    if (forms.every(isEmpty)) return Toast.popTip(Lang.FIGHT_FORMATION_EMPTY_ALL);
    this.checkAssistUp(forms, () => FightCtrl.ins().arraySetMoreFormation(forms));
  }

  /** The controller tells it itself where there are several, or for the guild war. */
  private saved([type]: readonly number[]) {
    // `savingType` is set by `saveOne` alone, so answers to other requests and for other fight
    // types pass without a message.
    if (type !== this.savingType) return;
    this.savingType = 0;
    if (!clubMatchFightTypes.includes(type)) Toast.popTip(Lang.ARRAYSAVESUCCESS);
  }

  private saveOne({ battle_type, ad_type, owarlist = [], assist_id }: Form) {
    // Noted before the request goes out, so that the answer finds it.
    this.savingType = battle_type;
    // The form does not carry these two, so they are sent back as last kept for this fight type.
    const { oelflist, otrees_grade } = FightModel.ins().getArrayData(battle_type);
    FightCtrl.ins().arraySetFormation(battle_type, owarlist, ad_type, assist_id, oelflist, otrees_grade);
  }

  private formOf(team: number): Form {
    return this.parse2Formation(this.allFightTypes[team]!, this.queueTeam[team]!, this.ackType, this.getAssist(team)?.id);
  }

  parse2Formation(battle_type: number, team: readonly FieldEntry[], ad_type = ATTACK, assist_id?: number): Form {
    // `filter` makes a new array, so sorting leaves the team itself in its order. The assist is
    // taken out of the fighters and travels as `assist_id`: places 4, 1 and `ASSIST` give
    // `owarlist` 1, 4.
    const fighters = team.filter(({ pos }) => pos !== ASSIST).sort((a, b) => a.pos - b.pos);
    return { battle_type, ad_type, owarlist: fighters.map(({ id: hero_id, pos }) => ({ hero_id, pos })), ...(assist_id && { assist_id }) };
  }

  /** Asks before a team goes without an assist whom somebody could be. */
  checkAssistUp(forms: readonly Form[], next: () => void): void {
    const without = forms.flatMap(({ assist_id }, team) => (assist_id ? [] : [team]));
    // Names the shown team if it lacks an assist, otherwise the last that does. With teams 0 and 2
    // lacking one and team 1 shown, it is 2, which the question calls 3. If none lacks one,
    // `at(-1)` gives undefined and saving goes on.
    const team = without.includes(this._selTeamIdx) ? this._selTeamIdx : without.at(-1);
    const used = this.queueTeam.flat().map(({ no }) => no);
    if (this.filedmaxNumCanUse < ASSIST || team === undefined || !this.checkUpArray(used)) return next();
    const question = this.isMultiFormation
      ? StringUtils.format(Lang.QUEUE_ASSISTFT_SAVE_TIP, team + 1, Lang.ASSISTFT_ARRAY_SAVE)
      : StringUtils.format(Lang.ASSISTFT_SAVE_TIP, Lang.ASSISTFT_ARRAY_SAVE);
    ConfirmWin.showTips(question, next);
  }

  /** Is there anybody else in the list? */
  checkUpArray(used: readonly number[]): boolean {
    // Compares hero numbers, not ids: a second copy of a hero already placed does not count as
    // somebody who could help.
    return this._heroList.some(({ HeroNo }) => !used.includes(HeroNo));
  }
}
