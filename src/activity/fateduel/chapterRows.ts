import { FateDuelChaItem10 } from './FateDuelChaItem10';
import { FateDuelChaItem11 } from './FateDuelChaItem11';
import { FateDuelChaItem12 } from './FateDuelChaItem12';
import { FateDuelChaItem13 } from './FateDuelChaItem13';
import { FateDuelEnterItem } from './FateDuelEnterItem';
import { FateDuelEnterItem1 } from './FateDuelEnterItem1';
import { FateDuelEnterItem12 } from './FateDuelEnterItem12';

/** The rows that the column of chapters can have. */
export const chapterRows = {
  FateDuelEnterItem, FateDuelChaItem10, FateDuelChaItem11, FateDuelChaItem12, FateDuelChaItem13, FateDuelEnterItem1, FateDuelEnterItem12,
};
