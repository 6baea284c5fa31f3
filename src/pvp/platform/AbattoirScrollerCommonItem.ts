/*
 * Shows one tier at a time as a large card and lets the player swipe to its neighbours or start a
 * fight. setData stores the cards and picks the player's own; from then on setSelected is the way
 * to change the card, for swipes too. It draws the card and tells the rest of the screen by
 * UPDATE_SELBAR. What can be done on the card is worked out apart, in showMatch, because it also
 * changes while the card stays the same.
 */
import type { Parts, Touch } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { colours, full, onInk, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirMatchView } from './AbattoirMatchView';
import { AbattoirModel, type TierInfo } from './AbattoirModel';
import { cardsOf, CLOUD_CARD, cloudPlace, mayClimb, ownCard, type Tier, tierImage, tierNameImage } from './tiers';

/** A finger must go so far to turn the cards. */
const SWIPE = 100;
const CHALLENGE_RED = 40501;
const TOP_FRAME = 1001;
const head = { is: 'BaseHeadView', scale: 0.66 } as const;
const place = { is: 'Group', width: 60, height: 60 } as const;

/**
 * The figure takes no touches while the card itself does, so a finger laid on the figure can still
 * start a swipe.
 */
const skin = {
  self: { is: 'Self', width: 560, height: 820, touchable: true },
  grpFigure: {
    is: 'Group', ...full, touchable: false, parts: {
      imgGround: { is: 'Picture', midX: 0, bottom: 166, source: 'kit/podium-1' },
      figure: { is: 'HeroFigure', x: 280, y: 520, scale: 1.6 },
    },
  },
  grpInfo: {
    is: 'Ink', left: 20, right: 20, top: 0, height: 124, alpha: 0.92, parts: {
      imgTier: { is: 'Picture', left: 10, midY: 0, width: 108, height: 108 },
      imgTierName: { is: 'Picture', left: 130, top: 14 },
      grpRange: {
        is: 'Group', left: 130, bottom: 16, row: { gap: 6, alignY: 'middle' }, parts: {
          imgCup: { is: 'Picture', width: 30, height: 30, source: 'icon_swjjc_jifen_png' },
          labRange: { is: 'Label', ...onInk.strong },
        },
      },
      labRoles: { is: 'Label', ...onInk.note, right: 20, top: 16 },
      grpTop: {
        is: 'Group', right: 14, bottom: 8, width: 196, height: 62, touchable: true, row: { gap: 4, alignX: 'end' }, parts: {
          top0: { ...place, parts: { head0: head } }, top1: { ...place, parts: { head1: head } },
          top2: { ...place, parts: { head2: head } },
        },
      },
    },
  },
  imgClouds: { is: 'Picture', midX: 0, top: 0, width: 150, height: 150, source: 'tier_99_png' },
  labClouds: { is: 'Label', ...onPicture.title, midX: 0, top: 148, text: '诸神之巅' },
  grpMatch: {
    is: 'Group', left: 0, right: 0, bottom: 8, height: 132, parts: {
      grpCount: {
        is: 'Group', midX: 0, top: 0, row: { gap: 10, alignY: 'middle' }, parts: {
          labCount: { is: 'Label', ...onPicture.strong }, btnAdd: { is: 'PlusButton', width: 44, height: 44 },
        },
      },
      btnChallenge: { is: 'GoldButton', midX: 0, bottom: 4, width: 260 },
    },
  },
  btnGo: { is: 'GoldButton', midX: 0, bottom: 12, width: 260, label: '前往云顶' },
  grpNote: {
    is: 'Ink', midX: 0, bottom: 30, width: 440, height: 60, alpha: 0.92,
    parts: { labNote: { is: 'Label', ...onInk.note, colour: colours.ink.word, midX: 0, midY: 0 } },
  },
} satisfies Parts;

/** The card of a tier, or of the cloud top. A swipe turns to the next one. */
export class AbattoirScrollerCommonItem extends BaseItemRender<TierInfo, typeof skin> {
  static override skin: object = skin;
  private cards: Tier[] = [];
  private curTierIdx = 0;
  private from = 0;

  protected override addEvents(): void {
    const { btnChallenge, btnAdd, btnGo, grpTop } = this.ui, model = AbattoirModel.ins();
    btnChallenge.label = Lang.CHALLENGE;
    this.addTouchEvent(btnChallenge, () => this.challenge());
    // The numbers of bought fights are in the main info, so the button does nothing until dt is
    // there.
    this.addTouchEvent(btnAdd, () => model.dt && AbattoirMatchView.buy(model.dt.all_buy_cnt, model.dt.buy_cnt));
    this.addTouchEvent(btnGo, () => {
      Vclose('AbattoirMainView');
      Vopen('CloudTopMainView');
    });
    // The cloud card never shows this group, so tier_no is here the number of a real tier.
    this.addTouchEvent(grpTop, () => this.card && Vopen('AbattoirRolesView', this.card.tier_no));
    this.addEUIEvent(this, 'down', ({ stageY }: Touch) => (this.from = stageY));
    // A finger may leave the card before it is lifted, so upOutside ends a swipe as well.
    for (const end of ['up', 'upOutside'] as const) this.addEUIEvent(this, end, ({ stageY }: Touch) => this.swipe(stageY - this.from));
    // These events change the count of fights, the buttons or the red point, but not the tier, so
    // the figure and the heads are left alone.
    this.refreshOn(() => this.showMatch(), model.onChallengeTimesUpdate, model.onMainInfo, RedPointModel.ins().postServerRPUpdate);
  }

