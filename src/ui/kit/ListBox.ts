import { clamp, frames, Group, List, Picture, Scroller, Tween, type Visual } from '../../engine';
import { arriveNow } from './arriveNow';
import { EmptyNote } from './EmptyNote';
import { Ink } from './Ink';
import { colours } from './look';
import { Paper } from './Paper';

/** Answers of the server that come at once must not let the note flicker. */
const PATIENCE = 150;
const LEAST = 40;
const FAINT = 0.4;

/** Paper may lie on ink. */
const isOnInk = ({ parent }: Visual): boolean => !!parent && !(parent instanceof Paper) && (parent instanceof Ink || isOnInk(parent));

/** Scrolls the list that it holds, says so when that is empty, and ends a short one in empty places. */
export class ListBox extends Scroller {
  /** The picture of an empty place, such as 'kit/slot'. */
  foot = '';
  private readonly thumb = new Picture('kit/scroll-thumb');
  private readonly places = Object.assign(new Group(), { touchable: false, childrenTouchable: false, alpha: FAINT });
  private note: EmptyNote | null = null;
  private words = '';

  constructor() {
    super();
    this.scrollsX = false;
    Object.assign(this.thumb, { right: 0, inLayout: true, touchable: false, alpha: 0 });
    this.on('scroll', this.showThumb, this);
  }

  /** What it says while there is nothing. */
  get empty() {
    return this.words;
  }
  set empty(value: string) {
    this.words = value;
    if (this.note) this.note.text = value;
    this.askCommit();
  }

  /** Is there nothing in its list? */
  get isEmpty() {
    return this.view instanceof List && !this.view.rows.length;
  }

  override add<T extends Visual>(child: T, index?: number): T {
    super.add(child, index);
    if (child instanceof List) {
      child.on('contentResize', this.look, this);
      child.rows.on('change', this.askCommit, this);
    }
    return child;
  }

  protected override enteredStage() {
    super.enteredStage();
    if (!this.thumb.parent) this.add(this.thumb);
    if (this.foot) this.add(this.places, 0);
    this.askCommit();
  }

  protected override commit() {
    this.look();
  }

  protected override resized() {
    super.resized();
    this.askCommit();
  }

  private look() {
    if (this.foot) frames.beforeDraw(this.showPlaces, this);
    const needsNote = this.isEmpty && !!this.empty;
    if (needsNote === !!this.note) return;
    if (needsNote) {
      this.note = this.add(new EmptyNote());
      this.note.text = this.empty;
      if (isOnInk(this)) this.note.ui.labMsg.colour = colours.ink.weak;
      arriveNow(this.note, PATIENCE);
    } else {
      this.note!.removeSelf();
      this.note = null;
    }
  }

  /** Where the next rows would be, down to the edge. */
  private showPlaces() {
    const { view: list, places, foot, height } = this;
    const first = list instanceof List ? list.rowAt(0) : null;
    let count = 0;
    if (first && list!.contentHeight <= height) {
      const { kind, columns, gap, gapY } = list!.arrange!;
      const across = kind === 'grid' ? Math.max(1, columns) : 1;
      // A row that is still coming in grows from its middle.
      const [left, top] = [first.x - first.anchorX, first.y - first.anchorY];
      for (let i = (list as List).rows.length; ; i++) {
        const y = top + Math.floor(i / across) * (first.height + gapY);
        if (y >= height) break;
        const place = places.at(count++) ?? places.add(new Picture(foot));
        const x = left + (i % across) * (first.width + gap);
        Object.assign(place, { x, y, width: first.width, height: first.height, visible: true });
      }
    }
    while (count < places.count) places.at(count++)!.visible = false;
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
