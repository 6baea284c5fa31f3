/*
 * Sends the requests for raising heroes and passes the replies to `HeroRareModel`, which tells the
 * rest of the game. It also words the demand for material and checks whether chosen heroes may be
 * given up. That check goes through `HeroCtrl` and runs its callback later, so callers send the
 * raise from the callback and not straight after the call.
 */
import type { HeroUpRareConf } from '../../../build/types/tables';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { HeroRareModel } from './HeroRareModel';
import type { HeroRareSelectModel } from './HeroRareSelectModel';
import type { EatRecord } from './HeroUpRareHelper';

interface Cards {
  itemNo: number;
  cost: number;
}

/** Raises heroes to their next star rank. */
export class HeroRareCtrl extends BaseController<HeroRareModel> {
  constructor() {
    super(HeroRareModel.ins());
  }

  sendHeroUpRareMsg(raises: readonly EatRecord[], isBatch = false): void {
    // The server gets the used items as a plain list: the keys of `eatItems` are dropped, and a
    // record without items sends an empty one.
    const list = raises.map(({ heroId, eatHeroIdList, eatItems = {} }) => ({
      id: heroId, hlist: eatHeroIdList, ilist: Object.values(eatItems),
    }));
    this.send(52, { list }, (reply) => this.model.postHeroRareChange(reply, isBatch), this.refused);
  }

  /** Says how many heroes of which kind are wanted; `asText` answers it instead. False where none are. */
  showLimitHeroTips(limit: HeroUpRareConf['Hero'] | null, asText = false): string | boolean {
    if (!limit) return false;
    const { rare, grade, amount } = limit;
    const withRare = grade === undefined ? Lang.UPRARE_LEVEL_LIMIT_TIPS11 : Lang.UPRARE_LEVEL_LIMIT_TIPS12;
    // A demand without a rank is worded by amount and level, any other by amount and the name of
    // the rank.
    const text = rare === undefined
      ? StringUtils.format(Lang.UPRARE_LEVEL_LIMIT_TIPS13, amount, grade)
      : StringUtils.format(withRare, amount, HeroConfigsHelper.getRareName(rare, true));
    if (asText) return text;
    Toast.popTip(text);
    return true;
  }

  sendGetNextScore(hero_id: number, next_rare = 1): void {
    this.send(1048, { hero_id, next_rare }, (reply) => this.model.postGetNextScore(reply));
  }

  /**
   * The same check against this controller's own model; `sendHeroCanDel2` lets another feature
   * bring its own choice.
   */
  sendHeroCanDel(ids: readonly number[], tell = true, go?: () => void): void {
    this.sendHeroCanDel2(this.model, ids, tell, go);
  }

  /** May these heroes go, and all that are chosen already? */
  sendHeroCanDel2(model: HeroRareSelectModel, ids: readonly number[], tell = true, go?: () => void): void {
    // Without a target there is nothing to compare with, so the player is told and `go` is never
    // called.
    const target = model.rareFirstSelectInfo;
    if (!target) return Toast.popTip(Lang.HERO_RARE_NO_TARGET);
    // The target is not material, and cost items are not heroes, so both are left out.
    const chosen = model
      .parseUpRareSelectDatasMap2Array()
      .filter((entry) => entry.Id !== target.Id && !HeroUpRareCostItem.isCostItem(entry, true));
    // The set drops ids named twice: with target 1, chosen 1, 7 and 9, and `ids` [9, 12], the
    // check is for [9, 12, 7].
    HeroCtrl.ins().sendHeroCanDel([...new Set([...ids, ...chosen.map(({ Id }) => Id)])], tell, go);
  }

  sendOneKeyRare(
    heroId: number, rare: number, selfHeros: number[], groups: readonly number[][], otherHeros: number[], otherItems: Cards[],
  ): void {
    const sameHeros = groups.map((list) => ({ list }));
    const body = { heroId, rare, selfHeros, sameHeros, otherHeros, otherItems };
    this.send(2112, body, (reply) => this.model.postHeroRareChange(reply), this.refused);
  }

  sendGetOneKeyRareIds(): void {
    this.send(2113, {}, (reply) => this.model.onPostGetOneKeyRareIds(reply));
  }

  sendSaveOneKeyRareIds(heroList: number[]): void {
    this.send(2114, { heroList });
  }

  /**
   * An arrow field, so that `this` still holds when it is passed to `send` as a bare function. The
   * model is told as well as the player.
   */
  private readonly refused = (code: number) => {
    Toast.popError(code);
    this.model.postRareRefused();
  };
}
