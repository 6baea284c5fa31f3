import type { adventure, battle } from '../../../build/types/messages';
import type { EctypData } from '../../../build/types/tables';
import { BaseModel } from '../../framework/event/BaseModel';
import { postRedPoint } from '../../framework/event/marks';
import { call } from '../../framework/event/features';
import { Log } from '../../framework/util/Log';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { MapAdventureHelper } from './MapAdventureHelper';

/** The numbers of what the server tells. The second type of maps has its own. */
export const Attr = { TYPE: 0, STAGE: 1, CHAPTER: 2, FOUND: 21, CHAPTER_2: 28, STAGE_2: 29 } as const;
export const PlaceKind = { BATTLE: 1, CHEST: 2, HELPER: 3, LAST: 4 } as const;
export const PlaceState = { CLOSED: 0, OPEN: 1, DONE: 2 } as const;

const SECOND_TYPE = 2;
/** A line for the developers. */
const NO_ROW = 1203;

/** The map adventure: where the player is, what he has found, and who helps him. */
export class MapAdventureModel extends BaseModel {
  places: readonly adventure.Place[] = [];
  /** Those who were hired. */
  helpers: readonly HeroItemInfo[] = [];
  /** Those who can be, where somebody waits. */
  offer: readonly HeroItemInfo[] = [];
  /** How the last battle has ended; nothing once the map shows it. */
  battleInfo: battle.MapOutcome | undefined;
  /** The kind of the place that is fought for. */
  monQuality = 0;
  /** Do the places show their numbers, for developers? */
  showsIds = false;
  private readonly attrs = new Map<number, readonly number[]>();

  setInfo({ attrs = [], places = [], helpers = [] }: Partial<adventure.S2c_info>): void {
    this.attrs.clear();
    for (const { no, value = [] } of attrs) this.attrs.set(no, value);
    // The way leads from one to the next, in whatever order they are told.
    this.places = places.toSorted((a, b) => a.id - b.id);
    this.helpers = helpers.map((hero) => HeroItemInfo.trans2Struct(hero, undefined, 1));
    this.offer = [];
    this.battleInfo = undefined;
    this.dispatch('INFO');
    this.postFinds();
  }

  setOffer(heroes: adventure.S2c_helpers['heros'] = []): void {
    this.offer = heroes.map((hero) => HeroItemInfo.trans2Struct(hero, undefined, 1));
  }

  // Where the player is

  /** A number; what was found is a list. */
  getAttrInfo(no: typeof Attr.FOUND): readonly number[];
  getAttrInfo(no: number): number;
  getAttrInfo(no: number): number | readonly number[] {
    const value = this.attrs.get(no) ?? [];
    return no === Attr.FOUND ? value : (value[0] ?? 0);
  }

  get type(): number {
    return this.getAttrInfo(Attr.TYPE);
  }

  /** The small chapter. */
  get stage(): number {
    return this.getAttrInfo(this.type === SECOND_TYPE ? Attr.STAGE_2 : Attr.STAGE);
  }

  /** The big one. */
  get chapter(): number {
    return this.getAttrInfo(this.type === SECOND_TYPE ? Attr.CHAPTER_2 : Attr.CHAPTER);
  }

  get row(): EctypData | undefined {
    return MapAdventureHelper.getEctypData(this.type, this.chapter, this.stage);
  }

  /** What is still to be found, by its reward. */
  get missed(): number[] {
    const { row } = this, found = this.getAttrInfo(Attr.FOUND);
    return row ? MapAdventureHelper.getExplorations(row).filter((reward) => !found.includes(reward)) : [];
  }

  /** For the menu: what is to be found next. */
  getRewardName(): string {
    const { type, chapter, stage, row } = this;
    if (type && !row) Log.print(NO_ROW, type, chapter, stage);
    return row?.RewardName ?? '';
  }

  /** Something waits that nobody guards. */
  @postRedPoint(1)
  postFinds() {
    const kinds: readonly number[] = [PlaceKind.CHEST, PlaceKind.HELPER];
    return this.places.some(({ id, state }) => state === PlaceState.OPEN && kinds.includes(this.row?.Places[id - 1]?.Kind ?? 0));
  }

  // Battles

  /** The player stays with a battle of the adventure until he has seen how it ends. */
  get isInBattle(): boolean {
    return !!Vmgr.getView('MapAdventureFightView') || !!Vmgr.getView('MapAdventureDayFightView');
  }

  /** A battle comes, or has come: the last one counts no more. */
  setBattleStart(_isComing: boolean): void {
    this.battleInfo = undefined;
  }

  battleFinish(info: battle.MapOutcome): void {
    this.battleInfo = info;
  }

  /** The player has seen how it ended: the map goes on, once the server has told it. */
  battleFinishAndRefreshInfo(info = this.battleInfo): void {
    if (info && this.battleInfo) call('MapAdventureCtrl.requestChepter', this.type);
  }

  // For developers

  showElementId(): void {
    this.showsIds = !this.showsIds;
    this.dispatch('INFO');
  }
}
