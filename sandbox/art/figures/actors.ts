import type { HeroRow } from './HeroLook';

const he: HeroRow = { id: 'he 7', name: '青云少年剑', camp: 3, career: 2, rarity: 2, female: false };
const she: HeroRow = { id: 'she 7', name: '凌波仙子', camp: 1, career: 3, rarity: 2, female: true };

/** The two whom a player can be, by the names of their skeletons; they also welcome him before the game. */
export const ACTORS: Readonly<Record<string, HeroRow>> = { role1: he, role0: she, nvzhu: she, nvzhu01: she, nvzhu02: he };
