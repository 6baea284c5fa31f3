import { CmnTeamSortItem } from './CmnTeamSortItem';

/** The same, for the lists that call it so. */
export class SelectionTeamSortItem extends CmnTeamSortItem {}
