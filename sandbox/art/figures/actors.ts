import type { HeroRow } from './HeroLook';

const young = { build: 'plain', stance: 'steady', hairStyle: 'ponytail', hat: 'band', beard: 'none', back: undefined, own: undefined, accent: '#d8403a', skin: '#fde0c6', fringe: 2, face: 0 } as const;
const he: HeroRow = {
  id: 'he', camp: 3, career: 2, rarity: 2, female: false,
  look: { ...young, cloth: '#3f78b8', under: '#f4ecd8', hair: '#2c2a3c', eyes: '#3a6a9a', dress: 'jacket', weapon: 'sword', cape: true, face: 3 },
};
const she: HeroRow = {
  id: 'she', camp: 3, career: 2, rarity: 2, female: true,
  look: { ...young, build: 'slender', hairStyle: 'twoTails', hat: 'flowers', cloth: '#e2586a', under: '#fff2e0', hair: '#4a2a2a', eyes: '#8a4a2a', dress: 'gown', weapon: 'sword', cape: false, accent: '#3f8f9a' },
};

/** They keep the bag. */
const keeper: HeroRow = { id: 'keeper 4', name: '铁壁船长', camp: 4, career: 1, rarity: 2, female: false };
const helper: HeroRow = { id: 'keeper 9', name: '丹心药师', camp: 2, career: 4, rarity: 2, female: true };

/** They keep the shops. */
const trader: HeroRow = { id: 'trader 2', name: '财神', camp: 5, career: 4, rarity: 3, female: false };
const trainee: HeroRow = { id: 'trader 5', name: '百花仙子', camp: 3, career: 4, rarity: 2, female: true };

/** The two whom a player can be, by the names of their skeletons, who also welcome him before the game; and others who stand in windows. */
export const ACTORS: Readonly<Record<string, HeroRow>> = {
  role1: he, role0: she, nvzhu: she, nvzhu01: she, nvzhu02: he, '7777lihui01': keeper, '7777lihui02': helper,
  '8888lihui01': trader, '8888lihui02': trainee, '1001qb': he,
};

/** The same two by the numbers of the heads that a new player has. */
export const PLAYERS: Readonly<Record<string, HeroRow>> = { 1: he, 2: she };
