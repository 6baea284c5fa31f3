/*
 * Shows the current stage as a map with tappable places and a pin for the player. Opening asks the
 * server for the journey; the drawing waits for the model's INFO, which also brings later changes.
 * `showMap` fits the place items to the data and then moves the pin. A tap on a place becomes a
 * battle, a chest or an offer of helpers, according to its kind and state.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { MapAdventureCtrl } from './MapAdventureCtrl';
import { MapAdventureHelper } from './MapAdventureHelper';
import { MapAdventureModel, PlaceKind, PlaceState } from './MapAdventureModel';
import { MapAdventurePlace, PLACE } from './MapAdventurePlace';
import { MapAdventureSkin } from './MapAdventureSkin';

const MUSIC = 2;
const RULES = 10;
/** The tip of the player's pin. */
const PIN = { x: 44, y: 118 } as const;


/** The map of a stage: its places lie along a way. */
export class MapAdventureEctypView extends BaseWin<typeof MapAdventureSkin> {
  static override skin: object = MapAdventureSkin;
  static override readonly funcId = Func.MAP_ADVENTURE;
  override bgSoundId = MUSIC;
  /** The stage that is shown, and the last place that was done in it. */
  private shown = { stage: 0, last: 0 };

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    const { btnHelp1, btnReset, btnNext, party } = this.ui, model = MapAdventureModel.ins();
    party.setMyHead(RoleModel.ins().getAttrValue(RoleAttr.Photo));
    this.addTouchEvent(btnHelp1, () => this.showHelpers());
    this.addTouchEvent(btnReset, () => Vopen('MapAdventureEndRewardView', false));
    // Whether the stage is won is asked at each tap, so the button stays tappable while grey and
    // can explain itself.
    this.addTouchEvent(btnNext, () => (this.isWon ? Vopen('MapAdventureEndRewardView', true) : Toast.popTip(Lang.ADV_LAST_FIRST)));
    this.refreshOn(this.showMap, ...model.on('INFO'));
  }

  /** Windows that lead back here say where that is; the player is always there. */
  override open(_type?: number, _stage?: number): void {
    super.open();
    MapAdventureCtrl.ins().requestChepter(1);
  }

  /** A battle has ended in front of it. */
  override broughtBack(): void {
    MapAdventureModel.ins().battleFinishAndRefreshInfo();
  }

  private get isWon(): boolean {
    const { places, row } = MapAdventureModel.ins();
    // Place ids count from 1 and the configuration's list from 0. Without a row nothing matches,
    // and the stage is not won.
    return places.some(({ id, state }) => row?.Places[id - 1]?.Kind === PlaceKind.LAST && state === PlaceState.DONE);
  }

  private showMap() {
    const { row, places, stage, missed, showsIds } = MapAdventureModel.ins(), { grpPlaces, imgMap, labStage, labFound, btnNext } = this.ui;
    // Before a stage is known there is nothing to draw, and the parts stay as they are.
    if (!row) return;
    // Compared here, before `moveParty` overwrites the stage that was shown.
    const all = MapAdventureHelper.getExplorations(row).length, isNew = stage !== this.shown.stage;
    labStage.text = StringUtils.format(Lang.ADV_STAGE, row.HeadChapterName, row.ChapterName);
    labFound.text = StringUtils.format(Lang.ADV_FOUND, all - missed.length, all);
    btnNext.greyed = !this.isWon;
    imgMap.source = `adventure_chart_${row.Back}_jpg`;
    // Items are reused between stages: the surplus is removed, and new ones get their touch
    // handler just once, when they are made.
    while (grpPlaces.count > places.length) grpPlaces.remove(grpPlaces.at(0)!);
    while (grpPlaces.count < places.length) {
      const place = grpPlaces.add(new MapAdventurePlace());
      this.addTouchEvent(place, () => this.visit(place));
    }
    places.forEach((place, i) => {
      const item = grpPlaces.at(i) as MapAdventurePlace;
      // The data gives the point on the map; `PLACE` shifts the item so that this point falls
      // within it.
      Object.assign(item, { x: place.x - PLACE.x, y: place.y - PLACE.y });
      item.show(place, row.Places[place.id - 1]!.Kind, showsIds);
    });
    this.moveParty(isNew);
  }

  /** The player stands at the last place that he has done. */
  private moveParty(isNew: boolean) {
    const { party } = this.ui, { places, stage } = MapAdventureModel.ins();
    // With nothing done `last` is 0, and the pin goes to the first place. This takes the places in
    // the order of the way.
    const here = places.findLast(({ state }) => state === PlaceState.DONE), last = here?.id ?? 0;
    // The pin's tip has to touch the place: for one at 600, 1096 the party goes to 556, 978.
    const { x, y } = here ?? places[0]!, to = { x: x - PIN.x, y: y - PIN.y };
    // Many refreshes change nothing for the pin; returning here lets its running action go on.
    if (!isNew && last === this.shown.last) return;
    this.shown = { stage, last };
    party.stopAllActions();
    // A new stage or a reset puts the pin down directly; between two places of one stage it walks,
    // and jumps on arrival.
    if (isNew || !last) {
      Object.assign(party, to);
      party.runJumpAction();
    } else party.runMoveAction({ x: party.x, y: party.y }, to, () => party.runJumpAction());
  }

  /**
   * The state is judged before the kind, so a closed or finished place never sends a request.
   * Kinds other than chest and helper, the last guard included, are battles.
   */
  private visit({ place: { id, x, y, state }, kind }: MapAdventurePlace) {
    const ctrl = MapAdventureCtrl.ins();
    if (state === PlaceState.CLOSED) Toast.popTip(Lang.ADV_FAR);
    else if (state === PlaceState.DONE) return;
    else if (kind === PlaceKind.CHEST) ctrl.openChest(id);
    else if (kind === PlaceKind.HELPER) ctrl.askHelpers(() => this.hire());
    else ctrl.fight(x, y, kind);
  }

  private hire() {
    const helpers = MapAdventureModel.ins().offer.map((hero) => ({ hero, showBtn: true }));
    // An empty offer opens no window. The view's name goes along so that the hiring window can
    // lead back here.
    if (helpers.length) Vopen('MapAdvHireHeroView', helpers, 0, 'MapAdventureEctypView');
  }

  /** Those who help, and where somebody waits also those who could. */
  private showHelpers() {
    const { places, row } = MapAdventureModel.ins();
    // Only an open helper place needs a fresh offer from the server; otherwise the window opens at
    // once with what the model has.
    const waits = places.some(({ id, state }) => state === PlaceState.OPEN && row?.Places[id - 1]?.Kind === PlaceKind.HELPER);
    if (waits) MapAdventureCtrl.ins().askHelpers(() => Vopen('MapAdventureHelpHeroView'));
    else Vopen('MapAdventureHelpHeroView');
  }
}
