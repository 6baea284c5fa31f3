import type { Parts, Touch } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { notOff } from './buttonSkin';
import { KitButton } from './KitButton';
import { colours, full, onPaper } from './look';

const skin = {
  self: { is: 'Self', width: 116, height: 52 },
  imgBack: { is: 'Picture', ...full, source: 'kit/button-paper', in: { down: { source: 'kit/button-paper-down' } } },
  grpFace: {
    is: 'Group', midX: 0, midY: -2, row: { gap: 6, alignY: 'middle' }, in: { down: { midY: 2 } }, parts: {
      icon: { is: 'Picture', width: 30, height: 30, source: 'img_swjjc_dianzan_png' },
      label: { is: 'Label', ...onPaper.strong, size: 22 },
    },
  },
  imgRed: { is: 'RedDot', in: notOff },
} satisfies Parts<'down' | 'off'>;

/** How it stands with the likes for somebody, or for a battle. */
export interface Likes {
  readonly count?: number | undefined;
  readonly isLiked?: boolean;
  /** Has the player a like left for it? Not for himself. */
  readonly mayLike?: boolean;
  /** Do likes of the day wait to be given? */
  readonly isRed?: boolean;
}

/** A thumb with the number of likes. Its taps are nobody else's, also where nothing is left to like. */
export class LikeButton extends KitButton<typeof skin> {
  static override skin = skin;
  private mayLike = true;

  constructor() {
    super();
    this.on('tap', this.keepTap, this, { priority: Infinity });
  }

  show({ count = 0, isLiked = false, mayLike = !isLiked, isRed = false }: Likes): void {
    this.mayLike = mayLike;
    this.greyed = !mayLike;
    this.label = CommonUtils.transNum(count, 2);
    this.icon = isLiked ? 'img_swjjc_dianzan2_png' : 'img_swjjc_dianzan_png';
    this.ui.label.colour = isLiked ? colours.paper.gold : colours.paper.word;
    this.red = mayLike && isRed;
  }

  private keepTap(touch: Touch) {
    if (this.mayLike) touch.stop();
    else touch.stopNow();
  }
}
