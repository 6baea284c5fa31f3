/*
 * Puts a notice with an assist's picture and name at the edge of his side, slides it in, lets it
 * rest and takes it away. The constructor only keeps the side and the fighter. The rest starts in
 * addEvents, where one tween leads up to removeSelf, so nobody else has to close it.
 */
import { type Parts, Tween } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseView } from '../../../framework/view/BaseView';
import { StageUtils } from '../../../framework/view/StageUtils';
import { onPicture } from '../../../ui/kit/look';
import type { EntityInfo } from '../../sim/entity/EntityInfo';

const WIDTH = 360;
const STAYS = 1200;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 132, touchable: false, childrenTouchable: false },
  imgBack: { is: 'Picture', left: -60, right: 0, top: 26, height: 92, source: 'kit/notice' },
  imgHero: { is: 'Picture', x: 24, y: 2, width: 112, height: 126 },
  imgRim: { is: 'Picture', x: 20, y: -2, width: 120, height: 134, source: 'kit/rim-gold' },
  labAssist: { is: 'Label', ...onPicture.note, colour: 0xffe492, left: 152, top: 34, text: '助战登场' },
  labName: { is: 'Label', ...onPicture.heading, left: 152, top: 62 },
} satisfies Parts;

/** Tells that an assist takes a fallen fighter's place. He comes from his own side. */
export class FightAssistIcon extends BaseView<typeof skin> {
  static override skin: object = skin;

  constructor(private readonly isB: boolean, private readonly assist: EntityInfo) {
    super();
  }

  protected override addEvents(): void {
    const { isB, assist: { _heroId, _fashionNo }, ui: { imgHero, labName } } = this;
    // Looks among the heroes first, then among the monsters; an id found in neither leaves the
    // name empty.
    const row = Conf.HeroData[_heroId] ?? Conf.MonsterData[_heroId], outside = isB ? WIDTH : -WIDTH;
    imgHero.source = PathUtil.getFightHeroIconPath(row?.Paint ?? '', _fashionNo);
    labName.text = row?.Name ?? '';
    this.y = 442;
    // The enemy's notice reaches 20 past the right edge of the root.
    this.x = isB ? StageUtils.uiRoot.width - WIDTH + 20 : 0;
    // 200 in, 800 at rest and 200 out make the 1200 of STAYS.
    Tween.of(this).set({ offsetX: outside }).to({ offsetX: 0 }, 200, 'sineOut').wait(STAYS - 400).to({ offsetX: outside }, 200)
      .call(() => this.removeSelf());
  }

  /**
   * A notice that is removed early must not run on to its own removeSelf.
   */
  protected override leftStage(): void {
    Tween.stop(this);
    super.leftStage();
  }
}
