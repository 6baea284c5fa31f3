import type { hero, immortal } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { delayFrame, post } from '../../framework/event/marks';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { RewardModel } from '../../ui/reward/RewardModel';
import { HeroModel } from '../HeroModel';
import { ImmortalHelper } from './ImmortalHelper';
import { HALF_IMMORTAL, PAGES, SLOTS } from './ranks';

/** A slot that the player has chosen. */
export interface RuneSlot {
  /** Its page. */
  id: number;
  slot: number;
  /** Is it lit? */
  isOpen: boolean;
}

/** What a hero counts as where the server has said nothing of him yet. */
const nothing = (heroId: number): immortal.HeroImmortal => ({ heroId, runes: [], tasks: [], awake: 0 });

/** The order in which slots are offered: the one in the middle comes last. */
const ORDER = [2, 3, 4, 5, 6, 7, 1];
/** The task that the runes of a hero fulfil. */
const RUNE_TASK = 4;

/** What heroes have beyond the star ranks: runes and tasks; and what the player has chosen for a rune. */
export class ImmortalModel extends BaseModel {
  readonly ImmortalHeros: Record<number, immortal.HeroImmortal> = {};
  /** The lit slots of the hero who is shown, by page and slot. */
  runeMap: Record<number, Record<number, number>> = {};
  /** The page that is shown, and the one chosen in the atlas. */
  sellWenId: number | null = null;
  sellAtalsWenId: number | null = null;
  selRune: RuneSlot | null = null;
  /** The heroes and cards that are to go for the chosen slot, and how many may be chosen. */
  sellectHeroArr: HeroItemInfo[] = [];
  maxLeng = 0;
  immorTalRpMap: Readonly<Record<number, true>> = {};
  actTianDao: unknown[] = [];

  override onInitAssociatedRP(): void {
    const heroes = HeroModel.ins();
    this.associated(() => heroes.postImmorTal(), heroes.postClickGod, this.postRefreshRed);
  }

  // What the server says

  @post
  postImmortalDataBack({ list = [] }: Partial<immortal.S2c_heros>) {
    for (const one of list) this.ImmortalHeros[one.heroId] = one;
  }

  @post
  postHeroUpImmortalBack({ id, rare }: hero.RareRes) {
    const risen = HeroModel.ins().heroInfo[id];
    if (risen) risen.Rare = rare;
    return id;
  }

  /** What a reset would bring. */
  @post
  postImRuneRinfoBack({ rinfo }: Partial<immortal.S2c_rune_rinfo>, heroId: number) {
    return { rinfo, heroId };
  }

  @post
  postRuneResetBack({ heroId, rinfo = [] }: Partial<immortal.S2c_rune_reset> & { heroId: number }) {
    this.recordOf(heroId).runes = [];
    if (this.isShown(heroId)) this.disImmorDa(this.ImmortalHeros[heroId]);
    const model = HeroModel.ins();
    model.playEffPos = model.playEffPos.filter((task) => task !== RUNE_TASK);
    RewardModel.ins().showRewardInfo(rinfo);
  }

  /** The answer can come when the player looks at another hero: then only the record changes. */
  @post
  postLightRuneBack({ heroId, rid, slot }: immortal.S2c_rune_light) {
    const record = this.recordOf(heroId), lit = record.runes.find(({ id }) => id === rid);
    const slots = lit?.slots ?? [], page = { id: rid, slots: slots.includes(slot) ? slots : [...slots, slot] };
    record.runes = lit ? record.runes.map((one) => (one === lit ? page : one)) : [...record.runes, page];
    if (!this.isShown(heroId)) return false;
    this.clearSelection();
    if (this.selRune?.id === rid && this.selRune.slot === slot) this.selRune.isOpen = true;
    this.disImmorDa(record);
    return { id: rid, slot, isOpen: true } satisfies RuneSlot;
  }

  @post
  postTakeTRewardBack({ heroId, tid }: immortal.S2c_take_treward) {
    for (const task of this.tasksOf(heroId)) if (task.id === tid) task.taked = 1;
  }

  // What a hero has

  tasksOf(heroId: number): immortal.ImmortalTask[] {
    return this.ImmortalHeros[heroId]?.tasks ?? [];
  }

  /** How many of his pages are full. */
  getActRuneCnt(heroId: number): number {
    return this.pagesOf(heroId).filter(({ slots }) => slots.length === SLOTS).length;
  }

  /** How many of his slots are lit. */
  getActRunePoint(heroId: number): number {
    return this.pagesOf(heroId).reduce((sum, { slots }) => sum + slots.length, 0);
  }

  /** The page that he has come to. */
  getActRune(heroId: number): immortal.RunePage | undefined {
    return this.pagesOf(heroId).sort((a, b) => a.id - b.id).at(-1);
  }

