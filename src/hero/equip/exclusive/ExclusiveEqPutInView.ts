import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { MaterialPickView } from '../../pick/MaterialPickView';

/** The player chooses the copies of a hero that his exclusive item takes. */
export class ExclusiveEqPutInView extends MaterialPickView<HeroItemInfo> {}
