/*
 * Lets the player fill five places with heroes from two models and starts the adventure with them.
 * The party is kept by place in _myTeamList, while the list below shows copies of the heroes whose
 * marks and Pos follow the party. A change of the party goes through refreshTeamList first, which
 * renews the ids in _selectHeroDatas, and then the list is marked again. The filter and the enter
 * button read those ids, so they must be current by then.
 */
import { frames, type Parts, type RowTap } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { lockUntil } from '../../framework/util/lockUntil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroModel } from '../../hero/HeroModel';
import { HeroTrialModel } from '../../hero/HeroTrialModel';
import { Func } from '../../gate/Func';
import { GuildMatchHeroInfo } from '../../records/GuildMatchHeroInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import type { PlacedHero } from '../../ui/head/GuildHeroItem';
import { GuildRelicConst } from '../../ui/head/GuildRelicConst';
import { onInk, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const { HERO_ITEM_TYPE } = GuildRelicConst;
const PLACES = [1, 2, 3, 4, 5];
/** The state of a period that has its party. */
const RUNNING = 1;

const skin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'bg_ydmj_beijing1_xia_jpg' },
  grpParty: {
    is: 'Ink', left: 16, right: 16, top: 104, height: 232, parts: {
      labParty: { is: 'Label', ...onInk.heading, left: 24, top: 18, text: '参战英雄' },
      imgPower: { is: 'Picture', right: 176, top: 16, width: 36, height: 36, source: 'icon/funcicons/power.png' },
      blabFight: { is: 'Label', ...onInk.strong, left: 520, top: 20 },
      dgHero: { is: 'List', rowClass: 'DungeonFloorHeroItem', midX: 0, top: 78, row: { gap: 26 } },
      labNote: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 12, text: '生命与怒气保留至本期结束' },
    },
  },
  scroller: {
    is: 'ListBox', left: 22, right: 22, top: 352, bottom: 224, foot: 'kit/slot', parts: {
      listHero: { is: 'List', rowClass: 'GuildHeroItem', grid: { columns: 6, gap: 18, gapY: 18, pad: { left: 5, top: 6, bottom: 10 } } },
    },
  },
  campCarRarTab: { is: 'ComCampCarRarTab', right: 16, bottom: 148 },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      btnAutoSet: { is: 'BlueButton', midX: -70, midY: 0, width: 200, label: '一键上阵' },
      btnEnter: { is: 'GoldButton', right: 24, midY: 0, label: '进入秘境' },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
} satisfies Parts;

/**
 * Stands in a place without a hero, so the party keeps five rows, and the search for a free place
 * finds it by its ItemType.
 */
const emptyPlace = (Pos: number): PlacedHero => Object.assign(new GuildMatchHeroInfo(), { Pos, ItemType: HERO_ITEM_TYPE.NOT_HERO });
const byScore = (a: PlacedHero, b: PlacedHero) => b.Score - a.Score;
/**
 * The copy is shallow and keeps the prototype, so the hero's methods still work on it. Pos,
 * ItemType, IsChoose and IsLock can then be written without touching the object that the model
 * gave out.
 */
const copyOf = (hero: HeroItemInfo): PlacedHero => Object.assign(Object.create(Object.getPrototypeOf(hero)), hero);

