/*
 * Requests what lies on the board without a tap by the player. After a short wait, gather takes
 * the model's drops that are not yet asked for, collects the simple kinds in one request and, if
 * the setting is on, plays lotteries and guesses. The controller passes automatic replies to
 * addResult, which frees their tiles and tells the outcome. The set of asked tiles keeps a drop
 * from being requested again while its reply is pending.
 */
import type { dungeon } from '../../../build/types/messages';
import { random, time } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { ShopHelp } from '../../shop/ShopHelp';
import { Toast } from '../../ui/toast/Toast';
import { DungeonFloorConfHelp, DungeonItem } from './DungeonFloorConfHelp';
import type { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const HANDS = 3;
const SEEN_MS = 900;

/** Gathers what lies on the board: what nobody can tap, and the games too where the player wants that. */
export class DungeonFloorAutoCollector {
  /** The tiles that the server has been asked for. */
  private readonly asked = new Set<number>();

  constructor(private readonly ctrl: DungeonFloorCtrl) {
    // A tile is otherwise freed only by its reply; without one, later gatherings would pass it
    // over.
    onSetback(() => this.asked.clear(), this);
  }

  /** What has just fallen is seen for a moment. */
  handle(): void {
    TimerMgr.ins().delayTimer(SEEN_MS, this.gather, this);
  }

  private gather() {
    const model = DungeonFloorModel.ins(), drops = (model.baseInfo?.dropItems ?? []).filter(({ pos }) => !this.asked.has(pos));
    const tiles = drops.filter(({ itemNo }) => DungeonFloorConfHelp.isCollected(itemNo)).map(({ pos }) => pos);
    for (const pos of tiles) this.asked.add(pos);
    if (tiles.length) this.ctrl.C2sCollectItem(tiles, true);
    // The list still holds the collected kinds, but play acts on lotteries and guesses alone.
    if (CommonUtils.getCheckBState(DungeonFloorConfHelp.key_cbxAuto)) for (const drop of drops) this.play(drop);
    model.clickLockTime = time.sinceStart();
  }

  /** What came of it. What was collected has been told when it fell. */
  addResult({ positions = [], pos = 0, betRet, wheel, rinfo }: Partial<dungeon.S2c_use_item & dungeon.S2c_collect_item>): void {
    // Replies name their tiles as a list or as a single pos. Deleting one that isn't in the set
    // does nothing.
    for (const tile of [...positions, pos]) this.asked.delete(tile);
    if (betRet) this.tellGuess(betRet);
    const { goodsAry } = RewardHelp.getRewardDatas(rinfo), text = Lang.DUNGEON_FLOOR_LOTTERY_REWARD_TIPS_AUTO;
    if (wheel) Toast.popGoods(goodsAry.map((goods) => ({ ...goods, text })));
  }

  private play(drop: dungeon.Drop) {
    const { itemNo, pos } = drop, type = DungeonFloorConfHelp.typeOf(itemNo), [stake] = DungeonFloorConfHelp.getRPSGuessItems().cashs;
    const canStake = !!stake && ShopHelp.currencyHadNum(stake.PropType) >= stake.Num;
    // A guess that can't be paid for leaves its tile unmarked, so a later gathering tries it
    // again.
    if (type !== DungeonItem.LOTTERY && !(type === DungeonItem.GUESS && canStake)) return;
    this.asked.add(pos);
    const guess = type === DungeonItem.GUESS && { guess: random.whole(1, HANDS), cash: 1 };
    this.ctrl.C2sUseItem(drop, { itemNo, pos, ...guess }, true);
  }

  private tellGuess(outcome: number) {
    // Outcomes count from 1. With a stake of 50, odds of 200 gain 50 * (200 - 100) / 100 = 50,
    // while odds of 100 gain 0 and bring the bare text.
    const [stake] = DungeonFloorConfHelp.getRPSGuessItems().cashs, text = Lang.DUNGEON_FLOOR_GUESS_REWARD_TIPS_AUTO[outcome - 1] ?? '';
    const amount = stake ? DungeonFloorConfHelp.gainOf(stake, outcome) : 0;
    if (amount > 0) Toast.popGoods([{ goodsId: stake!.ItemNo, goodsType: stake!.PropType, amount, text }]);
    else Toast.popTip(text);
  }
}
