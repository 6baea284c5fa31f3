import { Lang } from '../../../../framework/config/Lang';
import { BaseController } from '../../../../framework/event/BaseController';
import { onSetback } from '../../../../framework/net/setback';
import { Toast } from '../../../../ui/toast/Toast';
import { HeroDiscussConst } from './HeroDiscussConst';
import { type Comment, HeroDiscussModel } from './HeroDiscussModel';

/** Asks for the comments on heroes, and adds what the player thinks. */
export class HeroDiscussCtrl extends BaseController<HeroDiscussModel> {
  /** The older comments are on their way. */
  private isReading = false;
  /** How often the player has turned to a hero: what was asked before that comes too late. */
  private turns = 0;

  constructor() {
    super(HeroDiscussModel.ins());
    onSetback(() => (this.isReading = false), this);
  }

  /** Everything about a hero, from the beginning. */
  askHero(hero_no: number): void {
    const turn = ++this.turns;
    this.model.turnTo(hero_no);
    this.isReading = false;
    this.send(705, { hero_no }, (reply) => {
      if (this.turns !== turn) return;
      this.model.setHero(reply);
      this.readOn();
    });
  }

  /** The next older comments. */
  readOn(): void {
    const { turns, model: { heroNo: hero_no, others } } = this;
    if (this.isReading) return;
    this.isReading = true;
    this.send(704, { hero_no, before: others.at(-1)?.id }, (reply) => {
      if (this.turns !== turns) return;
      this.isReading = false;
      this.model.addOlder(reply);
    });
  }

  /** A vote for a comment or against it; each player has one. */
  vote({ id, vote: before }: Comment, vote: number): void {
    if (before) return Toast.popTip(Lang.VOTE_TIPS);
    this.send(702, { hero_no: this.model.heroNo, id, vote }, ({ comment }) => {
      this.model.voted(comment);
      Toast.popTip(vote === HeroDiscussConst.VoteType.LIKE ? Lang.LIKE_SUCCEED : Lang.STAMP_SUCCEED);
    });
  }

  write(content: string, done: () => void): void {
    const { heroNo: hero_no } = this.model;
    this.send(703, { hero_no, content }, ({ comment }) => {
      Toast.popTip(Lang.DISCUSS_SUCCEED);
      if (this.model.heroNo !== hero_no) return;
      this.model.addNew(comment);
      done();
    });
  }

  setFavorite(is_favorite: boolean): void {
    const { heroNo: hero_no } = this.model;
    this.send(706, { hero_no, is_favorite }, (reply) => this.model.heroNo === hero_no && this.model.setFavorite(reply));
  }
}
