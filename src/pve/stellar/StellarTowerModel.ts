import type { skycracktower } from '../../../build/types/messages';
import type { StellarBoss } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { StringUtils } from '../../framework/util/StringUtils';
import { Toast } from '../../ui/toast/Toast';
import { SkyCrackModel } from '../skycrack/SkyCrackModel';

const PREVIEW = 1;
const TOWER = 2;

/** The stellar tower: floors with a boss each, and above them the bosses of the month. */
export class StellarTowerModel extends BaseModel {
  info?: Partial<skycracktower.S2c_main>;
  /** The chosen boss of the final floor, from 1 on. */
  curBossIdx = 1;
  private last = 0;

  // What the server tells

  @post
  mainUICB(info: Partial<skycracktower.S2c_main>): void {
    this.info = info;
  }

  @post
  getRankCB(ranks: Partial<skycracktower.S2c_ranks>) {
    return ranks;
  }

  @post
  getRecordCB(records: skycracktower.S2c_battle_list) {
    return records;
  }

  @post
  rankStaustCB(state: Partial<skycracktower.S2c_out_rank>) {
    return state;
  }

  @post
  selQuickFightCB({ skip = 0 }: Partial<skycracktower.S2c_check_skip>) {
    if (this.info) this.info.skip = skip;
    return skip;
  }

  @post
  skipBattleResultCB({ towerLv }: skycracktower.S2c_skip_battle_result): void {
    if (this.info) this.info.floor = towerLv;
  }

  skyCrackTowerNextSkipBattle(): void {}

  // Floors

  get passLayer(): number {
    return this.info?.floor ?? 0;
  }

  get norMaxLayer(): number {
    return Object.keys(Conf.SkyCrackTowerList).length;
  }

  /** The final floor. */
  get lastLayer(): number {
    return (this.last ||= this.norMaxLayer + 1);
  }

  /** No bosses are named for the final floor. */
  get isBlockLastLayer(): boolean {
    return !this.info?.pack;
  }

  /** The floor that is next. */
  get curLayer(): number {
    const next = this.passLayer + 1;
    return Conf.SkyCrackTowerList[next] ? next : this.allLayer;
  }

  get allLayer(): number {
    return this.isBlockLastLayer ? this.norMaxLayer : this.lastLayer;
  }

  getLayerCfg(floor: number, pack = this.info?.pack ?? 0, boss = this.curBossIdx): StellarBoss | undefined {
    return floor >= this.lastLayer && !this.isBlockLastLayer ? Conf.SkyCrackTowerFinal[pack]?.[boss] : Conf.SkyCrackTowerList[floor];
  }

  /** Has the player done damage on the final floor? */
  checkIsPassLast(): boolean {
    return this.curLayer >= this.lastLayer && !!this.info?.monsters?.some(({ maxHits }) => maxHits);
  }

  // When it opens

  /** 1: does the map show it already? 2: is it open? */
  checkIsOpen(kind: number): boolean {
    const { PreviewLv, OpenLevel } = Conf.SkyCrackTowerCnf;
    return (SkyCrackModel.ins().mapInfo?.pass_tier ?? 0) >= (kind === PREVIEW ? PreviewLv : OpenLevel);
  }

  /** The way in stands on one layer alone. */
  checkIsShowEnter(layer: number): boolean {
    return this.checkIsOpen(TOWER) && layer === Conf.SkyCrackTowerCnf.OpenLevel;
  }

  checkIsShowPreview(layer: number): boolean {
    return this.checkIsOpen(PREVIEW) && !this.checkIsShowEnter(layer);
  }

  checkIsCanSkip(): boolean {
    const { skipLayer } = Conf.SkyCrackTowerCnf, may = this.passLayer >= skipLayer;
    if (!may) Toast.popTip(StringUtils.format(Lang.CRACK_SKIPFIGHT, skipLayer));
    return may;
  }
}
