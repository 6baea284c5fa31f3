/*
 * Lays out the window in which a buff is chosen: a veil, the offers with their texts and button,
 * the line for the countdown below them, and an empty layer on top.
 */
import type { Parts } from '../../engine';
import { darkVeil, full, onPicture } from '../../ui/kit/look';

/**
 * twContainer stands beside grpContent and not in it, because the content is hidden while the
 * balls still fly in that layer.
 */
export const BuffSkin = {
  backRect: darkVeil,
  grpContent: {
    is: 'Group', ...full, parts: {
      imgGround: { is: 'Picture', left: 0, right: 0, midY: 0, height: 560, source: 'kit/band', touchable: false },
      imgTitle: { is: 'Picture', midX: 0, midY: -310, touchable: false },
      labPoint: { is: 'Label', ...onPicture.heading, midX: 0, midY: -248 },
      listBuff: { is: 'List', midX: 0, midY: 0, row: { gap: 16 } },
      txtDesc: { is: 'Label', ...onPicture.note, midX: 0, midY: 240 },
      btnConfirm: { is: 'GoldButton', midX: 0, midY: 330, label: '确 定' },
    },
  },
  comClose: {
    is: 'Group', midX: 0, midY: 400, touchable: false, parts: { labClose: { is: 'Label', ...onPicture.note, midX: 0, midY: 0 } },
  },
  twContainer: { is: 'Group', ...full, touchable: false },
} satisfies Parts;
