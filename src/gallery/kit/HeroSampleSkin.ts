/*
 * Lays out the hero window with fixed sample values: picture, name and power over the scene, and
 * below them a sheet of paper with tabs, level, attributes, costs and buttons. Nothing is computed
 * here: an amount such as '1.2万' is text already made, and `short` is set by hand. `HeroSample`
 * reaches `btnUp` by its key, so the key has to stay.
 */
import type { Parts } from '../../engine';
import { onInk, onPaper, onPicture } from '../../ui/kit/look';

/**
 * The hero's picture runs from 110 to 110 + 496 = 606, so it ends 6 below the top of the paper at
 * 600; moving one means moving the other. On a screen 720 wide the paper is 720 - 32 = 688 wide,
 * which leaves 688 - 60 = 628 for `attrs`.
 */
export const HeroSampleSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui_1/commonBg/hero_bg.jpg' },
  imgHero: { is: 'Picture', midX: 0, top: 110, width: 400, height: 496, source: 'icon/npc/1003.png' },
  comTopView: { is: 'TopStrip', title: '英雄' },
  labName: { is: 'Label', ...onPicture.heading, size: 32, x: 28, y: 112, text: '青衣剑客' },
  stars: { is: 'Stars', x: 24, y: 158, value: 4.5 },
  labKind: { is: 'Label', ...onPicture.note, size: 22, x: 28, y: 198, text: '传说 · 风系 · 战士' },
  power: {
    is: 'Ink', right: 20, top: 116, width: 128, height: 92, parts: {
      labPower: { is: 'Label', ...onInk.note, midX: 0, top: 12, text: '战力' },
      labPowerNum: { is: 'Label', ...onInk.strong, size: 28, midX: 0, bottom: 12, text: '32.6万' },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 600, height: 560, parts: {
      tabs: { is: 'Tabs', items: '升级|装备|命格|升阶' },
      level: {
        is: 'Group', midX: 0, top: 80, row: { gap: 14, alignY: 'middle' }, parts: {
          labLevel: { is: 'Label', ...onPaper.heading, text: 'Lv.60' },
          imgArrow: { is: 'Picture', source: 'kit/becomes' },
          labNext: { is: 'Label', ...onPaper.good, size: 28, text: 'Lv.61' },
        },
      },
      attrs: {
        is: 'Group', left: 30, right: 30, top: 130, grid: { columns: 2, gap: 18, gapY: 10 }, parts: {
          hp: { is: 'AttrRow', label: '生命', value: '48,210', gain: '+812' },
          atk: { is: 'AttrRow', label: '攻击', value: '6,930', gain: '+118' },
          def: { is: 'AttrRow', label: '防御', value: '2,145', gain: '+36' },
          speed: { is: 'AttrRow', label: '急速', value: 12 },
        },
      },
      costs: {
        is: 'Group', midX: 0, top: 272, row: { gap: 18 }, parts: {
          cost1: { is: 'ItemSlot', rank: 2, icon: 'icon/item/10001.png', amount: '1.2万' },
          cost2: { is: 'ItemSlot', rank: 3, icon: 'icon/item/10003.png', amount: 350 },
          cost3: { is: 'ItemSlot', rank: 4, icon: 'icon/item/10005.png', amount: '3/5', short: true },
        },
      },
      btnFive: { is: 'BlueButton', midX: -128, bottom: 86, label: '升5级' },
      btnUp: { is: 'GoldButton', midX: 128, bottom: 86, label: '升 级' },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 40, text: '长按按钮连续升级' },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
