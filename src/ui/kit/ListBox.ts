import { clamp, List, Picture, Scroller, Tween, type Visual } from '../../engine';
import { arriveNow } from './arriveNow';
import { EmptyNote } from './EmptyNote';

/** Answers of the server that come at once must not let the note flicker. */
const PATIENCE = 150;
const LEAST = 40;

/** Scrolls the list that it holds, and says so when that is empty. */
export class ListBox extends Scroller {
  /** What it says then. */
  empty = '';
  private readonly thumb = new Picture('kit/scroll-thumb');
  private note: EmptyNote | null = null;

  constructor() {
    super();
    this.scrollsX = false;
    Object.assign(this.thumb, { right: 0, inLayout: true, touchable: false, alpha: 0 });
    this.on('scroll', this.showThumb, this);
  }

  override add<T extends Visual>(child: T, index?: number): T {
    super.add(child, index);
    if (child instanceof List) child.on('contentResize', this.look, this);
    return child;
  }

  protected override enteredStage() {
    super.enteredStage();
    if (!this.thumb.parent) this.add(this.thumb);
    this.askCommit();
  }

  protected override commit() {
    this.look();
  }

  private look() {
    const isEmpty = this.view instanceof List && !this.view.rows.length && !!this.empty;
    if (isEmpty === !!this.note) return;
    if (isEmpty) {
      this.note = this.add(new EmptyNote());
      this.note.text = this.empty;
      arriveNow(this.note, PATIENCE);
    } else {
      this.note!.removeSelf();
      this.note = null;
    }
  }

  private showThumb() {
    const { thumb, view, height } = this;
    const all = view!.contentHeight;
    thumb.height = Math.max(LEAST, (height * height) / all);
    thumb.y = (clamp(this.scrollY / (all - height), 0, 1) || 0) * (height - thumb.height);
    Tween.stop(thumb);
    thumb.alpha = 1;
    Tween.of(thumb).wait(500).to({ alpha: 0 }, 300);
  }
}
