import type { star_arena } from '../../../build/types/messages';
import { Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { RoleModel } from '../../role/RoleModel';
import { colours } from '../../ui/kit/look';
import type { VSPlayer, VSRecord } from '../match/VSRecord';
import { VSRecordItemView } from '../match/VSRecordItemView';

const WON = 1;
const RISES = 'img_public_jiantou_5_png';
const FALLS = 'img_public_jiantou_6_png';

const playerOf = ({ uid, name, photo, grade, headfram: headframe, server_id: serverId, server_name: srvname }: star_arena.Role): VSPlayer =>
  ({ uid, name, photo, grade, headframe, serverId, srvname });

/** A battle of three teams, and what it has done to the player's points. */
export class StarArenaRecordItemView extends VSRecordItemView<star_arena.Record> {
  protected override readonly fightType = 86;
  protected override readonly setHeadClick = true;
  protected override readonly stateImages = ['img_zhengbasai_sheng_ysz_png', 'img_zhengbasai_bai_ysz_png'] as const;
  private imgArrow: Picture | null = null;

  /** Heads lead to players of all servers. */
  protected override get headType(): number {
    return 1;
  }

  protected override sides(): VSRecord {
    const { role_left, role_right, battle_time, fid_list: fids = [] } = this.data;
    return { r_play_info: playerOf(role_left), t_play_info: playerOf(role_right), battle_time, fids };
  }

  protected override isWin(isLaunch: boolean): boolean {
    return isLaunch === (this.data.win_state === WON);
  }

  protected override change(): number {
    const { data } = this, isLaunch = RoleModel.checkSelfUid(data.role_left.uid);
    return isLaunch ? data.integral_after_l - data.integral_before_l : data.integral_after_r - data.integral_before_r;
  }

  protected override updateItem(): void {
    super.updateItem();
    const { lblChange, grpState } = this.ui, change = this.change(), colour = change > 0 ? colours.paper.good : colours.paper.bad;
    this.imgArrow ??= grpState.add(Object.assign(new Picture(), { width: 22, height: 26 }));
    this.imgArrow.visible = this.imgArrow.inLayout = !!change;
    this.imgArrow.source = change > 0 ? RISES : FALLS;
    const points = StringUtils.format(Lang.STAR_ARENA_REPORT_SCORE, colour, Math.abs(change));
    lblChange.runs = TextFlow(change ? points : Lang.SELECTION_POINT_NOCHANGE);
  }
}
