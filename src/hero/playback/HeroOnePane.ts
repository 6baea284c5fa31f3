import { Lang } from '../../framework/config/Lang';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { lockUntil } from '../../framework/util/lockUntil';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';
import type { CostInfo } from '../../ui/cost/Cost';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import type { PlayBackHero } from './HeroPlayBackCmnRenderView';
import { HeroPlayBackPane } from './HeroPlayBackPane';
import { onePaneSkin } from './onePaneSkin';

/** A tab for one hero at a time, with what he brings and what that costs. */
export abstract class HeroOnePane extends HeroPlayBackPane<typeof onePaneSkin> {
  static override skin: object = onePaneSkin;

  private unlock = (): void => {};

  /** Whom the window was opened for; he is chosen the first time. */
  constructor(private wanted?: HeroItemInfo) {
    super();
  }

  protected get hero(): PlayBackHero | undefined {
    return this.chosen[0];
  }

  override onAdded(): void {
    super.onAdded();
    const { wanted } = this;
    this.wanted = undefined;
    this.ui.btnPaid.label = this.action;
    this.addTouchEvent(this.ui.heroSlot, () => this.hero && this.drop(this.hero.Id));
    if (!wanted || !this.mayPreselect(wanted)) return;
    this.fill(this.eligible(HeroModel.ins().heroInfo));
    if (this.listed.some(({ Id }) => Id === wanted.Id)) this.choose(wanted.Id);
  }

  /** Shows what he brings. */
  protected showRewards(rewards: PropItemInfo[]): void {
    const { rewardList, rewardScroll } = this.ui;
    this.rewards = rewards;
    rewardList.rows.replaceAll(rewards);
    EuiUtils.stopTo0(rewardScroll);
  }

  /** Shows the button with its price, or the other one; without either there is nothing to do yet. */
  protected showButtons(price: CostInfo | null, isFree = false): void {
    const { costs, btnPaid, btnFree } = this.ui;
    btnFree.visible = isFree;
    btnPaid.visible = !isFree;
    btnPaid.enabled = costs.visible = !!price;
    if (price) costs.show([price]);
  }

  protected override chooseDataAfter(): void {
    super.chooseDataAfter();
    const { hero } = this, { grpSelected, heroSlot, labName } = this.ui;
    grpSelected.visible = !!hero;
    heroSlot.data = hero ?? null;
    labName.text = hero?.config?.Name ?? '';
    this.showRewards([]);
    this.showButtons(null);
  }

  /** Nobody else is chosen before it is done: what he brings is shown then. */
  protected ask(send: () => void): void {
    this.unlock = lockUntil(this);
    send();
  }

  protected override onSucRefView(): void {
    this.unlock();
    super.onSucRefView();
  }

  /** Tells the player why he is not. */
  protected mayPreselect({ LockType }: HeroItemInfo): boolean {
    const isLocked = LockType === HERO_LOCK_TYPE1;
    if (isLocked) Toast.popTip(Lang.HERO_PLAY_BACK_LOCK);
    return !isLocked;
  }

  /** The price of what the tab does. */
  protected abstract chooseToDo(): void;
}
