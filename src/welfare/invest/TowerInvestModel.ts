import type { sent } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';

export const eTowerInvestEvent = { UPDATE: 'TOWER_INVEST_UPDATE' } as const;

type Info = sent.invest.Tower & { rewards: number[] };

/** What the player has invested in the tower. */
export class TowerInvestModel extends BaseModel {
  /** Is there still something to buy or to take? */
  isOpen = false;
  /** The floors that he has won. */
  lv = 0;
  private infos: Readonly<Record<number, Info>> = {};

  setInfo({ is_open, lv, infos = [] }: sent.invest.S2c_Tower_ui): void {
    this.isOpen = is_open;
    this.lv = lv;
    this.infos = Object.fromEntries(infos.map((info) => [info.id, { ...info, rewards: info.rewards ?? [] }]));
    this.dispatch(eTowerInvestEvent.UPDATE);
  }

  getInfo(id: number): Info | undefined {
    return this.infos[id];
  }

  isPay(id: number): boolean {
    return !!this.infos[id]?.is_pay;
  }
}
