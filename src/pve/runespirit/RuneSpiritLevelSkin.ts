/*
 * Declares the layout of the chapter screen as plain data, without behaviour. The keys are the
 * names by which RuneSpiritLevelView reaches the parts through its ui, so a renamed key must
 * change there as well. Parts that depend on a reply begin hidden and are shown by the view.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture, small } from '../../ui/kit/look';

/**
 * One description serves all seven pillars, each hidden until a pass is given to it.
 */
const pillar = { is: 'RuneSpiritLevelItem', visible: false } as const;

/**
 * The pillars are listed from level6 down to level0, so the earlier passes come later in the child
 * order. The ring takes no touches; a battle starts from the button in the foot. The bar begins at
 * x 42, half the width of a reward box of 84, which puts its start at the centre of the first box,
 * and the rewards scroll sideways only.
 */
export const RuneSpiritLevelSkin = {
  grpAll: {
    is: 'Group', ...full, touchable: true, parts: {
      imgBg: { is: 'Picture', midX: 0, midY: 0, source: 'rune_spirit_void_jpg' },
      imgHead: { is: 'Picture', midX: 0, top: 18, width: 420, height: 84, source: 'kit/head' },
      imgTitle: { is: 'Picture', midX: 0, top: 30, height: 60 },
      btnClose: { is: 'CloseButton', right: 18, top: 26 },
      labDiff: { is: 'Label', ...onPicture.strong, midX: 0, top: 112 },
      grpRing: {
        is: 'Group', midX: 0, midY: -140, width: 720, height: 1000, touchable: false, childrenTouchable: false, parts: {
          level6: pillar, level5: pillar, level4: pillar, level3: pillar, level2: pillar, level1: pillar, level0: pillar,
        },
      },
      labDone: { is: 'Label', ...onPicture.heading, midX: 0, midY: -60, text: '本章圣柱已全部解封', visible: false },
      grpRule: {
        is: 'Ink', left: 24, right: 24, top: 148, height: 74, touchable: true, parts: {
          labRule: { is: 'Label', ...onInk.body, left: 20, right: 150, midY: 0 },
          btnRefresh: { is: 'InkButton', width: 120, height: 54, right: 10, midY: 0, label: '刷 新' },
        },
      },
      grpRewards: {
        is: 'Ink', left: 24, right: 24, bottom: 150, height: 146, touchable: true, parts: {
          labRewards: { is: 'Label', ...onInk.note, left: 20, top: 8, text: '每日通关奖励' },
          scroll: {
            is: 'Scroller', left: 20, right: 20, top: 30, bottom: 4, scrollsY: false, parts: {
              grpItems: {
                is: 'Group', height: 112, parts: {
                  bar: { is: 'Bar', x: 42, y: 34, height: 22, colour: 'gold', showText: false },
                },
              },
            },
          },
        },
      },
      grpFoot: {
        is: 'BottomStrip', parts: {
          btnRewards: { is: 'BlueButton', ...small, left: 24, midY: 0, label: '奖 励' },
          btnFight: { is: 'GoldButton', midX: 0, midY: 0, label: '挑 战', visible: false },
          cbxSkip: { is: 'InkCheck', right: 24, midY: 0, label: '跳过战斗', visible: false },
        },
      },
    },
  },
} satisfies Parts;
