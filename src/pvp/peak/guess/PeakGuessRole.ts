/*
 * Draws one side of a match: the hero, name, score, cups and, once the match is decided, a flag
 * for won or lost. `show` fills all of it from the player, or shows the sign for an empty place if
 * there is none. Popularity is written by `showPopularity` alone, so it can change without drawing
 * the player again.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts, Picture } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { RoleHelper } from '../../../role/RoleHelper';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPicture } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';

const WIDTH = 230;
const NAME = 24;
const cup = { is: 'Picture', width: 36, height: 36, source: 'peak16_png' } as const;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 306 },
  gpPlayer: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
      figure: { is: 'HeroFigure', x: WIDTH / 2, y: 192 },
      flag: { is: 'Badge', midX: 0, top: 0, width: 72, height: 34 },
      lblName: { is: 'Label', ...onPicture.strong, midX: 0, top: 200 },
      gpWorth: {
        is: 'Group', midX: 0, top: 232, row: { gap: 14 }, parts: {
          lblScore: { is: 'Label', ...onPicture.note, size: 20, colour: onPicture.title.colour },
          lblFlower: { is: 'Label', ...onPicture.note, size: 20 },
        },
      },
      gpCups: { is: 'Group', midX: 0, top: 264, row: { gap: 10 }, parts: { cup1: cup, cup2: cup, cup3: cup } },
    },
  },
  lblEmpty: { is: 'Label', ...onPicture.heading, midX: 0, top: 110, text: '轮空' },
} satisfies Parts;

/** One of the two on whom viewers guess. */
export class PeakGuessRole extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** The right one faces the other. */
  set isRight(on: boolean) {
    this.ui.figure.mirrored = on;
  }

  /** The marks of what he has won in this bout. */
  get cups(): Picture[] {
    const { cup1, cup2, cup3 } = this.ui;
    return [cup1, cup2, cup3];
  }

  /** `hasWon` is open while the match is. */
  show(player: cpfleaguechampion.MatchPlayer | undefined, cups: number, hasWon?: boolean): void {
    const { gpPlayer, lblEmpty, figure, flag, lblName, lblScore } = this.ui;
    gpPlayer.visible = !!player;
    lblEmpty.visible = !player;
    // Comes before the return, so that an empty place also clears the hero who stood there.
    figure.show(player?.model ?? '');
    if (!player) return;
    // Compared with `false` on purpose: while the match is open `hasWon` is undefined, and the
    // hero must keep his colours.
    figure.greyed = hasWon === false;
    flag.visible = hasWon !== undefined;
    // True gives the golden flag and false the blue one. Undefined gets the text for a loss too,
    // but the line above has hidden the flag.
    Object.assign(flag, hasWon ? { text: Lang.CONTEST_WON, colour: 'gold' } : { text: Lang.CONTEST_LOST, colour: 'blue' });
    lblName.text = RoleHelper.serAndName(player.srvname, player.name);
    fitWords(lblName, NAME, WIDTH, 32);
    lblScore.text = Lang.SCORE + CommonUtils.transNum(player.score);
    PeakHelper.showCups(cups, this.cups);
  }

  /**
   * Touches no other label; `show` does not reset it, so a new player keeps the old number until
   * this is called.
   */
  showPopularity(count: number): void {
    this.ui.lblFlower.text = StringUtils.format(Lang.PEAK_POPULARITY, CommonUtils.transNum(count));
  }

  protected override leftStage(): void {
    // Empties the figure when the part is taken away. `show` has to be called again before it is
    // seen anew.
    super.leftStage();
    this.ui.figure.show('');
  }
}
