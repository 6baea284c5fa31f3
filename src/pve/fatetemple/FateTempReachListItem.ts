/*
 * Draws one level's row in the list of first passes: the player who made the pass with the time,
 * or a placeholder while nobody has. The base class fills in the reward and handles taking it;
 * this class adds the player and a button that opens the list of those who passed. Both groups lie
 * in the skin all the time, and the data decides which is visible.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { FateTempleHelper } from './FateTempleHelper';
import { FateTempReachListBaseItem, PassType, rewardParts } from './FateTempReachListBaseItem';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labDesc: { is: 'Label', ...onPaper.strong, size: 22, left: 20, top: 14 },
  grpPlayer: {
    is: 'Group', left: 18, top: 54, parts: {
      comHead: { is: 'BaseHeadView' },
      labName: { is: 'Label', ...onPaper.strong, x: 102, y: 12 },
      labTime: { is: 'Label', ...onPaper.note, size: 20, x: 102, y: 48 },
    },
  },
  grpNobody: { is: 'Group', left: 24, top: 82, parts: { labNobody: { is: 'Label', ...onPaper.note, text: '虚位以待' } } },
  btnLook: { is: 'PaperButton', ...small, width: 104, right: 132, y: 68, label: '查看' },
  ...rewardParts,
} satisfies Parts;

/** The first player of the server who has passed a level. */
export class FateTempReachListItem extends FateTempReachListBaseItem<typeof skin> {
  static override skin: object = skin;
  /**
   * The base compares this with the type of the row, so a tap takes a reward only where the row is
   * about the server's first pass.
   */
  protected override readonly taking = PassType.SERVER;

  protected override addEvents(): void {
    super.addEvents();
    this.addTouchEvent(this.ui.btnLook, this.look);
  }

  protected override dataChanged(): void {
    // The base sets the reward, its mask and the red dot from the same data, also for a row
    // without a pass.
    super.dataChanged();
    const { labDesc, grpPlayer, grpNobody, comHead, labName, labTime, btnLook } = this.ui, { type, level, pass } = this.data;
    const { getLevelColor, getLevelName } = FateTempleHelper;
    labDesc.runs = TextFlow(StringUtils.format(Lang.FATETEMPLE_PASS_DESC, getLevelColor(level), getLevelName(level)));
    btnLook.visible = type === PassType.SERVER;
    grpPlayer.visible = !!pass;
    grpNobody.visible = !pass;
    // Without a pass there is no player to read. The labels may keep the texts of an earlier row,
    // which does no harm as grpPlayer is hidden by now.
    if (!pass) return;
    const { photo, grade, frame, uid, name, time } = pass.player;
    comHead.setPlayerInfo(photo, grade, frame);
    comHead.setTouchHead(uid);
    labName.text = name;
    labTime.text = DateUtils.getFormatByTimeStamp(time, Stamp.DATE_AND_TIME);
  }

  private look() {
    const { id, pass } = this.data;
    // The button stays visible on a level nobody has passed, so the tap is answered with a message
    // instead of an empty window.
    if (pass) Vopen('FateTempleReachPlayerView', id, pass.level);
    else Toast.popTip(Lang.NO_PLAYER_REACH);
  }
}
