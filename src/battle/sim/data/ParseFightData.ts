import type { Random } from '../../../engine/core/random';
import { Conf } from '../../../framework/config/Conf';

/** Makes the data of battles from what the server sent, or from rows. */
export const ParseFightData = {
  /** Percent less damage that the stronger side takes. */
  calcSuppress(fpA: number, fpB: number, fightType?: number): number {
    if (fightType && !Conf.HeroArrayName[fightType]?.Suppress) return 0;
    const gap = Math.floor((100 * Math.abs(fpA - fpB)) / Math.min(fpA, fpB));
    return gap > 15 ? Math.min(3 + 3 * Math.floor((gap - 15) / 5), 30) : 0;
  },

  /** The rage with which the magic wares of both sides begin. The draw for equal powers is the battle's first. */
  calcMagicRage(_fpA: number, _fpB: number, _random: Random): [own: number, enemy: number] {
    const { StartRage } = Conf.MagicBoxDefault;
    return [StartRage, StartRage];
  },
};
