/*
 * Shows the three places for hired heroes, the time left and the heroes on offer. The view asks
 * through MercenaryCtrl, the answers go into MercenaryModel, and the model's events bring the view
 * to draw again. The offer takes a second path: showOffer is handed to the camp tab as its
 * callback, and the tab passes it the heroes to list. Two server red points take part, one for the
 * message button and one that makes the view ask again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { onInk } from '../../ui/kit/look';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { MercenaryConfHelper } from './MercenaryConfHelper';
import { MercenaryCtrl } from './MercenaryCtrl';
import type { MercenaryHeroData } from './MercenaryHeroData';
import { MercenaryModel } from './MercenaryModel';

/** The server's red points: somebody applies for the player's heroes; somebody has agreed to lend him one. */
const APPLICATIONS = 10102;
const HIRED = 10103;

const MercenaryViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  btnHelp: { is: 'HelpButton', left: 18, top: 16 },
  btnMessage: { is: 'IconButton', right: 20, top: 10, icon: 'icon/funcicons/mail.png', label: '佣兵消息' },
  grpTime: {
    is: 'Ink', midX: 0, top: 20, width: 300, height: 50, parts: { labTime: { is: 'Label', ...onInk.body, midX: 0, midY: 0 } },
  },
  grpHired: {
    is: 'Group', midX: 0, top: 130, row: { gap: 12 }, parts: {
      hero1: { is: 'MercenaryTopHeroItem' }, hero2: { is: 'MercenaryTopHeroItem' }, hero3: { is: 'MercenaryTopHeroItem' },
    },
  },
  paper: {
    is: 'Paper', left: -4, right: -4, top: 440, bottom: -8, parts: {
      scroll: {
        is: 'ListBox', left: 30, right: 30, top: 18, bottom: 96, foot: 'kit/slot', parts: {
          list: { is: 'List', rowClass: 'MercenaryHeroRender', grid: { columns: 6, gap: 13, gapY: 14, pad: { left: 8, top: 4, bottom: 10 } } },
        },
      },
      campTab: { is: 'ComCampCarRarTab', midX: 0, bottom: 20 },
    },
  },
} satisfies Parts;

const campOf = ({ config }: HeroItemInfo) => config?.Camp ?? 0;
/**
 * Higher rarity comes first, then the lower camp, then the lower hero number. Of two heroes with
 * Rare 6 in the same camp, 1007 stands before 1008. A hero without a config counts as camp 0,
 * ahead of the positive ones.
 */
const byRank = (a: HeroItemInfo, b: HeroItemInfo) => b.Rare - a.Rare || campOf(a) - campOf(b) || a.HeroNo - b.HeroNo;

/** The lobby: whom the player has hired, and who can be hired. */
export class MercenaryMainView extends BaseTabPane<typeof MercenaryViewSkin> {
  static override skin: object = MercenaryViewSkin;

  override onAdded(): void {
    const { btnHelp, btnMessage, campTab } = this.ui, model = MercenaryModel.ins();
    this.addTouchEvent(btnHelp, () => OpenHelp(MercenaryConfHelper.getMercenaryCnf().Tips));
    this.addTouchEvent(btnMessage, () => Vopen('MercenaryMessageView'));
    this.observeServerRedPoint(btnMessage, APPLICATIONS);
    this.observe(RedPointModel.ins().postServerRPUpdate, (redNo) => redNo === HIRED && this.askAgain());
    campTab.setIsMercenary();
    // The callback has to be in place before showHired runs below, because that ends by having the
    // tab call back.
    campTab.setClickCallBackFun(new CallFunc(this.showOffer, this));
    model.onEv('MERCENARY_FRESH_VIEW', this.showAll, this);
    for (const event of ['MERCENARY_RETURNHERO_BACK', 'MERCENARY_HERO_TOP_UPDATE', 'MERCENARY_BROKERS_LIST']) {
      model.onEv(event, this.showHired, this);
    }
    this.showHired();
    this.refreshOn(() => MercenaryCtrl.ins().requestMainMercenaryInfo(), ...GameSceneModel.ins().newDay);
  }

  /**
   * Asks for the hired heroes at each update of this red point, but for the whole lobby only while
   * the point is set. The first answer takes hired heroes off the offer and leaves the apply marks
   * of the rest as they were; the lobby answer builds all the records anew, marks included.
   */
  private askAgain() {
    MercenaryCtrl.ins().requestMercenaryTopHero();
    // An owner has agreed: nobody waits for his answer any more.
    if (RedPointModel.ins().getServerRP(HIRED)) MercenaryCtrl.ins().requestMainMercenaryInfo();
  }

  protected override leftStage(): void {
    this.ui.campTab.reset();
    super.leftStage();
  }

  /**
   * Bound to the lobby event alone, since that answer is the one that brings endTime. The other
   * three events change heroes and leave the time as it is.
   */
  private showAll() {
    showTimeLeft(this.ui.labTime, MercenaryModel.ins().getEndTime(), { words: Lang.MERCENARY_APPLY_HERO_RETURN, style: Span.LARGEST_UNIT });
    this.showHired();
  }

  private showHired() {
    const { hero1, hero2, hero3, campTab } = this.ui, hired = MercenaryModel.ins().getHiredList();
    // A place without a hero gets null, which draws it as free: with two hired, hero3 is cleared.
    // This also empties places whose heroes have gone home.
    [hero1, hero2, hero3].forEach((place, i) => (place.data = hired[i] ?? null));
    campTab.callBackAgain();
  }

  private showOffer(heroes: MercenaryHeroData[]) {
    const { scroll, list } = this.ui;
    EuiUtils.stopTo0(scroll);
    EuiUtils.listReplaceAll(list, heroes.sort(byRank));
  }
}
