/*
 * Shows the teams of monsters on one stage of a map and starts the battle against them. `open`
 * sets the stage, asks the server about it and clears the old teams; `showStage` fills the window
 * when the reply comes. The button leads to `fight`, which either opens the line-up or, with
 * skipping switched on, lets the server fight at once. Before a skip the server may be asked for
 * teams with free places, and `askFull` then lets the player confirm. News of the maps comes to
 * `showMaps`, which can open a waiting choice of rewards.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { TipWin } from '../../../bag/TipWin';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { onSetback } from '../../../framework/net/setback';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { SHOWN_ASSIST } from '../../../records/places';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { TipsHelper } from '../../../ui/dialog/TipsHelper';
import { ConfirmCheckWin } from '../../../ui/dialog/ConfirmCheckWin';
import { BlueButton } from '../../../ui/kit/BlueButton';
import { GoldButton } from '../../../ui/kit/GoldButton';
import { across, onPaper } from '../../../ui/kit/look';
import type { MonsterTeam } from './LegionBossChallengeTeamItem';
import { BossFight, LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

/**
 * Key of the virtual item that stands for the battles left on the maps; its icon, name and tip are
 * found by it.
 */
const COUNT = 'armymapcnt';
/** "Not again today", of the question about teams with room for more. */
const ASK_FULL = 16;
/** So it is counted up to here: the number of the first team is one more than what is taken off. */
const TEAMS_OF = { 2: { types: [104, 105], before: 103 }, 3: { types: [106, 107, 108], before: 105 } } as const;

const skin = {
  backRect: { is: 'Veil' },
  grpEffect: { is: 'Group', midX: 0, midY: 0, width: 690, height: 1088, touchable: false },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, in: { two: { height: 830 }, three: { height: 960 } }, parts: {
      labReward: { is: 'Label', ...onPaper.note, midX: 0, top: 82 },
      grpScore: {
        is: 'Group', midX: 0, top: 118, row: { gap: 8, alignY: 'middle' }, parts: {
          labScore: { is: 'Label', ...onPaper.body }, lblScore: { is: 'Label', ...onPaper.strong },
        },
      },
      listTeam: { is: 'List', ...across, top: 162, rowClass: 'LegionBossChallengeTeamItem', column: { gap: 12 } },
      grpCount: {
        is: 'Group', midX: 0, bottom: 176, row: { gap: 8, alignY: 'middle' }, parts: {
          imgCount: { is: 'Picture', width: 40, height: 40, touchable: true }, labCount: { is: 'Label', ...onPaper.body },
        },
      },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 92 },
      checkSkip: { is: 'Check', midX: 0, bottom: 22, label: '跳过战斗', visible: false },
    },
  },
} satisfies Parts<'two' | 'three'>;

