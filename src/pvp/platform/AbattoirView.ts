/*
 * Shows the player's standing in the league: a bar of battlefields with his head at the height of
 * his cups, a card for the tiers, and a panel with tier name, score and buttons. Tier info from
 * the server fills the card and the score, and a change of his attributes renews the score alone.
 * Two events tie the bar to the card: SELECT_TIERNO sends the card to a tier, UPDATE_SELBAR moves
 * the marker to the field of a tier. Both go through fieldOf, which needs the fields that onAdded
 * loads.
 */
import { ease, type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { colours, full, onInk } from '../../ui/kit/look';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel, type TierInfo } from './AbattoirModel';
import { barHeight, CLOUD_CARD, CLOUD_TYPE, type Field, fields, tierNameImage } from './tiers';
import { openDefence } from './openDefence';
import { showSeason } from './showSeason';

/**
 * The height of one AbattoirTierComponent, so that a field's index gives the marker's place: index
 * 3 lies at y 336.
 */
const STEP = 112;
const SLIDE_MS = 500;
const REWARD_RED = 40502;
const button = { is: 'IconButton' } as const;
const HEAD = 0.5;

/**
 * In the 'high' state, set by showScore for a ranked player, the cups group moves up beside the
 * tier name and labLimit appears below.
 */
const skin = {
  self: { is: 'Self', ...full },
  grpTime: {
    is: 'Ink', midX: 0, top: 12, width: 440, height: 46, alpha: 0.92,
    parts: { labTime: { is: 'Label', ...onInk.note, colour: colours.ink.word, midX: 0, midY: 0 } },
  },
  grpTiers: {
    is: 'Group', left: 12, midY: -58, width: 130, height: 672, parts: {
      imgTrack: { is: 'Plate', x: 49, bottom: 0, width: 14, height: 560, colour: 0x1a1030, alpha: 0.7 },
      imgBar: { is: 'Plate', x: 51, bottom: 0, width: 10, height: 0, colour: 0xf2b63c },
      curTier: { is: 'Picture', x: 2, y: 0, width: 108, height: 92, source: 'kit/tab-ink-on', alpha: 0.85 },
      listTier: { is: 'List', rowClass: 'AbattoirTierComponent', column: {} },
      grpSelf: { is: 'Group', x: 84, width: 46, height: 46, touchable: true, parts: { head: { is: 'BaseHeadView', scale: HEAD } } },
    },
  },
  card: { is: 'AbattoirScrollerCommonItem', right: 4, midY: -52, visible: false },
  grpScore: {
    is: 'Ink', left: 16, right: 16, bottom: 12, height: 134, alpha: 0.95, parts: {
      imgTierName: { is: 'Picture', left: 24, top: 16 },
      grpCups: {
        is: 'Group', left: 24, top: 74, row: { gap: 8, alignY: 'middle' }, in: { high: { left: 148, top: 24 } }, parts: {
          imgCup: { is: 'Picture', width: 36, height: 36, source: 'icon_swjjc_jifen_png' }, labScore: { is: 'Label', ...onInk.heading },
        },
      },
      labLimit: {
        is: 'Label', ...onInk.note, size: 20, left: 24, top: 70, maxWidth: 264, lineGap: 4, visible: false, in: { high: { visible: true } },
      },
      grpButtons: {
        is: 'Group', right: 16, midY: 4, row: { gap: 12 }, parts: {
          btnDefence: { ...button, icon: 'icon/funcicons/lineup.png', label: '防守' },
          btnRecord: { ...button, icon: 'icon/funcicons/book.png', label: '战报' },
          btnReward: { ...button, icon: 'icon/funcicons/gift.png', label: '奖励' },
          btnRank: { ...button, icon: 'icon/funcicons/rank.png', label: '排行' },
        },
      },
    },
  },
} satisfies Parts<'high'>;

