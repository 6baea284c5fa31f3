/*
 * Draws the player's own first perfect pass of a level: its name, the rating, the time and,
 * through the base class, the reward. A row without a pass shows notes in place of the rating and
 * the time, and its rating line sits lower.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { full, onPaper } from '../../ui/kit/look';
import { FateTempleHelper } from './FateTempleHelper';
import { FateTempReachListBaseItem, PassType, rewardParts, Taken } from './FateTempReachListBaseItem';

/**
 * Values of y for the rating line. With a pass the picture, 44 high, reaches from 75 to 119 and
 * stays clear of the time at 124; without one there is no time to leave room for.
 */
const RATING = { passed: 75, notYet: 95 };

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labDesc: { is: 'Label', ...onPaper.strong, size: 22, left: 20, top: 18 },
  labTime: { is: 'Label', ...onPaper.note, size: 20, left: 20, top: 124 },
  grpRating: {
    is: 'Group', left: 20, row: { gap: 10, alignY: 'middle' }, parts: {
      labRating: { is: 'Label', ...onPaper.body, size: 22 }, imgRating: { is: 'Picture', height: 44 },
    },
  },
  ...rewardParts,
} satisfies Parts;

/** The player's own first perfect pass of a level. */
export class FateTempReachListItem2 extends FateTempReachListBaseItem<typeof skin> {
  static override skin: object = skin;
  /**
   * Lets a tap take the reward only on rows of the player's own passes.
   */
  protected override readonly taking = PassType.OWN;

  protected override dataChanged(): void {
    super.dataChanged();
    const { labDesc, labTime, grpRating, labRating, imgRating } = this.ui, { level, pass } = this.data, player = pass?.player;
    const { getLevelColor, getLevelName, getRatingByTime } = FateTempleHelper;
    // Either state of the reward, waiting or taken, means the level is done. A missing pass, or
    // one whose taked is neither value, gets the note that it is not complete.
    const isDone = pass?.taked === Taken.NOT || pass?.taked === Taken.YES, note = isDone ? '' : Lang.FATETEMPLE_NO_COMPLETE;
    const words = StringUtils.format(Lang.FATETEMPLE_PASS_DESC2, getLevelColor(level), getLevelName(level), note);
    labDesc.runs = TextFlow(words);
    labTime.text = player ? DateUtils.getFormatByTimeStamp(player.time, Stamp.DATE_AND_TIME) : '';
    // img_sstz_level_{1..5}_png
    imgRating.source = player ? `img_sstz_level_${getRatingByTime(player.elapse)}_png` : null;
    // This depends on the player and not on isDone: a pass that carries no player still reads as
    // unranked.
    labRating.text = Lang.FATETEMPLE_BATTLE_STATS + (player ? '' : Lang.FATETEMPLE_NORANK);
    grpRating.y = player ? RATING.passed : RATING.notYet;
  }
}
