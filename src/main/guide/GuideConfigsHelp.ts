import type { GuideStepData, Tables } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the guide reads from tables. */
export class GuideConfigsHelp {
  static get commonCnf(): Tables['guideComConf'] {
    return Conf.guideComConf;
  }

  static getStepCnf(step: number): GuideStepData | undefined {
    return Conf.GuideStepData[step];
  }
}
