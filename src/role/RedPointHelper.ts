import type { RedTipsData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { RedPointModel } from './RedPointModel';

/** What a mark depends on: red points, all those of systems, new functions. */
export interface RedTipsParams {
  redNo?: readonly number[];
  sysRedNo?: readonly number[];
  newFunNo?: readonly number[];
}

let bySystem: Map<number, number[]> | null = null;

function readSystems() {
  const systems = new Map<number, number[]>();
  const rows: [string, RedTipsData][] = Object.entries(Conf.RedTipsData);
  for (const [redNo, { SystemNo }] of rows) {
    const redNos = systems.get(SystemNo);
    if (redNos) redNos.push(Number(redNo));
    else systems.set(SystemNo, [Number(redNo)]);
  }
  return systems;
}

/** Answers for several red points at once. */
export class RedPointHelper {
  static getRedNosBySysNo(systemNo: number): readonly number[] {
    bySystem ??= readSystems();
    return bySystem.get(systemNo) ?? [];
  }

  /** Is any of them on? A tag writes which one it was. */
  static checkRedTipsNoParams(params?: RedTipsParams | null, tag = ''): boolean {
    if (!params) return false;
    const model = RedPointModel.ins();
    const { redNo, sysRedNo = [], newFunNo } = params;
    if (model.checkArrRP(redNo)) {
      if (tag) console.info(tag, '红点 redNo>>', redNo);
      return true;
    }
    const system = sysRedNo.find((no) => model.getSysRP(no));
    if (system === undefined) return model.getNewFuncRP(newFunNo, false, tag);
    if (tag) console.info(tag, '红点 sysRedNo>>', system);
    return true;
  }

  /** New functions alone count for nothing here. */
  static checkIsEmptyRPParams(params?: RedTipsParams | null): boolean {
    return !params?.redNo?.length && !params?.sysRedNo?.length;
  }
}
