import { SpiritTaskItemView } from '../../welfare/orders/SpiritTaskItemView';

/** A task of the order of all platforms, with the round that it is in. */
export class PfOrderTaskItem extends SpiritTaskItemView {}
