/*
 * Draws one place of the map: a stone, a picture on it for some kinds, a moving arrow while it is
 * open, and its number on demand. All of this follows from the arguments of show, which sets or
 * hides each part anew and so can be called again on the same object.
 */
import type { adventure } from '../../../build/types/messages';
import { type Parts, Tween } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { PlaceKind, PlaceState } from './MapAdventureModel';

/** Its middle stands on the map. */
export const PLACE = { width: 120, height: 130, x: 60, y: 96 } as const;

const skin = {
  self: { is: 'Self', width: PLACE.width, height: PLACE.height },
  imgStone: { is: 'Picture', x: 12, y: 22, width: 96, height: 96, touchable: false },
  imgThing: { is: 'Picture', x: 20, y: 10, width: 80, height: 80, touchable: false, visible: false },
  imgArrow: { is: 'Picture', x: 38, y: -26, width: 44, height: 40, source: 'yjmg_jiantou_png', touchable: false, visible: false },
  labId: { is: 'Label', ...onPicture.note, midX: 0, bottom: -12, touchable: false, visible: false },
} satisfies Parts;

/**
 * Kinds without an entry show the stone alone. A helper has the same picture twice, and show greys
 * it once he is done.
 */
const things: Readonly<Record<number, readonly [waits: string, done: string]>> = {
  [PlaceKind.CHEST]: ['kit/chest', 'kit/chest-open'],
  [PlaceKind.HELPER]: ['icon/funcicons/heroes.png', 'icon/funcicons/heroes.png'],
};

/** A place on the map: a battle, a chest, or somebody who may come along. */
export class MapAdventurePlace extends BaseView<typeof skin> {
  static override skin: object = skin;
  place!: adventure.Place;
  kind = 0;

  constructor() {
    super();
    this.touchable = true;
  }

  show(place: adventure.Place, kind: number, showsId: boolean): void {
    Object.assign(this, { place, kind, name: `place${place.id}` });
    const { imgStone, imgThing, imgArrow, labId } = this.ui, { state, id } = place;
    const isDone = state === PlaceState.DONE, isOpen = state === PlaceState.OPEN;
    const isLast = kind === PlaceKind.LAST, thing = things[kind];
    // The last place has two stones of its own. A done battle gets won, but a done chest falls
    // through to coming, since won needs a place without a picture.
    const stone = isLast ? (isDone ? 'bossWon' : 'boss') : isDone && !thing ? 'won' : isOpen ? 'now' : 'coming';
    imgStone.source = `campaign_level_${stone}_png`;
    imgThing.visible = !!thing;
    if (thing) imgThing.source = thing[isDone ? 1 : 0];
    imgThing.greyed = state === PlaceState.CLOSED || (isDone && kind === PlaceKind.HELPER);
    // A loop left from an earlier show must stop before offsetY returns to 0, or it would go on
    // moving the arrow beside the new one.
    Tween.stop(imgArrow);
    Object.assign(imgArrow, { visible: isOpen, offsetY: 0 });
    if (isOpen) Tween.of(imgArrow, { loop: true }).to({ offsetY: -16 }, 500, 'sineInOut').to({ offsetY: 0 }, 500, 'sineInOut');
    labId.visible = showsId;
    labId.text = `${id}`;
  }
}
