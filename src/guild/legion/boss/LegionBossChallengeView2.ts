/*
 * Shows the great boss before a battle, with his life, the blessings the legion has won and the
 * battles left today. On opening it asks for the boss and for the maps, and `show` redraws from
 * the model as the news arrives. `fight` leads on to the line-up while battles are left.
 */
import type { Parts } from '../../../engine';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, colours, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { BossFight, LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

/** The map type of the great boss. */
const BOSS_MAP = 1;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 500, title: '讨伐首领', parts: {
      grpBoss: {
        is: 'Inset', ...across, top: 92, height: 150, parts: {
          head: { is: 'AvatarItemView', left: 18, midY: 0, touchable: false },
          labName: { is: 'Label', ...onPaper.heading, left: 136, top: 22 },
          barLife: { is: 'Bar', left: 136, right: 20, bottom: 26, height: 34, colour: 'red', max: 100 },
        },
      },
      labBuff: { is: 'Label', ...onPaper.body, midX: 0, top: 268 },
      labLeft: { is: 'Label', ...onPaper.note, midX: 0, bottom: 122 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** The great boss: what is left of his life, what helps against him, and the way into the battle. */
export class LegionBossChallengeView2 extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnFight } = this.ui, model = LegionBossModel.ins();
    btnFight.label = Lang.CHALLENGE;
    this.addTouchEvent(btnFight, () => this.fight());
    this.refreshOn(this.show, model.postBossChallenge, model.postMapUi, model.postMainUi);
    LegionBossCtrl.ins().sendBossChallengeUi();
    // The maps are needed too, since `buffIsActive` works out the blessings from how many have
    // passed each map.
    LegionBossCtrl.ins().sendMapUi();
  }

  private show() {
    const { head, labName, barLife, labBuff, labLeft, btnFight } = this.ui, model = LegionBossModel.ins(), ctrl = LegionBossCtrl.ins();
    const { hp = 0, max_hp = 0, monster_no: HeroNo = Conf.ArmyGroupBossCnf.BossMonster, grade: Grade = 0 } = model.bigBossData ?? {};
    const { Name, Rare } = Conf.MonsterData[HeroNo]!;
    head.data = { HeroNo, Rare, Grade };
    labName.text = ctrl.isFinalBoss() ? `${Name}·不灭` : Name;
    // Before the news `max_hp` is 0; the bar is then full and without text instead of dividing by
    // zero. Later 250 of 1000 gives 25.
    barLife.value = max_hp ? (100 * hp) / max_hp : 100;
    barLife.ui.label.text = max_hp ? `${CommonUtils.transNum(hp)}/${CommonUtils.transNum(max_hp)}` : '';
    const blessings = Object.values(Conf.ArmyGroupBossMap).flatMap(({ WishSkills }) => WishSkills);
    // `buffIsActive` is true only if all skills given to it are won, so each is asked about alone.
    const names = blessings.filter((skill) => ctrl.buffIsActive([skill])).map((skill) => Conf.ExtraSkillData[skill]!.Name).join('、');
    labBuff.runs = TextFlow(`军团祝福：|C=${names ? colours.paper.good : colours.paper.weak}&T=${names || '暂无'}|`);
    labLeft.text = `今日剩余次数：${model.armyBossBattleCnt}`;
    // This only changes the look; `fight` checks the count itself and tells the player why nothing
    // starts.
    btnFight.greyed = !model.armyBossBattleCnt;
  }

  private fight() {
    if (!LegionBossModel.ins().armyBossBattleCnt) return Toast.popTip(Lang.LEGION_BOSS_NO_FIGHT);
    // The great boss stands on no map, so map and stage are 0 and the map type alone tells the
    // server who is meant.
    FightCtrl.ins().openFight(BossFight.BOSS, { hidePause: true, customParam: [BOSS_MAP, 0, 0] });
  }
}
