/*
 * Draws one row of the boss list: head, name of the difficulty, stars, and a shade with a badge
 * once he is beaten. The row's data holds only his table entry; whether he is beaten is read from
 * `RelicModel` while drawing, so the list must be told to redraw when that changes.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onPicture } from '../../../ui/kit/look';
import { RelicModel } from '../RelicModel';
import { difficultyOf, type FinalBoss } from './difficulties';

const RelicTowerFinalItemSkin = {
  self: { is: 'Self', width: 208, height: 92, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full },
  imgHead: { is: 'Picture', left: 8, midY: 0, width: 76, height: 76 },
  labHard: { is: 'Label', ...onPicture.strong, left: 96, midY: -16 },
  stars: { is: 'Stars', left: 92, midY: 18, max: 0, size: 24 },
  imgMask: { is: 'Plate', ...full, colour: 0x140c20, alpha: 0.5 },
  imgPass: { is: 'Badge', right: 8, midY: 0, colour: 'green', text: '已通关' },
  imgSelect: { is: 'Picture', ...full, source: 'kit/chosen', visible: false, in: { selected: { visible: true } } },
} satisfies Parts<'selected'>;

/** The boss at a difficulty, to choose from. */
export class RelicTowerBossItem extends BaseItemRender<FinalBoss, typeof RelicTowerFinalItemSkin> {
  static override skin: object = RelicTowerFinalItemSkin;

  protected override dataChanged(): void {
    const { imgBack, imgHead, labHard, stars, imgMask, imgPass } = this.ui, { StarCnt, icon } = this.data;
    // 5 stars give difficulty 3, 3 stars give 2, and any other count gives 1.
    const { no, back } = difficultyOf(StarCnt);
    imgBack.source = back;
    imgHead.source = PathUtil.getAvatarSmallImgPath(icon);
    labHard.text = Lang.LEGION_BOSS_TIP44[no] ?? '';
    stars.value = StarCnt;
    // `bossdiff` holds numbers of difficulties, not stars: the boss with 3 stars counts as beaten
    // when it includes 2.
    imgMask.visible = imgPass.visible = RelicModel.ins().bossdiff.includes(no);
  }
}