/** Chooses the party of a period. */
export class DungeonFloorHeroView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.DUNGEON;
  override titNameSource = 'img_biaoti_yxxz_ysz_png';
  /**
   * Spread into a new array before use, because places of the party are overwritten by index and
   * this one has to stay empty.
   */
  private readonly emptyTeamView = PLACES.map(emptyPlace);
  private _myTeamList: PlacedHero[] = [...this.emptyTeamView];
  private _bagHeroList: PlacedHero[] = [];
  /**
   * One entry for each place, in the order of the party, so an index plus 1 is the place of a
   * hero.
   */
  private _selectHeroDatas: (number | undefined)[] = [];

  override initUI(): void {
    super.initUI();
    const { listHero, dgHero, btnEnter, btnAutoSet, campCarRarTab } = this.ui;
    this.addTouchList(listHero, this.onHeroListHandler);
    this.addTouchList(dgHero, this.onTouchTeamHeroItem);
    this.addTouchEvent(btnEnter, this.onClickBtnEnter);
    this.addTouchEvent(btnAutoSet, this.onClickBtnAutoSet);
    campCarRarTab.setIsTrialOptional();
    campCarRarTab.setClickCallBackFun(new CallFunc(this.filterHeroArr, this));
  }

  /** With another word for the button that enters. */
  override open(_first?: unknown, enter?: string): void {
    super.open();
    if (enter) this.ui.btnEnter.label = enter;
    this.refreshView();
    // Marks the heroes once more from the ids that refreshView has just renewed, and puts the
    // scroller back to its top.
    this.filterHeroArr(this._bagHeroList);
  }

  /** Once the board lies over it, the choice is over. */
  override setVisible(on: boolean): void {
    super.setVisible(on);
    // Closing waits for the next frame, so that the window is not taken down in the middle of its
    // own change of visibility.
    if (!on && DungeonFloorModel.ins().baseInfo?.stat === RUNNING) frames.nextFrame(() => this.closeSelf());
  }

  private getAllBagHeros(): PlacedHero[] {
    return [...HeroModel.ins().getHeroListByCampAndCareer(), ...HeroTrialModel.ins().getHeroItemInfos()].map(copyOf);
  }

  private refreshView() {
    this._myTeamList = [...this.emptyTeamView];
    this._bagHeroList = this.getAllBagHeros().map((hero) => {
      const { isChosen, isLocked } = this.checkChooseHero(hero);
      return Object.assign(hero, { ItemType: HERO_ITEM_TYPE.HAVE_HERO, IsChoose: isChosen, IsLock: isLocked });
    });
    // Equal scores are ordered by the lower HeroNo. filterHeroArr sorts by score alone, but a
    // stable sort keeps this order among equals.
    this._bagHeroList.sort((a, b) => byScore(a, b) || a.HeroNo - b.HeroNo);
    this.refreshTeamList();
    this.refreshHeroList();
  }

  private refreshHeroList() {
    this.ui.listHero.rows.replaceAll(this._bagHeroList);
  }

  /** Is he in the party, or may he not join it? There is one hero of a kind in it. */
  private checkChooseHero(hero: PlacedHero) {
    for (const { Id, HeroNo } of this._myTeamList) {
      // The id is compared before the kind, because a hero in the party also shares his HeroNo
      // with himself and would otherwise count as locked instead of chosen. Places without an Id
      // or HeroNo match nobody.
      if (Id && Id === hero.Id) return { isChosen: true, isLocked: false };
      if (HeroNo && HeroNo === hero.HeroNo) return { isChosen: false, isLocked: true };
    }
    return { isChosen: false, isLocked: HeroModel.ins().judgeHeroState(hero) };
  }

  // Taps

  private onHeroListHandler({ item: hero }: RowTap<PlacedHero>) {
    const model = HeroModel.ins();
    // A locked hero leaves the party as it is. Two of the causes bring up a tip; others, such as a
    // hero of the same kind in the party, pass in silence.
    if (hero.IsLock) {
      if (model.judgeXkHero(hero)) Toast.popTip(Lang.XK_NOARRAY);
      else if (model.judgeLinkHero(hero)) Toast.popTip(Lang.XK_BINGNOARRAY);
      return;
    }
    if (hero.IsChoose) return this.deleteTeamHero(hero, hero.Pos ?? 0);
    // The first empty place is taken: with places 1 and 3 filled, the hero goes to 2. With a full
    // party the tap does nothing.
    const free = this._myTeamList.find(({ ItemType }) => ItemType === HERO_ITEM_TYPE.NOT_HERO);
    if (free) this.addTeamHero(hero, free.Pos ?? 0);
  }

  private onTouchTeamHeroItem({ item: hero }: RowTap<PlacedHero>) {
    if (hero.ItemType === HERO_ITEM_TYPE.HAVE_HERO) this.deleteTeamHero(hero, hero.Pos ?? 0);
  }

  private addTeamHero(hero: PlacedHero, pos: number) {
    // Pos counts from 1 and the array from 0. It is written to the hero as well, since
    // deleteTeamHero finds his place by it.
    Object.assign(hero, { Pos: pos, ItemType: HERO_ITEM_TYPE.HAVE_HERO });
    this._myTeamList[pos - 1] = hero;
    this.refreshTeamList();
    this.changeChooseHero(hero, true);
  }

  private deleteTeamHero(hero: PlacedHero, pos: number) {
    // The place is found by Pos and not by identity, because the tapped hero can be another copy
    // than the one in the party: the automatic choice places fresh copies, while the list keeps
    // its own.
    const place = this._myTeamList.findIndex(({ Pos }) => Pos === hero.Pos);
    if (place >= 0) this._myTeamList[place] = emptyPlace(pos);
    this.refreshTeamList();
    this.changeChooseHero(hero, false);
  }

  private refreshTeamList() {
    const { blabFight, dgHero } = this.ui;
    blabFight.text = CommonUtils.transNum(this._myTeamList.reduce((sum, { Score = 0 }) => sum + Score, 0));
    this._selectHeroDatas = this._myTeamList.map(({ Id }) => Id);
    dgHero.rows.replaceAll(this._myTeamList);
  }

  private changeChooseHero({ Id, HeroNo }: PlacedHero, joined: boolean) {
    for (const one of this._bagHeroList) {
      // Only the hero himself and others of his kind are affected. When he leaves, the others are
      // free again unless judgeHeroState locks them for its own reasons. Heroes that the filter
      // has left out get their marks when filterHeroArr brings them back.
      if (one.Id === Id) one.IsChoose = joined;
      else if (HeroNo && one.HeroNo === HeroNo) one.IsLock = HeroModel.ins().judgeHeroState(one) || joined;
    }
    this.refreshHeroList();
  }

  // The filter

  private getPosById(id: number): number {
    // Someone outside the party gives -1 + 1 = 0, which is no place.
    return this._selectHeroDatas.indexOf(id) + 1;
  }

  private filterHeroArr(heroes: PlacedHero[]) {
    for (const hero of heroes) {
      const IsChoose = this._selectHeroDatas.includes(hero.Id);
      Object.assign(hero, { IsChoose, ItemType: HERO_ITEM_TYPE.HAVE_HERO, Pos: this.getPosById(hero.Id) });
      // The hero's own state comes first and locks even one who is chosen. After that a chosen
      // hero is free to be tapped out again, and the rest are locked if their kind is already in
      // the party.
      if (HeroModel.ins().judgeHeroState(hero)) hero.IsLock = true;
      else if (IsChoose) hero.IsLock = false;
      else hero.IsLock = this.checkChooseHero(hero).isLocked;
    }
    // The array is copied before sorting, so the caller's order stays, but the hero objects in it
    // are the ones marked above.
    this._bagHeroList = [...heroes].sort(byScore);
    this.refreshHeroList();
    EuiUtils.stopTo0(this.ui.scroller);
  }

  // The buttons

  private onClickBtnAutoSet() {
    // Starting from empty places makes checkChooseHero compare with the heroes placed in this run
    // alone. The candidates are all heroes and not just the filtered ones, and the best scores go
    // first.
    this._myTeamList = PLACES.map(emptyPlace);
    let count = 0;
    for (const hero of this.getAllBagHeros().sort(byScore)) {
      if (count === PLACES.length) break;
      const { isChosen, isLocked } = this.checkChooseHero(hero);
      if (isChosen || isLocked) continue;
      // The index is evaluated before the value, so count has already grown when Pos reads it: the
      // first hero lands at index 0 with Pos 1.
      this._myTeamList[count++] = Object.assign(hero, { Pos: count, ItemType: HERO_ITEM_TYPE.HAVE_HERO });
    }
    this.refreshTeamList();
    this.filterHeroArr(this._bagHeroList);
  }

  private onClickBtnEnter() {
    const heroes = this._selectHeroDatas.filter((id) => id !== undefined), { MaxHeros } = Conf.DungeonCnf;
    if (!heroes.length) return Toast.popTip(Lang.DUNGEON_FLOOR_MYTEAM_HEROLIST_EMPTY);
    // Used with and without the question, so the window is locked only when the request goes out
    // and not while the player is still deciding.
    const go = () => {
      lockUntil(this);
      DungeonFloorCtrl.ins().C2sStartAdventure(heroes);
    };
    if (heroes.length >= MaxHeros) go();
    else ConfirmWin.showTips(StringUtils.format(Lang.DUNGEON_FLOOR_MYTEAM_HEROLIST_UNDERNUM, MaxHeros), go);
  }
}