/** The player's tier among all of them, and the way to his next opponent. */
export class AbattoirView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private fields: readonly Field[] = [];
  /**
   * Index of the marked field, or -1 while none is marked.
   */
  private tierIdx = -1;

  protected override built(): void {
    const role = RoleModel.ins(), value = (id: number) => role.getAttrValue<string>(id);
    this.ui.head.setPlayerInfo(value(RoleAttr.Photo), role.lv, value(RoleAttr.HeadFrame), false);
    this.ui.labLimit.text = Lang.ABATTOIR_TIP19;
  }

  override onAdded(): void {
    const { grpSelf, btnDefence, btnRecord, btnReward, btnRank, listTier, labTime } = this.ui, model = AbattoirModel.ins();
    // Forgetting the marked field makes the next UPDATE_SELBAR place the marker even if the field
    // is the same as before.
    this.tierIdx = -1;
    this.fields = fields();
    listTier.rows.replaceAll(this.fields);
    // A tap on his own head leads back to his own tier; until the tier info is there it does
    // nothing.
    this.addTouchEvent(grpSelf, () => model.dt && model.dispatch('SELECT_TIERNO', model.dt.s_tier_no));
    this.addTouchEvent(btnDefence, () => openDefence(this));
    this.addTouchEvent(btnRecord, () => AbattoirCtrl.ins().sendGetRecord());
    this.addTouchEvent(btnReward, () => Vopen('AbattoirRewardMainView', RedPointModel.ins().getServerRP(REWARD_RED) ? 0 : 1));
    this.addTouchEvent(btnRank, () => Vopen('AbattoirRankView'));
    this.observeServerRedPoint(btnReward, REWARD_RED);
    model.onEv('UPDATE_SELBAR', this.selectField, this);
    model.onEv('SELECT_TIERNO', this.selectTier, this);
    this.observe(model.onGetTierInfo, this.showInfo);
    this.refreshOn(() => showSeason(labTime), model.onMainInfo);
    this.refreshOn(this.showCups, ...RoleModel.ins().on('ATTRS_CHANGED'));
    const scene = GameSceneModel.ins();
    // A new day or a reconnect may have made the loaded info stale, so it is asked for again.
    this.refreshOn(() => AbattoirCtrl.ins().sendGetTierInfo(), ...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS'));
  }

  private showInfo(info: TierInfo) {
    const { openChangeView, newBreakTier, s_tier_no, co_tier_no } = info, tell = () => Vopen('AbattoirTipView', info);
    this.ui.card.visible = true;
    // The second argument is true only if his tier is above co_tier_no and AbattoirMainView is the
    // top view.
    this.ui.card.setData(info, s_tier_no > co_tier_no && Vmgr.getTop()?.name === 'AbattoirMainView');
    this.showScore(info);
    if (!openChangeView) return;
    // Cleared before anything opens, so that showing the same info object again does not bring the
    // message twice.
    info.openChangeView = false;
    // A newBreakTier of 0 means no break view. Otherwise that view comes first, with the number
    // lowered by one (1 is passed as 0), and is handed tell so that the tip can follow it.
    if (newBreakTier) Vopen('AbattoirBreakView', newBreakTier - 1, tell);
    else tell();
  }

  /** The player's cups may change while he looks. */
  private showCups() {
    const { dt } = AbattoirModel.ins(), cups = Number(RoleModel.ins().getAttrValue(RoleAttr.LeaueActCupCnt)) || 0;
    if (!dt) return;
    // Written into the model's own info, so whoever reads dt afterwards finds the new count too.
    dt.s_get_cnt = cups;
    this.showScore(dt);
  }

  private showScore({ s_rank_no, s_get_cnt, s_tier_no }: TierInfo) {
    const { imgTierName, imgCup, labScore, imgBar, grpSelf, grpTiers } = this.ui, height = barHeight(s_get_cnt);
    const { strong, good } = colours.ink, isHigh = s_rank_no > 0;
    imgTierName.source = tierNameImage(s_tier_no);
    // Taken out of the layout as well as hidden, or the row would keep a gap before the rank text.
    imgCup.visible = imgCup.inLayout = !isHigh;
    labScore.text = isHigh ? StringUtils.format(Lang.STAR_ARENA_RANK2, s_rank_no) : `${s_get_cnt}`;
    labScore.colour = isHigh ? strong : good;
    this.state = isHigh ? 'high' : '';
    imgBar.height = height;
    // Puts the middle of the head at the top edge of the bar. With a group 672 high, a bar of 200
    // and a head of 46, y is 672 - 200 - 23 = 449, and its middle lies at 472, where the bar ends.
    grpSelf.y = grpTiers.height - height - grpSelf.height / 2;
  }

  // The battlefields

  private selectField(tier: number, isAnimated: boolean) {
    const at = this.fieldOf(tier), { curTier } = this.ui, y = STEP * at;
    // A tier without a field gives -1 and leaves the marker where it is; the field already marked
    // needs no move.
    if (at === this.tierIdx || at < 0) return;
    this.tierIdx = at;
    // A slide still under way would go on pulling the marker to its old goal.
    Tween.stop(curTier);
    if (isAnimated) Tween.of(curTier).to({ y }, SLIDE_MS, ease.circOut);
    else curTier.y = y;
  }

  private selectTier(tier: number) {
    // While the card is on some tier of this field, a tap on the field does not throw it back to
    // the first one.
    if (this.fieldOf(tier) !== this.tierIdx) this.ui.card.setSelected(tier);
  }

  private fieldOf(tier: number): number {
    // CLOUD_CARD stands for the cloud field and is no tier number to look up, so its type is given
    // directly.
    const wanted = tier === CLOUD_CARD ? CLOUD_TYPE : AbattoirModel.ins().typeOfTier(tier);
    return this.fields.findIndex(({ type }) => type === wanted);
  }
}
