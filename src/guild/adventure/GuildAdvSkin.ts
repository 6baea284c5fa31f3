/*
 * Describes the layout of the adventure's main screen as plain data: the sky, an empty group for
 * the map, panels for points and coins, two floating labels and the strips at top and foot. Labels
 * without a text here have to be filled by code, and labGain starts with alpha 0, unseen until
 * something raises it.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * Checking with satisfies keeps the exact names and kinds of the parts, which a type annotation
 * would widen to Parts.
 */
export const GuildAdvSkin = {
  imgSky: { is: 'Scenery', midY: 0, source: 'guild_adv_sky_jpg' },
  grpMap: { is: 'Group', ...full, clip: 'box' },
  grpState: {
    is: 'Ink', left: 16, top: 100, width: 300, height: 96, parts: {
      imgStep: { is: 'Picture', left: 14, top: 14, width: 36, height: 36, source: 'guild_adv_step_png' },
      labStep: { is: 'Label', ...onInk.note, left: 58, top: 18, text: '行动力' },
      labPoints: { is: 'Label', ...onInk.heading, right: 18, top: 14 },
      labNext: { is: 'Label', ...onInk.note, size: 20, left: 18, bottom: 12 },
    },
  },
  grpOut: {
    is: 'Ink', right: 16, top: 100, width: 330, height: 96, parts: {
      labOut: { is: 'Label', ...onInk.note, left: 18, top: 16 },
      labPile: { is: 'Label', ...onInk.strong, left: 18, bottom: 14 },
      btnTake: { is: 'GreenButton', right: 12, midY: 0, width: 108, height: 64, label: '领取' },
    },
  },
  labGain: { is: 'Label', ...onPicture.good, size: 28, right: 60, top: 206, touchable: false, alpha: 0 },
  labEnd: { is: 'Label', ...onPicture.note, midX: 0, bottom: 150, touchable: false },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      btnHere: { is: 'BlueButton', midX: -30, midY: 0, width: 200, label: '回到队伍' },
      btnShop: { is: 'GoldButton', right: 20, midY: 0, width: 200, label: '探险商店' },
    },
  },
  comTopView: { is: 'TopStrip', title: '帮派探险', moneys: [25, 2] },
} satisfies Parts;
