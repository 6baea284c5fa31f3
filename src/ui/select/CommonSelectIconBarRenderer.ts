import { CommonSelectBarRenderer } from './CommonSelectBarRenderer';

/** A row of a guild's bar. */
export class CommonSelectIconBarRenderer extends CommonSelectBarRenderer {}
