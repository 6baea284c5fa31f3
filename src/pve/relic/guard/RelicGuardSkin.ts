/*
 * Describes the window with the grid of guardians and the tile used in it. RelicGuardView and
 * RelicGuardItem take their `ui` types from here.
 */
import type { Parts } from '../../../engine';
import { full, onInk, onPicture } from '../../../ui/kit/look';

/**
 * Three tiles of 220 with two gaps of 14 need a width of 688, so a wider tile or gap has to be
 * weighed against the list's margins.
 */
export const GuardViewSkin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/relic_tower2.jpg' },
  scroll: {
    is: 'ListBox', left: 16, right: 16, top: 104, bottom: 126, parts: {
      list: { is: 'List', rowClass: 'RelicGuardItem', grid: { columns: 3, gap: 14, gapY: 14, pad: { top: 4, bottom: 12 } } },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      labRank: { is: 'Label', ...onInk.heading, midX: -40, midY: 0 },
      btnTargets: { is: 'BlueButton', right: 24, midY: 0, width: 200, label: '目标奖励' },
    },
  },
  comTopView: { is: 'TopStrip', title: '遗迹守护者', moneys: [30, 2] },
} satisfies Parts;

/**
 * The children take no touches, so a tap anywhere lands on the tile, where RelicGuardItem listens.
 * The state `own` swaps the background.
 */
export const GuardItemSkin = {
  self: { is: 'Self', width: 220, height: 304, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink', in: { own: { source: 'kit/tab-ink-on' } } },
  imgShadow: { is: 'Picture', midX: 0, top: 184, width: 130, height: 28, source: 'kit/shadow' },
  figure: { is: 'HeroFigure', x: 110, y: 202, scale: 0.84 },
  labRank: { is: 'Label', ...onPicture.heading, left: 14, top: 10 },
  imgTitle: { is: 'Picture', midX: 0, midY: 82, scale: 0.86 },
  labName: { is: 'Label', ...onInk.body, midX: 0, bottom: 12 },
} satisfies Parts<'own'>;
