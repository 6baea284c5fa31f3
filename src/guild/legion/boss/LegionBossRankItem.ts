/*
 * Draws one ranking row for three kinds of data over one set of parts. When the data changes, the
 * place decides between medal, number and score area, and the fields that the record carries
 * decide which show method takes over. Each of these turns its record into texts and hands them to
 * write, which fills the labels; the ones for persons also fill the head. A subclass may bring
 * another skin and extend showLegion, as long as the parts used for its kind of row remain.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Fits, Parts, Ui } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { DateUtils } from '../../../framework/util/DateUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Span } from '../../../framework/util/timeStyles';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { ItemRendererEffect } from '../../../ui/item/ItemRendererEffect';
import { fitWords } from '../../../ui/kit/fitWords';
import { colours, full, onPaper } from '../../../ui/kit/look';
import { LegionBossModel } from './LegionBossModel';

type Legion = Partial<carmy_boss.ArmyRank>;
type Player = Partial<carmy_boss.RoleRank>;
type OnMap = Partial<carmy_boss.MapRank>;
export type RankRow = Legion | Player | OnMap;

/**
 * Places 1 to this number get a picture instead of a figure.
 */
const MEDALS = 3;
const NAME = 300;
/** From which list somebody's information is asked. */
const LEGION_BOSS = 103;
/** By the stars of a map. */
const STAR_COLOURS: Readonly<Record<number, number>> = { 0: ColorUtil.NEW_COMMON_DARK, 1: 0x46b244, 2: 0xcc52ff, 3: 0xd7424b };

export const rankRowSkin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { role2: { source: 'kit/row-own' } } },
  imgRank: { is: 'Picture', x: 14, midY: 0, width: 76, height: 76 },
  lblRank: { is: 'Label', ...onPaper.heading, x: 10, width: 88, alignX: 'middle', midY: 0 },
  comHead: { is: 'BaseHeadView', x: 108, midY: 0 },
  grpName: {
    is: 'Group', x: 214, midY: 0, column: { gap: 8 }, parts: { labName: { is: 'Label', ...onPaper.strong }, labLegion: { is: 'Label', ...onPaper.note } },
  },
  grpScore: {
    is: 'Group', right: 24, midY: 0, column: { gap: 6, alignX: 'end' }, parts: {
      lblScore: { is: 'Label', ...onPaper.heading, colour: colours.paper.gold }, lblMore: { is: 'Label', ...onPaper.note, size: 20 },
    },
  },
  labNoRank: { is: 'Label', ...onPaper.note, right: 28, midY: 0, text: '暂无积分' },
} satisfies Parts<'role' | 'role2'>;

/** A row of a ranking of the legion's event: a legion, a player, or somebody on a map. In the state "role2" it is the own one. */
export class LegionBossRankItem<S extends Fits<S> = typeof rankRowSkin> extends BaseItemRender<RankRow, S> {
  static override skin: object = rankRowSkin;

  protected override dataChanged(): void {
    // Players and rows on a map carry rank, legions army_rank. A missing place becomes 0, which
    // stands for not listed.
    const row = this.data, rank = ('rank' in row ? row.rank : (row as Legion).army_rank) ?? 0;
    const { imgRank, lblRank, grpScore, labNoRank } = this.parts;
    // A row that stands outside a list, like the own one below the rankings, skips this effect.
    if (this.list) ItemRendererEffect.pullDownAuto(this);
    imgRank.source = rank >= 1 && rank <= MEDALS ? PathUtil.top3Rank(rank) : null;
    // Place 2 shows its medal and no text, place 4 the text "4", and place 0 the words for not
    // listed.
    lblRank.text = imgRank.source ? '' : rank ? `${rank}` : Lang.NOT_LISTED;
    fitWords(lblRank, onPaper.heading.size, 88);
    // The score and the words for no points exclude each other: at place 0 the score is still
    // written below, but its group stays hidden.
    grpScore.visible = rank > 0;
    labNoRank.visible = !rank;
    // What counts is whether a field exists, not its value, so a legion with army_rank 0 still
    // lands here. The order matters too: a record with neither a legion's field nor set_time is
    // taken for a player.
    if ('army_integral' in row || 'army_rank' in row) this.showLegion(row as Legion);
    else if ('set_time' in row) this.showOnMap(row as OnMap);
    else this.showPlayer(row as Player);
  }

  /**
   * The cast treats every skin as the basic one. The compiler therefore can't warn when a subclass
   * has dropped a part, such as comHead, that a method here touches.
   */
  private get parts() {
    return this.ui as unknown as Ui<typeof rankRowSkin>;
  }

  protected showLegion({ army_name = '', server_name, army_integral = 0, final_cnt = 0, boss_cnt = 0 }: Legion): void {
    const { BossHpCnt } = Conf.ArmyGroupBossCnf;
    // A final_cnt above 0 is shown as it is. Otherwise the count is what remains of BossHpCnt:
    // with 10 there and a boss_cnt of 3, the line says 7.
    const [words, count] = final_cnt ? [Lang.LEGION_BOSS_TIP46, final_cnt] : [Lang.LEGION_BOSS_TIP40, BossHpCnt - boss_cnt];
    this.write(army_name, RoleHelper.serAndName(server_name), army_integral, StringUtils.format(words, count));
  }

  private showPlayer(player: Player) {
    const { server_name, name, clubserver_name, army_name, integral = 0, uid = 0, server_id } = player, { comHead } = this.parts;
    this.write(RoleHelper.serAndName(server_name, name), RoleHelper.serAndName(clubserver_name, army_name), integral);
    this.showHead(player);
    // Here the head also gets the player's id and server; a row on a map only shows the picture.
    comHead.setTouchHead(uid, LEGION_BOSS, server_id);
  }

  private showOnMap(row: OnMap) {
    // These rows get no legion of their own: everybody is shown under the legion name from the
    // last news of the maps and the own role's server. Before such news the name is empty.
    const { server_name, name, star_cnt = 0, set_time = 0 } = row, { army_name = '' } = LegionBossModel.ins().mapUiData ?? {};
    const server = RoleModel.ins().getAttrValue<string>(RoleAttr.ClubServerName) || undefined;
    // A time of 0 gives an empty text, and write then leaves the second line out.
    const time = set_time ? DateUtils.getFormatBySecond(set_time, Span.SHORT_CLOCK) : '';
    const stars = Lang.LEGION_BOSS_TIP33[star_cnt] ?? '';
    this.write(RoleHelper.serAndName(server_name, name), RoleHelper.serAndName(server, army_name), stars, time);
    // The colour is set for each row on a map, with gold for a number of stars that the table
    // doesn't know.
    this.parts.lblScore.colour = STAR_COLOURS[star_cnt] ?? colours.paper.gold;
    this.showHead(row);
  }

  private write(name: string, legion: string, score: number | string, more = '') {
    const { labName, labLegion, lblScore, lblMore } = this.parts;
    labName.text = name;
    fitWords(labName, onPaper.strong.size, NAME);
    labLegion.text = legion;
    // An empty legion leaves the layout, so that the name doesn't keep a gap below it; the line
    // under the score is treated alike.
    labLegion.inLayout = !!legion;
    lblScore.text = `${score}`;
    lblMore.text = more;
    lblMore.inLayout = !!more;
  }

  private showHead({ photo = '', grade = 0, headfram = 0 }: Player | OnMap) {
    this.parts.comHead.setPlayerInfo(photo, grade, headfram);
  }
}
