import { AbattoirBarBuyView } from '../platform/AbattoirBarBuyView';

/** Sells more challenges on the ladder for today. They rise in price like those of the league. */
export class CloudTopBuyPanel extends AbattoirBarBuyView {}
