import { BaseMYZLStoneRender } from './BaseMYZLStoneRender';

/** One of the first six places of a circle. */
export class MYZLStoneRender extends BaseMYZLStoneRender {}
