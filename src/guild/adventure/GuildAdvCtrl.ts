import type { clubrisk } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Lang } from '../../framework/config/Lang';
import { netHooks } from '../../framework/net/netHooks';
import { StringUtils } from '../../framework/util/StringUtils';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { GuildAdvModel } from './GuildAdvModel';

/** The battle's window asks what it has brought. */
const BY_VIEW = 1;

export class GuildAdvCtrl extends BaseController<GuildAdvModel> {
  constructor() {
    super(GuildAdvModel.ins());
    this.listen(4188, (push) => this.model.seasonCame(push));
    this.listen(4189, (push) => this.model.mapCame(push));
  }

  /** `refused` is called between two seasons, and where the player has no guild. */
  sendMap(refused?: () => void): void {
    this.send(4180, {}, (info) => this.model.mapCame(info), (code) => {
      netHooks.refused(code);
      refused?.();
    });
  }

  /** After a login: what a battle has brought whose end was not seen. One that is still watched tells it itself. */
  sendFightResult(): void {
    if (FightCtrl.ins().getFightViewByType(FightType.GUILD_ADVENTURE)) return;
    this.send(4187, {}, ({ rinfo }) => {
      if (rinfo?.length) RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  /** What is refused was not as the map shows it. */
  walk(way: readonly clubrisk.Place[]): void {
    this.send(4181, { way: [...way] }, ({ map, trap }) => this.model.walked({ way, trap }, map), (code) => {
      netHooks.refused(code);
      this.sendMap();
    });
  }

  /** Asks who stands there. */
  reqMonInfo(pos_x: number, pos_y: number): void {
    this.send(4182, { pos_x, pos_y }, (info) => this.model.monsterCame(info), (code) => {
      netHooks.refused(code);
      this.model.monsterCame();
    });
  }

  /** `strength` is what the party gets there for its way. */
  sendOpen(pos_x: number, pos_y: number, strength = 0): void {
    this.send(4183, { pos_x, pos_y }, (info) => {
      this.model.mapCame(info);
      if (strength) Toast.popTip(StringUtils.format(Lang.GUILD_ADV_SPRING, strength));
    });
  }

  sendTake(): void {
    this.send(4184, {}, (info) => this.model.mapCame(info));
  }

  fight(pos_x: number, pos_y: number): void {
    FightCtrl.ins().openFight(FightType.GUILD_ADVENTURE, { endConfirm: BY_VIEW, hideGoddess: true }, pos_x, pos_y);
  }

  sendShop(): void {
    this.send(4185, {}, (info) => this.model.getShopInfoBack(info));
  }

  sendBuy(itemIdx: number, buy_num: number): void {
    this.send(4186, { itemIdx, buy_num }, (info) => this.model.getShopInfoBack(info));
  }
}
