import { ComTabItem } from './ComTabItem';

/** A picture among many that scroll. */
export class ScrollTabItem extends ComTabItem {}
