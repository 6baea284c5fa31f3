import type { battle } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { DAY, HOUR } from '../../framework/util/seconds';
import { HeroModel } from '../../hero/HeroModel';
import { GuildMatchHeroInfo } from '../../records/GuildMatchHeroInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { GuildRelicConst } from '../../ui/head/GuildRelicConst';
import { Toast } from '../../ui/toast/Toast';
import { LegionModel } from '../legion/LegionModel';
import { Post } from '../legion/posts';
import { LegionWarActState, LegionWarChallengeState } from './LegionWarConst';
import { LegionWarModel } from './LegionWarModel';

const { HAVE_HERO, NOT_HERO } = GuildRelicConst.HERO_ITEM_TYPE;
const PLACES = 6;
const HELPS = 2;
const RESET = 5;

/** The saved team of a stronghold. */
export interface WarTeam {
  readonly owarlist?: readonly battle.unit[];
  readonly own_assist?: { readonly hero_id?: number | undefined } | undefined;
  readonly oelflist?: readonly Pick<battle.Elf, 'id'>[];
}

/** A hero as the records of the war name him. */
interface WarHero {
  readonly pos: number;
  readonly cam: number;
  readonly hero_no?: number;
  readonly heroNo?: number;
  readonly grade: number;
  readonly rare: number;
  readonly fashion_no?: number;
  readonly fashionNo?: number;
  readonly hpBar?: number;
}

/** A hero in the list, and the team that has him. */
interface Listed {
  readonly HeroNo: number;
  readonly teamNo?: number | undefined;
}

interface Placed {
  readonly id: number;
  readonly pos: number;
}

/** A place of a team: 2 in `isAssist` is that of the assist. */
export interface WarSlot extends GuildMatchHeroInfo {
  hpBar?: number | undefined;
  isAssist?: number;
}

const noOf = (id: number) => HeroModel.ins().getHeroInfoById(id)?.HeroNo;

/** The rules of the legion war. Teams count from 1. */
export class LegionWarHelp {
  /** A type for each stronghold. */
  static readonly fightType: readonly number[] = [121, 122, 123, 124, 125];

  /** May the player set the legion's teams? */
  static checkPermission(tells = true): boolean {
    const may = LegionModel.ins().post >= Post.VICE;
    if (!may && tells) Toast.popTip(Lang.LEGION_WAR_TIP2);
    return may;
  }

  /** Sorts the list itself. */
  static sort<K extends string, T extends { readonly [key in K]?: number }>(
    list: T[] | undefined, field: K, isRising = true,
  ): T[] | undefined {
    return list?.sort((a, b) => (isRising ? 1 : -1) * ((a[field] ?? 0) - (b[field] ?? 0)));
  }

  /** A team in its places; the last one is that of the assist. */
  static formatHeroes(heroes: readonly WarHero[], showAddIcon = true, count = PLACES): WarSlot[] {
    const empty = (): WarSlot => Object.assign(new GuildMatchHeroInfo(), { showAddIcon, ItemType: NOT_HERO });
    const slots = Array.from({ length: count }, empty);
    for (const hero of heroes) {
      const { pos, cam, hero_no, heroNo, grade, rare, fashion_no, fashionNo, hpBar } = hero;
      slots[pos ? pos - 1 : count - 1] = Object.assign(new GuildMatchHeroInfo(), {
        Pos: pos, Camp: cam, HeroNo: hero_no ?? heroNo ?? 0, Grade: grade, Rare: rare, FashionNo: fashion_no ?? fashionNo ?? 0, hpBar,
        ItemType: HAVE_HERO, isAssist: pos ? 0 : HELPS,
      });
    }
    return slots;
  }

  // The clock

  /** Milliseconds until it is that time; that of the daily reset where none is given. */
  static leftTime(hour = RESET, minute = 0, second = 0): number {
    const left = DateUtils.getTodaySomeTimeMs(hour, minute, second) - DateUtils.alignTimeZone(GameSceneModel.ins().serverTime) * 1000;
    return left > 0 ? left : left + DateUtils.MS_PER_DAY;
  }

  static isTruceTime(): boolean {
    const { StarHour, EndHour } = Conf.CArmyBattleCnf.UnableDate, { h } = DateUtils.parseTime2Date(GameSceneModel.ins().serverTime);
    return h >= StarHour && h < EndHour;
  }

  /** The day of the war, from 1 on; -1 while there is none. */
  static getDay(): number {
    const { act_state, start_time = 0 } = LegionWarModel.ins().mainUi ?? {}, { BattleDayCnt, ActFreTime } = Conf.CArmyBattleCnf;
    if (act_state !== LegionWarActState.Fighting) return -1;
    const { h, m, s } = DateUtils.parseTime2Date(start_time), first = start_time - h * HOUR - m * 60 - s + ActFreTime * HOUR;
    for (let day = 1; day <= BattleDayCnt; day++) if (first + day * DAY > GameSceneModel.ins().serverTime) return day;
    return -1;
  }

  // One hero, one stronghold

  /** Does another team have him, or one of his kind? */
  static isUsedHero(teams: readonly WarTeam[], { HeroNo }: Listed, no: number): boolean {
    return teams.some(({ owarlist = [], own_assist }, i) => {
      const ids = [own_assist?.hero_id ?? 0, ...owarlist.map(({ hero_id }) => hero_id)];
      return i !== no - 1 && ids.some((id) => id && noOf(id) === HeroNo);
    });
  }

  /** The same, and that team can't be changed any more. */
  static isLockedHero(teams: readonly WarTeam[], hero: Listed, no: number): boolean {
    const state = LegionWarModel.ins().pointDict[hero.teamNo ?? 0]?.battle_state;
    return LegionWarHelp.isUsedHero(teams, hero, no) && state !== LegionWarChallengeState.UnChallenge;
  }

  static isLockSpirit(teams: readonly WarTeam[], id: string, no: number): boolean {
    return teams.some(({ oelflist = [] }, i) => i !== no - 1 && oelflist.some((spirit) => spirit.id === id));
  }

  // Saving

  /** Are the teams as they were saved? Yes, too, where one of them has nobody. */
  static same(
    teams: readonly (readonly Placed[])[], assists: readonly ({ readonly id: number } | null)[], saved: readonly WarTeam[],
  ): boolean {
    if (teams.some((team) => !team.length)) return true;
    const order = (placed: readonly Placed[]) => placed.toSorted((a, b) => a.pos - b.pos).map(({ id, pos }) => `${pos}:${id}`).join();
    const before = saved.map(({ owarlist = [] }) => order(owarlist.map(({ hero_id: id, pos }) => ({ id, pos }))));
    const helpers = teams.map((_, i) => assists[i]?.id ?? 0), helpersBefore = saved.map(({ own_assist }) => own_assist?.hero_id ?? 0);
    return `${helpers}` === `${helpersBefore}` && teams.map(order).join('|') === before.join('|');
  }

  /** Must the player wait before he saves again? He is told so. */
  static adjustSaveCd(): boolean {
    const { lastSetTime } = LegionWarModel.ins(), passed = GameSceneModel.ins().serverTime - lastSetTime;
    const waits = !!lastSetTime && passed < Conf.CArmyBattleCnf.AlterTeamTime;
    if (waits) Toast.popTip(Lang.LEGION_WAR_TIP31);
    return waits;
  }

  /** Gives the entries their stronghold, and puts them in order. */
  static formatPointTone<T extends { tone_no: number; pointNo?: number }>(list: T[], no: number): void {
    for (const one of list) one.pointNo = no;
    LegionWarHelp.sort(list, 'tone_no');
  }
}
