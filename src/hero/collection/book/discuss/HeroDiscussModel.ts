import type { herocomment } from '../../../../../build/types/messages';
import { BaseModel } from '../../../../framework/event/BaseModel';
import { post } from '../../../../framework/event/marks';

export type Comment = herocomment.Comment;

/** What players have written about the hero who is looked at. */
export class HeroDiscussModel extends BaseModel {
  heroNo = 0;
  /** The comments that players like most; then all others, the newest first. */
  hot: Comment[] = [];
  others: Comment[] = [];
  /** Are there older ones? */
  hasMore = false;
  /** How many players have named this hero their favourite, and is he the player's? */
  favorites = 0;
  isFavorite = false;

  get comments(): Comment[] {
    return [...this.hot, ...this.others];
  }

  /** Another hero: nothing is known of him yet. */
  turnTo(heroNo: number): void {
    Object.assign(this, { heroNo, hot: [], others: [], hasMore: false, favorites: 0, isFavorite: false });
    this.postComments();
  }

  setHero({ hot = [], ...liking }: herocomment.S2c_hero_comment): void {
    this.hot = hot;
    this.others = this.others.filter(this.isNoHot);
    this.setFavorite(liking);
    this.postComments();
  }

  addOlder({ comments = [], more }: herocomment.S2c_read_comment): void {
    this.others.push(...comments.filter(this.isNoHot));
    this.hasMore = more;
    this.postComments();
  }

  addNew(comment: Comment): void {
    this.others.unshift(comment);
    this.postComments();
  }

  setFavorite({ favorites, is_favorite }: herocomment.S2c_favorite): void {
    Object.assign(this, { favorites, isFavorite: is_favorite });
    this.postFavorite();
  }

  /** The comment has other votes now. */
  voted(comment: Comment): void {
    const known = this.comments.find(({ id }) => id === comment.id);
    if (known) Object.assign(known, comment);
    this.postVoted();
  }

  @post postComments() {}
  @post postFavorite() {}
  @post postVoted() {}

  private readonly isNoHot = ({ id }: Comment) => !this.hot.some((one) => one.id === id);
}
