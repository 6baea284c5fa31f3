import { StatisticsResult } from './StatisticsResult';

/** The same over a small result window: the battle is seen again beside one that is watched already. */
export class StatisticsResultFloat extends StatisticsResult {
  protected override readonly replay = 'FightRecordViewFloat';
}
