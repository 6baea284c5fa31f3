import type { Fits, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { JadeThroneCtrl } from '../jadethrone/JadeThroneCtrl';
import { JadeThroneHelp } from '../jadethrone/JadeThroneHelp';
import { JadeThroneModel } from '../jadethrone/JadeThroneModel';
import type { PlayBackHero } from './HeroPlayBackCmnRenderView';
import type { heroesPaper, labDesc } from './playBackSkin';

const STANDS = 1;

type Common = Ui<{ heroes: typeof heroesPaper; labDesc: typeof labDesc }>;

/** The player chooses heroes from a list, for what the tab does with them. */
export abstract class HeroPlayBackPane<S extends Fits<S> = any> extends BaseTabPane<S> {
  /** So many can be chosen at once. */
  protected readonly capacity: number = 1;
  /** What the tab does, in a word. */
  protected abstract readonly action: string;
  /** Said where the list is empty. */
  protected abstract readonly nobody: string;
  /** In the order in which the player chose them. */
  protected chosen: PlayBackHero[] = [];
  /** Those who are listed. */
  protected listed: PlayBackHero[] = [];
  /** What they bring. */
  protected rewards: PropItemInfo[] = [];
  /** Whom the hall of inheritance is to let go. */
  private leavingId = 0;

  protected get common(): Common {
    return this.ui as unknown as Common;
  }

  /** Copies of those whom the tab is for. */
  protected abstract eligible(heroes: Readonly<Record<number, HeroItemInfo>>): PlayBackHero[];

  override onAdded(): void {
    const { list, campCarRarTab, scroll, labDesc: words } = this.common;
    this.empty();
    scroll.empty = this.nobody;
    words.text = Lang.HERO_RESET_DESC;
    this.addTouchList(list, ({ item }) => this.tapped(item as PlayBackHero));
    this.observe(JadeThroneModel.ins().postTakeOutSlot, this.released);
    campCarRarTab.setClickCallBackFun(new CallFunc((heroes: HeroItemInfo[]) => this.fill(this.eligible(heroes)), this), null, null, false);
    this.refreshOn(() => campCarRarTab.callBackAgain(), ...HeroModel.ins().on('HERO_ADD_CHANGE'));
    this.chooseDataAfter();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.empty();
  }

  protected empty(): void {
    Object.assign(this, { chosen: [], listed: [], rewards: [], leavingId: 0 });
    EuiUtils.listReplaceAll(this.common.list, []);
  }

  // The list

  protected fill(heroes: PlayBackHero[]): void {
    const { list, scroll } = this.common;
    for (const hero of heroes) hero.isChoose = this.isChosen(hero.Id);
    this.listed = heroes;
    EuiUtils.setListPlayRun(list, heroes);
    EuiUtils.stopTo0(scroll);
  }

  protected isChosen(id: number): boolean {
    return this.chosen.some(({ Id }) => Id === id);
  }

  /** Why he cannot be chosen, where nothing can be done about it. */
  protected refusal(_hero: PlayBackHero): string {
    return '';
  }

  private tapped(hero: PlayBackHero) {
    if (hero.LockType === HERO_LOCK_TYPE1) return Toast.popTip(Lang.HERO_PLAY_BACK_LOCK);
    if (this.isChosen(hero.Id)) return this.drop(hero.Id);
    const why = this.refusal(hero);
    if (why) return Toast.popTip(why);
    if (!hero.BackupGrade) return this.offer(hero);
    JadeThroneHelp.showThroneTaskOutTips(() => {
      this.leavingId = hero.Id;
      JadeThroneCtrl.ins().requeseTakeoutSlot(hero.Id);
    });
  }

  /** The hall has let a hero go: he has his own level again. */
  private released() {
    const hero = this.heroOf(this.leavingId);
    this.leavingId = 0;
    if (!hero) return;
    Object.assign(hero, { Grade: hero.BackupGrade || hero.Grade, BackupGrade: 0 });
    this.common.list.rows.touched(hero);
    this.offer(hero);
  }

  /** The list may show others by now. */
  private heroOf(id: number): PlayBackHero | undefined {
    const own = HeroModel.ins().heroInfo[id];
    return this.listed.find(({ Id }) => Id === id) ?? (own && HeroModel.ins().getNewHeroInfo([own])[0]);
  }

  private offer(hero: PlayBackHero) {
    if (hero.IsWar === STANDS) this.askLineups(hero.Id);
    else this.choose(hero.Id);
  }

  /** He stands in a line-up: the server knows whether he may go. */
  protected askLineups(id: number): void {
    HeroCtrl.ins().sendHeroCanDel([...this.chosen.map(({ Id }) => Id), id], true, () => this.confirmLineup(id));
  }

  protected confirmLineup(id: number): void {
    const hero = this.heroOf(id);
    if (!hero || !this.stage) return;
    Vopen('HeroPlayBackInArrayView', this.action.replace(/\s/g, ''), this.listed.indexOf(hero), hero, (_, { Id }) => this.choose(Id));
  }

  protected choose(id: number): void {
    const hero = this.heroOf(id);
    if (!hero || !this.stage || this.isChosen(id)) return;
    if (this.capacity === 1) this.chosen.splice(0).forEach((one) => this.mark(one.Id, false));
    if (this.chosen.length >= this.capacity) return;
    this.chosen.push(hero);
    this.mark(id, true);
    this.chooseDataAfter();
  }

  /** The others move up. */
  protected drop(id: number): void {
    this.chosen = this.chosen.filter(({ Id }) => Id !== id);
    this.mark(id, false);
    this.chooseDataAfter();
  }

  private mark(id: number, isChoose: boolean) {
    const hero = this.listed.find(({ Id }) => Id === id);
    if (!hero) return;
    hero.isChoose = isChoose;
    this.common.list.rows.touched(hero);
  }

  // What follows

  /** The choice has changed. */
  protected chooseDataAfter(): void {
    const isSomebody = this.chosen.length > 0;
    this.common.labDesc.visible = !isSomebody;
    HeroModel.ins().dispatch(isSomebody ? 'STOP_COM_TIPS' : 'START_COM_TIPS');
  }

  /** It is done: shows what that brought, and begins anew. */
  protected onSucRefView(): void {
    const { rinfo, show_type } = HeroModel.ins().buildShowRewardData(this.rewards);
    RewardModel.ins().showRewardInfo(rinfo, show_type);
    this.empty();
    this.common.campCarRarTab.callBackAgain();
    this.chooseDataAfter();
  }
}
