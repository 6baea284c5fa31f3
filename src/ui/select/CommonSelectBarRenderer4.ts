import { CommonSelectBarRenderer2 } from './CommonSelectBarRenderer2';

/** Dark, chosen or not. */
export class CommonSelectBarRenderer4 extends CommonSelectBarRenderer2 {}
