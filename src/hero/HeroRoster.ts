import type { hero } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { BaseModel } from '../framework/event/BaseModel';
import { feature } from '../framework/event/features';
import { post } from '../framework/event/marks';
import { TimerMgr } from '../framework/event/TimerMgr';
import { HERO_POWER, HERO_SCORE, PROP_NAME, RUNE_NUM } from '../framework/util/constants';
import { BagModel } from '../bag/BagModel';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { ItemKind } from '../records/itemKinds';
import type { BagItemInfo } from '../records/BagItemInfo';
import { HeroItemInfo } from '../records/HeroItemInfo';
import { setField } from '../records/setField';

/** The parts of a long list come one after another; screens hear of them once. */
const FRAME_PAUSE = 50;
/** Where the first rune of a hero lies. */
const FIRST_RUNE = 501;

interface Change {
  id: number;
  key: string;
  value: number;
}

/** What a hero was before it rose: what comes back last is what it was first. */
export interface BeforeValues {
  readonly attrs: { attr: string; value: number }[];
  readonly ranks: { attr: string; value: number }[];
}

const isAttribute = (key: string) => (PROP_NAME as readonly string[]).includes(key);

/** The heroes that the player owns, as the server tells them. Records stay the same objects while a hero is there. */
export class HeroRoster extends BaseModel {
  /** By their ids, in ascending order. */
  readonly heroInfo: Record<number, HeroItemInfo> = {};
  /** A list of heroes fills itself anew: its cards grow in. */
  isPlayItemZoom = false;
  /** The hero that the hero windows show. */
  currentHeroId = 0;
  selectHeroId = 0;
  selectLinkHero: unknown;
  /** The number of the last hero that the campaign brought. */
  newHeroNo = 0;
  /** The piece that is chosen in the equipment windows. */
  selectEquipInfo: BagItemInfo | null = null;
  /** The powers that came while `isHeroHolyStr` was on. */
  powerArr: number[] = [];
  isHeroHolyStr = false;
  /** Those that the full list has brought until now, and who came meanwhile; null while no list is under way. */
  private listed: Set<number> | null = null;
  private readonly before = new Map<number, BeforeValues>();

  get currentHeroInfo(): HeroItemInfo | undefined {
    return this.heroInfo[this.currentHeroId];
  }

  /** What the hero wears whom the hero windows show. */
  get curHeroEqupedItems(): BagItemInfo[] {
    return BagModel.ins().getEquipArrByHeroId(this.currentHeroId);
  }

  getHeroInfoById(id: number): HeroItemInfo | undefined {
    return this.heroInfo[id];
  }

  /** Also one that another player lends. */
  getHeroInfo2(id: number): HeroItemInfo | undefined {
    return this.heroInfo[id] ?? feature('MercenaryModel')?.getFightDataById(id);
  }

  /** The free places for heroes. */
  get heroBagNum(): number {
    return RoleModel.ins().getAttrValue(RoleAttr.HeroGridCnt) - Object.keys(this.heroInfo).length;
  }

  transHeroItemStruct(info: Partial<hero.HeroInfo>, target?: HeroItemInfo, isMercenary: boolean | number = 0) {
    return HeroItemInfo.trans2Struct(info, target, isMercenary);
  }

  // The list

  /** A part of the full list. */
  set data(heroes: readonly hero.HeroInfo[]) {
    this.listed ??= new Set();
    for (const info of heroes) this.file(info);
    this.setHeroItemsRune();
    TimerMgr.ins().delayTimer(FRAME_PAUSE, this.dispatchHeroFrameBack, this);
  }

  private dispatchHeroFrameBack() {
    this.dispatch('HERO_FRAME_BAKC');
  }

  /** The full list is over: who was not in it is gone. */
  refreshHeroInfo(): void {
    const { listed } = this;
    this.listed = null;
    if (listed) for (const id of Object.keys(this.heroInfo).map(Number)) if (!listed.has(id)) delete this.heroInfo[id];
  }

  addData(info: hero.HeroInfo): void {
    const hero = this.file(info);
    if (hero) this.dispatch('HERO_ADD_CHANGE', hero);
  }

  delData({ id }: { id: number }): void {
    delete this.heroInfo[id];
    this.dispatch('HERO_DEL_BAKC');
  }

  /** A newer server may know heroes whom no table here names: like such things in the bag they wait for a newer client. */
  private file(info: hero.HeroInfo): HeroItemInfo | undefined {
    if (!Conf.HeroData[info.HeroNo]) return undefined;
    this.listed?.add(info.Id);
    return (this.heroInfo[info.Id] = HeroItemInfo.trans2Struct(info, this.heroInfo[info.Id]));
  }

  /** Gives their runes to those heroes who have not been asked for them yet. */
  setHeroItemsRune(): void {
    for (const hero of Object.values(this.heroInfo)) {
      if (hero.Runes) continue;
      const runes = BagModel.ins().getEquipArrByHeroId(hero.Id, [ItemKind.RUNE]);
      hero.Runes = Array.from({ length: RUNE_NUM }, (_, i) => runes.find((rune) => rune.Runes?.pos === FIRST_RUNE + i));
    }
  }

