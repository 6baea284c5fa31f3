/*
 * Draws one guild of the ranking, in two roles. As a list row it gets its record through
 * `dataChanged`; as the player's own row it is filled by `myData`, which also copes with having no
 * record. Both end in `update`, which picks between medal picture, rank number and the label for
 * the unranked.
 */
import type { gluttonfeast } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { colours, full, onPaper } from '../../ui/kit/look';

type ClubRank = gluttonfeast.ClubRank;

/**
 * The last rank that is shown as a picture in place of a number.
 */
const MEDALS = 3;

const GuildDishGRankItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { myRank: { source: 'kit/row-own' } } },
  imgTop: { is: 'Picture', x: 16, midY: 0, width: 76, height: 76 },
  grpRank: { is: 'Group', x: 10, midY: 0, width: 88, height: 40, parts: { lblRankNum: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 } } },
  lblNotRank: { is: 'Label', ...onPaper.note, x: 10, width: 88, alignX: 'middle', midY: 0, text: '未上榜', visible: false },
  eTipsGro: {
    is: 'Group', ...full, left: 114, right: 24, parts: {
      eNameLab: { is: 'Label', ...onPaper.strong, left: 0, top: 22 },
      eTNameLab: { is: 'Label', ...onPaper.note, left: 0, bottom: 20 },
      eLvLab: { is: 'Label', ...onPaper.heading, colour: colours.paper.gold, right: 0, top: 20 },
      ePowerLab: { is: 'Label', ...onPaper.note, right: 0, bottom: 20 },
    },
  },
} satisfies Parts<'top' | 'other' | 'myRank'>;

/** A guild with its leader, and how far its pot is. */
export class GuildDishGRankItem extends BaseItemRender<ClubRank, typeof GuildDishGRankItemSkin> {
  static override skin: object = GuildDishGRankItemSkin;

  protected override dataChanged(): void {
    if (!this.data) return;
    this.state = (this.data.rank <= MEDALS ? 'top' : 'other') as typeof this.state;
    this.update(this.data);
  }

  /** The player's own guild. */
  myData(record?: ClubRank): void {
    const { lblNotRank, eTipsGro, grpRank, imgTop } = this.ui;
    // This state swaps the background to the picture for the player's own row.
    this.state = 'myRank';
    // Without a record the details and the number are hidden and just the label for the unranked
    // stays.
    lblNotRank.visible = !record;
    eTipsGro.visible = grpRank.visible = !!record;
    // Cleared here because `update` does not run without a record, and an earlier medal would
    // otherwise stay on view.
    imgTop.source = null;
    if (record) this.update(record);
  }

  update({ rank, exp, level, clubName, leaderName, serverNameClub, serverNameLeader }: ClubRank): void {
    // Rank 2 gives a picture and an empty number, rank 7 gives no picture and the text 7, and rank
    // 0 gives neither but shows the label for the unranked.
    const { imgTop, lblRankNum, lblNotRank, ePowerLab, eNameLab, eTNameLab, eLvLab } = this.ui, hasMedal = rank >= 1 && rank <= MEDALS;
    imgTop.source = hasMedal ? PathUtil.top3Rank(rank) : null;
    lblRankNum.text = rank && !hasMedal ? `${rank}` : '';
    lblNotRank.visible = !rank;
    ePowerLab.text = `(${CommonUtils.transNum(exp)})`;
    eNameLab.text = RoleHelper.serAndName(serverNameClub, clubName);
    eTNameLab.text = RoleHelper.serAndName(serverNameLeader, leaderName);
    eLvLab.text = `${level}${Lang.LEVEL}`;
  }
}
