import { type Emitter, type Fits, type Heard, type Picture, Row, type Touch, type Visual } from '../../engine';
import type { BaseModel } from '../event/BaseModel';
import type { Marked } from '../event/marks';
import { type News, Ties, waitRes } from './Ties';
import type { Known } from '../event/names';

/** A row of a list. All that it listens to ends when it leaves the stage. */
export class BaseItemRender<T = any, S extends Fits<S> = any> extends Row<T, S> {
  protected readonly ties = new Ties(this, () => this.data !== undefined);

  get itemIndex(): number {
    return this.index;
  }

  /** Shows whether it is selected. */
  protected invalidateState(): void {}

  /** The place to listen to its parts: runs each time it comes onto the stage. */
  protected addEvents(): void {}

  addTouchEvent(target: Visual, handler: (touch: Touch) => void): void {
    this.ties.add(target, 'tap', handler);
  }

  addEUIEvent<K extends string>(target: Emitter, type: K, handler: (signal: Heard<K>) => void): void {
    this.ties.add(target, type, handler);
  }

  setEventModel(model: BaseModel): void {
    this.ties.addModel(model);
  }

  observe<W extends string>(method: Marked | Known<W>, handler: (value?: any) => void, now = false): void {
    this.ties.observe(method, handler, now);
  }

  /** Calls the handler now, and once a frame after any of the news, as soon as the row has data. */
  refreshOn<W extends string>(handler: () => void, ...news: News<W>[]): void {
    this.ties.refreshOn(handler, news);
  }

  observeRedPoint(method: Marked, target: Visual | undefined, ...path: (number | string)[]): void {
    this.ties.observeRedPoint(method, target, path);
  }

  waitRes(image: Picture, name = image.source): Promise<unknown> | undefined {
    return typeof name === 'string' && name ? waitRes(name) : undefined;
  }

  protected override selectionChanged(): void {
    this.invalidateState();
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.addEvents();
  }

  protected override leftStage(): void {
    super.leftStage();
    this.ties.release();
  }
}
