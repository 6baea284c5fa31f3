import type { EctypData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of the map adventure. */
export class MapAdventureHelper {
  static getEctypData(type: number, chapter: number, stage: number): EctypData | undefined {
    return Conf.EctypData[type]?.[chapter]?.[stage];
  }

  /** All that can be found in a stage, by its reward: first the great things, then the small ones. */
  static getExplorations({ ExploreBig, ExploreSmall }: EctypData): number[] {
    return [ExploreBig, ExploreSmall].flatMap((rows) => Object.keys(rows).map(Number));
  }
}
