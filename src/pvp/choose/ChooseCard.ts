/*
 * Draws one player of a match as a card: hero picture, grade badge, name and strength. Everything
 * is filled by a single call with the player's message, and the same card can be filled again for
 * another player. The picture's position depends on the card's own height, so the card suits both
 * its full size and lower places such as a ChooseDuel.
 */
import type { txranking } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseView } from '../../framework/view/BaseView';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, full, onInk } from '../../ui/kit/look';
import { ChooseHelper } from './ChooseHelper';

/**
 * A share of the badge's full side of 240, which makes it 240 * 0.4 = 96 here.
 */
const BADGE = 0.4;
/** The words below the figure, and where his face is in the picture. */
const WORDS = 122;
/**
 * The point this far down the picture is brought to the middle of the space above the words, but
 * the picture never starts below the top edge. At height 500, (500 - 122) / 2 - 155 = 34 is cut to
 * 0; at height 360, 119 - 155 = -36 moves it up.
 */
const FACE = 155;
const NAME = { size: 24, width: 296, height: 34 } as const;

const skin = {
  self: { is: 'Self', width: 326, height: 500 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  grpCard: {
    is: 'Group', left: 5, right: 5, top: 6, bottom: 116, clip: 'box', touchable: false, parts: {
      imgGlow: { is: 'Picture', midX: 0, midY: 20, width: 380, height: 380, source: 'kit/glow', alpha: 0.5 },
      imgCard: { is: 'Picture', midX: 0, top: -4, width: 320, height: 448 },
    },
  },
  badge: { is: 'ChooseGradeBadge', left: 8, top: 8 },
  grpWords: {
    is: 'Ink', left: 0, right: 0, bottom: 0, height: 118, parts: {
      labName: { is: 'Label', ...onInk.body, midX: 0, top: 18 },
      labPower: { is: 'Label', ...onInk.strong, midX: 0, bottom: 20 },
    },
  },
} satisfies Parts;

/** One of two who meet: his figure, his grade and how strong he is. */
export class ChooseCard extends BaseView<typeof skin> {
  static override skin: object = skin;

  show({ point, score, adventureHeroNo, adventureFishonNo, ...who }: txranking.Player, words: string = Lang.CHOOSE_PLAYER_NAME): void {
    const { badge, imgCard, labName, labPower } = this.ui;
    badge.refByPoint(point);
    badge.setImgLvScale(BADGE);
    imgCard.source = PathUtil.getHeroPhotoImgPath(adventureHeroNo, adventureFishonNo);
    // A low card shows his face.
    imgCard.top = Math.min(0, (this.height - WORDS) / 2 - FACE);
    labName.runs = ChooseHelper.nameOf(who, words);
    fitWords(labName, NAME.size, NAME.width, NAME.height);
    labPower.text = Lang.SCORE + CommonUtils.transFightNum(Number(score));
    labPower.colour = colours.ink.gold;
  }
}
