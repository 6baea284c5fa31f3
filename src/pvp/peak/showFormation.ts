/*
 * Fills the widgets of a team from a formation in which any field may be missing. Every place and
 * every spirit slot gets a row, whether or not something stands there.
 */
import type { cpfleaguechampion } from '../../../build/types/messages';
import type { Label, List, Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ASSIST } from '../../records/places';
import type { ArrayHero } from '../../ui/head/CmnArrayHero';
import type { ChampionMyArraySpiritCom } from '../match/ChampionMyArraySpiritCom';

type Formation = cpfleaguechampion.PeakFormation;

const SPIRITS = [1, 2, 3, 4];
/**
 * The order of the rows: five places, then 0 for the assisting hero.
 */
const PLACES = [1, 2, 3, 4, 5, 0];

interface Team {
  readonly lblFight: Label;
  readonly spirits: ChampionMyArraySpiritCom;
  readonly imgQueen: Picture;
  readonly listHero: List<any>;
}

/** Shows a team with its spirits; `more` is what a tap on its heroes must know. */
export function showFormation({ lblFight, spirits, imgQueen, listHero }: Team, team: Partial<Formation>, more: ArrayHero = {}): void {
  const { score = 0, elfs = [], queenNo, heros = [], assist } = team;
  // The assisting hero gets place 0 in a copy, so the search below finds him like the others.
  const all = assist ? [...heros, { ...assist, pos: 0 }] : heros;
  lblFight.text = Lang.SCORE + CommonUtils.transNum(score);
  spirits.data = SPIRITS.map((Pos) => ({ Pos, isOpen: true, ItemNo: elfs.find((elf) => elf.pos === Pos)?.itemNo ?? 0 }));
  imgQueen.source = queenNo ? `queenNew_head${queenNo}_png` : 'com_lock_2_png';
  listHero.rows.replaceAll(PLACES.map((place): ArrayHero => {
    // Later fields win: `more` overrides the hero, and the last three override both. Place 0 is
    // falsy and becomes `ASSIST`, while an empty place still keeps its `pos`.
    return { ...all.find(({ pos }) => pos === place), ...more, isAlive: true, isHide: false, pos: place || ASSIST };
  }));
}
