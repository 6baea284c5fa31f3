/*
 * Lends two fixed teams of strong heroes for an event and lets the player arrange their runes and
 * magic wares. Only these choices are stored in Own; the heroes are built anew by lent each time
 * they are told. 4761 changes one rune, 4762 replaces the wares of a team, and both answer with
 * the whole state. 4763 shows the teams of somebody else, with shownBy finding the choices to
 * build them from.
 */
import type { magic, sent } from '../../../build/types/messages';
import { EquipUitls } from '../../../src/hero/equip/EquipUitls';
import { heroOf } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import { dressed } from '../../people/dressed';
import { isMadeUp, personOf } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { Activity } from '../Activity';

interface Own {
  /** By the number of a hero: what he has learnt, place by place. */
  runes: Record<number, number[]>;
  /** By team. */
  magics: magic.Place[][];
}

const teams = [[1001, 1010, 1012, 1025, 1027], [1003, 1023, 1006, 1026, 1007]];
const runes = [60021, 60022, 60023, 60024, 60031, 60032, 60033, 60034];
const FIRST_ID = 9_159_000;
const [RARE, GRADE] = [12, 240];
/**
 * The places of the runes on a hero. The position in this list is also the position in his learnt
 * runes: 602 is index 1.
 */
const PLACES = [601, 602, 603, 604];
const BOXES = 3;
const CANON = [1, 2, 3, 4];

const wares = () => Object.keys(tables.MagicData).map(Number);
/** At first each one knows what suits him best, and the last place holds something plain. */
const atFirst = (no: number): number[] => [...tables.PotentialRec[no]!.RecArray.slice(0, PLACES.length - 1), 60021];
/**
 * The wares are dealt out in table order: the first team starts with wares 0 to 2 of the list and
 * the second with 3 to 5, so they begin with different ones.
 */
const begin = (): Own => ({
  runes: Object.fromEntries(teams.flat().map((no) => [no, atFirst(no)])),
  magics: teams.map((_, team) => wares().slice(team * BOXES, (team + 1) * BOXES).map((magicNo, i) => ({ posId: i + 1, magicNo }))),
});

/** A hero as the dream lends him. */
function lent(no: number, learnt: readonly number[]): sent.hero.HeroInfo {
  ready();
  // The wanted rarity and grade are capped by what the tables allow this hero. The grade limit
  // depends on the rarity, so the rarity must be settled first.
  const { MaxRare, Camp, MagicNo = 0 } = tables.HeroData[no]!, rare = Math.min(MaxRare, RARE);
  const grade = Math.min(tables.HeroUpRare[rare]![Camp]!.GradeMax, GRADE), { Power = 0, attr } = heroOf({ no, pos: 1, grade, rare });
  // The id is the hero's number moved up by FIRST_ID, so 1001 becomes 9160001. 4761 subtracts the
  // same value to find the hero again.
  const hero = dressed({ Id: FIRST_ID + no, HeroNo: no, Rare: rare, Grade: grade, Camp, ExclusiveGrade: -1, ...attr });
  const arts = learnt.map((ItemNo, i) => ({ Id: 100 + i, ItemNo, Amount: 1, WearId: `${hero.Id}`, Pos: PLACES[i]! }));
  // The power from heroOf is reckoned without the runes, so their worth is added for the score.
  // What the hero wears in the rune places gives way to the learnt runes below.
  const worth = learnt.reduce((sum, one) => sum + EquipUitls.equipApNum(one), 0);
  const places = tables.MagicCodeInfo[MagicNo]?.MagicPos ?? [];
  return {
    ...hero, Score: Math.round(Power + worth), worn: [...(hero.worn ?? []).filter(({ Pos = 0 }) => !PLACES.includes(Pos)), ...arts],
    magic_info: CANON.filter((place) => places[place - 1]).map((magic_pos) => ({ magic_pos, skill_index: 1 })),
  };
}

const heroesOf = (team: number, own: Own) => teams[team]!.map((no) => lent(no, own.runes[no]!));

export const dawn = new Activity({
  kind: 159, places: { capsule: 10 }, name: '曙光幻境', help: 4761, own: begin,
  tell: (_, own) => ({ teams: teams.map((_team, i) => ({ heroes: heroesOf(i, own), magics: own.magics[i]! })), runes }),
});

/** Is there such a team, counted from 1, while the dream lasts? */
export const lends = (player: Player, team: number): boolean => dawn.tabs(player).length > 0 && !!teams[team - 1];

/** Whose heroes somebody has shown in the chat. */
function shownBy(player: Player, uid: number) {
  const { world } = player;
  if (isMadeUp(uid)) return { name: personOf(uid).name, photo: `${personOf(uid).photo}`, own: begin() };
  // The other's choices are read under the tab that the viewer has. Without a running event, or
  // for a made-up person, the starting choices are shown instead.
  const other = world.role(uid) ?? refuse(104), [tab] = dawn.tabs(player), { Name: name = '', Photo } = other.state.role.texts;
  return { name, photo: Photo ?? `${numberOf(other, 'Photo')}`, own: tab ? dawn.ownOf(other, tab) : begin() };
}

export default handlers({
  1839: dawn.answer,

  4761(player, { hero_id, pos, item_no, ...question }) {
    const { tab, own } = dawn.asked(player, question), learnt = own.runes[hero_id - FIRST_ID], place = PLACES.indexOf(pos);
    // Unknown heroes, places and runes are refused together, before anything is changed.
    if (!learnt || place < 0 || !runes.includes(item_no)) return refuse(9006);
    // A rune may stand on a hero once, so choosing one that he already has is refused even for its
    // present place.
    if (learnt.includes(item_no)) refuse(5368);
    learnt[place] = item_no;
    return dawn.told(player, tab);
  },

  4762(player, { index, magics = [], ...question }) {
    const { tab, own } = dawn.asked(player, question);
    const places = magics.map(({ posId }) => posId), nos = magics.map(({ magicNo }) => magicNo);
    // An empty list passes this and empties the team, as every holds for nothing. Fewer wares than
    // BOXES are fine too.
    const isWhole = places.every((place) => place >= 1 && place <= BOXES) && nos.every((no) => wares().includes(no));
    // The index counts from 0 here, while 4763 and lends count teams from 1. Places and wares must
    // not repeat within the list; the other team is not looked at.
    if (!own.magics[index] || !isWhole || new Set(places).size < places.length || new Set(nos).size < nos.length) refuse(5369);
    own.magics[index] = magics;
    return dawn.told(player, tab);
  },

  4763(player, { no, uid }) {
    // The choices are split off, so the answer carries only name and photo beside the built
    // heroes.
    const { own, ...owner } = shownBy(player, uid);
    return { ...owner, heroes: teams[no - 1] ? heroesOf(no - 1, own) : refuse(9006) };
  },
});
