/*
 * Shows the foes, the power and the rewards of one adventure element, and starts the battle with
 * it. The message handed to open is kept, and the title, the note and the kind of battle follow
 * from the table row that its no points to. A tower is fought through FightCtrl, everything else
 * through GuildAdvCtrl.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { RewardHelp } from '../../records/RewardHelp';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GuildAdvCtrl } from './GuildAdvCtrl';
import { ElementType } from './GuildAdvHelp';
import { GuildAdvModel, type MonsterInfo } from './GuildAdvModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, parts: {
      grpPower: { is: 'Group', midX: 0, top: 84, row: { gap: 8, alignY: 'middle' }, parts: {
        imgPower: { is: 'Picture', width: 36, height: 36, source: 'icon/funcicons/power.png' },
        labPower: { is: 'Label', ...onPaper.heading },
      } },
      boxFoes: { is: 'Inset', ...across, top: 134, height: 130, parts: {
        listFoe: { is: 'List', midX: 0, midY: 0, rowClass: 'AvatarItemView', row: { gap: 12 } },
      } },
      labReward: { is: 'Heading', midX: 0, top: 282, text: '胜利奖励' },
      listReward: { is: 'List', midX: 0, top: 330, rowClass: 'BasePropItem', row: { gap: 14 } },
      labAdd: { is: 'Label', ...onPaper.good, midX: 0, top: 446 },
      labNote: { is: 'Label', ...onPaper.note, midX: 0, bottom: 124 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 34, label: '挑 战' },
    },
  },
} satisfies Parts;

/** Who stands on a cell of the adventure, and what he guards. */
export class GuildAdvMonsterView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnFight, this.fight);
  }

  private info!: MonsterInfo;

  override open(info: MonsterInfo): void {
    super.open();
    // Has to be set before the next line, because the row getter looks up this.info.no; noteOf and
    // fight read it too.
    this.info = info;
    const { labPower, listFoe, listReward, labAdd, labNote } = this.ui, { ElementName = '', AddOut = 0 } = this.row;
    this.setTitle(ElementName);
    labPower.text = CommonUtils.transFightNum(info.score);
    listFoe.rows.replaceAll((info.enemies ?? []).map(({ no, grade, rare }) => ({ HeroNo: no, Grade: grade, Rare: rare })));
    listReward.rows.replaceAll(RewardHelp.allRewardInfo(info.rinfo));
    // Without a gain the label is emptied, so it never announces an increase of 0.
    labAdd.text = AddOut ? StringUtils.format(Lang.GUILD_ADV_ADD, AddOut) : '';
    labNote.text = this.noteOf();
  }

  private get row() {
    // The no must have a row in the table; the defaults in open cover missing columns, not a
    // missing row.
    return Conf.ClubriskElementRmData[this.info.no]!;
  }

  private noteOf(): string {
    // The boss counts as having 100 while no map has come, or when the map carries no boss_hp.
    const { BossPoints } = Conf.ClubriskBaseData, life = GuildAdvModel.ins().mapViewInfo?.boss_hp ?? 100;
    if (this.row.Type === ElementType.BOSS) return StringUtils.format(Lang.GUILD_ADV_BOSS, life, BossPoints);
    return this.row.Type === ElementType.TOWER ? Lang.GUILD_ADV_TOWER : '';
  }

  private fight() {
    const { pos_x, pos_y } = this.info, { Type } = this.row, { BossPoints } = Conf.ClubriskBaseData;
    // With BossPoints at 10 and 4 points left, short is 6 and the player is told so; with 10 or
    // more left it is zero or less and the battle goes ahead. For other types no points are asked
    // here.
    const short = Type === ElementType.BOSS ? BossPoints - (GuildAdvModel.ins().mapViewInfo?.points ?? 0) : 0;
    if (short > 0) return Toast.popTip(StringUtils.format(Lang.GUILD_ADV_NO_POINTS, short));
    // Comes after the check, so a refused player keeps the window open.
    this.closeSelf();
    if (Type === ElementType.TOWER) FightCtrl.ins().sendGuildAdvTowerAry(pos_x, pos_y);
    else GuildAdvCtrl.ins().fight(pos_x, pos_y);
  }
}
