/*
 * Shows the great boss of the event with his life, the lives he has lost, the player's points and
 * the battles left today. `show` redraws everything from the model whenever news of the boss, the
 * event or the rewards is posted, so it must cope with data that has not come yet. News of the
 * maps leads to `ask` instead, whose reply is posted as news of the boss and so reaches `show`.
 * The buttons open the windows for rewards, ranks, blessings and the challenge.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { STAND } from '../../../framework/anim/stand';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { onInk } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

/**
 * `satisfies` checks the tree against Parts but keeps its exact type, from which `this.ui` knows
 * its parts. `barLife` has a max of 100 because `show` gives it per cent.
 */
const skin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'img_legionmap_temple_jpg' },
  grpStage: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1280, touchable: false, childrenTouchable: false, parts: {
      grpBoss: { is: 'Group', x: 330, y: 860, scale: 2.1 },
    },
  },
  grpLife: {
    is: 'Ink', left: 18, right: 120, top: 100, height: 172, parts: {
      labBoss: { is: 'Label', ...onInk.heading, left: 22, top: 14 },
      labTime: { is: 'Label', ...onInk.note, size: 20, right: 20, top: 22 },
      barLife: { is: 'Bar', left: 20, right: 20, top: 58, height: 34, colour: 'red', max: 100 },
      listLives: { is: 'List', rowClass: 'LegionBossLife', left: 18, bottom: 12, row: { gap: 8 }, touchable: false },
      labFinal: { is: 'Label', ...onInk.strong, right: 22, bottom: 24 },
    },
  },
  grpSide: {
    is: 'Group', right: 18, top: 104, column: { gap: 14 }, parts: {
      btnReward: { is: 'IconButton', width: 84, height: 112, icon: 'icon/funcicons/gift.png', label: '击杀奖励' },
      btnRank: { is: 'IconButton', width: 84, height: 112, icon: 'icon/funcicons/rank.png', label: '排行' },
      btnSkill: { is: 'IconButton', width: 84, height: 112, icon: 'icon/funcicons/lantern.png', label: '祝福' },
    },
  },
  grpDown: {
    is: 'Ink', left: 24, right: 24, bottom: 118, height: 208, touchable: true, parts: {
      labWords: { is: 'Label', ...onInk.note, midX: 0, top: 18, text: '首领的生命由全军团共享，击败后人人有赏' },
      labPoints: { is: 'Label', ...onInk.body, left: 28, top: 62 },
      labLeft: { is: 'Label', ...onInk.body, right: 28, top: 62 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 10, label: '讨 伐' },
    },
  },
  comTopView: { is: 'TopStrip', title: '军团首领', moneys: [0, 2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

/** The great boss of the event with his lives, of which the whole legion takes. */
export class LegionBossBossView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  /**
   * Made by the first `showBoss` and kept from then on.
   */
  private boss: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { btnReward, btnRank, btnSkill, btnFight } = this.ui, model = LegionBossModel.ins(), ctrl = LegionBossCtrl.ins();
    this.addTouchEvent(btnReward, () => Vopen('LegionBossHpRewardView'));
    this.addTouchEvent(btnRank, () => Vopen('LegionBossRankView'));
    this.addTouchEvent(btnSkill, () => Vopen('LegionBossSkillListView'));
    // `isClosed(true)` tells the player itself that the event rests, so nothing more is needed
    // when the window stays shut.
    this.addTouchEvent(btnFight, () => !ctrl.isClosed(true) && Vopen('LegionBossChallengeView2'));
    this.refreshOn(this.show, model.postBossChallenge, model.postMainUi, model.postBossHpRewardUi);
    // After a battle the maps are told anew.
    this.refreshOn(this.ask, model.postMapUi);
    // Without this reply `hpRewardData` may be missing, and the red dot of the reward button stays
    // off.
    ctrl.sendBossHpRewardUi();
  }

  private ask() {
    LegionBossCtrl.ins().sendBossChallengeUi();
  }

  private show() {
    const { labBoss, labTime, barLife, listLives, labFinal, labPoints, labLeft, btnFight, btnReward } = this.ui;
    const model = LegionBossModel.ins(), ctrl = LegionBossCtrl.ins(), { BossHpCnt, BossMonster } = Conf.ArmyGroupBossCnf;
    // Until the boss is known, 1 of 1 gives a full bar and avoids a division by zero; the
    // configured monster lends his name.
    const { boss_cnt = 0, final_cnt = 0, hp = 1, max_hp = 1, monster_no = BossMonster, integral = 0 } = model.bigBossData ?? {};
    const lives = Array.from({ length: BossHpCnt }, (_, i) => i + 1), isFinal = ctrl.isFinalBoss();
    labBoss.text = isFinal ? `${Conf.MonsterData[monster_no]!.Name}·不灭` : Conf.MonsterData[monster_no]!.Name;
    // When the time is up the event is asked for again. If the reply says that it rests, the
    // controller closes the event's windows, this one among them.
    showTimeLeft(labTime, model.mainUIData?.end_time ?? 0, { words: '{0}后离去', done: () => ctrl.sendMainUi() });
    barLife.value = (100 * hp) / max_hp;
    // One decimal is kept: 437 of 1000 gives 43.7%. The text never falls below 0.1%, so 1 of 5000,
    // which rounds to 0, still shows a trace of life.
    barLife.ui.label.text = `${Math.max(0.1, Math.round((1000 * hp) / max_hp) / 10)}%`;
    // A row is true for a life he still has. With five lives and two lost, the rows are false,
    // false, true, true, true.
    listLives.rows.replaceAll(lives.map((life) => life > boss_cnt));
    // Before the final stage the number is what is left of his lives, 5 - 2 = 3 in the same case;
    // afterwards `final_cnt` is told instead.
    const [words, count] = isFinal ? [Lang.LEGION_BOSS_TIP46, final_cnt] : [Lang.LEGION_BOSS_TIP40, BossHpCnt - boss_cnt];
    labFinal.text = StringUtils.format(words, count);
    labPoints.text = `${Lang.MY_SCORE}${CommonUtils.transNum(integral)}`;
    labLeft.text = `今日剩余次数：${model.armyBossBattleCnt}`;
    btnFight.red = model.armyBossBattleCnt > 0;
    // Red while the reward of a lost life has not been taken. The check for `hpRewardData`
    // matters: without the data, `hadGotHpReward` is false for every life and the dot would light
    // too early.
    btnReward.red = !!model.hpRewardData && lives.some((life) => life <= boss_cnt && !ctrl.hadGotHpReward(life));
    this.showBoss(Conf.MonsterData[monster_no]!.Modle_Q ?? '');
  }

  private showBoss(dbName: string) {
    // `show` runs at each piece of news, and `??=` keeps it from stacking a new figure on the old
    // one each time.
    this.boss ??= createDB({ dbName, aniName: STAND }, 0, 0, this.ui.grpBoss);
  }
}
