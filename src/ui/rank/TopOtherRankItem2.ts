import type { Fits } from '../../engine';
import { type RankPlace, TopOtherRankItem } from './TopOtherRankItem';

/** The same, for lists that know a second kind of row. */
export class TopOtherRankItem2<T extends RankPlace = any, S extends Fits<S> = any> extends TopOtherRankItem<T, S> {}
