import { SpiritAdjustView } from './SpiritAdjustView';

/** The same over a line-up screen. */
export class SpiritAdPresetView extends SpiritAdjustView {}
