import { type Emitter, type Fits, type Heard, type List, type Picture, type RowTap, type Touch, type Visual, Widget } from '../../engine';
import type { BaseModel } from '../event/BaseModel';
import type { Marked } from '../event/marks';
import type { Known } from '../event/names';
import { DisplayUtils } from '../util/DisplayUtils';
import { type News, Ties, waitRes } from './Ties';

/** A part of the screen with a skin. All that it listens to ends when it leaves the stage. */
export class BaseView<S extends Fits<S> = any> extends Widget<S> {
  protected readonly ties = new Ties(this);

  /** The place to listen to its parts: runs each time it comes onto the stage. */
  protected addEvents(): void {}

  addTouchEvent(target: Visual, handler: (touch: Touch) => void): void {
    this.ties.add(target, 'tap', handler);
  }

  addTouchList<T>(list: List<T>, handler: (tap: RowTap<T>) => void): void {
    this.ties.add(list, 'rowTap', (signal: Heard<'rowTap'>) => handler.call(this, signal.data));
  }

  addEUIEvent<K extends string>(target: Emitter, type: K, handler: (signal: Heard<K>) => void): void {
    this.ties.add(target, type, handler);
  }

  removeEvents(): void {
    this.ties.removeEvents();
  }

  /** Called by a model that this view listens to. */
  setEventModel(model: BaseModel): void {
    this.ties.addModel(model);
  }

  /** Hears what a marked method of a model announces; `now` calls the handler at once as well. */
  observe<W extends string>(method: Marked | Known<W>, handler: (value?: any) => void, now = false): void {
    this.ties.observe(method, handler, now);
  }

  /** Calls the handler now, and once a frame after any of the news. */
  refreshOn<W extends string>(handler: () => void, ...news: News<W>[]): void {
    this.ties.refreshOn(handler, news);
  }

  removeObserve(): void {
    this.ties.removeObserve();
  }

  removeRedObserve(): void {
    this.ties.removeRedObserve();
  }

  /** Shows the target's red mark (its part `imgRed`, or itself) while the model has a red point at that path. */
  observeRedPoint(method: Marked, target: Visual | undefined, ...path: (number | string)[]): void {
    this.ties.observeRedPoint(method, target, path);
  }

  /** The same for a red point of the server, or of a whole system. */
  observeServerRedPoint(target: Visual | undefined, number: number, isSystem = false): void {
    this.ties.observeServerRedPoint(target, number, isSystem);
  }

  /** Brings the picture's resource, or the named one; nothing where there is no name. */
  waitRes(image: Picture, name = image.source): Promise<unknown> | undefined {
    return typeof name === 'string' && name ? waitRes(name) : undefined;
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.addEvents();
  }

  protected override leftStage(): void {
    super.leftStage();
    this.ties.release();
    DisplayUtils.cleanView(this);
  }
}
