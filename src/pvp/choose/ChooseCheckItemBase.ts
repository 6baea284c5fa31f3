import type { Fits } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

/** A row of the window that shows who is sent into a match. */
export class ChooseCheckItemBase<T = unknown, S extends Fits<S> = any> extends BaseItemRender<T, S> {}
