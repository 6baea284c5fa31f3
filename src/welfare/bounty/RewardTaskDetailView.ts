/*
 * Lets the player pick the heroes for one bounty and sends them out. The ids in chosen are the
 * state that everything shown derives from: automatic choice and touches replace that array, and
 * showChosen then redraws wishes, places and marks. The heroes to pick from take another path,
 * from the free heroes through the camp and rarity tab into fill. open must have set the task
 * before any of this runs, since the conditions are looked up by its id.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { DateUtils } from '../../framework/util/DateUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroModel } from '../../hero/HeroModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { RewardTaskCtrl } from './RewardTaskCtrl';
import { RewardTaskHelper } from './RewardTaskHelper';
import type { RewardTaskHeroItem } from './RewardTaskHeroItem';
import { type BountyTask, RewardTaskModel } from './RewardTaskModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1060, title: '派遣英雄', parts: {
      grpTask: {
        is: 'Inset', ...across, top: 72, height: 122, parts: {
          imgRare: { is: 'Picture', left: 16, midY: 2 },
          labName: { is: 'Label', ...onPaper.heading, left: 116, top: 22 },
          grpCost: {
            is: 'Group', left: 116, bottom: 20, row: { gap: 6, alignY: 'middle' }, parts: {
              imgRes: { is: 'Picture', width: 36, height: 36 },
              labPoints: { is: 'Label', ...onPaper.strong },
              imgClock: { is: 'Picture', source: 'kit/clock', width: 28, height: 28 },
              labLong: { is: 'Label', ...onPaper.strong },
            },
          },
          item: { is: 'BasePropItem', right: 18, midY: 0 },
        },
      },
      listWishes: { is: 'List', rowClass: 'RewardTaskWishItem', midX: 0, top: 208, row: { gap: 22, alignY: 'middle' } },
      listChosen: { is: 'List', rowClass: 'RewardTaskPlaceItem', midX: 0, top: 258, row: { gap: 18 } },
      line: { is: 'Divider', ...across, top: 376 },
      scroll: {
        is: 'ListBox', left: 30, right: 30, top: 392, bottom: 196, empty: '没有空闲的英雄\n外出悬赏的英雄回来后可以再次出发', parts: {
          list: { is: 'List', rowClass: 'RewardTaskHeroItem', grid: { columns: 5, gap: 20, gapY: 14, alignX: 'middle', pad: { top: 10, bottom: 8 } } },
        },
      },
      campCarRarTab: { is: 'RewardTaskCampCarRarTab', midX: 0, bottom: 120 },
      btnAuto: { is: 'BlueButton', midX: -130, bottom: 30, label: '一键选择' },
      btnSend: { is: 'GoldButton', midX: 130, bottom: 30, label: '派 遣' },
    },
  },
} satisfies Parts;

/** Who goes out for a bounty: the heroes who fit are chosen already, and the player may send others. */
export class RewardTaskDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private task!: BountyTask;
  /**
   * Ids in the order they were picked, which is also the order of the places. Changed by assigning
   * a new array, not in place.
   */
  private chosen: number[] = [];

  override initUI(): void {
    super.initUI();
    const { btnAuto, btnSend, list, listChosen } = this.ui;
    // Rows filled later, as by scrolling or a new filter, get their marks here; showChosen reaches
    // those that exist at that moment.
    list.onRowFilled = (_, row) => this.mark(row as RewardTaskHeroItem);
    this.addTouchList(list, ({ item }) => this.toggle((item as HeroItemInfo).Id));
    // An empty place holds null, and touching it does nothing.
    this.addTouchList(listChosen, ({ item }) => item && this.toggle((item as HeroItemInfo).Id));
    // Chooses afresh, dropping what was picked by hand, and then tells what even the best choice
    // lacks.
    this.addTouchEvent(btnAuto, () => {
      this.choose();
      this.isShort();
    });
    this.addTouchEvent(btnSend, () => this.send());
    // Heroes may come home meanwhile.
    RewardTaskModel.ins().onEv('REFRESH_HEROES', this.showFree, this);
  }

  override open(task: BountyTask): void {
    super.open();
    const { imgRare, labName, imgRes, labPoints, labLong, item } = this.ui, { Rare, Title, Time } = Conf.RTInfo[task.Id]!;
    // Set before showFree and choose, which lead to code that reads this.task.
    this.task = task;
    imgRare.source = `img_xuanshang_nandu_${Rare}_ysz_png`;
    labName.text = Title;
    imgRes.source = RoleModel.ins().getRoleImgByAttr(MoneyType.TaskIntegral) ?? null;
    labPoints.text = `${RewardTaskHelper.needOf(task)}`;
    labLong.text = DateUtils.getFormatBySecond(Time, Span.PADDED_UNITS);
    item.data = task.Reward;
    this.showFree();
    this.choose();
  }

  private get heroes(): HeroItemInfo[] {
    // An id without a hero in the model is left out, so the result can be shorter than chosen.
    return this.chosen.flatMap((id) => HeroModel.ins().heroInfo[id] ?? []);
  }

  private showFree() {
    const { campCarRarTab } = this.ui;
    // The tab gets the free heroes and fill as its callback; the list itself is written in fill
    // alone.
    campCarRarTab.setHeros(RewardTaskHelper.freeHeroes());
    campCarRarTab.setClickCallBackFun(new CallFunc(this.fill, this));
    campCarRarTab.callBackAgain();
  }

  /** Those who can fulfil something come first, the weaker before the stronger. */
  private fill(heroes: HeroItemInfo[]) {
    // Asked with no heroes, just to learn the wishes. The first quality condition is left out and
    // the second may be absent, hence the check on rank.
    const { qualityCDT: [, rank], campCDT } = RewardTaskHelper.getDoneCDT([], this.task.Id), wishes = [...(rank ? [rank] : []), ...campCDT];
    const uses = (hero: HeroItemInfo) => wishes.filter((wish) => RewardTaskHelper.suits(hero, wish)).length;
    // A hero who suits two wishes with score 900 stands before one who suits one with score 100;
    // among equals, 100 stands before 900. The sort reorders the array that was handed in.
    this.ui.list.rows.replaceAll(heroes.sort((a, b) => uses(b) - uses(a) || a.Score - b.Score));
  }

  private choose() {
    // Without a second argument the choice is made among all free heroes, whatever the tab is
    // filtering.
    this.chosen = RewardTaskHelper.screenPerCDT(this.task.Id).map(({ Id }) => Id);
    this.showChosen();
  }

  private toggle(id: number) {
    const { Heroes } = Conf.RTInfo[this.task.Id]!;
    // Tested first, so that a touch on a chosen hero takes him out even when the places are full.
    // With 3 places and [7, 8, 9], touching 8 gives [7, 9], and touching 5 instead gives the hint.
    if (this.chosen.includes(id)) this.chosen = this.chosen.filter((one) => one !== id);
    // Of one the player changes his mind; of several he must say who stays.
    else if (Heroes === 1) this.chosen = [id];
    else if (this.chosen.length < Heroes) this.chosen = [...this.chosen, id];
    else return Toast.popTip('人数已满');
    this.showChosen();
  }

  private showChosen() {
    const { listWishes, listChosen, list } = this.ui, { heroes, task: { Id } } = this;
    const { qualityCDT, campCDT } = RewardTaskHelper.getDoneCDT(heroes, Id);
    listWishes.rows.replaceAll([...qualityCDT, ...campCDT]);
    // One entry for each place: with 3 places and 2 heroes the last is null and stays as an empty
    // place.
    listChosen.rows.replaceAll(Array.from({ length: Conf.RTInfo[Id]!.Heroes }, (_, i) => heroes[i] ?? null));
    // rowAt may give null for an item that has no row now; mark passes over it.
    list.rows.items.forEach((_, i) => this.mark(list.rowAt(i) as RewardTaskHeroItem | null));
  }

  private mark(row: RewardTaskHeroItem | null) {
    if (!row?.data) return;
    const { qualityCDT: [, rank], campCDT } = RewardTaskHelper.getDoneCDT(this.heroes, this.task.Id);
    // The wishes still unfulfilled by the present choice. When all are met the list is empty and
    // no hero gets the badge.
    const isChosen = this.chosen.includes(row.data.Id), open = [...(rank ? [rank] : []), ...campCDT].filter(({ isMet }) => !isMet);
    // A chosen hero shows the frame but not the badge. If one camp wish is open, the unchosen
    // heroes who suit it are the ones badged.
    row.mark(isChosen, !isChosen && open.some((wish) => RewardTaskHelper.suits(row.data, wish)));
  }

  /** Tells which wishes nobody fulfils; false when there are none. */
  private isShort(): boolean {
    const { qualityCDT, campCDT } = RewardTaskHelper.getDoneCDT(this.heroes, this.task.Id);
    return RewardTaskHelper.isShowDoneTips(qualityCDT, campCDT);
  }

  private send() {
    const { chosen, task } = this;
    // isShort has already shown the hint, so leaving quietly is enough.
    if (this.isShort()) return;
    // The cost is worked out again at the touch, because it depends on whether the cheaper
    // activity is open; labPoints keeps the figure from the opening.
    if (RoleModel.ins().getAttrValue(RoleAttr.TaskIntegral) < RewardTaskHelper.needOf(task)) return Toast.popTip(Lang.RT_INT_NOT_ENOUGH);
    RewardTaskCtrl.ins().sendDispatchHero(chosen, task.Id);
    // Does not wait for the answer; the model is updated when it comes.
    this.closeSelf();
  }
}
