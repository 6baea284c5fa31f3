import type { Parts } from '../../engine';
import { MAP, wayOf } from './chapterMaps';

/** The skin of a chapter's map: its levels stand along the way that leads through it. */
function chapterSkin(mapId: number) {
  const levels = wayOf(mapId).map(([x, y], i) => [`level${i + 1}`, { is: 'BattleLevelItem', x: x - 48, y: y - 74 }] as const);
  return {
    self: { is: 'Self', ...MAP },
    imgBg: { is: 'Picture', ...MAP },
    grpLevel: { is: 'Group', ...MAP, parts: Object.fromEntries(levels) },
    grpTop: { is: 'Group', ...MAP, childrenTouchable: false },
  } satisfies Parts;
}

const made = new Map<string, ReturnType<typeof chapterSkin>>();

/** Skins by the names that the maps have: "battleChapter2". */
export function chapterSkinOf(name: string): ReturnType<typeof chapterSkin> {
  const skin = made.get(name) ?? chapterSkin(Number(name.replace(/\D/g, '')));
  made.set(name, skin);
  return skin;
}
