import { Widget } from '../../engine';
import { raisedSkin } from './frameSkin';
import { ListBox } from './ListBox';

/** A sheet of paper that holds what a window shows. */
export class Paper extends Widget {
  static override skin: object = raisedSkin('kit/paper');
  /** It ends below its list where that is short. */
  hugs = false;
  private box: ListBox | null = null;
  /** How near it comes to the lower edge of what it lies on. */
  private rest = 0;

  protected override enteredStage() {
    super.enteredStage();
    if (!this.hugs || this.box) return;
    for (let i = 0; i < this.count; i++) if (this.at(i) instanceof ListBox) this.box = this.at(i) as ListBox;
    if (!this.box) return;
    this.rest = this.bottom;
    this.box.view!.on('contentResize', this.hug, this);
    this.box.on('resize', this.hug, this);
    this.hug();
  }

  private hug() {
    const { top, bottom, view, isEmpty } = this.box!;
    const needs = isEmpty ? Infinity : top + bottom + view!.contentHeight;
    this.bottom = Math.max(this.rest, this.parent!.height - this.top - needs);
  }
}
