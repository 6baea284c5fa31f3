/*
 * Shows what a sweep of a level brought: the level, the rating for its time, and the contents of
 * the boxes. The window gets only the ids of the boxes when it opens, asks the server to open
 * them, and fills the list when the model's event brings the contents. The ids it asked for tie
 * the two halves together, because the same event is raised for other boxes too.
 */
import type { fatetemple } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { FateTempleResultCom } from './FateTempleResultCom';
import { fateRating } from './fateRating';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { RewardHelp } from '../../records/RewardHelp';
import type { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import { onPicture } from '../../ui/kit/look';
import { FateTempleCtrl } from './FateTempleCtrl';
import { FateTempleHelper } from './FateTempleHelper';
import { FateTempleModel } from './FateTempleModel';

const COLUMNS = 4;

interface Won {
  /** The temple. */
  id: number;
  reward: Pick<fatetemple.S2c_sweep, 'level' | 'elapse' | 'boxes'>;
}

const skin = {
  backRect: { is: 'Veil' },
  imgGround: { is: 'Picture', left: 0, right: 0, midY: 90, height: 620, source: 'kit/band', touchable: false },
  grpBody: {
    is: 'Group', midX: 0, midY: 100, touchable: false, column: { gap: 22, alignX: 'middle' }, parts: {
      labLevel: { is: 'Label', ...onPicture.heading },
      grpRating: { is: 'Group', height: 72 },
      tag: { is: 'Badge', colour: 'gold' },
      list: { is: 'List', rowClass: 'BasePropItemWithName', grid: { columns: COLUMNS, gap: 40, gapY: 20, pad: { left: 26, right: 26, top: 14 } } },
      labClose: { is: 'Label', ...onPicture.note, text: '点击空白处关闭' },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -330 },
} satisfies Parts;

/** Opens the boxes that were won for a rating, and shows what was in them. */
export class FateTempleGradeRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Boxes this window has asked to open. While it is empty, showBoxes ignores every event.
   */
  private ids: readonly number[] = [];

  override initUI(): void {
    super.initUI();
    const { list, tag } = this.ui;
    // Set as each row is made, since the rows come later than this call, with the opened boxes.
    list.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    tag.text = Lang.REWARD;
    this.showRewardTitle();
    this.setImgTitle('img_js_jiesuan_pinjijiangli_ysz_png');
    FateTempleModel.ins().onEv('FATETEMPLE_BOXS_OPEN_SUC', this.showBoxes, this);
  }

  override open({ id, reward: { level, elapse, boxes = [] } }: Won): void {
    super.open();
    const { labLevel, grpRating, list } = this.ui, { getName, getLevelName } = FateTempleHelper;
    labLevel.text = `${getName(id)}　${getLevelName(level)}`;
    // The rating is built anew at each opening, so the one from before must go first or both would
    // stand in the group.
    grpRating.clear();
    grpRating.add(new FateTempleResultCom(fateRating(elapse).current.Rating, StringUtils.format(Lang.FIGHT_SECONDS, elapse)));
    // Takes away the rewards of an earlier opening, which would otherwise stay until the new
    // answer, or for good if there are no boxes.
    list.rows.replaceAll([]);
    // Stored before the request goes out, so that the answer finds the ids to compare with.
    this.ids = boxes.map((box) => box.id);
    if (boxes.length) FateTempleCtrl.ins().sendOpenBoxsMsg(id, this.ids);
  }

  /** A battle that ends behind opens boxes too. */
  private showBoxes({ boxes = [] }: fatetemple.S2c_open_boxes) {
    // One shared id is enough: with ids 5 and 6, an answer about box 6 is shown whole, and one
    // about box 9 alone is dropped.
    if (!boxes.some(({ id }) => this.ids.includes(id))) return;
    // The rewards of all boxes in the answer are joined into one list; a box without rinfo adds
    // nothing.
    this.ui.list.rows.replaceAll(RewardHelp.allRewardInfo(boxes.flatMap(({ rinfo = [] }) => rinfo)));
  }
}
