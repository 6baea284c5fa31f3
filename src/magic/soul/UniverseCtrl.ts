import { BaseController } from '../../framework/event/BaseController';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { UniverseModel } from './UniverseModel';

type Rewards = readonly PropItemInfo[];

/** The questions whose answers are waited for. */
export const Asked = { TURN: 2147, DRAW: 2159 } as const;

/** Asks the server about soul disks and the star domain. What it changes of heroes and the bag comes before each answer. */
export class UniverseCtrl extends BaseController<UniverseModel> {
  constructor() {
    super(UniverseModel.ins());
    const { model } = this;
    this.listen(2165, (push) => model.changeCoreGodSoulInfoPush(push));
    this.listen(2166, (push) => model.changeGodSoulGradeInfoPush(push));
  }

  // Pieces

  godsoulWearReq(heroId: number, equip_id: number, pos: number): void {
    this.send(2123, { heroId, equip_id, pos }, (reply) => this.model.godsoulWear(reply));
  }

  godsoulOffReq(equip_id: number): void {
    this.send(2122, { equip_id }, () => this.model.godsoulOff({}));
  }

  /** The answer brings nothing, but who waits for none hears of no refusal either. */
  godsoulGradeReq(equip_id: number, cnt = 1): void {
    this.send(2124, { equip_id, cnt }, () => {});
  }

  /** What comes back is shown when it is done. */
  godsoulResetReq(equip_id: number, rewards: Rewards): void {
    this.send(2125, { equip_id }, () => this.model.showResetReward(rewards));
  }

  godsoulSmeltReq(ids: readonly number[], rewards: Rewards): void {
    this.send(2121, { equip_id: [...ids] }, () => this.model.showGetReward(rewards));
  }

  // The plate and the core

  plateUpGradeReq(heroId: number): void {
    this.send(2148, { heroId }, () => this.model.godsoulOff({}));
  }

  plateResetReq(heroId: number, rewards: Rewards): void {
    this.send(2145, { heroId }, () => this.model.godsoulOff({ $arg: rewards }));
  }

  coreUpRareReq(heroId: number): void {
    this.send(2146, { heroId }, () => this.model.coreUpRare());
  }

  coreRotateReq(heroId: number): void {
    this.send(Asked.TURN, { heroId }, (reply) => this.model.coreRotate(reply));
  }

  /** The places in `locks` keep their element. */
  coreSuitReq(heroId: number, locks: readonly number[]): void {
    this.send(2149, { heroId, locks: [...locks] }, (reply) => this.model.coreSuit(reply));
  }

  // The star domain

  searchstarUiReq(): void {
    this.send(2160, {}, (reply) => this.model.searchstarUi(reply));
  }

  searchstarMakeReq(): void {
    this.send(Asked.DRAW, {}, (reply) => this.model.searchstarMake(reply));
  }
}
