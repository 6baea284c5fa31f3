/*
 * Adapts the common line-up window to the tower. It puts a head with the boss's hit points on the
 * right side, hides the helpers there and compares the team's power with the one the floor
 * recommends. The floor and the hit points are read from TowerYLModel at each use; closing the
 * window also ends a restart that was begun there.
 */
import type { Label, Parts } from '../../engine';
import { ArraySkin } from '../../hero/formation/ArraySkin';
import { ArrayView } from '../../hero/formation/ArrayView';
import { FightModel } from '../../battle/flow/FightModel';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import type { TowerFightBossHead } from './TowerFightBossHead';
import { TowerHelperYL } from './TowerHelperYL';
import { TowerYLModel } from './TowerYLModel';

const { up } = ArraySkin, { grpRightFight } = up.parts, { imgPower1, labRightFight } = grpRightFight.parts;

/**
 * Rebuilds grpRightFight with two of its parts, and labRightFight goes by the name lblFPRight,
 * under which refreshRightFP looks it up.
 */
const skin = {
  ...ArraySkin,
  up: { ...up, parts: {
    ...up.parts,
    grpRightFight: { ...grpRightFight, parts: { imgPower1, lblFPRight: labRightFight } },
    towerBossHp: { is: 'TowerFightBossHead', right: 12, y: 96 },
  } },
} satisfies Parts;

/** The line-up for a floor of the spirit tower: shows what is left of its boss, and asks before a weak team goes. */
export class TowerSpiritArrayView extends ArrayView {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.showBoss, ...TowerYLModel.ins().on('REFRESH_TOWER_LIST'));
  }

  override open(...args: Parameters<ArrayView['open']>): void {
    super.open(...args);
    this.showBoss();
    const { rightSpirt, rightAssist, rightMagic } = this.ui;
    // The boss stands alone.
    for (const helper of [rightSpirt, rightAssist, rightMagic]) helper.visible = false;
  }

  override close(): void {
    super.close();
    // Left set, the flag would outlive a cancelled restart. Once it is cleared, the boss has his
    // wounds again.
    TowerYLModel.ins().isRestartFight = false;
  }

  private showBoss() {
    const model = TowerYLModel.ins(), { maxHp, left_hp: hp } = model.getHpValues();
    const { first: MonsterId = 0 } = model.getMonsters(model.currTowerNum) ?? {};
    // HPPercent counts only while maxHp is 0; otherwise init works out the share from hp and
    // maxHp, so 1000 of 4000 shows 25%.
    this.part<TowerFightBossHead>('towerBossHp')!.init({ HPPercent: 100, MonsterId, HPBarConut: 1, maxHp, hp });
  }

  override refreshRightFP(): void {
    this.part<Label>('lblFPRight')!.text = CommonUtils.transNum(this.floor?.RightSidePower ?? 0);
  }

  /** Asks before a team that is hardly strong enough goes. */
  override checkAssistUpArray(next: () => void): void {
    // The common checks come first, and the question about power follows if they let the team
    // pass.
    super.checkAssistUpArray(() => {
      const power = parseInt(FightModel.ins().score), { RecommendPower = 0 } = this.floor ?? {};
      // Equal power is asked about too: 5000 against 5000 opens the question, 5001 goes straight
      // on. Without a floor the limit is 0.
      if (power > RecommendPower) next();
      else ConfirmWin.showTips(StringUtils.format(Lang.TOWERYL_FIGHT_CONFIRM_TXT1, power, RecommendPower), next);
    });
  }

  private get floor() {
    return TowerHelperYL.getTowerDataYLByKey(TowerYLModel.ins().currTowerNum);
  }
}
