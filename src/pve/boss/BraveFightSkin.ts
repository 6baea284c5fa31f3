/*
 * Lays out a boss window as plain data: a backdrop with the figure in the middle, name and
 * countdown above, and a panel below with tabs, labels, prizes and the fight button. `satisfies
 * Parts` checks the entries and keeps their literal types, so code typed by this skin knows each
 * part by name.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture } from '../../ui/kit/look';

/**
 * Neither grpFigure nor its children take touches, though the figure is drawn 1.8 times as large.
 */
export const BraveFightSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/brave_ruins.jpg' },
  grpFigure: { is: 'Group', midX: 0, midY: 10, scale: 1.8, touchable: false, childrenTouchable: false },
  labBoss: { is: 'Label', ...onPicture.title, midX: 0, top: 108 },
  countdown: { is: 'Countdown', midX: 0, top: 160, colour: 0xfff9ec, edge: 4 },
  btnRank: { is: 'IconButton', width: 84, height: 112, right: 18, top: 104, icon: 'icon/funcicons/rank.png', label: '排行' },
  grpDown: {
    is: 'Ink', left: 24, right: 24, bottom: 118, height: 316, touchable: true, parts: {
      tabs: { is: 'InkTabs', left: 16, right: 16, top: 16 },
      labBest: { is: 'Label', ...onInk.body, x: 24, y: 92 },
      labRank: { is: 'Label', ...onInk.body, right: 24, y: 92 },
      listPrize: { is: 'List', rowClass: 'BasePropItem', x: 24, y: 140, scale: 0.8, row: { gap: 14 } },
      labLeft: { is: 'Label', ...onInk.body, right: 24, y: 166 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 14, label: '挑 战' },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
