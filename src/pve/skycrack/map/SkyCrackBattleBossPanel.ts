/*
 * Shows the boss of one layer in two steps: what the tables know at once, and what the server
 * knows when its answer arrives. Opening stores the layer, draws name, scene, figure and rewards,
 * then asks for the boss info; postBossInfo leads to showBoss, which fills in power, stars and
 * rules from curBossInfo in the model. The stored layer ties the two steps together and is also
 * what the buttons pass on to the record, skill, entry and battle screens.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { STAND } from '../../../framework/anim/stand';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropType } from '../../../records/PropType';
import { across, onInk, onPaper, small } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

/**
 * Tells a boss from a pass, both for the record window and for openFight; the panel for passes
 * sends 1 in the same place.
 */
const BOSS = 2;
/**
 * One fight type serves the bosses of all layers, whereas a pass has its type worked out from its
 * way.
 */
const FIGHT = 72;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1010, parts: {
      stage: { is: 'Ink', ...across, top: 84, height: 300, parts: {
        imgScene: { is: 'Picture', left: 4, right: 4, top: 4, bottom: 4, alpha: 0.55 },
        grpFigure: { is: 'Group', x: 170, y: 262, scale: 1.3, touchable: false },
        facts: { is: 'Group', left: 340, right: 14, top: 24, column: { gap: 12 }, parts: {
          grpPower: { is: 'Group', row: { gap: 8, alignY: 'middle' }, parts: {
            imgPower: { is: 'Picture', width: 36, height: 36, source: 'icon/funcicons/power.png' },
            labPower: { is: 'Label', ...onInk.heading },
          } },
          grpStar: { is: 'Group', row: { gap: 8, alignY: 'middle' }, parts: {
            imgStar: { is: 'Picture', width: 32, height: 32, source: 'kit/star-on' },
            labStar: { is: 'Label', ...onInk.strong },
          } },
          btnSkill: { is: 'InkButton', ...small, label: '首领技能' },
          btnAdv: { is: 'InkButton', ...small, label: '挑战词条' },
        } },
      } },
      labRules: { is: 'Label', ...onPaper.strong, left: 34, top: 402, text: '获得星数' },
      listRule: { is: 'List', ...across, top: 440, rowClass: 'SkyCrackRuleItem', column: { gap: 10 } },
      boxReward: { is: 'Inset', ...across, top: 700, height: 176, parts: {
        labReward: { is: 'Label', ...onPaper.strong, midX: 0, top: 10, text: '首次击败奖励' },
        listReward: { is: 'List', midX: 0, bottom: 14, rowClass: 'BasePropItem', row: { gap: 14 } },
      } },
      buttons: { is: 'Group', midX: 0, bottom: 34, row: { gap: 24 }, parts: {
        btnRecord: { is: 'BlueButton', label: '通关记录' },
        btnFight: { is: 'GoldButton', label: '挑 战' },
      } },
    },
  },
} satisfies Parts;

/** The boss of a layer: for what he gives stars, and what makes him harder. */
export class SkyCrackBattleBossPanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Set by each open; the handlers made once in initUI read it at the time of the tap or event, so
   * they follow the layer now shown.
   */
  private layer = 1;
  /**
   * Made on the first open and refreshed afterwards, so that figures don't pile up in grpFigure.
   */
  private figure: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { btnFight, btnRecord, btnSkill, btnAdv } = this.ui, model = SkyCrackModel.ins();
    // Only the showing is bound here. The request goes out from open, when the layer is known.
    this.observe(model.postBossInfo, this.showBoss);
    // The entries count for his power.
    this.observe(model.postSetAdvHard, () => SkyCrackCtrl.ins().sendBossInfo(this.layer));
    // The two zeros stand where a pass would give its way and its number; a boss has neither.
    this.addTouchEvent(btnRecord, () => Vopen('SkyCrackLevelRecordPopView', BOSS, this.layer, 0, 0));
    // A layer without a row in the table opens the skill window with an empty list.
    this.addTouchEvent(btnSkill, () => Vopen('SkyCrackBossSkillPopView', Conf.SkyCrackLayer[this.layer]?.BossSkillc ?? []));
    this.addTouchEvent(btnAdv, () => Vopen('SkyCrackBossBuffPopView', this.layer));
    this.addTouchEvent(btnFight, () => {
      this.closeSelf();
      FightCtrl.ins().openFight(FIGHT, BOSS, this.layer, 0, 0);
    });
  }

  /**
   * The layer must have a row in SkyCrackLayer, since the row is used without a check. A monster
   * that is missing from MonsterData only leaves the title and the model name empty.
   */
  override open(layer: number): void {
    super.open();
    const { grpFigure, imgScene, listReward, listRule, labPower, labStar } = this.ui, row = Conf.SkyCrackLayer[layer]!;
    const monster = Conf.MonsterData[row.Boss], source = { dbName: monster?.Modle_Q ?? '', aniName: STAND };
    this.layer = layer;
    this.setTitle(monster?.Name ?? '');
    imgScene.source = row.BgSource;
    if (this.figure) this.figure.refresh(source);
    else this.figure = createDB(source, 0, 0, grpFigure);
    // Power, stars and rules depend on the server's answer, so those of the boss shown before are
    // wiped while it is awaited. The rewards come from the tables and can be listed right away.
    labPower.text = labStar.text = '';
    listRule.rows.replaceAll([]);
    listReward.rows.replaceAll(PropType.getFirstRewardList(row.RewardNo));
    // Sent last, when the layer is stored and the old values are gone, so the answer fills a
    // window that is ready for it.
    SkyCrackCtrl.ins().sendBossInfo(layer);
  }

  /**
   * Without boss info the power and stars count as 0 and no challenge entries are listed, but the
   * rules from the tables still appear.
   */
  private showBoss() {
    const { labPower, labStar, listRule } = this.ui, { score = 0, star = 0, adv_info = [] } = SkyCrackModel.ins().curBossInfo ?? {};
    const { Rules } = Conf.SkyCrackLayer[this.layer]!;
    labPower.text = CommonUtils.transFightNum(score);
    labStar.text = StringUtils.format(Lang.CRACK_STARS, star);
    // The rows come in a fixed order: the win, the layer's own rules, then the chosen entries. The
    // first two kinds give one star each, an entry gives its star_cnt. With two rules and one
    // entry worth 3, there are four rows and 1 + 2 + 3 = 6 stars to gain.
    listRule.rows.replaceAll([
      { text: Lang.CRACK_RULE_WIN, star: 1 },
      ...Rules.map((rule) => ({ text: Conf.SkyCrackLimitRules[rule]!.Desc, star: 1 })),
      ...adv_info.map(({ adv_type, adv_no, star_cnt }) => ({ text: Conf.SkyCrackAdv[adv_type]?.[adv_no]?.Desc ?? '', star: star_cnt })),
    ]);
  }
}
