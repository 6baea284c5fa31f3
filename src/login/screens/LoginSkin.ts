/*
 * Lays out the login screen as data: a background, a column of icon buttons at the right, and at
 * the bottom a column with the server line, the start button, the check box with its links and the
 * small print. Several parts, among them imgBg, labServer, labLinks and labVersion, have no
 * picture or text here and stay empty until they are given one.
 */
import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * Shared by the labels of the small print and the version. The size stands behind the spread so
 * that 18 wins over whatever the note style brings, and `as const` keeps 'middle' a literal type
 * instead of a plain string.
 */
const small = { ...onPicture.note, size: 18, alignX: 'middle', lineGap: 4, edge: 2 } as const;

/**
 * imgGlow is larger than its group, 470 by 220 against 330 by 96, so it reaches 70 beyond each
 * side and 62 above and below. Being untouchable, it takes no taps there that are meant for its
 * neighbours. imgCheck is a label in spite of its name.
 */
export const LoginSkin = {
  imgBg: { is: 'Picture', midX: 0, midY: 0, scale: 1.08 },
  imgShade: { is: 'Picture', left: 0, right: 0, bottom: -80, height: 340, source: 'login/shade.png', touchable: false },
  grpDB: { is: 'Group', midX: 0, midY: 0, width: 720, height: 1440, touchable: false },
  imgAge: { is: 'Picture', left: 16, top: 400, source: 'login/age.png' },
  grpSide: {
    is: 'Group', right: 14, top: 400, column: { gap: 8 }, parts: {
      btnNotice: { is: 'IconButton', icon: 'icon/funcicons/notice.png', label: '公告' },
      btnCut: { is: 'IconButton', icon: 'icon/funcicons/friend.png', label: '换账号' },
      btnRepair: { is: 'IconButton', icon: 'icon/funcicons/forge.png', label: '修复' },
      btnService: { is: 'IconButton', icon: 'icon/funcicons/chat.png', label: '客服' },
    },
  },
  grpMain: {
    is: 'Group', midX: 0, bottom: 24, width: 688, column: { gap: 18, alignX: 'middle' }, parts: {
      grpServer: {
        is: 'Ink', width: 430, height: 68, tapSound: SoundId.TAP, parts: {
          imgState: { is: 'Picture', left: 16, midY: 0 },
          labServer: { is: 'Label', ...onInk.strong, colour: 0xfff9ec, left: 58, midY: 0 },
          imgCheck: { is: 'Label', ...onInk.note, colour: 0xfdc44a, right: 20, midY: 0, text: '点击换区' },
        },
      },
      grpStart: {
        is: 'Group', width: 330, height: 96, parts: {
          imgGlow: { is: 'Picture', source: 'login/glow.png', midX: 0, midY: 0, width: 470, height: 220, touchable: false },
          btnLogin: { is: 'GoldButton', ...full, label: '进入游戏', tapSound: 115 },
        },
      },
      grpLinks: {
        is: 'Group', row: { gap: 8, alignY: 'middle' }, parts: {
          chkRead: { is: 'Check', width: 46 },
          labLinks: { is: 'Label', ...onPicture.note },
        },
      },
      grpFoot: {
        is: 'Group', column: { gap: 6, alignX: 'middle' }, parts: {
          labPub: { is: 'Label', ...small, colour: 0xd9d3f0, maxWidth: 680 },
          labHealth: {
            is: 'Label', ...small, colour: 0xd9d3f0,
            text: '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
          },
        },
      },
    },
  },
  labVersion: { is: 'Label', ...small, alpha: 0.8, right: 12, top: 10 },
} satisfies Parts;
