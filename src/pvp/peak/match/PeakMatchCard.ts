/*
 * Draws one side of a bracket match: figure, name, score, three cups and how the match ended for
 * that side. PeakMatchEliminate calls show on two cards with the same versus, and side decides
 * which player is taken, which way he looks and how result is read. Without a player the group
 * gives way to a label.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { colours, full, onInk } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { OWN_NAME } from '../PeakSide';
import { Side } from '../versus';

/**
 * Sets the width of the card and also limits the name, which may take 334 - 24 = 310.
 */
const WIDTH = 334;
const NAME = 24;
const cup = { is: 'Picture', width: 48, height: 48, source: 'peak16_png' } as const;

const skin = {
  self: { is: 'Self', width: WIDTH },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  gpPlayer: {
    is: 'Group', ...full, parts: {
      figure: { is: 'HeroFigure', midX: 0, bottom: 200, scale: 1.5 },
      labName: { is: 'Label', ...onInk.strong, size: NAME, midX: 0, bottom: 130 },
      labPower: { is: 'Label', ...onInk.note, midX: 0, bottom: 94 },
      gpCups: { is: 'Group', midX: 0, bottom: 26, row: { gap: 14 }, parts: { cup1: cup, cup2: cup, cup3: cup } },
      imgMask: { is: 'Plate', left: 5, right: 5, top: 5, bottom: 5, colour: 0x0c0a1e, alpha: 0.5, visible: false },
      imgFlag: { is: 'Picture', midX: 0, top: 18, visible: false },
    },
  },
  labEmpty: { is: 'Label', ...onInk.heading, colour: colours.ink.weak, midX: 0, midY: 0 },
} satisfies Parts;

/** One of two who meet in a match of the brackets, with the cups that he has won in the last bout. */
export class PeakMatchCard extends BaseView<typeof skin> {
  static override skin: object = skin;

  show(side: number, versus: cpfleaguechampion.PeakVersus): void {
    const { gpPlayer, labEmpty, figure, labName, labPower, cup1, cup2, cup3, imgMask, imgFlag } = this.ui;
    const player = side === Side.LEFT ? versus.left : versus.right, { result } = versus, hasWon = result === side;
    gpPlayer.visible = !!player;
    labEmpty.visible = !player;
    labEmpty.text = Lang.ROUND_EMPTY;
    // What belongs to the former player stays in the hidden group and is overwritten when the next
    // one is shown.
    if (!player) return;
    figure.show(player.model);
    // Math.abs comes first because a card is shown many times: a right figure at -1.5 would
    // otherwise be turned back to 1.5 by the next call.
    figure.scaleX = Math.abs(figure.scaleX) * (side === Side.LEFT ? 1 : -1);
    labName.text = RoleHelper.serAndName(player.srvname, player.name);
    labName.colour = RoleModel.checkSelfUid(player.uid) ? OWN_NAME : colours.ink.word;
    // Has to follow the new text, since it is that text which must fit.
    fitWords(labName, NAME, WIDTH - 24, 60);
    labPower.text = Lang.SCORE + CommonUtils.transNum(player.score);
    PeakHelper.refState(side, versus, [cup1, cup2, cup3]);
    // A result of 0 means undecided, with neither mask nor flag. Once it is decided, the side that
    // equals result gets the winner's flag, and the other one the loser's flag and the dark mask.
    imgMask.visible = result !== 0 && !hasWon;
    imgFlag.visible = result !== 0;
    imgFlag.source = hasWon ? 'com1_icon_win_png' : 'com1_icon_fail_png';
  }
}
