/*
 * Lists the reward bands of the ladder from the config and, below them, the band in which the
 * player's own place falls. The list is filled once when the pane is added, while his own row and
 * the line about the season's end follow their own events. The end time comes from the ladder's
 * model, which is asked to fetch it if it has none yet.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { PropType } from '../../records/PropType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { full, onPaper } from '../../ui/kit/look';
import type { RankBand } from '../../ui/rank/RewadrRankItem';
import { CloudTopCtrl } from './CloudTopCtrl';
import { CloudTopModel } from './CloudTopModel';

const ICON = 0.82;

const skin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 156, parts: { list: { is: 'List', rowClass: 'RewadrRankItem', column: { gap: 10 } } },
  },
  labEnd: { is: 'Label', ...onPaper.note, midX: 0, bottom: 118 },
  grpOwn: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: 112, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/row-own' },
      labTitle: { is: 'Label', ...onPaper.note, size: 20, left: 10, width: 116, alignX: 'middle', top: 24 },
      labRank: { is: 'Label', ...onPaper.heading, left: 10, width: 116, alignX: 'middle', top: 52 },
      scrollOwn: {
        is: 'Scroller', left: 130, right: 14, midY: 0, height: 86, scrollsY: false, parts: {
          listOwn: { is: 'List', rowClass: 'BasePropItem', row: { gap: 10, pad: { top: 3 } } },
        },
      },
    },
  },
} satisfies Parts;

/** What the places of the ladder bring at the end of a season, and what the player's own does. */
export class CloudTopRankRewardTabView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  protected override built(): void {
    const { labTitle, listOwn } = this.ui;
    labTitle.text = Lang.RANK;
    // Icons are made by the list as it needs them, so the scale is set on each as it is made.
    listOwn.onRowMade = (_, icon) => (icon.scale = ICON);
  }

  override onAdded(): void {
    const model = CloudTopModel.ins();
    // A band runs from Star to End, both included: 4 and 10 read "4-10", while 5 and 5 read just
    // 5.
    const rows = Object.values(Conf.CloudTopArenaRankRwardData).map(({ Star, End, RewardNo }): RankBand & { rank1: number } =>
      ({ rank: Star, rank1: End, RewardNo, rankDesc: Star === End ? Star : `${Star}-${End}` }));
    this.fillList(this.ui.list, rows);
    this.refreshOn(this.showOwn, RoleModel.ins().postCloudTopChange);
    this.refreshOn(this.showEnd, model.postCloudInfoBack);
    // Asked for only while the model holds nothing; until then `showEnd` leaves its line empty.
    if (!model.someInfo) CloudTopCtrl.ins().sendSomeCloudInfo();
  }

  private showOwn() {
    // A missing attribute, or one that is no number, becomes 0 and is looked up like any other
    // place.
    const { labRank, listOwn } = this.ui, place = Number(RoleModel.ins().getAttrValue(RoleAttr.CloudTopArenaRank)) || 0;
    const row = Object.values(Conf.CloudTopArenaRankRwardData).find(({ Star, End }) => Star <= place && place <= End);
    labRank.text = row ? `${place}` : Lang.NOT_LISTED;
    // Without a band the list is emptied, so that icons of an earlier place do not remain.
    listOwn.rows.replaceAll(row ? PropType.getRewardList(row.RewardNo) : []);
  }

  private showEnd() {
    const { someInfo } = CloudTopModel.ins();
    // The very second of the end already counts as ended.
    this.ui.labEnd.text = someInfo && someInfo.etime <= utilHooks.serverTime() ? Lang.CLOUD_TOP_ENDED : '';
  }
}
