/*
 * Turns the server's messages about team matches into plain data for drawing. A report becomes a
 * row of battles with a running score, and each side of a battle goes through lineupOf, which puts
 * heroes, magic wares and spirits into their places. Nothing is stored between calls, and the
 * messages themselves are left unchanged.
 */
import type { teammatch } from '../../../build/types/messages';
import type { ElfSlots } from '../../hero/formation/slots/ArraySpirtItemCon';
import type { MagicSlots } from '../../hero/formation/slots/ArrayMagicItemCon';
import { Conf } from '../../framework/config/Conf';
import { GuildRelicHeroInfo } from '../../records/GuildRelicHeroInfo';
import { SpiritHelper } from '../../summon/spirit/SpiritHelper';

/**
 * The places of heroes in a line-up; hero_info gets one entry for each, in this order.
 */
const PLACES = [1, 2, 3, 4, 5];
/**
 * The places for magic wares, which all count as open when the message does not say which are.
 */
const BOXES = [1, 2, 3];

/** A player with all that he sent into a match. */
export interface TeamLineup {
  readonly serName: string;
  readonly name: string;
  readonly score: number;
  readonly is_hide?: boolean;
  /** By place, from the first on. */
  readonly hero_info: readonly (GuildRelicHeroInfo | undefined)[];
  readonly assist?: GuildRelicHeroInfo | undefined;
  readonly magics?: MagicSlots['data'];
  readonly spirits?: ElfSlots['data'];
}

/** A battle of a match. */
export interface TeamBout {
  readonly fid: string;
  readonly leDa: TeamLineup | undefined;
  readonly riDa: TeamLineup | undefined;
  readonly win: boolean;
  /** How it stood after it. */
  readonly winPer: number;
  /**
   * Battles won by the right side up to and with this one, while winPer counts those of the left.
   */
  readonly winPer1: number;
  readonly date?: number;
}

/**
 * Without a fashion the number is 0, so the field is set in either case.
 */
const heroOf = ({ heroNo, grade, rare, fashionNo }: teammatch.Hero) =>
  Object.assign(new GuildRelicHeroInfo(heroNo), { Grade: grade, Rare: rare, FashionNo: fashionNo ?? 0 });

/** Reads what the server says of matches of teams. */
export class TeamArenaHelp {
  static get teamArenaTemp() {
    return Conf.TeamMatchTemp;
  }

  /** The battles of a match with all who fought. */
  static initReDeInfo({ left = [], right = [], bouts = [], date }: Partial<teammatch.Report>): TeamBout[] {
    // Both counters live across the map calls, so the order of bouts matters: win, loss, win gives
    // 1:0, 1:1, 2:1.
    let winPer = 0, winPer1 = 0;
    return bouts.map(({ fid, win, left: own, right: other }) => {
      if (win) winPer++;
      else winPer1++;
      // A bout names its fighters by their index in left and right. An index without a line-up
      // gives undefined, which the views have to expect.
      const [leDa, riDa] = [left[own], right[other]].map((one) => one && TeamArenaHelp.lineupOf(one));
      // The date belongs to the whole report and is repeated in each battle; without one the key
      // is left out.
      return { fid, leDa, riDa, win: !!win, winPer, winPer1, ...(date && { date }) };
    });
  }

  static lineupOf({ srvname, name, score, is_hide, formation, magics, boxes, elfs, trees_grade }: teammatch.Lineup): TeamLineup {
    const { heros = [], assist } = formation, spirits = SpiritHelper.getSpiritArr(elfs, trees_grade);
    // Heroes are found by pos, not by their index in the message. With heroes at 1 and 3 only,
    // hero_info is hero, undefined, hero, undefined, undefined.
    const at = (pos: number) => heros.find((hero) => hero.pos === pos);
    return {
      serName: srvname, name, score, is_hide: !!is_hide, assist: assist && heroOf(assist),
      magics: TeamArenaHelp.getMagicDatas(magics, boxes),
      hero_info: PLACES.map(at).map((hero) => hero && heroOf(hero)),
      spirits: spirits.map(({ ItemNo = 0, isOpen }) => ({ itemNo: ItemNo, isTreeLock: !isOpen })),
    };
  }

  /** The places for magic wares beside a line-up. */
  static getMagicDatas(magics: teammatch.Lineup['magics'] = [], open: readonly number[] = BOXES): MagicSlots['data'] {
    return BOXES.map((pos) => {
      // A place without a ware looks up number 0; where the table has no entry, magic becomes
      // null. The place itself stays in the result, and with open as 1 and 2 the third has isAct
      // false.
      const cfg = Conf.MagicData[magics.find((ware) => ware.pos === pos)?.magicNo ?? 0];
      return { pos, isAct: open.includes(pos), magic: cfg ? { cfg } : null };
    });
  }
}
