/*
 * Handles the wares that heroes carry: waking them, putting them to use, filling them with chips,
 * giving them to heroes, exchanging and copying them. The wares lie in the player's state, but a
 * chip names its ware in WearSourceNo and a hero lists his in source_info, so the helpers search
 * the bag and the heroes by a ware's own number. Handlers check first and refuse before they
 * change anything. What can alter a hero's strength then runs inside changing, which tells the
 * client about it.
 */
import type { sent } from '../../build/types/messages';
import { takeonCnt } from '../../src/hero/sourceware/takeonCnt';
import { WareState } from '../../src/hero/sourceware/WareState';
import { AttrUtil } from '../../src/records/AttrUtil';
import { ItemKind } from '../../src/records/itemKinds';
import { showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { setRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { type Piece, pieceById } from './gear';
import { type Hero, heroById, lifting, strengthOf } from './heroes';
import { lifts } from './lifts';

declare module '../slice' {
  interface State {
    /** What heroes carry stands with them, and which ware holds a chip stands with the chip. */
    wares: Wares;
  }
}

type Ware = sent.source_ware.SourceWare;

interface Wares {
  list: Ware[];
  /**
   * The highest own number given so far. It only grows, so the number of a dissolved copy is not
   * given again.
   */
  lastNo: number;
  /** Can wares be copied? */
  isOpen: boolean;
  /** The levels of the unlocked skills of the cube. */
  skills: Record<number, number>;
}

const { ASLEEP, AWAKE, IN_USE } = WareState;
const PLACES = 6;
const COPIES_OPEN = 30401;

/** The first ware's own number. */
const FIRST = 101;
/**
 * States go to the wares by position, and those left out are asleep: begin(AWAKE, ASLEEP, IN_USE)
 * wakes 101, puts 103 to use and lets the others sleep.
 */
const begin = (...states: number[]): Wares => {
  const kinds = Object.keys(tables.SourceWareInfo).map(Number);
  const list = kinds.map((source_no, i) => ({ s_source_no: FIRST + i, source_no, ware_state: states[i] ?? ASLEEP }));
  return { list, lastNo: FIRST + kinds.length - 1, isOpen: false, skills: {} };
};

export const wares = slice('wares', () => begin(), {
  rich: () => ({ ...begin(AWAKE, ASLEEP, IN_USE, ASLEEP, IN_USE), isOpen: true, skills: { 1: 1 } }),
  gods: () => ({ ...begin(IN_USE, ASLEEP, IN_USE, ASLEEP, IN_USE), isOpen: true, skills: { 1: 3, 2: 3, 3: 3, 4: 3 } }),
});

/**
 * The number is the ware's own, not its kind, which a copy shares with its original. A refusal
 * does not return, so callers may use the result unchecked.
 */
const wareOf = ({ state }: Player, no: number): Ware => state.wares.list.find(({ s_source_no }) => s_source_no === no) ?? refuse(1460);
/**
 * Wants just the own number, so an entry of a hero's source_info serves as well as a ware. The
 * result is a new array, which lets callers move chips while they go through it.
 */
const chipsOf = ({ state }: Player, { s_source_no }: Pick<Ware, 's_source_no'>) =>
  state.bag.items.filter(({ WearSourceNo }) => WearSourceNo === s_source_no);
/**
 * A hero who carries several of the wares is found once. Whoever is found has a source_info, on
 * which the callers rely.
 */
const carriersOf = ({ state }: Player, ...wares: Ware[]) => {
  const nos = wares.map(({ s_source_no }) => s_source_no);
  return state.heroes.list.filter(({ source_info = [] }) => source_info.some(({ s_source_no }) => nos.includes(s_source_no)));
};
const countOf = ({ state }: Player, isMeant: (ware: Ware) => unknown) => state.wares.list.filter(isMeant).length;
const isAwake = ({ ware_state }: Ware) => ware_state !== ASLEEP;
const isInUse = ({ ware_state }: Ware) => ware_state === IN_USE;

/** A ware lifts those who carry it, with all its chips. */
export const carried = lifts((player, { source_info = [] }) => ({
  add: AttrUtil.combineAttrObjs(...source_info.flatMap((ware) => [
    tables.SourceWareInfo[ware.source_no]!.Attrs, ...chipsOf(player, ware).map(AttrUtil.getPieceAttrs),
  ])),
}));

/** Changes wares; tells who is stronger or weaker for it, and who carries something else. */
function changing(player: Player, change: () => void) {
  const { list } = player.state.heroes;
  // Holds the arrays themselves, and they are compared by identity below. A change must therefore
  // give the hero a new source_info; one edited in place would go untold.
  const before = list.map(({ source_info }) => source_info);
  lifting(player, change);
  list.forEach(({ Id, source_info }, i) => {
    if (source_info !== before[i]) player.push(1832, { hero_id: Id, source_info: source_info! });
  });
}

/**
 * Ware 0 means that the chip lies in none. State and client are changed together here.
 */
function put(player: Player, chip: Piece, ware: number) {
  chip.WearSourceNo = ware;
  player.push(44, { id: chip.Id, key: 'WearSourceNo', value: ware });
}

const layDown = (hero: Hero, { s_source_no: no }: Ware) => {
  hero.source_info = hero.source_info!.filter(({ s_source_no }) => s_source_no !== no);
};

/** Nobody carries a ware that isn't in use. */
function leaveUse(player: Player, ware: Ware, state: number) {
  for (const hero of carriersOf(player, ware)) layDown(hero, ware);
  ware.ware_state = state;
}

/**
 * Gives the place where a chip fits, or undefined. The kind must match and the rarity must reach
 * the least one of the place: with a least rarity of 3, a chip of 2 finds nothing. A place without
 * one takes any.
 */
function placeOf({ source_no }: Ware, { ItemNo }: Piece) {
  const { SubKind, Rare } = tables.ItemData[ItemNo]!;
  const places = Object.values(tables.SourceWarePos[tables.SourceWareInfo[source_no]!.ChipNo]!);
  return places.find((place) => place.SubKind === SubKind && Rare >= (place.Rare ?? 0));
}

/** Two wares change their chips, their heroes and whether they are in use. Twice, and all is as it was. */
function exchange(player: Player, one: Ware, other: Ware) {
  // Both lists must be read before a chip moves. Read after the first loop, the second would also
  // hold the chips that have just arrived, and send them back.
  const [ones, others] = [chipsOf(player, one), chipsOf(player, other)];
  // Rewrites a hero's entry from one ware to the other and keeps its place; null means that the
  // entry is about another ware.
  const taken = (ware: Ware, by: Ware) => (worn: sent.hero.WornSource) =>
    worn.s_source_no === ware.s_source_no ? { ...worn, s_source_no: by.s_source_no, source_no: by.source_no } : null;
  const [toOther, toOne] = [taken(one, other), taken(other, one)];
  for (const hero of carriersOf(player, one, other)) {
    // Both look at the old entry, so none is changed there and back.
    hero.source_info = hero.source_info!.map((worn) => toOther(worn) ?? toOne(worn) ?? worn);
  }
  for (const chip of ones) chip.WearSourceNo = other.s_source_no;
  for (const chip of others) chip.WearSourceNo = one.s_source_no;
  [one.ware_state, other.ware_state] = [other.ware_state, one.ware_state];
}

/** The two that are to change, if they can. */
function pair(player: Player, no: number, old: number): [Ware, Ware] {
  const [ware, other] = [wareOf(player, no), wareOf(player, old)];
  // The first may be awake or in use, the other must be in use, and they must be two.
  if (ware === other || !isAwake(ware) || !isInUse(other)) refuse(1475);
  const fits = (to: Ware) => (chip: Piece) => placeOf(to, chip);
  if (!chipsOf(player, ware).every(fits(other)) || !chipsOf(player, other).every(fits(ware))) refuse(1468);
  const kinds = (hero: Hero) => hero.source_info!.map(({ source_no }) => source_no);
  // The exchange is made on trial, as it is simplest to look for doubles in its result. It pushes
  // nothing, so the client doesn't notice.
  exchange(player, ware, other);
  // A hero may carry one ware of a kind. If he has kinds 1 and 3, and his 1 is exchanged for a
  // copy of 3, he would have 3 twice: one kind in two entries.
  const isDouble = carriersOf(player, ware, other).some((hero) => new Set(kinds(hero)).size < hero.source_info!.length);
  // Must come before the refusal, which would otherwise leave the wares exchanged.
  exchange(player, ware, other);
  return isDouble ? refuse(1467) : [ware, other];
}

/** Can copies open, and are they still closed? */
function areDue({ state: { wares } }: Player): boolean {
  const { CopyRare } = tables.SourceWareBase;
  return !wares.isOpen && wares.list.some((ware) => isAwake(ware) && tables.SourceWareInfo[ware.source_no]!.Rare >= CopyRare);
}

/**
 * What it returns serves both as the push 2595 and as the answer to 2592.
 */
function openCopies(player: Player) {
  player.state.wares.isOpen = true;
  setRedTip(player, COPIES_OPEN, true);
  return { is_open: 1 };
}

export default handlers({
  1820: ({ state }) => ({ ware_info: state.wares.list }),

  1821: (player, { s_source_no, old: no }) => {
    const ware = wareOf(player, s_source_no), old = no ? wareOf(player, no) : undefined;
    if (isAwake(ware)) refuse(1476);
    if (old && !isAwake(old)) refuse(1460);
    if (chipsOf(player, ware).length < PLACES) refuse(1461);
    // The old ware falls asleep and makes room: with five awake and a limit of 5, waking a sixth
    // is refused, but in exchange for one it counts 4 and passes.
    if (countOf(player, isAwake) - (old ? 1 : 0) >= numberOf(player, 'MaxSourceCnt')) refuse(1462);
    changing(player, () => {
      if (old) leaveUse(player, old, ASLEEP);
      ware.ware_state = AWAKE;
    });
    // Asked after the change, since the ware that has just woken may be the one that is rare
    // enough.
    if (areDue(player)) player.push(2595, openCopies(player));
    return { ware, old };
  },

  1822: (player, { s_source_no, state, old: no }) => {
    const ware = wareOf(player, s_source_no), old = no ? wareOf(player, no) : undefined;
    if (!isAwake(ware) || (old && (old === ware || !isInUse(old)))) refuse(1460);
    const isUsed = state === IN_USE;
    // One more is allowed if an old ware leaves, or if this ware is already counted among those in
    // use. With four places all taken, a newcomer meets 4 >= 4 and is refused; with an old one it
    // is 4 >= 5.
    const room = Object.keys(tables.SourceWareOpen).length + (old || isInUse(ware) ? 1 : 0);
    if (isUsed && countOf(player, isInUse) >= room) refuse(1463);
    changing(player, () => {
      if (old) leaveUse(player, old, AWAKE);
      // Any state but IN_USE makes the ware awake, and its heroes lay it down.
      if (isUsed) ware.ware_state = IN_USE;
      else leaveUse(player, ware, AWAKE);
    });
    return { ware, old };
  },

  /** What lay in their places comes out. */
  1823: (player, { s_source_no, item_ids = [] }) => {
    const ware = wareOf(player, s_source_no);
    // An id sent twice counts once, so it isn't taken for two chips of a kind below.
    const chips = [...new Set(item_ids)].map((id) => pieceById(player, id, ItemKind.CHIP));
    const kindOf = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.SubKind;
    // Each chip must be free and fit, and no two may be of one kind, or the later would push out
    // the earlier.
    if (!chips.every((chip) => !chip.WearSourceNo && placeOf(ware, chip)) || new Set(chips.map(kindOf)).size < chips.length) refuse(1464);
    changing(player, () => {
      for (const chip of chips) {
        for (const old of chipsOf(player, ware)) if (kindOf(old) === kindOf(chip)) put(player, old, 0);
        put(player, chip, s_source_no);
      }
    });
    return { s_source_no, item_ids };
  },

  1824: (player, { s_source_no, item_id }) => {
    const chip = pieceById(player, item_id, ItemKind.CHIP);
    if (chip.WearSourceNo !== s_source_no) refuse(1464);
    if (isAwake(wareOf(player, s_source_no))) refuse(1465);
    put(player, chip, 0);
    return { s_source_no, item_id };
  },

  /** Whoever stood in that place lays it down. */
  1825: (player, { s_source_no, hero_id, pos_no }) => {
    const ware = wareOf(player, s_source_no), hero = heroById(player, hero_id);
    if (!isInUse(ware)) refuse(1475);
    // Written as a negation so that a missing number is refused too: every comparison with
    // undefined is false.
    if (!(pos_no >= 1 && pos_no <= PLACES)) refuse(1466);
    const { source_no } = ware, worn = hero.source_info ?? [], { skills } = player.state.wares;
    ready();
    const most = takeonCnt(numberOf(player, 'SourceCubeGrade'), Object.keys(skills).map(Number));
    // A hero who has this ware already is refused as well, even if he only wants it in another
    // place.
    if (worn.length >= most || worn.some((other) => other.source_no === source_no)) refuse(1467);
    changing(player, () => {
      // One ware can be with several heroes, each in a place of his own. If hero 3 has it in place
      // 1 and hero 4 in place 2, hero 5 taking place 1 leaves hero 4 as he is.
      const isHere = ({ source_info }: Hero) => source_info!.some((other) => other.s_source_no === s_source_no && other.pos_no === pos_no);
      for (const other of carriersOf(player, ware).filter(isHere)) layDown(other, ware);
      hero.source_info = [...worn, { s_source_no, source_no, pos_no }];
    });
    return { s_source_no, hero_id, pos_no };
  },

  1826: (player, { s_source_no, hero_id, pos_no }) => {
    const ware = wareOf(player, s_source_no), hero = heroById(player, hero_id);
    if (!carriersOf(player, ware).includes(hero)) refuse(1460);
    changing(player, () => layDown(hero, ware));
    return { s_source_no, hero_id, pos_no };
  },

  1989: (player, { s_source_no, old }) => {
    const two = pair(player, s_source_no, old);
    // Found once for both sums: an exchange turns entries into each other, so the same heroes are
    // meant before and after.
    const carriers = carriersOf(player, ...two);
    const power = () => carriers.reduce((sum, hero) => sum + strengthOf(player, hero).score, 0);
    const before = power();
    exchange(player, ...two);
    const after = power();
    // This request only foretells the power, so the exchange is undone.
    exchange(player, ...two);
    return { s_source_no, old, before, after };
  },

  1990: (player, { s_source_no, old }) => {
    const two = pair(player, s_source_no, old);
    changing(player, () => exchange(player, ...two));
    // The chips have their new numbers already; putting each where it is tells the client, which
    // exchange does not.
    for (const chip of two.flatMap((ware) => chipsOf(player, ware))) put(player, chip, chip.WearSourceNo!);
    return { s_source_no, old };
  },

  2591: ({ state }) => ({ is_open: state.wares.isOpen ? 1 : 0 }),
  2592: (player) => (areDue(player) ? openCopies(player) : refuse(1469)),

  /** A copy is asleep: it wants chips of its own. */
  2593: (player, { s_source_no }) => {
    // The rest is a new object without the kind. It is good for reading, but changes to it would
    // not reach the list.
    const { wares } = player.state, { source_no, ...ware } = wareOf(player, s_source_no);
    const { MaxCopyCnt, CopyItemNo: no } = tables.SourceWareBase, { IsCopy, CopyItemCnt: count = 0 } = tables.SourceWareInfo[source_no]!;
    if (!wares.isOpen) refuse(1469);
    // Only an original in use, of a kind that allows it, can be copied.
    if (ware.is_copy || !IsCopy || ware.ware_state !== IN_USE) refuse(1475);
    if (countOf(player, ({ is_copy }) => is_copy) >= MaxCopyCnt) refuse(1470);
    spend(player, [{ tagtype: 'item', no, count }]);
    const copy = { s_source_no: ++wares.lastNo, source_no, ware_state: ASLEEP, is_copy: 1 };
    wares.list.push(copy);
    return { ware: copy };
  },

  /** What it has cost comes back, its chips too. */
  2594: (player, { s_source_no }) => {
    const { wares } = player.state, ware = wareOf(player, s_source_no);
    if (!ware.is_copy) refuse(1460);
    changing(player, () => {
      // Heroes and chips let go before the ware leaves the list, or they would point to a number
      // that no ware has.
      leaveUse(player, ware, ASLEEP);
      for (const chip of chipsOf(player, ware)) put(player, chip, 0);
      wares.list.splice(wares.list.indexOf(ware), 1);
    });
    const { CopyItemNo: no } = tables.SourceWareBase, { CopyItemCnt: count = 0 } = tables.SourceWareInfo[ware.source_no]!;
    showRewards(player, [{ tagtype: 'item', no, count }]);
    return { s_source_no };
  },
});
