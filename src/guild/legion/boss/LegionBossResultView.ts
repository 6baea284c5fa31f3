/*
 * Shows the outcome of one battle with the great boss. The frame, title and sound are set up once,
 * while open works out the damage from the boss's life before and after and writes it with its
 * share and the points. It also keeps two things for later: the ids of the battle's records for
 * the data button, and the type of the fight, by which close finds the battle view behind this
 * window.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import { frames, type Parts } from '../../../engine';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { matchName } from '../../../battle/flow/matchName';
import { Lang } from '../../../framework/config/Lang';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vclose } from '../../../framework/view/ViewMgr';
import { onPicture } from '../../../ui/kit/look';

const SOUND = 131;
const line = { is: 'Label', ...onPicture.heading, size: 26 } as const;

const skin = {
  backRect: { is: 'Veil' },
  twContainer: { is: 'Group', midX: 0, midY: 60, width: 720, height: 480, parts: {
    ground: { is: 'Picture', left: 0, right: 0, top: -120, bottom: 0, source: 'kit/band', touchable: false },
    labFight: { is: 'Label', ...onPicture.heading, size: 26, midX: 0, top: 24 },
    btnData: { is: 'InkButton', right: 44, top: 14, width: 112, height: 64, label: '数据' },
    grpLines: { is: 'Group', midX: 0, top: 110, column: { gap: 26, alignX: 'middle' }, parts: { labHurt: line, labShare: line, labPoints: line } },
    btnOk: { is: 'GoldButton', midX: 0, bottom: 52, label: '确 定' },
  } },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -300 },
} satisfies Parts;

/** What a battle with the great boss has brought: damage, its share of his life, and points. */
export class LegionBossResultView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private fightType = 0;
  private fids: readonly string[] = [];

  override initUI(): void {
    super.initUI();
    const { comRewardView, btnOk, btnData } = this.ui;
    comRewardView.setFightResultTitle(true);
    comRewardView.addDB();
    // The zoom waits for the next frame, and is skipped if the window has left the stage by then.
    frames.nextFrame(() => comRewardView.stage && comRewardView.playZoom());
    SoundMgr.ins().playSoundById(SOUND);
    this.addTouchEvent(btnOk, () => this.closeSelf());
    // A finish without records leaves the list empty, and the tap then sends nothing.
    this.addTouchEvent(btnData, () => this.fids.length && FightCtrl.ins().sendQueueRecord(this.fids, 0));
  }

  override open(finish: Partial<carmy_boss.S2s_BattleFinish>, fightType: number): void {
    super.open();
    const { boss_o_hp = 0, boss_n_hp = 0, boss_m_hp = 0, get_integral = 0, finish_info = [] } = finish;
    const { labHurt, labShare, labPoints, labFight } = this.ui;
    // From 900 to 650 the damage is 250. Should the life be higher afterwards, it counts as 0
    // instead of a negative number.
    const hurt = Math.max(0, boss_o_hp - boss_n_hp), name = matchName(fightType);
    // The texts take the colour first and the value second; they are filled in before TextFlow
    // makes runs of them.
    const write = (text: string, value: number | string) => TextFlow(StringUtils.format(text, ColorUtil.DARK_COMMON_GREEN, value));
    this.fightType = fightType;
    // Replaced on every opening, so the data button asks for this battle and not for an earlier
    // one.
    this.fids = finish_info.map(({ fid }) => fid);
    labHurt.runs = write(Lang.LEGION_BOSS_TIP25, hurt);
    // A damage of 250 out of 10000 is written as 2.50. Without a full life the share is 0.00,
    // which avoids a division by zero.
    labShare.runs = write(Lang.LEGION_BOSS_TIP26, (boss_m_hp ? (100 * hurt) / boss_m_hp : 0).toFixed(2));
    labPoints.runs = write(Lang.LEGION_BOSS_TIP27, get_integral);
    // A type of fight without a name leaves this label empty.
    labFight.runs = TextFlow(name ? StringUtils.format(Lang.FIGHT_NAME, name) : '');
  }

  /** The battle stands behind it until the player has seen it. */
  override close(): void {
    super.close();
    // There may be no view of this type any more, and then nothing else has to be closed.
    const battle = FightCtrl.ins().getFightViewByType(this.fightType);
    if (battle) Vclose(battle);
  }
}
