import { type Colour, dim, hsl, lit, mix } from '../colours';
import { Dice } from '../Dice';
import { rowsOf } from '../rows';
import { callingOf } from './callings';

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
}

/** How a hero looks; all of it follows from the row. */
export interface HeroLook {
  female: boolean;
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
  hairStyle: number;
  fringe: number;
  dress: number;
  hat: number;
  beard: number;
  face: number;
  cape: boolean;
  shield: boolean;
  weapon: WeaponKind;
  /** 1 to 3. */
  rarity: number;
}

const POWERS = ['#ffd873', '#5cc8ff', '#ff7a3c', '#7dea9a', '#f0b048', '#ffe680', '#b487ff'];
const SKINS = ['#fbdcc0', '#f8d2b0', '#f3c39a', '#e2a878', '#c98a5e'];
const HAIRS = [
  '#33243a', '#2a2f4e', '#4a2c24', '#6b3b26', '#8f5a34', '#c98a3c', '#e9c16a',
  '#b8452f', '#d96a86', '#7a4fa8', '#3f7fc0', '#3c9d8f', '#dfe4ee', '#9fb2c8',
] as const;
const EYES = ['#5b3a24', '#2f6fb5', '#2f9a63', '#8a4fc4', '#c2462f', '#c98a1c'];
/** Hue, strength and lightness of the cloth, and how far off the second colour lies. */
const CLOTHS: readonly (readonly [number, number, number, number])[] = [
  [186, 0.45, 0.42, 40], [8, 0.55, 0.5, 45], [36, 0.78, 0.56, 210], [262, 0.4, 0.54, 50], [212, 0.6, 0.58, 45],
  [338, 0.55, 0.6, 45], [150, 0.38, 0.45, 45], [228, 0.42, 0.4, 40], [20, 0.4, 0.36, 40], [95, 0.36, 0.5, 40],
  [352, 0.6, 0.42, 45], [44, 0.35, 0.86, 210], [300, 0.28, 0.46, 50], [200, 0.25, 0.78, 210], [250, 0.22, 0.28, 45],
];
const ARMS: readonly (readonly WeaponKind[])[] = [
  WEAPONS,
  ['hammer', 'sword', 'spear', 'hammer'],
  ['sword', 'spear', 'sword', 'bow'],
  ['staff', 'fan', 'bow', 'staff'],
  ['fan', 'staff', 'fan', 'bow'],
];

export const nameOf = (row: HeroRow): string => row.name ?? rowsOf('HeroData')[row.id]?.Name ?? '';

export function heroLook(row: HeroRow): HeroLook {
  const { fashion = 0 } = row;
  const dice = (what: string) => new Dice(`hero ${row.id} ${what}`);
  const told = callingOf(nameOf(row));
  const { camp = dice('camp').upTo(7), career = 0, rarity = 1 + dice('rarity').upTo(3) } = row;
  const female = row.female ?? told.female ?? dice('sex').chance(0.5);
  const [hue, strength, light, off] = dice(`cloth ${fashion || ''}`).pick(CLOTHS);
  const cloth = (!fashion && told.cloth) || hsl(hue + dice('hue').between(-8, 8), strength, light);
  const accent = hsl((hue + off + dice('accent').pick([0, 130, 180])) % 360, 0.6, 0.5);
  const power = POWERS[camp] ?? POWERS[0]!;
  const look: HeroLook = {
    female,
    skin: dice('skin').pick(female ? SKINS.slice(0, 4) : SKINS),
    hair: dice('hair').pick(HAIRS),
    eyes: mix(dice('eyes').pick(EYES), power, 0.15),
    cloth,
    under: !told.cloth && light > 0.7 ? dim(cloth, 0.45) : lit(cloth, 0.78),
    accent: mix(accent, power, 0.25),
    power,
    metal: rarity >= 2 ? '#f0b840' : dice('metal').pick(['#c7d3e2', '#d9a05a']),
    hairStyle: dice('style').pick(female ? [0, 1, 2, 3, 4, 5, 7] : [0, 1, 2, 6, 6, 7]),
    fringe: dice('fringe').upTo(5),
    dress: career === 1 ? dice('dress').pick([1, 1, 5]) : dice('dress').pick(female ? [0, 2, 2, 4, 3] : [0, 3, 4, 1, 5]),
    hat: dice('hat').chance(0.15 + rarity * 0.2) ? 1 + dice('hat kind').upTo(9) : 0,
    beard: !female && dice('beard').chance(0.3) ? 1 + dice('beard kind').upTo(3) : 0,
    face: dice('face').upTo(5),
    cape: dice('cape').chance(rarity * 0.2),
    shield: career === 1 && dice('shield').chance(0.5),
    weapon: dice('weapon').pick(ARMS[career] ?? WEAPONS),
    rarity,
  };
  Object.assign(look, told, { female, cloth });
  if (fashion) Object.assign(look, { dress: dice(`dress ${fashion}`).pick([0, 2, 4]), hat: 1 + dice(`hat ${fashion}`).upTo(9), cape: true });
  if (row.weapon) look.weapon = row.weapon;
  return look;
}