  private pagesOf(heroId: number): immortal.RunePage[] {
    return this.ImmortalHeros[heroId]?.runes ?? [];
  }

  private recordOf(heroId: number): immortal.HeroImmortal {
    return (this.ImmortalHeros[heroId] ??= nothing(heroId));
  }

  private isShown(heroId: number): boolean {
    return HeroModel.ins().currentHeroInfo?.Id === heroId;
  }

  // What is shown

  disImmorDa(record?: immortal.HeroImmortal): void {
    const byPage = (record?.runes ?? []).map(({ id, slots }) => [id, Object.fromEntries(slots.map((slot) => [slot, slot]))]);
    this.runeMap = Object.fromEntries(byPage);
  }

  @post postsetActRefresh<T>(value: T) {
    return value;
  }

  @post
  postSellWenId(page: number) {
    this.clearSelection();
    this.sellWenId = this.sellAtalsWenId = page;
  }

  @post
  postSellectRune(rune: RuneSlot | null) {
    this.clearSelection();
    this.selRune = rune;
  }

  @post
  postSellAtalsWenId(page: number) {
    this.sellAtalsWenId = page;
  }

  /** Shows the first page that is not full. */
  setRuneAi(heroId: number): void {
    const pages = this.pagesOf(heroId), open = pages.findIndex(({ slots }) => slots.length < SLOTS) + 1 || pages.length + 1;
    const page = Math.min(open, PAGES);
    if (page === this.sellWenId) this.setPosAi();
    else this.postSellWenId(page);
  }

  /** Chooses the next slot of the page that can be lit. */
  @delayFrame(3)
  setPosAi(): void {
    const { sellWenId: page } = this, set = HeroModel.ins().currentHeroInfo?.config?.ImmRuneNo;
    if (!page || !set) return;
    const slots = Conf.ImmortalRune[set]?.[page] ?? {}, lit = this.runeMap[page] ?? {};
    const slot = ORDER.find((one) => slots[one] && !lit[one]);
    this.postSellectRune(slot ? { id: page, slot, isOpen: false } : null);
  }

  // What is to go for a slot

  /** Asks about a hero who is too good to go; `go` puts him in or takes him out. */
  immorRuneEatConfirm(entry: HeroItemInfo, go: () => void): void {
    const isSpecial = this.getIndexInSelectDatasMap(entry) < 0 && Conf.HeroCfgData.EatHeroAry.includes(entry.HeroNo);
    if (isSpecial) Vopen('HeroRareEatView', go, entry.HeroNo);
    else go();
  }

  onSelectDataHandle(entry: HeroItemInfo): void {
    const at = this.getIndexInSelectDatasMap(entry);
    if (at < 0) {
      if (this.sellectHeroArr.length >= this.maxLeng) return;
      this.sellectHeroArr.push(entry);
      this.postChangeSelectHero();
    } else {
      this.sellectHeroArr.splice(at, 1);
      this.postDelSelectHero();
    }
  }

  @post postChangeSelectHero() {}
  @post postDelSelectHero() {}

  @post
  postresertSelectData(entries: HeroItemInfo[]) {
    this.sellectHeroArr = entries;
  }

  getIndexInSelectDatasMap({ Id }: HeroItemInfo): number {
    return this.sellectHeroArr.findIndex((one) => one.Id === Id);
  }

  setSellHeroArr(entries: HeroItemInfo[]): void {
    this.sellectHeroArr = entries;
  }

  setmaxLeng(count: number): void {
    this.maxLeng = count;
  }

  /** What was chosen for one slot doesn't count for another. */
  private clearSelection() {
    if (this.sellectHeroArr.length) this.postresertSelectData([]);
  }

  // Red points, and what the tabs say to each other

  @post postGotoWenTab() {}
  @post postRefreshRed() {}

  /** By hero of the line-up: something waits for him. */
  @post
  postgetImmorTalRP() {
    const waits = (hero: HeroItemInfo) =>
      ImmortalHelper.checkCanUpImm(hero) || ImmortalHelper.checkHadFinish(hero) || ImmortalHelper.checkCanUpHalfImm(hero) ||
      (hero.Rare >= HALF_IMMORTAL && ImmortalHelper.CheckWenIsCanUp(hero));
    const heroes = ImmortalHelper.isImmShow() ? HeroModel.ins().lineUp.filter(waits) : [];
    return (this.immorTalRpMap = Object.fromEntries(heroes.map(({ Id }) => [Id, true as const])));
  }

  /** 0 shows the next hero, 1 the one before. */
  @post
  postSwitchHero(way: 0 | 1) {
    return way;
  }
}
