/*
 * Draws one lent hero as a row: avatar, name, career, power and owner, with a button, a badge or a
 * warning at the right. The pane prepares the data as SupportHero, so nothing is judged here, only
 * shown. Taps go to the controller that supportOf gives, and the row changes when the pane hands
 * it new data.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { type SupportCtrl, supportOf } from './supportOf';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: rowBack,
  avaItem: { is: 'AvatarItemView', left: 16, midY: 0, touchable: true },
  labHeroName: { is: 'Label', ...onPaper.heading, left: 132, top: 16 },
  labCareer: { is: 'Label', ...onPaper.note, left: 300, top: 22 },
  fightImg: { is: 'Label', ...onPaper.strong, left: 132, top: 54 },
  labFriName: { is: 'Label', ...onPaper.note, left: 132, bottom: 14 },
  btnSelect: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '选择' },
  imgBtnTag: { is: 'Picture', right: 152, midY: -34, width: 34, height: 34, source: 'icon/funcicons/friends.png', touchable: false },
  imgHadSel: { is: 'Badge', colour: 'green', right: 40, midY: 0, text: '已选择' },
  labOver: { is: 'Label', ...onPaper.bad, right: 24, midY: 0, text: '战力过高' },
} satisfies Parts;

/** A hero whom a friend lends. */
export interface SupportHero {
  /**
   * Goes back to the server together with owner when the hero is looked at or chosen.
   */
  readonly id: number;
  readonly score: number;
  /**
   * At most one of select and fightOver is true, because supportRow never calls a chosen hero too
   * strong.
   */
  readonly select: boolean;
  /** Is he too strong for the player? */
  readonly fightOver: boolean;
  /**
   * Already in brackets, or empty when the hero's row gives no career.
   */
  readonly heroCareer: string;
  readonly heroName: string;
  readonly avatarInfo: HeroItemInfo;
  readonly owner: number;
  readonly ownerName: string;
}

/** A hero whom the player may take along. */
export class EndLessTrialFriRenderer extends BaseItemRender<SupportHero, typeof skin> {
  static override skin: object = skin;

  /**
   * A getter, so that a subclass can put another controller in its place.
   */
  protected get ctrl(): SupportCtrl {
    return supportOf();
  }

  protected override addEvents(): void {
    const { avaItem, btnSelect } = this.ui, { ctrl } = this;
    // The handlers read this.data at the tap, not when they are added, so they act on the hero
    // whom the row holds at that moment.
    this.addTouchEvent(avaItem, () => ctrl.lookFriHeroInfo(this.data.owner, this.data.id));
    this.addTouchEvent(btnSelect, () => ctrl.sendChooseFriHero(this.data.owner, this.data.id));
  }

  protected override dataChanged(): void {
    const { avaItem, labHeroName, labCareer, fightImg, labFriName, btnSelect, imgBtnTag, imgHadSel, labOver } = this.ui;
    const { avatarInfo, heroName, heroCareer, score, ownerName, select, fightOver } = this.data;
    avaItem.data = avatarInfo;
    labHeroName.text = heroName;
    labCareer.text = heroCareer;
    // The career follows the name, so the name's text has to be set first. A name 90 wide gives
    // 132 + 90 + 12 = 234, and the 300 of the skin no longer counts.
    labCareer.left = labHeroName.left + labHeroName.width + 12;
    fightImg.text = Lang.SCORE + CommonUtils.transNum(score);
    labFriName.text = ownerName;
    labOver.visible = fightOver;
    // One of three things stands at the right: the warning when he is too strong, the badge when
    // he is chosen, else the button with its friends icon.
    btnSelect.visible = imgBtnTag.visible = !fightOver && !select;
    imgHadSel.visible = select;
    ItemRendererEffect.pullDownAuto(this);
  }
}
