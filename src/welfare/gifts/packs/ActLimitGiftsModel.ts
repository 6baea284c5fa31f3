import type { limitgifts } from '../../../../build/types/messages';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import { ActivateModel } from '../../../gate/ActivateModel';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { RedPointModel } from '../../../role/RedPointModel';
import { ActLimitGiftsHelp, type GiftRow, OPENING_GIFTS } from './ActLimitGiftsHelp';

/** The packs that are there for a while, and how many of each were bought. */
export class ActLimitGiftsModel extends BaseModel {
  /** Puts another picture behind every pack. */
  skinIndexDebug: number | undefined;
  private readonly packs = new Map<number, limitgifts.LimitPack>();

  @post
  postUpdateInfo(packs: readonly limitgifts.LimitPack[]): void {
    this.packs.clear();
    for (const pack of packs) this.packs.set(pack.id, pack);
    ActivateModel.ins().updateIcon();
  }

  /** Those that run, sold out or not. The gifts of a server's first days have a window of their own. */
  getOpenGifts(): GiftRow[] {
    return shownTogether().filter(({ Id }) => this.getEndTimeCdMs(Id) > 0).sort((a, b) => a.Sort - b.Sort);
  }

  /** How long it can still be had, in milliseconds. */
  getEndTimeCdMs(id: number): number {
    return 1000 * GameSceneModel.ins().getLeftTime(this.packs.get(id)?.end_time ?? 0);
  }

  getLimitBuyNums(id: number): { buy_num: number; LimitBuyNum: number } {
    return { buy_num: this.packs.get(id)?.buy_num ?? 0, LimitBuyNum: ActLimitGiftsHelp.getRow(id)?.LimitBuyNum ?? 0 };
  }

  canBuy(id: number): boolean {
    const { buy_num, LimitBuyNum } = this.getLimitBuyNums(id);
    return this.getEndTimeCdMs(id) > 0 && buy_num < LimitBuyNum;
  }

  /** Does a pack belong to that function? */
  isSelfFuncId(func: number): boolean {
    return ActLimitGiftsHelp.getRows().some(({ FuncNo }) => FuncNo === func);
  }

  /** Can the pack of that function be had? */
  isOpen(func: number): boolean {
    return ActLimitGiftsHelp.getRows().some(({ Id, FuncNo }) => FuncNo === func && this.canBuy(Id));
  }

  /** Can any pack be had? */
  isGiftPopUpOpen(): boolean {
    return shownTogether().some(({ Id }) => this.canBuy(Id));
  }

  /** Has one come that the player has not looked at? */
  isAnyNew(): boolean {
    return shownTogether().some(({ FuncNo }) => FuncNo && RedPointModel.ins().getNewFuncRP([FuncNo], true));
  }

  /** When the last of them ends, by the server's clock; 0 where none can be had. */
  getLastEnd(): number {
    return Math.max(0, ...shownTogether().filter(({ Id }) => this.canBuy(Id)).map(({ Id }) => this.packs.get(Id)!.end_time));
  }
}

const shownTogether = () => ActLimitGiftsHelp.getRows().filter(({ Type }) => Type !== OPENING_GIFTS);
