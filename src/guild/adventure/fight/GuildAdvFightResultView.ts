/*
 * Adds the adventure's own lines to the common result of a battle. A battle with clubriskBoss data
 * gets one line with the damage; the others get the hourly coins, read from GuildAdvModel, and a
 * tip.
 */
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import type { RewardPart } from '../../../battle/result/ResultRewards';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { GuildAdvModel } from '../GuildAdvModel';

const { format } = StringUtils;
const styled = (colour: number, text: string | number) => format(Lang.STRING_FORMAT2, colour, text);

/** The result of a battle on the adventure's map: the damage to the boss, or the coins that come with each hour. */
export class GuildAdvFightResultView extends BaseFightResult {
  /** Nothing for the other battles. */
  get clubriskBoss(): { hurt: number } | undefined {
    return this.fightResult?.['clubriskBoss'];
  }

  protected override $getRewardSkinName(): RewardPart {
    // A boss battle uses the lines even when lost, since its damage is written there.
    return this.isWin || this.clubriskBoss ? 'lines' : super.$getRewardSkinName();
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { clubriskBoss: boss, isWin } = this, { mapViewInfo, curOut } = GuildAdvModel.ins(), out = mapViewInfo?.out_pebble ?? 0;
    if (boss) return this.addLine(styled(ColorUtil.DARK_COMMON_WHITE, format(Lang.EXPEDITION_ARENA_RESULT_DES, boss.hurt)));
    const more = isWin && curOut ? styled(ColorUtil.DARK_COMMON_GREEN, `    +${curOut}`) : '';
    // After a win the total already contains the gain, so it is taken off here and shown beside it
    // in green: out 120 with curOut 20 reads 100 +20. After a loss the total stands alone.
    const coins = styled(ColorUtil.NEW_COMMON_WHITE, isWin ? out - curOut : out);
    this.addLine(`${Lang.GUILD_ADV_OUT_PEBBLE2}${coins}${more}${format(Lang.HOUR_UNIT, '')}`);
    this.addLine(Lang.GUILD_ADV_ACTION_TIP);
  }
}
