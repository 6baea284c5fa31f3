/*
 * Draws one side of a match: head, name, power, heroes and a badge for the result. A missing side
 * shows as vacant, and a hidden one keeps its name and head but gives away neither power nor
 * heroes. The same skin serves left and right, since the parts can be moved to the other edge.
 */
import { headsOf } from '../../hero/formation/PlayerLineup';
import type { ContestSide } from '../../hero/formation/ContestSide';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onInk } from '../../ui/kit/look';

const NAME = 24;

const skin = {
  self: { is: 'Self', width: 338, height: 214 },
  imgBack: { is: 'Ink', ...full },
  comHead: { is: 'BaseHeadView', left: 16, top: 16 },
  labName: { is: 'Label', ...onInk.strong, left: 116, top: 24 },
  labPower: { is: 'Label', ...onInk.note, left: 116, top: 64 },
  listHero: { is: 'List', rowClass: 'AvatarItemView', midX: 0, top: 136, height: 96, scale: 0.5, row: { gap: 6 }, touchable: false },
  flag: { is: 'Badge', left: 116, top: 96, width: 76, height: 32, visible: false },
} satisfies Parts;

/** One of the two on whom players guess. */
export class GuessSide extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** The right one faces the other. */
  set isRight(on: boolean) {
    const { comHead, labName, labPower, flag } = this.ui;
    for (const part of [comHead, labName, labPower, flag]) {
      // The head stands 16 from its edge, and the rest 116, past the head.
      const edge = part === comHead ? 16 : 116;
      // NaN gives up the opposite edge, so that a part hangs on one side only.
      Object.assign(part, on ? { left: NaN, right: edge } : { left: edge, right: NaN });
    }
  }

  /** `hasWon` is open while the match is. */
  show(side: ContestSide | undefined, hasWon?: boolean): void {
    const { comHead, labName, labPower, listHero, flag } = this.ui;
    // A vacant side gets no badge, even when the match is decided. The words set below do no harm
    // while it is hidden.
    flag.visible = !!side && hasWon !== undefined;
    Object.assign(flag, hasWon ? { text: Lang.CONTEST_WON, colour: 'gold' } : { text: Lang.CONTEST_LOST, colour: 'blue' });
    labName.text = side ? RoleHelper.serAndName(side.SerName, side.Name) : Lang.RANK_VACANT;
    fitWords(labName, NAME, 176, 34);
    labPower.text = side && !side.isHidden ? Lang.SCORE + CommonUtils.transNum(side.Score) : '';
    // An empty list also clears the heroes of the side shown before.
    listHero.rows.replaceAll(side && !side.isHidden ? headsOf(side.Hinfo ?? [], side.Assist) : []);
    // From here on a side is certain.
    if (!side) return comHead.setDefaultAll();
    comHead.setPlayerInfo(side.Photo, side.Grade, side.Frame, !!side.Grade);
    // Only a side without an emblem passes its player's id to the head.
    if (side.Emblem) comHead.setHeadIconImg(side.Emblem);
    else comHead.setTouchHead(side.Uid);
  }
}
