/*
 * Stores what the player has set for sound, battles and the main screen, and gathers it with facts
 * from other slices into one answer. The handlers change the settings in place and answer with
 * what now holds or with a part of it.
 */
import { guildOf } from '../guild/guilds';
import { OWN_SERVER, serverOf } from '../login/servers';
import { rankOf } from '../pvp/arena/ladder';
import { handlers } from '../rules';
import { slice } from '../slice';
import type { Player } from '../Player';

declare module '../slice' {
  interface State {
    settings: Settings;
  }
}

export interface Settings {
  volume: number;
  soundEffects: number;
  goddess: number;
  roleLanguage: number;
  /** Of battles: 1 or 2 times as fast. */
  Speed: number;
  /** 1 by hand, 2 by itself. */
  Way: number;
  heroImageInfo: { type: number; image: number }[];
  /** What the main screen leaves out of the battles. */
  effects: { isCloseAll: number; isCloseQueen: number; isCloseElf: number; heroNos: number[] };
}

export const settings = slice('settings', () => ({
  volume: 100, soundEffects: 100, goddess: 1, roleLanguage: 1, Speed: 1, Way: 2, heroImageInfo: [{ type: 2, image: 2 }],
  effects: { isCloseAll: 0, isCloseQueen: 0, isCloseElf: 0, heroNos: [] },
}));

/**
 * The answer is put together anew each time. The line-up is spread after the settings, so it would
 * win where both have a field of the same name.
 */
export function settingsOf(player: Player) {
  const { settings, renamed, lineup, arena } = player.state;
  return {
    ...settings,
    ...lineup,
    // His first name counts as well.
    changeNameNum: renamed.times + 1,
    changeSexNum: renamed.sexChanges,
    clubName: guildOf(player)?.name ?? '',
    serverName: serverOf(OWN_SERVER).name,
    arenaRank: rankOf(arena.points),
  };
}

export default handlers({
  569: (player) => settingsOf(player),

  570: ({ state: { settings } }, { volume, soundEffects, goddess, roleLanguage }) => {
    Object.assign(settings, { volume, soundEffects, goddess, roleLanguage });
    return { goddess };
  },

  // Without a field it only asks.
  211: ({ state: { settings } }, { Speed, Way }) => {
    // 0 counts as not given, so neither field can be set to it.
    if (Speed) settings.Speed = Speed;
    if (Way) settings.Way = Way;
    return settings;
  },

  2338: ({ state: { settings } }, { heroImageInfo }) => {
    // One image is kept for each type that is sent: with type 2 stored, a new type 2 replaces it
    // and a type 3 joins it. Without a list all the old ones stay.
    const others = settings.heroImageInfo.filter((old) => !heroImageInfo?.some((image) => image.type === old.type));
    settings.heroImageInfo = [...others, ...(heroImageInfo ?? [])];
    return { heroImageInfo: settings.heroImageInfo };
  },

  // Fields that are not sent keep their value; heroNos is replaced as a whole, not added to.
  2107: ({ state: { settings } }, change) => (settings.effects = { ...settings.effects, ...change }),
});
