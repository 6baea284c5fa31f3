import type { sent } from '../../build/types/messages';
import type { ItemData } from '../../build/types/tables';
import { DRESS_KINDS, MAGIC_ELF_EQUIP_TYPE } from '../../src/bag/bagConstants';
import { MYZLHelp } from '../../src/hero/circle/MYZLHelp';
import { AttrUtil } from '../../src/records/AttrUtil';
import { ItemKind, ItemSubKind } from '../../src/records/itemKinds';
import { scoreOf } from '../battle/Lineup';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { inCircle } from '../hero/inCircle';
import { wearSouls } from '../magic/soulsWorn';
import type { Player } from '../Player';
import { wearFires } from '../pve/relic/wornFires';
import { refuse } from '../Refusal';
import { wearDestiny } from '../magic/wornDestiny';
import { slice } from '../slice';
import { tellSteps } from './steps';

declare module '../slice' {
  interface State {
    bag: Bag;
  }
}

export interface Bag {
  items: sent.item.ItemInfo[];
  lastId: number;
}

const GRIDS = 500;
/** So many are told at once. */
const PART = 50;

/** A new stack. What is used in steps begins before the first one, a soul piece at its first level. */
export function stackOf(Id: number, ItemNo: number, Amount: number): sent.item.ItemInfo {
  const steps = tables.MultipleItemInfo[ItemNo]?.UseCnt, isSoul = tables.ItemData[ItemNo]?.Kind === ItemKind.SOUL;
  const level = isSoul && { Streng: 1 };
  return { Id, ItemNo, Amount, ...level, ...(steps && { mul_item_info: { can_item_info: steps.map(() => ({ get_state: 2 })) } }) };
}

/** Exclusive items, skins, the plates of soul disks and magic wares, but for their fragments, lie in no bag; two holy weapons wait to be woken. */
const isElsewhere = ({ Kind, SubKind }: ItemData, no: number) =>
  Kind === ItemKind.FASHION || (Kind === ItemKind.MAGIC && !SubKind) ||
  [ItemSubKind.EXCLUSIVE, ItemSubKind.SOUL_PLATE].includes(SubKind as 113) || [32003, 32004].includes(no);
const PIECES: readonly number[] = [ItemKind.POTENTIAL, ItemKind.SOUL_JADE, ItemKind.HOLY_DRESS, ItemKind.CHIP, ItemKind.SOUL];
const isPiece = ({ Kind, SubKind }: ItemData) => [...DRESS_KINDS, ...MAGIC_ELF_EQUIP_TYPE].includes(SubKind) || PIECES.includes(Kind);
/** What raises all that heroes wear. */
const isForGear = (no: number) => no >= 10111 && no <= 10120;
/** One for each place. */
const BEST_BONES = 6;
/** What the second hero wears already. */
const WORN = [30021, 30022, 30023, 30024];
/** What source wares hold already: the first of six chips. */
const SET: Record<number, number> = { 101: 130001, 103: 130011, 105: 130021 };

/** Everything there is, and three of each piece that heroes wear. */
function everything(): Bag {
  const all = Object.keys(tables.ItemData).map(Number).filter((no) => !isElsewhere(tables.ItemData[no]!, no));
  const pieces = all.filter((no) => isPiece(tables.ItemData[no]!));
  const amountOf = (no: number) => Math.min(tables.ItemData[no]!.OverLap, isForGear(no) ? 99_999 : 999);
  const items = [...all, ...pieces, ...pieces].map((no, i) => stackOf(i + 1, no, amountOf(no)));
  for (const no of WORN) items.find(({ ItemNo }) => ItemNo === no)!.WearId = '2';
  for (const [ware, first] of Object.entries(SET)) {
    for (let no = first; no < first + 6; no++) items.find(({ ItemNo }) => ItemNo === no)!.WearSourceNo = Number(ware);
  }
  return { items, lastId: items.length };
}

/** The same, with the best bones in all circles and two soul disks in use. */
function atTheEnd(): Bag {
  const made = everything();
  for (const item of made.items) {
    const { Kind, Rare, RelaKey } = tables.ItemData[item.ItemNo]!;
    if (Kind === ItemKind.STONE && Rare >= BEST_BONES) Object.assign(item, inCircle(RelaKey!.Limit![0]!), { Star: 5 });
  }
  wearSouls(made.items);
  return made;
}

/** Two gifts, and the fragments of a first hero. */
const first = (): Bag => {
  const items = [{ Id: 1, ItemNo: 10031, Amount: 2 }, { Id: 2, ItemNo: 21011, Amount: 30 }];
  return { items, lastId: items.length };
};

/** For star ranks: cards, fragments of three heroes, equipment to forge, gifts, and what it all costs. For spirits: what calls the first ones. */
function forStars(): Bag {
  const pieces = [30001, 30002, 30003, 30004, 30011, 30012, 30013, 30014, 30021, 30022];
  const stacks = {
    10071: 6, 10076: 4, 10077: 3, 10078: 2, 21002: 50, 21010: 50, 21012: 50,
    10031: 2, 10032: 2, 10033: 2, 10034: 2, 10035: 2, 100005: 2000,
    110011: 3, 110012: 1, 110021: 100, 110025: 30,
    10051: 60, 10052: 12, 10054: 3, 200401: 8,
    10036: 5, 10037: 5, 10038: 2, 10091: 1, 10092: 1, 10093: 1, 10095: 1, 10096: 1, 10097: 1, 10098: 1,
  };
  const all = [...Object.entries(stacks), ...[pieces, pieces, pieces, pieces].flat().map((no) => [no, 1] as const)];
  return { items: all.map(([no, Amount], i) => stackOf(i + 1, Number(no), Amount)), lastId: all.length };
}