  /**
   * Undefined as long as there are no cards; the callers check for it.
   */
  private get card(): Tier | undefined {
    return this.cards[this.curTierIdx];
  }

  /** Shows the card on which the player stands. */
  setData(info: TierInfo, isAnimated = true): void {
    // Cards and data must both be set before setSelected: it looks the tier up in cards, and
    // showMatch reads data.
    this.cards = cardsOf(info.tier_info);
    this.data = info;
    this.setSelected(ownCard(info.s_tier_no), isAnimated);
  }

  setSelected(tier: number, isAnimated = true): void {
    // findIndex gives -1 for a tier that isn't among the cards, and the first card is shown
    // instead.
    this.curTierIdx = Math.max(0, this.cards.findIndex(({ tier_no }) => tier_no === tier));
    this.showCard();
    // Sent after the card has changed, so a listener gets the tier that is really shown, which may
    // differ from the one asked for.
    AbattoirModel.ins().dispatch('UPDATE_SELBAR', this.card?.tier_no, isAnimated);
  }

  private swipe(way: number) {
    // A finger that moves down goes back in the cards, one that moves up goes on. From card 4, a
    // way of 150 leads to card 3 and one of -150 to card 5, counted as indexes. Beyond either end
    // there is no card, and nothing turns.
    const next = this.cards[this.curTierIdx - Math.sign(way)];
    if (Math.abs(way) >= SWIPE && next) this.setSelected(next.tier_no);
  }

  private showCard() {
    // A card without a row in the tier table is drawn as the cloud top: no tier info, but the
    // clouds, their title and LastModel as the figure.
    const { card, ui: { grpInfo, imgClouds, labClouds, figure } } = this, row = Conf.PlatformLeagueTier[card?.tier_no ?? 0];
    grpInfo.visible = !!row;
    imgClouds.visible = labClouds.visible = !row;
    figure.show(`${row?.model ?? Conf.PlatformLeagueBase.LastModel}`);
    if (card && row) this.showTier(card, row);
    this.showMatch();
  }

  private showTier({ tier_no, role_cnt = 0, role_photos = [] }: Tier, row: (typeof Conf.PlatformLeagueTier)[number]) {
    const { imgTier, imgTierName, labRange, labRoles, grpTop, head0, head1, head2 } = this.ui, { StartCnt, EndCnt, TierType } = row!;
    imgTier.source = tierImage(TierType);
    imgTierName.source = tierNameImage(tier_no);
    // A tier with an EndCnt shows its range, such as 100-199. Without one, or with 0, it is open
    // upwards and only the start is named.
    labRange.text = EndCnt ? `${StartCnt}-${EndCnt}` : StringUtils.format(Lang.ABATTOIR_TIP5, StartCnt);
    labRoles.text = StringUtils.format(Lang.ABATTOIR_TIP25, role_cnt);
    grpTop.visible = role_photos.length > 0;
    [head0, head1, head2].forEach((one, i) => {
      // With two photos the third head is hidden. Each head is set anew on every card, so none is
      // left over from the card before.
      one.visible = !!role_photos[i];
      if (role_photos[i]) one.setPlayerInfo(role_photos[i], 0, TOP_FRAME, false);
    });
  }

  /** What the player can do here: fight in his own tier, until he stands above all of them. */
  private showMatch() {
    const { card, data, ui: { grpMatch, btnGo, grpNote, labNote, labCount, btnChallenge } } = this;
    // The events in addEvents can come before setData has run; then there is nothing to show yet.
    if (!card || !data) return;
    const isClouds = card.tier_no === CLOUD_CARD, isHigh = mayClimb(data.s_tier_no), isOwn = card.tier_no === data.s_tier_no;
    // The fight belongs to the player's own tier and ends once he has a place in the clouds. With
    // s_tier_no 3 and no such place, card 3 shows the button and card 4 the note.
    grpMatch.visible = isOwn && !cloudPlace();
    btnGo.visible = isClouds && isHigh;
    // On the cloud card the note stands in for btnGo, so exactly one of the two is seen. On a tier
    // card it stands in for the fight, but a player with a cloud place sees neither.
    grpNote.visible = isClouds ? !isHigh : !isOwn && !cloudPlace();
    // The tier named in the note on the cloud card comes from the cloud top's own settings. It
    // must exist in the tier table, as it is read on tier cards too.
    const { TierName } = Conf.PlatformLeagueTier[Conf.CloudTopArenaCnfData.Tier]!;
    labNote.text = isClouds ? StringUtils.format(Lang.ABATTOIR_CLOUDS, TierName) : Lang.ABATTOIR_OTHER;
    labCount.text = StringUtils.format(Lang.TE_AR_FI_NUM, data.l_battle_cnt);
    // While the league is closed the button stays without a red point, whatever the server
    // reports.
    btnChallenge.red = AbattoirModel.ins().open() && RedPointModel.ins().getServerRP(CHALLENGE_RED);
  }

  private challenge() {
    // The checks come before the request, so neither a closed league nor a count of 0 sends
    // anything or opens the match window.
    if (!AbattoirModel.ins().open(true)) return;
    if (this.data.l_battle_cnt <= 0) return Toast.popTip(Lang.MAID_PLANE_FIGHT);
    AbattoirCtrl.ins().sendSetTier();
    Vopen(AbattoirMatchView);
  }
}
