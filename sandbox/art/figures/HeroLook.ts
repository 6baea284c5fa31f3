import { type Colour, dim, hsl, lit, mix } from '../colours';
import { Dice } from '../Dice';
import { rowsOf } from '../rows';
import type { BackName } from './backs';
import type { BuildName, StanceName } from './builds';
import { callingOf } from './callings';
import type { DressName } from './dress';
import type { HairName } from './hair';
import type { HatName } from './hats';
import type { OwnArm } from './ownArms';

export const WEAPONS = ['sword', 'spear', 'bow', 'staff', 'fan', 'hammer'] as const;
export type WeaponKind = (typeof WEAPONS)[number];

/** What a hero's row says that can be seen. */
export interface HeroRow {
  id: number | string;
  /** Its words say more than the dice; the one in the table unless given. */
  name?: string;
  /** Which of its dresses it wears; 0 is its own. */
  fashion?: number;
  /** Water, fire, wind, earth, light, dark from 1 on. */
  camp?: number;
  /** Tank, warrior, mage, supporter from 1 on. */
  career?: number;
  /** 1 rare, 2 epic, 3 legendary. */
  rarity?: number;
  female?: boolean;
  weapon?: WeaponKind;
  /** What is settled about it, whatever its name says. */
  look?: Partial<HeroLook>;
}

/** How a hero looks; all of it follows from the row. */
export interface HeroLook {
  female: boolean;
  build: BuildName;
  stance: StanceName;
  skin: Colour;
  hair: Colour;
  eyes: Colour;
  cloth: Colour;
  /** What shows at the collar, the lining and the hem. */
  under: Colour;
  /** Belt, ribbons, jewels. */
  accent: Colour;
  /** The light of its power. */
  power: Colour;
  metal: Colour;
  hairStyle: HairName;
  fringe: number;
  dress: DressName;
  hat?: HatName | undefined;
  beard: 'none' | 'thin' | 'full' | 'chin' | 'long';
  face: number;
  cape: boolean;
  shield: boolean;
  /** How it fights. */
  weapon: WeaponKind;
  /** What it holds, where that is not the plain weapon. */
  own?: OwnArm | undefined;
  /** A second one in the other hand. */
  twin: boolean;
  /** What rises behind it. */
  back?: BackName | undefined;
  /** 1 to 3. */
  rarity: number;
}

/** By camp: the light of its power, what hair takes from it (the last, pale ones are rare), what cloth does, and what goes with it. */
const CAMPS: readonly { power: Colour; hairs: readonly Colour[]; cloths: readonly Colour[]; accents: readonly Colour[] }[] = [
  { power: '#ffd873', hairs: ['#33243a', '#4a2c24', '#6b3b26', '#8f5a34'], cloths: ['#8a6a9a', '#c98a4a', '#5a8a8a'], accents: ['#c8343a', '#3a5a9a', '#e0a030'] },
  { power: '#5cc8ff', hairs: ['#24304e', '#2f4a7a', '#2a2a44', '#3f7fb0', '#bcd4ea'], cloths: ['#3f7fc8', '#2f9ab0', '#5a6fc0', '#dfeaf6', '#37508f'], accents: ['#f0bc4a', '#e8748a', '#37479a'] },
  { power: '#ff7a3c', hairs: ['#3a1c20', '#7a2a22', '#c2482c', '#5a2a22', '#e08a3c'], cloths: ['#cf4634', '#e07a34', '#9a2f3c', '#e8b04a', '#5a2a34'], accents: ['#f2b83c', '#6a2440', '#34508a'] },
  { power: '#7dea9a', hairs: ['#24342e', '#2f5a4a', '#3a2e28', '#5a8a5a', '#c2d8b4'], cloths: ['#3f9a74', '#7ab04a', '#2f7f7a', '#eef0dc', '#4a6a4a'], accents: ['#e6b23c', '#2f5f80', '#e2765a'] },
  { power: '#f0b048', hairs: ['#33241c', '#5a3a24', '#8f5a34', '#a47a4a', '#4a3a34'], cloths: ['#b07a3c', '#8a5a3a', '#c99a4a', '#6f7a52', '#7a6a5a'], accents: ['#c8453a', '#2f6a6c', '#e8bc58'] },
  { power: '#ffe680', hairs: ['#5a3c24', '#3a2a2e', '#a86f34', '#e2b458', '#f2ecd8'], cloths: ['#f2ead4', '#e8b84a', '#d88a5a', '#f4d8c0', '#7a8ac8'], accents: ['#c8444c', '#4a5cb4', '#3f8f86'] },
  { power: '#b487ff', hairs: ['#241c34', '#3a2a5a', '#30203a', '#6a4a9a', '#c8b8e4'], cloths: ['#4a3a78', '#3a3048', '#8a4a8a', '#5a4ac0', '#6a2f54'], accents: ['#d8486c', '#3fa8a0', '#e2ac3c'] },
];
const SKINS = ['#fde0c6', '#fad6b6', '#f3c39a', '#dfa67a', '#c98a5e'];
const EYES = ['#5b3a24', '#2f6fb5', '#2f9a63', '#8a4fc4', '#c2462f', '#c98a1c'];
const ARMS: readonly (readonly WeaponKind[])[] = [
  WEAPONS,
  ['hammer', 'sword', 'spear', 'hammer'],
  ['sword', 'spear', 'sword', 'bow'],
  ['staff', 'fan', 'bow', 'staff'],
  ['fan', 'staff', 'fan', 'bow'],
];
const MEN: readonly (readonly BuildName[])[] = [['plain'], ['broad', 'broad', 'giant'], ['plain', 'plain', 'broad'], ['plain', 'slender'], ['slender', 'plain']];
/** What rises behind a legend whose name says nothing of it. */
const AURAS: readonly (readonly BackName[])[] = [
  ['rays', 'ribbon'], ['waves', 'dragon', 'ribbon'], ['flames', 'phoenix', 'flags'], ['blades', 'wings', 'ribbon'], ['crystals', 'flags', 'drums'], ['rays', 'wings', 'lotus'], ['demon', 'moon', 'tails'],
];
/** For men and for women. */
const HATS: readonly (readonly HatName[])[] = [['band', 'helmet', 'scholar', 'snail', 'ringOfGold'], ['flowers', 'band', 'flowers', 'ringOfGold']];
const FINE_HATS: readonly (readonly HatName[])[] = [['crown', 'ringOfGold', 'snail', 'helmet'], ['phoenixCrown', 'flowers', 'crown']];

