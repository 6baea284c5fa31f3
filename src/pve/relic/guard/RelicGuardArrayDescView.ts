/*
 * Builds the caption over the line-up from the guardian and star last chosen in RelicModel.
 * `initView` reads `curRank` and `curStar` once, so both must be set before it runs; a later
 * change does not alter the words.
 */
import { type Parts, Widget } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { full, onInk } from '../../../ui/kit/look';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const skin = {
  self: { is: 'Self', width: 300, height: 50, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip', alpha: 0.86 },
  grpWords: {
    is: 'Group', midX: 0, midY: -1, row: { gap: 16, alignY: 'middle' }, parts: {
      labStar: { is: 'Label', ...onInk.strong }, labTitle: { is: 'Label', ...onInk.body },
    },
  },
} satisfies Parts;

/** Says over a line-up which guardian it is for, and at which star. */
export class RelicGuardArrayDescView extends Widget<typeof skin> {
  static override skin: object = skin;

  initView(): void {
    const { labStar, labTitle } = this.ui, { curRank, curStar } = RelicModel.ins();
    // The trial's star gets the word for a trial in place of a number.
    labStar.text = curStar === RelicHelp.getTrainStar() ? Lang.TRAIN : StringUtils.format(Lang.RELIC_GUARD_STAR, curStar);
    // A rank without a row in the table leaves the title blank.
    labTitle.text = Conf.JetGuardRank[curRank]?.Name ?? '';
  }
}
