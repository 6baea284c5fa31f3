/*
 * Lays out the guessing page: two info buttons on top, the two players with their side buttons
 * below them, then a panel and the chat. The state `gift` hides the guessing panel, moves the chat
 * down and turns the gift button into one that leads back to guessing. `gpOpening` and `closing`
 * both start hidden, so nothing is seen until code makes one of them visible.
 */
import type { Parts } from '../../../engine';
import { full, onPicture } from '../../../ui/kit/look';

/**
 * Where the panels begin: the players' group ends at 64 + 306 = 370, and 2 are left as a gap. The
 * chat starts at 372 + 214 = 586, or in the state `gift` at 372 + 320 = 692, which clears the gift
 * panel's height of 312 by 8.
 */
const PANEL = 372;
/**
 * Shared by the buttons in the columns at both edges, so that they line up.
 */
const way = { is: 'IconButton', width: 72, height: 92 } as const;
const info = { is: 'InkButton', top: 6, width: 338, height: 56 } as const;
/**
 * Keeps the guessing panel out of the state `gift`, where the gift panel takes the same place.
 */
const support = { in: { gift: { visible: false } } } as const;

export const PeakGuessSkin = {
  self: { is: 'Self', ...full },
  gpOpening: {
    is: 'Group', ...full, visible: false, parts: {
      gpTop: { ...info, left: 16, icon: 'icon/funcicons/champion.png' },
      gpHot: { ...info, right: 16, icon: 'icon/funcicons/firework.png' },
      gpDuel: {
        is: 'Group', left: 0, right: 0, top: 64, height: 306, parts: {
          left: { is: 'PeakGuessRole', left: 92, top: 0 },
          right: { is: 'PeakGuessRole', right: 92, top: 0, isRight: true },
          cantGuess: { is: 'Label', ...onPicture.heading, midX: 0, top: 120, text: '暂时没有可以竞猜的比赛' },
          btnWatch: { is: 'IconButton', midX: 0, top: 74, width: 72, height: 92, icon: 'icon/funcicons/play.png', label: '观看' },
          lblVs: { is: 'Label', ...onPicture.title, size: 44, letterGap: 0, midX: 0, top: 92, text: 'VS' },
          point: { is: 'PeakFightPoint', midX: 0, top: 4, scale: 0.8 },
          gpWays: {
            is: 'Group', left: 12, top: 6, column: { gap: 6 }, parts: {
              btnMyGuess: { ...way, icon: 'icon/funcicons/book.png', label: '记录' },
              btnCheck: { ...way, icon: 'icon/funcicons/eye.png', label: '录像' },
              btnPackage: { ...way, icon: 'peak_fudai1_png', label: '福袋' },
            },
          },
          gpOwn: {
            is: 'Group', right: 12, top: 6, column: { gap: 6 }, parts: {
              btnArray: { ...way, icon: 'icon/funcicons/lineup.png', label: '阵容' },
              imgSet: { ...way, icon: 'icon/funcicons/settings.png', label: '设置' },
              imgGift: { ...way, icon: 'icon/funcicons/gift.png', label: '送礼', in: { gift: { icon: 'icon/funcicons/dice.png', label: '竞猜' } } },
            },
          },
        },
      },
      guess: { is: 'CmnGuess', midX: 0, width: 688, top: PANEL, ...support },
      gpGift: { is: 'PeakGiftPanel', midX: 0, top: PANEL },
      chat: { is: 'CmnGuessChat', midX: 0, width: 688, top: PANEL + 214, bottom: 10, in: { gift: { top: PANEL + 320 } } },
      // Great gifts are larger than what lies around the players.
      gift: { is: 'PeakGiftEffView', midX: 0, top: -69 },
    },
  },
  closing: { is: 'PeakClosing', visible: false },
} satisfies Parts<'gift'>;