  // Single properties

  propChange(change: Change): void {
    const { key } = change;
    this.disposePropChange(this.heroInfo[change.id], change);
    if (key === 'ShowItemRed') this.dispatch('HERO_SHOWITEMRED_CHANGE');
    else if (key === 'GodFashion' || key === 'GodFashionRed') this.dispatch('HERO_GODMC_STAUE');
    else this.dispatch('HERO_PROP_CHANGE');
  }

  propChangeString({ id, key, value }: hero.S2c_PropChange_String): void {
    const hero = this.heroInfo[id];
    if (hero) setField(hero, key, value);
    this.dispatch('HERO_PROP_CHANGE');
  }

  propChangeList({ iinfo = [], sinfo = [] }: Partial<hero.S2c_PropChange_List>): void {
    for (const change of iinfo) this.disposePropChange(this.heroInfo[change.id], change);
    for (const { id, key, value } of sinfo) {
      const hero = this.heroInfo[id];
      if (hero) setField(hero, key, value);
    }
    if (iinfo.length || sinfo.length) this.dispatch('HERO_PROP_CHANGE');
  }

  disposePropChange(hero: HeroItemInfo | undefined, { id, key, value }: Change): void {
    if (!hero) return;
    this.noteBefore(hero, key);
    const old = hero.Score || 0;
    if (isAttribute(key)) hero.attr[key] = value;
    else setField(hero, key, value);
    if (key === HERO_POWER && this.isHeroHolyStr) this.powerArr.push(value);
    if (key === HERO_SCORE) this.dispatch('HERO_FIGHT_CHANGE', old, value, id);
  }

  /** From now on it is noted what a hero was before each change. */
  setSelectedHeroProp(id: number): void {
    this.before.set(id, { attrs: [], ranks: [] });
  }

  /** What has been noted since; nothing where nobody asked for it. */
  getBeforeValues(id: number): BeforeValues | undefined {
    return this.before.get(id);
  }

  private noteBefore(hero: HeroItemInfo, key: string) {
    const before = this.before.get(hero.Id);
    if (!before) return;
    if (key === 'Rare' || key === 'Grade') before.ranks.unshift({ attr: key, value: hero[key] || 0 });
    if (!isAttribute(key) || before.attrs.some(({ attr }) => attr === key)) return;
    before.attrs.unshift({ attr: key, value: hero.attr[key] ?? 0 });
  }

  // Skills

  heroPassiveKillAdd({ Id, ExtraPassSkills = [] }: hero.S2c_AddExtraSkills): void {
    const hero = this.heroInfo[Id];
    if (!hero) return;
    hero.ExtraPassSkills = [...(hero.ExtraPassSkills ?? []), ...ExtraPassSkills];
    this.dispatch('HERO_PASSIVE_SKILL_ADD', ExtraPassSkills);
  }

  heroPassiveKillDel({ Id, ExtraPassSkills = [] }: hero.S2c_DelExtraSkills): void {
    const hero = this.heroInfo[Id];
    if (!hero) return;
    const skills = [...(hero.ExtraPassSkills ?? [])];
    for (const skill of ExtraPassSkills) if (skills.includes(skill)) skills.splice(skills.indexOf(skill), 1);
    hero.ExtraPassSkills = skills;
    this.dispatch('HERO_PASSIVE_SKILL_DEL', ExtraPassSkills);
  }

  repeatUpdateHeroPK(adding: boolean, changes: readonly hero.S2c_AddExtraSkills[] = []): void {
    for (const change of changes) {
      if (adding) this.heroPassiveKillAdd(change);
      else this.heroPassiveKillDel(change);
    }
  }

  /** There is something new to see of these skills. */
  addSkillTips(push: hero.S2c_AddSkilltips): void {
    this.setTips(push, 'HERO_ADD_SKILL_RED', ({ is_tips }) => is_tips);
  }

  remSkillTips(push: hero.S2c_DelSkilltips): void {
    this.setTips(push, 'HERO_REM_SKILL_RED', () => 0);
  }

  private setTips(push: hero.S2c_AddSkilltips, event: string, valueOf: (tip: hero.SkillTip) => number) {
    const hero = this.heroInfo[push.Id];
    if (!hero) return;
    for (const tip of push.stips ?? []) hero.Stips[tip.skill_no] = valueOf(tip);
    this.dispatch(event, push);
  }

  addNewHeroData({ hero_no }: { hero_no: number }): void {
    this.newHeroNo = hero_no;
  }

  // What the hero windows say to each other

  @post
  setSelectHeroId(id: number) {
    return id;
  }

  @post
  postHeroSelectInFrameView(id: number) {
    this.selectHeroId = id;
  }

  @post
  setSelectLinkHero(chosen: unknown) {
    this.selectLinkHero = chosen;
  }
}
