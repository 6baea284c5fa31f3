/*
 * Shows the assist hero of a line-up in a round frame, or a lock, a plus, a question mark or an
 * empty frame in his stead. `dataChanged` picks one of five states from the hero, the two flags
 * and whether assists are unlocked, and fills in the hero's pictures just for `normal`. The flags
 * are plain fields that redraw nothing, so they must be set before the data, or the data set again
 * after them.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { AssistFightModel } from '../../AssistFightModel';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { levelFont } from '../../../ui/head/headSkins';
import { full, onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';

const hidden = { visible: false }, shown = { visible: true };

/**
 * Everything above the back picture starts hidden, and a state brings out its own part.
 * `rightNull` brings out none, so an enemy without an assist leaves a grey frame.
 */
const skin = {
  self: { is: 'Self', width: 84, height: 108, touchable: true, childrenTouchable: false },
  grpPlace: { is: 'Group', width: 84, height: 84, parts: {
    imgBack: { is: 'Picture', ...full, source: 'img_pinzhikuang_yuan_lan_png', greyed: true, in: { normal: hidden } },
    imgAdd: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus', visible: false, in: { nullState: shown, rightNull: hidden } },
    imgLock: { is: 'Picture', midX: 0, midY: 0, source: 'kit/lock', visible: false, in: { locked: shown } },
    labSecret: { is: 'Label', ...onPicture.heading, midX: 0, midY: 0, text: '?', visible: false, in: { rightSecret: shown } },
    grpHero: {
      is: 'Group', ...full, visible: false, in: { normal: shown }, parts: {
        imgRare: { is: 'Picture', ...full },
        imgHead: { is: 'Picture', left: 8, right: 8, top: 8, bottom: 8 },
        labLevel: { is: 'BitmapLabel', font: levelFont, right: 2, top: 2 },
        imgStar: { is: 'Picture', midX: 0, bottom: 0, width: 92, height: 21 },
      },
    },
  } },
  labName: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0 },
} satisfies Parts<'locked' | 'nullState' | 'normal' | 'rightSecret' | 'rightNull'>;

/** The assist of a line-up, or the place for one. */
export class ArrayAssistItem extends BaseItemRender<HeroItemInfo | null | undefined, typeof skin> {
  static override skin: object = skin;
  /**
   * `ArrayAssistItemCon` takes NaN for a fight type without assists and hides the place until a
   * real number is set.
   */
  fightType = NaN;
  /** He helps the enemy. */
  isRight = false;
  /** Nobody may see him. */
  isSecret = false;

  protected override built(): void {
    this.ui.labName.text = Lang.ASSISTFT_1;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, this.onTap);
  }

  protected override dataChanged(): void {
    const { data, isRight, isSecret } = this, { isUnlocked } = AssistFightModel.ins();
    // A secret wins over a hero that is there, so he is not drawn. Whether the player has unlocked
    // assists plays no part on the enemy's side.
    if (isRight) this.state = isSecret ? 'rightSecret' : data ? 'normal' : 'rightNull';
    else this.state = !isUnlocked ? 'locked' : data ? 'normal' : 'nullState';
    if (data && this.state === 'normal') this.showHero(data);
  }

  private showHero({ HeroNo, FashionNo, Rare, Grade }: HeroItemInfo) {
    const { imgRare, imgHead, labLevel, imgStar } = this.ui;
    // The number is looked up among the heroes first and then among the monsters. If neither knows
    // it, the head stays without a picture.
    const icon = (Conf.HeroData[HeroNo] ?? Conf.MonsterData[HeroNo])?.Icon;
    imgRare.source = CommonUtils.getCirCleBgImgByRare(Rare);
    imgHead.source = icon ? PathUtil.getHeadImgPath(icon, FashionNo || 0) : null;
    labLevel.text = `${Grade}`;
    HeroConfigsHelper.setRareStarIcon(imgStar, Rare);
  }

  private onTap() {
    const model = AssistFightModel.ins();
    // The enemy's place ignores taps. On the own side a lock comes first, then a hero who can be
    // taken off, and an empty place answers with a hint.
    if (this.isRight) return;
    if (!model.isUnlocked) {
      // While assists are locked, the window opens only if `canUnlock` agrees.
      if (model.canUnlock(true)) Vopen('AssistFightView');
    } else if (this.data) model.postArrayOffHero(this.data, this.fightType);
    else Toast.popTip(Lang.ASSISTFT_CLICK_TIP1);
  }
}
