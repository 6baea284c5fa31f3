import { List, Scroller, Widget } from '../../engine';

/** A ground that holds what a window shows: paper, or ink. Lists ask on which of them they lie, so it knows none of theirs. */
export abstract class Ground extends Widget {
  /** It ends below its list where that is short. */
  hugs = false;
  private box: Scroller | null = null;
  /** How near it comes to the lower edge of what it lies on. */
  private rest = 0;

  protected override enteredStage() {
    super.enteredStage();
    if (!this.hugs || this.box) return;
    for (let i = 0; i < this.count; i++) {
      const part = this.at(i);
      if (part instanceof Scroller && part.view instanceof List) this.box = part;
    }
    if (!this.box) return;
    this.rest = this.bottom;
    this.box.view!.on('contentResize', this.hug, this);
    this.box.on('resize', this.hug, this);
    this.hug();
  }

  private hug() {
    const { top, bottom, view } = this.box!;
    const needs = (view as List).rows.length ? top + bottom + view!.contentHeight : Infinity;
    this.bottom = Math.max(this.rest, this.parent!.height - this.top - needs);
  }
}
