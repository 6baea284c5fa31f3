import { ChampionTaskTabItemView } from './ChampionTaskTabItemView';

/** The same for the sky peak. */
export class SkyPeakTaskTabItemView extends ChampionTaskTabItemView {}
