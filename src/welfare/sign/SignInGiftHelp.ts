import { Conf } from '../../framework/config/Conf';

/** Who brings the gifts of a new player. */
export class SignInGiftHelp {
  /** The hero of a day. */
  static getHeroNo(day: number): number {
    return Conf.NDaySigninCnf.HeroNos[day] ?? 0;
  }
}
