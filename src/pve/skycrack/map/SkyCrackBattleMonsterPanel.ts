/*
 * Shows the foes and rewards of one pass and offers the battle only when that pass is the next one
 * on its way. Opening stores the place, decides between the fight button and a line of text from
 * what the model already knows, and asks the server for the rest. The answer comes back through
 * postMonsterInfo, and showEnemies then fills in power, foes and rewards from curMonsterInfo.
 */
import type { Parts } from '../../../engine';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RewardHelp } from '../../../records/RewardHelp';
import { across, onPaper } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

/**
 * Marks a pass for the record window and for openFight, where the boss panel sends 2.
 */
const PASS = 1;
/** Each way has a type of battles of its own: so it keeps its line-up. */
const FIRST_TYPE = 73;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 600, parts: {
      grpPower: { is: 'Group', midX: 0, top: 84, row: { gap: 8, alignY: 'middle' }, parts: {
        imgPower: { is: 'Picture', width: 36, height: 36, source: 'icon/funcicons/power.png' },
        labPower: { is: 'Label', ...onPaper.heading },
      } },
      boxFoes: { is: 'Inset', ...across, top: 134, height: 130, parts: {
        listFoe: { is: 'List', midX: 0, midY: 0, rowClass: 'AvatarItemView', row: { gap: 12 } },
      } },
      labReward: { is: 'Label', ...onPaper.strong, midX: 0, top: 286, text: '胜利奖励' },
      listReward: { is: 'List', midX: 0, top: 326, rowClass: 'BasePropItem', row: { gap: 14 } },
      labState: { is: 'Label', ...onPaper.note, midX: 0, bottom: 126, visible: false },
      buttons: { is: 'Group', midX: 0, bottom: 34, row: { gap: 24 }, parts: {
        btnRecord: { is: 'BlueButton', label: '通关记录' },
        btnFight: { is: 'GoldButton', label: '挑 战' },
      } },
    },
  },
} satisfies Parts;

/** Who stands at a pass of the sky crack, and what he guards. */
export class SkyCrackBattleMonsterPanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Kept as one tuple in the order layer, way, pass, because it is spread as it stands into the
   * arguments of the record window.
   */
  private place: readonly [layer: number, way: number, pass: number] = [1, 1, 1];

  override initUI(): void {
    super.initUI();
    const { btnFight, btnRecord } = this.ui;
    this.observe(SkyCrackModel.ins().postMonsterInfo, this.showEnemies);
    this.addTouchEvent(btnRecord, () => Vopen('SkyCrackLevelRecordPopView', PASS, ...this.place));
    // The place is read out before the window closes. The fight type is 73 plus the way: way 1
    // fights as type 74, way 3 as type 76.
    this.addTouchEvent(btnFight, () => {
      const [layer, way, pass] = this.place;
      this.closeSelf();
      FightCtrl.ins().openFight(FIRST_TYPE + way, PASS, layer, way, pass);
    });
  }

  override open(layer: number, way: number, pass: number): void {
    super.open();
    const { btnFight, labState, listFoe, listReward, labPower } = this.ui, model = SkyCrackModel.ins();
    // The next pass is undefined when the way has no pass left to fight; then isNext is false for
    // whichever pass is open.
    const next = model.getPassInfo4fight(way)?.pass_no, isNext = next === pass;
    this.place = [layer, way, pass];
    this.setTitle(`${way}-${pass}`);
    // Leaving the layout as well as hiding lets the record button move to the middle of the row.
    btnFight.visible = btnFight.inLayout = isNext;
    labState.visible = !isNext;
    // With 5 as the next pass, pass 3 reads CRACK_PASSED and pass 7 reads CRACK_REWARD_TIP.
    // Without a next pass the text is CRACK_PASSED. For pass 5 itself a text is set too, but the
    // label stays hidden.
    labState.text = !next || pass < next ? Lang.CRACK_PASSED : Lang.CRACK_REWARD_TIP;
    labPower.text = '';
    // Clears what the last pass left behind, so its foes and rewards don't stand under the new
    // title while the answer is awaited.
    for (const list of [listFoe, listReward]) list.rows.replaceAll([]);
    SkyCrackCtrl.ins().sendMonsterInfo(layer, way, pass);
  }

  /**
   * Missing info gives a power of 0 and no foes. The heroes' fields are renamed to the capitalised
   * ones that the avatar rows are given.
   */
  private showEnemies() {
    const { labPower, listFoe, listReward } = this.ui, { hero_info = [], score = 0, rinfo } = SkyCrackModel.ins().curMonsterInfo ?? {};
    labPower.text = CommonUtils.transFightNum(score);
    listFoe.rows.replaceAll(hero_info.map(({ no, grade, rare }) => ({ HeroNo: no, Grade: grade, Rare: rare })));
    listReward.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
  }
}
