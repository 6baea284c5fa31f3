/*
 * Lays out the result window of the dreamland boss: a veil, a container with title, score lines,
 * rewards and button, and the heading above. The three score lines are put together from shared
 * constants, so a change to one of these reaches each line that uses it. The window finds the
 * parts by their names here and fills in texts and visibility.
 */
import type { Parts } from '../../../engine';
import { onPicture } from '../../../ui/kit/look';

const line = { is: 'Group', row: { gap: 14, alignY: 'middle' } } as const;
const name = { is: 'Label', ...onPicture.body } as const;
const value = { is: 'Label', ...onPicture.heading } as const;
/**
 * Hidden at first, like the record badge, until the window finds a rise in score or rank.
 */
const rise = { is: 'Label', ...onPicture.good, visible: false } as const;
const record = { is: 'Badge', colour: 'gold', text: '新纪录', visible: false } as const;

/**
 * The states match what the window's look returns; only the label of btnOk depends on them.
 */
export const ThemeActBossResultSkin = {
  backRect: { is: 'Veil' },
  twContainer: { is: 'Group', midX: 0, midY: 60, width: 720, height: 620, parts: {
    ground: { is: 'Picture', left: 0, right: 0, top: -120, bottom: 0, source: 'kit/band', touchable: false },
    typeLabel: { is: 'Label', ...onPicture.heading, size: 26, midX: 0, top: 24 },
    gpScores: { is: 'Group', midX: 0, top: 78, column: { gap: 12, alignX: 'middle' }, parts: {
      gpHurt: { ...line, parts: { labHurt: { ...name, text: '本次伤害' }, lblHurt: value } },
      gpBest: { ...line, parts: { labBest: { ...name, text: '最高积分' }, lblBest: value, lblBestUp: rise, imgBest: record } },
      gpRank: { ...line, parts: { labRank: { ...name, text: '当前排名' }, lblRank: value, lblRankUp: rise, imgRank: record } },
    } },
    imgFirst: { is: 'Badge', midX: 0, top: 236, colour: 'green', text: '首通奖励' },
    scroller: { is: 'ListBox', midX: 0, top: 282, parts: { listAward: { is: 'List' } } },
    lblEmpty: { is: 'Label', ...onPicture.body, midX: 0, top: 340, visible: false },
    btnOk: { is: 'GoldButton', midX: 0, bottom: 52, in: { win1: { label: '确 定' }, win2: { label: '返回玩法' } } },
  } },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -360 },
} satisfies Parts<'win1' | 'win2'>;