/** Under these no hair stands up. */
const COVERING: readonly HatName[] = ['helmet', 'visor', 'patch', 'straw', 'fur', 'hood', 'captain', 'miner', 'cook', 'veil', 'horse'];

export const nameOf = (row: HeroRow): string => row.name ?? rowsOf('HeroData')[row.id]?.Name ?? '';

export function heroLook(row: HeroRow): HeroLook {
  const { fashion = 0 } = row;
  const dice = (what: string) => new Dice(`hero ${row.id} ${what}`);
  const told = callingOf(nameOf(row));
  const { camp = dice('camp').upTo(7), career = 0, rarity = 1 + dice('rarity').upTo(3) } = row;
  const female = row.female ?? told.female ?? dice('sex').chance(0.5);
  const { power, hairs, cloths, accents } = CAMPS[camp] ?? CAMPS[0]!;
  const cloth = (!fashion && told.cloth) || (fashion ? hsl(dice(`cloth ${fashion}`).between(0, 360), 0.5, 0.55) : dice('cloth').pick(cloths));
  const isPale = parseInt(cloth.slice(1, 3), 16) + parseInt(cloth.slice(3, 5), 16) + parseInt(cloth.slice(5, 7), 16) > 600;
  const look: HeroLook = {
    female,
    build: female ? 'slender' : dice('build').pick(MEN[career] ?? MEN[0]!),
    stance: career === 2 ? 'ready' : rarity > 2 && career > 2 ? 'floating' : 'steady',
    skin: dice('skin').pick(female ? SKINS.slice(0, 3) : SKINS),
    hair: dice('hair').pick(rarity > 1 ? hairs : hairs.slice(0, 3)),
    eyes: mix(dice('eyes').pick(EYES), power, 0.25),
    cloth,
    under: isPale ? mix(dim(cloth, 0.35), power, 0.3) : lit(cloth, 0.78),
    accent: dice('accent').pick(accents),
    power,
    metal: rarity >= 2 ? '#f0b840' : dice('metal').pick(['#c7d3e2', '#d9a05a']),
    hairStyle: dice('style').pick(female ? ['bun', 'ponytail', 'long', 'twoTails', 'braid', 'bob', 'long'] : ['bun', 'ponytail', 'long', 'spiky', 'spiky', 'bob']),
    fringe: dice('fringe').upTo(5),
    dress: career === 1 ? dice('dress').pick(['armour', 'armour', 'furs']) : dice('dress').pick(female ? ['robe', 'gown', 'gown', 'coat', 'jacket'] : ['robe', 'jacket', 'coat', 'armour', 'furs']),
    hat: dice('hat').chance(0.1 + rarity * 0.2) ? dice('hat kind').pick((rarity > 2 ? FINE_HATS : HATS)[Number(female)]!) : undefined,
    beard: !female && dice('beard').chance(0.25) ? dice('beard kind').pick(['thin', 'full', 'chin']) : 'none',
    face: dice('face').upTo(5),
    cape: dice('cape').chance(rarity * 0.2),
    shield: career === 1 && dice('shield').chance(0.5),
    weapon: dice('weapon').pick(ARMS[career] ?? WEAPONS),
    twin: false,
    back: rarity > 2 ? dice('back').pick(AURAS[camp] ?? AURAS[0]!) : undefined,
    rarity,
  };
  Object.assign(look, told, { female, cloth }, row.look);
  if (fashion) Object.assign(look, { dress: dice(`dress ${fashion}`).pick(['robe', 'gown', 'coat']), hat: dice(`hat ${fashion}`).pick(FINE_HATS[Number(female)]!), cape: true });
  if (look.hat && COVERING.includes(look.hat) && /spiky|bun|twoBuns/.test(look.hairStyle)) look.hairStyle = female ? 'long' : 'bob';
  if (row.weapon) Object.assign(look, { weapon: row.weapon, own: undefined });
  return look;
}
