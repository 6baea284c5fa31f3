/*
 * Lays out the war map: the score of both guilds at the top, ten strongholds in the middle, and
 * below them the tabs, the count of challenges and the ways to other windows. The strongholds are
 * placed by fort from a row and a place within it, and GuildRelicMapView finds them by the names
 * fort1 to fort10.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture } from '../../ui/kit/look';

/** Rows of three and of two. */
const COLUMNS = [[0, 236, 472], [118, 354]] as const;
const ROW = 196;

/**
 * Even rows take the three columns and odd rows the two between them, shifted by half a step of
 * 236. fort(2, 2) gives x 472 and y 392, fort(3, 1) gives x 354 and y 588. An odd row has no place
 * 2.
 */
const fort = (row: number, place: number) => ({ is: 'RelicPoint', x: COLUMNS[row % 2]![place]!, y: ROW * row }) as const;

/**
 * Both photos share height and scale; `at` adds the edge, and being spread last it would win over
 * either.
 */
const side = (at: object) =>
  ({
    photo: { is: 'GuildPhotoItem', top: 14, scale: 0.92, ...at },
  }) as const;

/**
 * The numbers of the forts run row by row, 3 + 2 + 3 + 2, and the view matches them by position
 * with the strongholds of the answer. Reordering them would move strongholds on the map.
 */
export const GuildRelicMapSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 1440, height: 1680, source: 'guild_hall_sky_jpg' },
  comTopView: { is: 'TopStrip', title: '掠夺战' },
  grpScore: {
    is: 'Ink', left: 14, right: 14, top: 96, height: 138, parts: {
      photoOwn: { ...side({ left: 20 }).photo },
      labOwn: { is: 'Label', ...onInk.strong, size: 22, left: 124, top: 22 },
      photoFoe: { ...side({ right: 20 }).photo },
      labFoe: { is: 'Label', ...onInk.strong, size: 22, right: 124, top: 22 },
      grpStars: {
        is: 'Group', midX: 0, top: 50, row: { gap: 12, alignY: 'middle' }, parts: {
          imgOwn: { is: 'Picture', width: 44, height: 44, source: 'kit/star-on' },
          labStars: { is: 'Label', ...onInk.title, size: 40 },
          imgFoe: { is: 'Picture', width: 44, height: 44, source: 'kit/star-on' },
        },
      },
      labTime: { is: 'Label', ...onInk.note, size: 20, midX: 0, bottom: 14 },
    },
  },
  grpArea: {
    is: 'Group', left: 0, right: 0, top: 240, bottom: 220, parts: {
      grpForts: {
        is: 'Group', midX: 0, midY: 0, width: 668, height: ROW * 4, parts: {
          fort1: fort(0, 0), fort2: fort(0, 1), fort3: fort(0, 2), fort4: fort(1, 0), fort5: fort(1, 1),
          fort6: fort(2, 0), fort7: fort(2, 1), fort8: fort(2, 2), fort9: fort(3, 0), fort10: fort(3, 1),
        },
      },
      empty: { is: 'EmptyNote', visible: false },
    },
  },
  tabs: { is: 'InkTabs', midX: 0, width: 420, bottom: 142 },
  labCount: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 92 },
  grpWays: {
    is: 'Group', right: 16, bottom: 14, row: { gap: 14 }, parts: {
      btnRecord: { is: 'IconButton', icon: 'icon/funcicons/battle.png', label: '战报' },
      btnSeason: { is: 'IconButton', icon: 'icon/funcicons/ranking.png', label: '赛季' },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
