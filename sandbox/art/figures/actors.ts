import type { HeroRow } from './HeroLook';

const he: HeroRow = { id: 'he 7', name: '青云少年剑', camp: 3, career: 2, rarity: 2, female: false };
const she: HeroRow = { id: 'she 7', name: '凌波仙子', camp: 1, career: 3, rarity: 2, female: true };

/** They keep the bag. */
const keeper: HeroRow = { id: 'keeper 4', name: '铁壁船长', camp: 4, career: 1, rarity: 2, female: false };
const helper: HeroRow = { id: 'keeper 9', name: '丹心药师', camp: 2, career: 4, rarity: 2, female: true };

/** The two whom a player can be, by the names of their skeletons, who also welcome him before the game; and others who stand in windows. */
export const ACTORS: Readonly<Record<string, HeroRow>> = { role1: he, role0: she, nvzhu: she, nvzhu01: she, nvzhu02: he, '7777lihui01': keeper, '7777lihui02': helper };
