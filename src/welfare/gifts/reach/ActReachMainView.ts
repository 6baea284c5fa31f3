/*
 * Dresses the event window with one hero's painting, title and effects; the base class fills the
 * goals and the clock and closes the window at the end. The painting is set up once in initUI,
 * while udpateHeroView is called by the base class on every open. The effects therefore have to be
 * replaced there, not added to.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Pose } from '../../../records/Pose';
import { Func } from '../../../gate/Func';
import { full, onPicture } from '../../../ui/kit/look';
import { ActDaBiaoMainBaseView } from './ActDaBiaoMainBaseView';

const behind = { is: 'Group', ...full, touchable: false, childrenTouchable: false } as const;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/seabed.jpg' },
  imgRedBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/seabed.jpg' },
  gpBackEff: behind,
  grpMid: { ...behind, parts: { grpHero: { is: 'HeroPainting', midX: 0, midY: -60 } } },
  imgMask: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 560, colour: 0xffffff },
  gpFrontEff: behind,
  imgTitle2: { is: 'Picture', midX: 0, top: 40, source: 'img_dabiao_title_ysz_png' },
  labHeroTitle: { is: 'Label', ...onPicture.title, size: 44, midX: 0, top: 56 },
  goals: { is: 'ReachGoals', bottom: 136 },
  grpTime: {
    is: 'Group', right: 24, bottom: 54, row: { gap: 8, alignY: 'middle' }, parts: {
      imgClock: { is: 'Picture', source: 'kit/clock' }, labTime: { is: 'Label', ...onPicture.strong },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 24 },
} satisfies Parts;

/**
 * Chooses the painting only. The title and the name given to the goals come from the base class's
 * hero, so changing one does not change the other.
 */
const FEATURED = 3014;

/** The event with three goals, and the hero who comes for all of them. */
export class ActReachMainView extends ActDaBiaoMainBaseView<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.REACH;
  private effects: BaseUIEntity[] = [];

  override initUI(): void {
    super.initUI();
    const { grpMid, imgMask, grpHero } = this.ui;
    // Clips the painting to the mask, which stops 560 above the bottom edge, so that it does not
    // run down behind the goals.
    grpMid.clip = imgMask;
    grpHero.show(FEATURED, 0, Pose.AT_HOME, -20, 80);
  }

  override initView(): void {
    super.initView();
    // A hero without a title of its own is shown by name.
    this.ui.labHeroTitle.text = this.hero.HeroTitle ?? this.hero.Name;
  }

  override udpateHeroView(): void {
    const { gpBackEff, gpFrontEff, imgRedBg, imgTitle2 } = this.ui;
    // Effects of an earlier opening are removed first, or each new opening would stack another
    // pair on top.
    for (const effect of this.effects) effect.removeSelf();
    this.effects = [createDB('fengshenjianglin2', 360, 720, gpBackEff), createDB('fengshenjianglin', 360, 720, gpFrontEff)];
    imgRedBg.visible = imgTitle2.visible = false;
  }
}
