/*
 * Shows a server ranking as three podiums, a list and the player's own row. load notes the chosen
 * tab in the model and sends the request that goes with it; the answer to either comes back
 * through onGetRank to showRanks, which fills all parts at once. The number of likes left is
 * written again with every ranking and every like.
 */
import type { Parts, RowTap } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onPicture } from '../../ui/kit/look';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel, type Ranks } from './AbattoirModel';
import { ServerRankHelper } from './ServerRankHelper';

const REDS = [40503, 40504];
const ZONE = 1;
const top = { is: 'AbattoirServerRankTop3Item', bottom: 0 } as const;
const FIGURES = 3;

/**
 * At 212 wide the podiums stand at 6, 224 and 442 with a gap of 6 between them, the first place in
 * the middle and the second on its left.
 */
const skin = {
  self: { is: 'Self', ...full },
  tabs: { is: 'InkTabs', left: 16, right: 240, top: 14 },
  labLikes: { is: 'Label', ...onPicture.strong, right: 28, top: 32 },
  grpTop: {
    is: 'Group', midX: 0, top: 86, width: 660, height: 500, scale: 0.92,
    parts: { top2: { ...top, x: 6 }, top3: { ...top, x: 442 }, top1: { ...top, x: 224 } },
  },
  paper: {
    is: 'Paper', left: 14, right: 14, top: 568, bottom: 10, parts: {
      scroll: {
        is: 'ListBox', left: 18, right: 18, top: 18, bottom: 146, parts: { list: { is: 'List', rowClass: 'AbattoirServerRankItem', column: { gap: 8 } } },
      },
      own: { is: 'AbattoirServerRankItem', left: 18, right: 18, bottom: 20 },
    },
  },
} satisfies Parts;

/** The best of all servers, or of the zone: the first three in person. Each day the player has some likes for them. */
export class AbattoirServerRankView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  protected override built(): void {
    const { top1, top2, top3 } = this.ui;
    // Done before any ranking arrives, as each podium reads its rank when its data is set.
    [top1, top2, top3].forEach((one, i) => (one.rank = i + 1));
  }

  override onAdded(): void {
    const { tabs } = this.ui, model = AbattoirModel.ins();
    tabs.rows.replaceAll(Lang.ABATTOIR_TIP26.map((title, i) => ({ title, redNo: REDS[i] })));
    this.observe(model.onGetRank, this.showRanks);
    this.observe(model.onLike, this.showLeft);
    // A tap on the tab that is already loaded sends nothing.
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => index !== model.rankSelIdx && this.load(index));
    tabs.selectedIndex = ZONE;
    // The tab is read when the event comes, so a new day reloads the ranking that is chosen then.
    this.refreshOn(() => this.load(tabs.selectedIndex), ...GameSceneModel.ins().newDay);
  }

  private load(index: number) {
    AbattoirModel.ins().rankSelIdx = index;
    // Tab 1 asks for the ranking of the zone, any other for that of all servers.
    if (index === ZONE) AbattoirCtrl.ins().sendGetServerRank2();
    else AbattoirCtrl.ins().sendGetServerRank1();
  }

  private showRanks({ rank_role = [], self_rank }: Ranks) {
    // The helper works on a copy, so the message keeps its order.
    const { top1, top2, top3, list, scroll, own } = this.ui, { rank, self } = ServerRankHelper.disposeData([...rank_role], self_rank);
    // With only two players the third podium gets null, which clears whoever stood there before.
    [top1, top2, top3].forEach((one, i) => (one.data = rank[i]?.roleInfo?.extar ?? null));
    EuiUtils.stopTo0(scroll);
    // The first three stand on the podiums, so the list starts with the fourth.
    this.fillList(list, rank.slice(FIGURES));
    // Without an entry of his own the player's row is hidden and keeps its old data.
    own.visible = !!self;
    if (self) own.data = self;
    this.showLeft();
  }

  private showLeft() {
    const { leftLikeCnt } = AbattoirModel.ins();
    // A count below 0 is shown as 0.
    this.ui.labLikes.text = StringUtils.format(Lang.ABATTOIR_TIP3, Math.max(0, leftLikeCnt), Conf.PlatformLeagueBase.LikeCntDay);
  }
}