export const bag = slice('bag', first, {
  star: forStars,
  rich: everything,
  gods: () => wearFires(wearDestiny(atTheEnd())),
});

/** A stack as the client hears of it: of a spirit what follows from its item, of a piece that heroes wear what it is worth. */
export function toldStack(item: sent.item.ItemInfo): sent.item.ItemInfo {
  const { Kind, SubKind, Rare, Star, NoFormulaAttrNo } = tables.ItemData[item.ItemNo]!;
  if (Kind === ItemKind.SPIRIT) return { ...item, Rare, Star, Appreisal: tables.ElfTreesInfo[item.ItemNo]!.SkillAppre };
  const isDestiny = Kind === ItemKind.DESTINY;
  if (!NoFormulaAttrNo && Kind !== ItemKind.STONE && !isDestiny) return item;
  ready();
  const score = scoreOf(Kind === ItemKind.STONE ? (MYZLHelp.getBaseAttrObj(item.ItemNo, item.Star) ?? {}) : AttrUtil.getPieceAttrs(item));
  const worth = { Score: score, Appreisal: score, AppreisalWithoutAwake: score };
  return { ...(SubKind === ItemSubKind.HOLY && { Rare }), ...(isDestiny && { DestinyInfo: { DestinyStar: 0 } }), ...worth, ...item };
}

/** What the client must know of the bag when it comes in. */
export function tellBag(player: Player): void {
  const pages = new Set(Object.values(tables.ItemData).map((item) => item.PageType));
  for (const frameno of pages) player.push(975, { frameno, max_grid: GRIDS });
  const { bag } = player.state;
  // The tables may have lost an item since the last login.
  const items = (bag.items = bag.items.filter(({ ItemNo }) => tables.ItemData[ItemNo]));
  for (let i = 0; i < items.length; i += PART) player.push(13, { iinfo: items.slice(i, i + PART).map(toldStack) });
  player.push(1678, { type: 1 });
}

const owing = new WeakSet<Player>();

/** What the player gets meanwhile is owed to him: it comes even into a full bag. */
export function owed<T>(player: Player, work: () => T): T {
  if (owing.has(player)) return work();
  owing.add(player);
  try {
    return work();
  } finally {
    owing.delete(player);
  }
}

/** Puts items into the bag, onto the stacks that are there at first. */
export function give(player: Player, no: number, amount: number): void {
  const { bag } = player.state;
  const { OverLap, PageType, Kind } = tables.ItemData[no] ?? refuse(213);
  if (Kind === ItemKind.FASHION) return player.world.rules.gifts.skin!(player, no, amount);
  let left = amount;
  for (const item of bag.items) {
    if (item.ItemNo !== no || item.Amount >= OverLap || !isFree(item)) continue;
    const more = Math.min(left, OverLap - item.Amount);
    if (more) setAmount(player, item, item.Amount + more);
    left -= more;
  }
  const isRoomNeeded = left > 0 && !owing.has(player);
  for (; left > 0; left -= OverLap) {
    const item = stackOf(++bag.lastId, no, Math.min(left, OverLap));
    bag.items.push(item);
    player.push(27, { iinfo: toldStack(item) });
  }
  if (tables.MultipleItemInfo[no]) tellSteps(player);
  if (isRoomNeeded && bag.items.filter((item) => tables.ItemData[item.ItemNo]?.PageType === PageType).length > GRIDS) refuse(212);
}

/** Does nobody wear it, and is it set in nowhere? Spirits of line-ups can be spent, but not those on the tree. */
export const isFree = ({ WearId, IsWarElf, WearSourceNo, ArmyStarsPos }: sent.item.ItemInfo): boolean =>
  !WearId && IsWarElf !== 2 && !WearSourceNo && !ArmyStarsPos;

/** How many the player has that nobody wears. */
export const amountOf = ({ state }: Player, no: number): number =>
  state.bag.items.reduce((sum, item) => sum + (item.ItemNo === no && isFree(item) ? item.Amount : 0), 0);

/** Takes items out of the bag, or refuses. */
export function take(player: Player, no: number, amount: number): void {
  const { bag } = player.state;
  let left = amount;
  for (const item of bag.items.filter((one) => one.ItemNo === no && isFree(one))) {
    const less = Math.min(left, item.Amount);
    if (less) setAmount(player, item, item.Amount - less);
    left -= less;
  }
  if (left) refuse(211);
}

/** Takes so many of just this stack, or refuses. */
export function takeFrom(player: Player, item: sent.item.ItemInfo, amount: number): void {
  if (!(amount > 0 && amount <= item.Amount)) refuse(211);
  setAmount(player, item, item.Amount - amount);
}

function setAmount(player: Player, item: sent.item.ItemInfo, value: number) {
  const { bag } = player.state;
  item.Amount = value;
  if (value) {
    player.push(44, { id: item.Id, key: 'Amount', value });
    return;
  }
  bag.items.splice(bag.items.indexOf(item), 1);
  player.push(17, { id: item.Id });
}

/** The stack has become something else. */
export function retell(player: Player, item: sent.item.ItemInfo): void {
  player.push(17, { id: item.Id });
  player.push(27, { iinfo: toldStack(item) });
}

/** A hero lays down all that he wears. */
export function takeOff(player: Player, heroId: number): void {
  for (const item of player.state.bag.items) {
    if (item.WearId !== `${heroId}`) continue;
    item.WearId = '';
    player.push(45, { id: item.Id, key: 'WearId', value: '' });
  }
}
