import { SeedFightView } from './SeedFightView';

/** There is one battle of each class: this is the one beside the first. */
export class SecondFightView extends SeedFightView {}
