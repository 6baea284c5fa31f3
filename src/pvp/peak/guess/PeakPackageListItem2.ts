import { PeakPackageListItem } from './PeakPackageListItem';

/** Somebody who has won the smaller prize. */
export class PeakPackageListItem2 extends PeakPackageListItem {}
