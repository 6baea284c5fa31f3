/*
 * Gives the guide one place to read its tables from, and writes each step's key into its row
 * before handing steps out.
 */
import type { GuideGroupData, GuideStepData, Tables } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { nextBattle } from './guideSteps';

/**
 * The table whose steps have their ids; another table object in Conf is numbered anew.
 */
let numbered: Tables['GuideStepData'] | undefined;

/** What the guide reads from tables. */
export class GuideConfigsHelp {
  static readonly nextBattle = nextBattle;

  static get commonCnf(): Tables['guideComConf'] {
    return Conf.guideComConf;
  }

  static getGroupCnfsMap(): Tables['GuideGroupData'] {
    return Conf.GuideGroupData;
  }

  static getGroupCnf(group: number): GuideGroupData | undefined {
    return Conf.GuideGroupData[group];
  }

  /** Each step knows its number. */
  static getStepCnfsMap(): Tables['GuideStepData'] {
    const steps = Conf.GuideStepData;
    if (numbered !== steps) for (const [id, step] of Object.entries(steps)) step.id = Number(id);
    return (numbered = steps);
  }

  /**
   * Goes through getStepCnfsMap so that the step has its id.
   */
  static getStepCnf(step: number): GuideStepData | undefined {
    return this.getStepCnfsMap()[step];
  }
}
