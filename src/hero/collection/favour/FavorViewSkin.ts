/*
 * Lays out a screen with two sheets of paper: the upper one for the total favour and its bonuses,
 * the lower one for a scrolling list of heroes, four to a row. The upper paper has a fixed height
 * and the lower one starts where below() puts it, so whoever changes the one height has to move
 * the other paper too.
 */
import type { Parts } from '../../../engine';
import { onPaper } from '../../../ui/kit/look';

/**
 * Both papers hang on this: at the full height the heroes begin at 96 + 330 + 12 = 438, at the
 * lower one at 96 + 240 + 12 = 348.
 */
const TOP = 96;
/** How high the bonuses are, and how high when no next ones are left. */
export const [BONUS, LAST_BONUS] = [330, 240];
/** Where the heroes begin below them. */
export const below = (bonus: number) => TOP + bonus + 12;

/**
 * Shared by listNow and listAct, which add just their place. Without as const, is would widen to
 * string and no longer name a kind of part.
 */
const attrs = { is: 'List', rowClass: 'FavorAttrItem', reuse: false, grid: { columns: 2, gap: 10, gapY: 8 } } as const;

export const FavorViewSkin = {
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 720, height: 1560, source: 'bg_haogan_beijing_jpg' },
  paperBonus: {
    is: 'Paper', left: 12, right: 12, top: TOP, height: BONUS, parts: {
      comHeart: { is: 'FavorHeartCom', left: 24, top: 62 },
      labHeart: { is: 'Label', ...onPaper.strong, left: 24, top: 194, width: 132, alignX: 'middle', in: { cn: { text: '总好感' }, en: { text: 'Favor' } } },
      labNow: { is: 'Label', ...onPaper.heading, left: 184, top: 22, text: '当前加成' },
      labNone: { is: 'Label', ...onPaper.note, left: 184, top: 80, width: 480, text: '给英雄送出礼物，总好感提升后，全体英雄都会变强' },
      listNow: { ...attrs, left: 184, top: 66 },
      imgAct: { is: 'Picture', left: 176, right: 20, top: 196, height: 44, source: 'kit/row-own' },
      labAct: { is: 'Label', ...onPaper.strong, left: 196, top: 204 },
      listAct: { ...attrs, left: 184, top: 250 },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, top: below(BONUS), bottom: 148, parts: {
      scroll: {
        is: 'ListBox', left: 14, right: 14, top: 16, bottom: 14, foot: 'kit/slot', parts: {
          list: { is: 'List', rowClass: 'FavorHeroItem', grid: { columns: 4, gap: 12, gapY: 12, pad: { left: 16, top: 8, bottom: 10 } } },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip' },
  bottomStrip: { is: 'BottomStrip', parts: { backBtn: { is: 'BackButton', left: 14, midY: 2 } } },
} satisfies Parts<'cn' | 'en'>;
