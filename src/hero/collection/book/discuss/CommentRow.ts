/*
 * Draws one comment and lets the player vote on it. `dataChanged` fills the whole row, while a
 * vote only makes `showVotes` run again: the model writes the new counts into the comment object
 * it already holds, which is the one the row reads. Taps go to `HeroDiscussCtrl.vote`, which
 * refuses a second vote with a message.
 */
import type { Parts } from '../../../../engine';
import { DateUtils } from '../../../../framework/util/DateUtils';
import { MINUTE } from '../../../../framework/util/seconds';
import { BaseItemRender } from '../../../../framework/view/BaseItemRender';
import { utilHooks } from '../../../../framework/util/utilHooks';
import { showPlayer } from '../../../../ui/head/showPlayer';
import { full, onPaper } from '../../../../ui/kit/look';
import { round } from '../../../state/gradeSkin';
import { HeroDiscussConst } from './HeroDiscussConst';
import { HeroDiscussCtrl } from './HeroDiscussCtrl';
import { type Comment, HeroDiscussModel } from './HeroDiscussModel';

const { VoteType: { LIKE, STAMP } } = HeroDiscussConst;

const voteCount = { is: 'Label', ...onPaper.strong, size: 22 } as const;

/**
 * The height comes from the words: text 100 high needs 62 above it and 80 below, 242 in all.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgBack: { is: 'Picture', ...full, height: 0, source: 'kit/row' },
  comHead: { is: 'BaseHeadView', left: 14, top: 16 },
  labName: { is: 'Label', ...onPaper.strong, left: 122, top: 18 },
  imgHot: { is: 'Badge', colour: 'red', text: '热评', right: 12, top: 14 },
  labTime: { is: 'Label', ...onPaper.note, size: 20, left: 122, bottom: 24 },
  /** The votes have their room below the words. */
  grpText: {
    is: 'Group', left: 122, top: 62, column: { pad: { bottom: 80 } }, parts: { labText: { is: 'Label', ...onPaper.body, width: 476, lineGap: 6 } },
  },
  grpVotes: {
    is: 'Group', right: 14, bottom: 8, row: { gap: 8, alignY: 'middle' }, parts: {
      btnLike: { is: 'Button', skin: round('hero_round_like_png') }, labLikes: voteCount,
      btnStamp: { is: 'Button', skin: round('hero_round_stamp_png') }, labStamps: voteCount,
    },
  },
} satisfies Parts;

/** What somebody thinks of a hero, with the votes of the others. */
export class CommentRow extends BaseItemRender<Comment, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnLike, btnStamp } = this.ui;
    // Reads the comment at the tap, so a row that has been given another one votes on what it
    // shows.
    this.addTouchEvent(btnLike, () => HeroDiscussCtrl.ins().vote(this.data, LIKE));
    this.addTouchEvent(btnStamp, () => HeroDiscussCtrl.ins().vote(this.data, STAMP));
    // The signal does not say which comment has changed, so each row that listens draws its own
    // counts again.
    this.observe(HeroDiscussModel.ins().postVoted, this.showVotes);
  }

  protected override dataChanged(): void {
    const { labText, labTime, imgHot } = this.ui, { data } = this;
    showPlayer(this.ui, data);
    labText.text = data.content;
    // Younger ones are a minute old.
    labTime.text = DateUtils.getFormatBySecond4(Math.max(MINUTE, utilHooks.serverTime() - data.time));
    // Compares objects, not ids. That works as long as rows get the very objects of the model, as
    // its `comments` hands them out, and no copies.
    imgHot.visible = HeroDiscussModel.ins().hot.includes(data);
    this.showVotes();
  }

  private showVotes() {
    const { btnLike, btnStamp, labLikes, labStamps } = this.ui, { likes, stamps, vote } = this.data;
    labLikes.text = `${likes}`;
    labStamps.text = `${stamps}`;
    // Greys the vote that was not chosen: after `LIKE` the stamp button, after `STAMP` the like
    // button, and neither before a vote.
    btnLike.greyed = vote === STAMP;
    btnStamp.greyed = vote === LIKE;
  }
}
