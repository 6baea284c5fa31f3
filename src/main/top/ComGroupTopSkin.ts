/*
 * Lays out the bar that ComGroupTop fills: head, name, level, power, experience, VIP badge and two
 * amounts of money. The part names are the link between the two, since the class takes its parts
 * from `ui` by these names. The level starts at the same left as the name and is moved behind it
 * when the class commits. The plate above the bar runs from -140 to 1, so it overlaps the bar by
 * one and leaves no gap.
 */
import type { Parts } from '../../engine';
import { colours, full, onInk, onPicture } from '../../ui/kit/look';

/**
 * One object serves as the ground of both amounts, so a change here alters cash and diamonds
 * alike.
 */
const money = { is: 'Picture', left: 0, right: 0, midY: 0, height: 42, source: 'kit/money' } as const;
/**
 * Has no source of its own: each group spreads it and adds its picture. It has to stay touchable,
 * as a tap on it shows a tip and not a window.
 */
const icon = { is: 'Picture', left: -4, midY: 0, width: 46, height: 46, touchable: true } as const;
/**
 * The icon ends at -4 + 46 = 42, so the text begins 6 further on. With the 80 that an amount may
 * take it reaches 128 of the group's 172.
 */
const amount = { is: 'Label', ...onInk.strong, colour: colours.ink.strong, left: 48, midY: -1 } as const;
/**
 * Sits 2 beyond the right edge of its group.
 */
const more = { is: 'PlusButton', right: -2, midY: 0 } as const;

export const ComGroupTopSkin = {
  grpBar: {
    is: 'Group', left: 0, right: 0, top: 0, height: 118, parts: {
      // Behind a notch.
      imgAbove: { is: 'Plate', left: 0, right: 0, top: -140, height: 141, colour: 0x2e3565, touchable: false },
      imgBar: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/bar-top' },
      groupAvatar: {
        is: 'Group', left: 12, top: 8, width: 100, height: 100, touchable: true, tapSound: 129, parts: {
          comHead: { is: 'BaseHeadCom', left: 11, right: 11, top: 11, bottom: 11 },
          comFrame: { is: 'Picture', ...full, touchable: false },
          imgRed: { is: 'RedDot', right: -2, top: -2 },
        },
      },
      lblName: { is: 'Label', ...onInk.heading, size: 25, left: 124, top: 10 },
      lblLevel: { is: 'Label', ...onInk.strong, size: 23, left: 124, top: 12 },
      fightGroup: {
        is: 'Group', left: 118, top: 48, height: 42, touchable: true, row: { gap: 4, alignY: 'middle' }, parts: {
          imgFight: { is: 'Picture', width: 40, height: 40, source: 'icon/funcicons/power.png' },
          lblFightNum: { is: 'Label', ...onPicture.strong, size: 28, colour: colours.ink.gold },
        },
      },
      expBar: { is: 'Bar', left: 122, top: 102, width: 212, height: 11, colour: 'green', showText: false },
      groupVip: {
        is: 'Group', right: 14, top: 70, width: 92, height: 36, touchable: true, parts: {
          imgVip: { is: 'Picture', ...full, source: 'kit/badge-gold' },
          grpVip: {
            is: 'Group', midX: 0, midY: -1, row: { gap: 4, alignY: 'middle' }, parts: {
              lblVip: { is: 'Label', size: 20, bold: true, colour: 0x5a2c0c, text: '贵族' },
              lblVipLv: { is: 'Label', size: 22, bold: true, colour: 0x8a1f24 },
            },
          },
        },
      },
      grpMoney: {
        is: 'Group', right: 12, top: 12, height: 46, row: { gap: 10 }, parts: {
          grpCash: {
            is: 'Group', width: 172, height: 46, touchable: true, parts: {
              imgCash: money, currencyIcon: { ...icon, source: 'icon/currency/currency_100001.png' },
              lblGold: amount, btnDotMore: more,
            },
          },
          grpDiamond: {
            is: 'Group', width: 172, height: 46, touchable: true, parts: {
              imgDiamond: money, diamondIcon: { ...icon, source: 'icon/currency/currency_100002.png' },
              lblDiamond: amount, btnAddDiamond: more,
            },
          },
        },
      },
    },
  },
} satisfies Parts;
