/*
 * Shows the ranking of damage beside the fight, as two columns of text and a line for the player's
 * own place. It reads the model when refresh is called and does not listen for changes itself.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { full, onInk } from '../../ui/kit/look';
import { GodComeModel } from './GodComeModel';

/**
 * Shared by both columns, so that a name and its damage stay on the same height.
 */
const line = { size: 20, lineGap: 4 };

const skin = {
  self: { is: 'Self', width: 320, height: 172 },
  imgBack: { is: 'Ink', ...full },
  labTitle: { is: 'Label', ...onInk.strong, size: 22, x: 16, y: 10, text: '伤害排行' },
  labNames: { is: 'Label', ...onInk.body, ...line, x: 16, y: 42 },
  labHurts: { is: 'Label', ...onInk.strong, ...line, right: 16, y: 42, alignX: 'end' },
  labOwn: { is: 'Label', ...onInk.good, size: 20, x: 16, bottom: 12 },
} satisfies Parts;

/** Who has hurt the god most, and the player's place. */
export class GodComeRankCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  refresh(): void {
    const { best = [], rank = 0 } = GodComeModel.ins().mainViewInfo ?? {}, { labNames, labHurts, labOwn } = this.ui;
    // Numbered by place in the list, which is taken as already sorted.
    labNames.text = best.map(({ name }, i) => `${i + 1}. ${name}`).join('\n');
    labHurts.text = best.map(({ hurt }) => CommonUtils.transNum(hurt)).join('\n');
    // A rank of 0 means that he has no place, and words stand there instead of a number.
    labOwn.text = StringUtils.format(Lang.GODCOME_MY_RANK, rank || Lang.NOT_LISTED);
  }
}