/** A stage of the legion's event: who stands there, and the way into its battles, or past them. */
export class LegionBossChallengeView1 extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * With `passNo` it names the stage. `row`, `teams` and `isPassed` are worked out from the two,
   * so both must be set before these are read.
   */
  mapNo = 0;
  passNo = 0;
  /** A reward waited already when it was opened: the next news of the maps don't open it. */
  passRew = false;

  override initUI(): void {
    super.initUI();
    const { labReward, labScore, imgCount, grpEffect, btnFight, checkSkip } = this.ui, model = LegionBossModel.ins();
    labReward.runs = TextFlow(`|C=0x887257&T=${Lang.LEGION_BOSS_TIP2}|`);
    labScore.text = Lang.SCORE;
    imgCount.source = PropItemInfo.getSmallIconUrl(COUNT);
    checkSkip.ui.label.colour = ColorUtil.NEW_COMMON_GRAY1;
    createDB('anheishouling', 345, 544, grpEffect);
    this.addTouchEvent(imgCount, () => TipWin.showVirtualTips(COUNT));
    this.addTouchEvent(btnFight, () => this.fight());
    // The tick has already changed when this is sent. The model is changed only by the reply,
    // after which `showSkip` brings the box in line with it.
    this.addEUIEvent(checkSkip, 'change', () => LegionBossCtrl.ins().sendSetSkip(checkSkip.selected, this.teams));
    this.observe(model.postCommonChallenge, this.showStage);
    this.observe(model.postMapUi, this.showMaps);
    this.observe(model.updateSkip, this.showSkip);
    // If the server refuses, `showSkip` puts the tick back to what the model still holds.
    onSetback(this.showSkip, this);
    this.observe(model.onIsFull, this.askFull);
  }

  override open(mapNo: number, passNo: number): void {
    super.open();
    // This has to come first: `teams`, the state of the window and its title depend on the new
    // stage.
    Object.assign(this, { mapNo, passNo, passRew: !!LegionBossModel.ins().mapUiData?.reward_pass?.[0] });
    this.state = this.teams === 2 ? 'two' : 'three';
    this.setTitle(this.row.Name);
    // The teams of a stage seen before must not stand here until the reply comes.
    this.ui.listTeam.rows.replaceAll([]);
    LegionBossCtrl.ins().sendCommonChallengeUi(mapNo, passNo);
    this.showSkip();
  }

  private get row() {
    // The stage must be in the table; there is no fallback for an unknown one.
    return Conf.ArmyGroupBossPass[this.mapNo]![this.passNo]!;
  }

  private get teams(): 2 | 3 {
    return LegionBossCtrl.ins().getFightType(this.row.PassType) === BossFight.TWO ? 2 : 3;
  }

  private get isPassed(): boolean {
    return LegionBossCtrl.ins().pointIsPass(this.mapNo, this.passNo);
  }

  private showStage({ pass_no, comm_info: { monster_array = [], all_score } }: carmy_boss.S2c_CommonUi) {
    // A late reply about another stage is dropped, as the window may have been opened anew in the
    // meantime.
    if (pass_no !== this.passNo) return;
    // The third entry decides: without it the rows are laid out for two teams.
    const { listTeam, lblScore, btnFight } = this.ui, maxTeamNo = monster_array[2] ? 3 : 2;
    listTeam.rows.replaceAll(monster_array.slice(0, maxTeamNo).map(({ monster_info = [] }, i): MonsterTeam => {
      // `sort` works in place, so a copy is sorted and the server's message keeps its order.
      return { teamNo: i + 1, teams: [...monster_info].sort((a, b) => a.pos - b.pos).map(monsterOf), maxTeamNo };
    }));
    lblScore.text = CommonUtils.transNum(all_score);
    btnFight.skin = this.isPassed ? BlueButton.skin : GoldButton.skin;
    btnFight.label = this.isPassed ? Lang.LEGION_BOSS_TIP12 : Lang.CHALLENGE;
    this.showCount();
  }

  private showCount() {
    const { b_map_cnt: left = 0 } = LegionBossModel.ins().mapUiData ?? {}, { ItemName } = Conf.ItemVirtualData[COUNT]!;
    const colour = left > 0 ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    this.ui.labCount.runs = TextFlow(`${ItemName}：|C=${colour}&T=${left}|/${Conf.ArmyGroupBossCnf.MaxMapCnt}`);
  }

  /** Shown where the server can fight for so many teams. */
  private showSkip() {
    const { checkSkip } = this.ui, isOn = LegionBossModel.ins().skip[this.teams];
    checkSkip.visible = isOn !== undefined;
    checkSkip.selected = !!isOn;
  }

  private showMaps() {
    const { b_map_cnt = 0, reward_pass = [] } = LegionBossModel.ins().mapUiData ?? {};
    this.ui.labCount.text = `${Conf.ItemVirtualData[COUNT]!.ItemName}:${b_map_cnt}/1`;
    // If a reward was waiting at the opening, the first news of the maps opens nothing but clears
    // `passRew`. From the second news on, a waiting reward opens the choice.
    if (!this.passRew && reward_pass[0]) LegionBossCtrl.ins().checkPassRewardView();
    this.passRew = false;
  }

  // The battle

  private fight() {
    const { mapNo, passNo, teams } = this;
    // The button stays on a stage that is won, with another look and label, but starts nothing.
    if (this.isPassed) return;
    if (!LegionBossModel.ins().skip[teams]) {
      // The first type stands for the whole set of teams: 104 for two, 106 for three.
      // `customParam` is what LegionBossArrayView reads again as map type, map and stage when the
      // teams set out.
      return FightCtrl.ins().openFight(TEAMS_OF[teams].types[0], { hidePause: true, customParam: [0, mapNo, passNo] });
    }
    // Whoever has chosen not to be asked again today skips at once. Otherwise the way goes through
    // the server's reply to `askFull`.
    if (TipsHelper.getDaySetting(ASK_FULL)) this.skip();
    else LegionBossCtrl.ins().sendIsFull(TEAMS_OF[teams].types);
  }

  private skip() {
    LegionBossCtrl.ins().sendSkipFight(this.mapNo, this.passNo);
  }

  /** Teams with room for more are named, and he may think again. */
  private askFull({ battle_types: types = [] }: { battle_types?: number[] }) {
    // An empty list means that no team has room left, so there is nothing to ask.
    if (!types.length) return this.skip();
    // Types up to 105 belong to the pair, higher ones to the three. So 105 becomes 105 - 103 = 2,
    // and 106 and 108 become 1 and 3, joined as "1、3".
    const names = types.map((type) => type - (type <= BossFight.TWO + 1 ? TEAMS_OF[2].before : TEAMS_OF[3].before)).join('、');
    ConfirmCheckWin.showDaily(ASK_FULL, `${names}${Lang.TEAM}${Lang.LEGION_BOSS_SKIP_TIP2}`, () => this.skip(), { hour: 0 });
  }
}

/** A monster as heads show it. */
const monsterOf = ({ monster_no: HeroNo, grade: Grade, rare: Rare, fashion_no = 0, is_assist }: carmy_boss.MonsterInfo): HeroItemInfo =>
  Object.assign(HeroItemInfo.trans2Struct({ HeroNo, Grade, Rare, FashionNo: fashion_no }), { assistType: is_assist ? SHOWN_ASSIST : 0 });
