/*
 * Shows one stronghold with its holder, its stars and a badge for a battle or a ruin. The owner
 * calls show with a Point as often as it changes; the view keeps that Point in a public field, so
 * that others can read which one it stands for.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseView } from '../../framework/view/BaseView';
import { fitWords } from '../../ui/kit/fitWords';
import { onPicture } from '../../ui/kit/look';

/**
 * The most stars that are drawn, and also the count from which the stronghold is a ruin.
 */
const RUIN = 3;
const NAME = { size: 22, width: 170 };

const skin = {
  self: { is: 'Self', width: 196, height: 190 },
  imgFort: { is: 'Picture', midX: 0, bottom: 26, width: 176, height: 158, source: 'fort_hall_png' },
  comHead: { is: 'BaseHeadView', left: 6, top: 52, scale: 0.62, touchable: false },
  stars: { is: 'Stars', midX: 0, top: 0, size: 34, max: RUIN },
  labName: { is: 'Label', ...onPicture.strong, size: NAME.size, midX: 0, bottom: 4 },
  badge: { is: 'Badge', right: 2, top: 44, visible: false },
} satisfies Parts;

/** A stronghold on the map: who holds it, and the stars that were taken there. Without any left it is a ruin. */
export class RelicPoint extends BaseView<typeof skin> {
  static override skin: object = skin;
  point: cclubleague.Point | undefined;

  constructor() {
    super();
    this.tapSound = SoundId.TAP;
  }

  show(point: cclubleague.Point | undefined): void {
    const { imgFort, comHead, stars, labName, badge } = this.ui;
    this.point = point;
    this.visible = !!point;
    // Without a point the view is hidden and keeps its old contents; the next point overwrites
    // them all.
    if (!point) return;
    const { role: { name, photo, grade, headframe }, star_cnt, is_fight } = point, isRuin = star_cnt >= RUIN;
    imgFort.greyed = isRuin;
    comHead.setPlayerInfo(photo, grade, headframe);
    comHead.greyed = isRuin;
    stars.value = star_cnt;
    labName.text = name;
    // Has to follow the text, as it is the new name that must fit into the width.
    fitWords(labName, NAME.size, NAME.width);
    badge.visible = isRuin || !!is_fight;
    // A ruin goes before a battle: with 3 stars and is_fight set the badge is the blue one.
    Object.assign(badge, isRuin ? { text: Lang.RELIC_WAR_RUIN, colour: 'blue' } : { text: Lang.RELIC_WAR_FIGHT, colour: 'red' });
  }
}
