/*
 * Places the parts of one opponent's row, 114 high and as wide as its list: the head on the left,
 * the name above two lines of numbers, the challenge button on the right, and an ally badge that
 * starts hidden.
 */
import type { Parts } from '../../engine';
import { onPaper, rowBack } from '../../ui/kit/look';

export const ArenaEnemyItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 114 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 14, midY: 0 },
  lblName: { is: 'Label', ...onPaper.strong, left: 116, top: 14, maxWidth: 220 },
  imgAlly: { is: 'Badge', left: 8, top: 4, text: '盟友', colour: 'green', visible: false },
  lblIntegral: { is: 'Label', ...onPaper.note, left: 116, top: 46 },
  lblScore: { is: 'Label', ...onPaper.note, left: 116, top: 74 },
  btnFight: { is: 'GoldButton', right: 16, midY: 0, width: 190, height: 70 },
} satisfies Parts;
