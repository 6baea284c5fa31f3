import { Conf } from '../../../../framework/config/Conf';

/** Knows what holds for comments on heroes. */
export class HeroDiscussHelper {
  static getDataCnfs() {
    return Conf.HeroCommentCnf;
  }
}
