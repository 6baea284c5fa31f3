import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { call, feature } from '../../framework/event/features';
import { onPicture } from '../kit/look';
import { HeroItemInfo } from '../../records/HeroItemInfo';

/** A place in the line-up of another player. */
export interface ArrayHero {
  heroNo?: number;
  rare?: number;
  grade?: number;
  fashionNo?: number;
  isAlive?: boolean;
  /** Kept secret from the opponent. */
  isHide?: boolean;
  /** 1 to 5 in the field, 6 the assist. */
  pos?: number;
  /** A tap shows the hero: 1 that of a club's player, 3 that of a player of the peak championship. */
  clickType?: number;
  seq?: number;
  clubId?: number;
  uid?: number;
  /** The bout in which he fights. */
  id?: number;
}

const CLUB = 1;
const PEAK = 3;

const skin = {
  self: { is: 'Self', width: 96, height: 96 },
  imgBack: { is: 'Picture', width: 96, height: 96, source: 'kit/slot' },
  hero: { is: 'AvatarItemView', midX: 0, midY: 0 },
  lblSecret: { is: 'Label', ...onPicture.body, midX: 0, midY: 0, text: '保密' },
} satisfies Parts;

/** A hero of another player, a secret, or nothing. */
export class CmnArrayHero extends BaseItemRender<ArrayHero | null, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.hero, this.onHero);
  }

  protected override dataChanged(): void {
    const { data, ui: { hero, lblSecret } } = this;
    const { heroNo = 0, rare, grade, fashionNo, isHide = false, isAlive } = data ?? {};
    lblSecret.visible = isHide;
    hero.visible = !isHide && heroNo > 0;
    if (!hero.visible) return;
    hero.data = Object.assign(new HeroItemInfo(heroNo), { Rare: rare, Grade: grade, FashionNo: fashionNo });
    hero.greyed = isAlive === false;
  }

  private onHero() {
    const { heroNo, clickType, seq, clubId, uid, pos, id } = this.data ?? {};
    if (clickType === PEAK) call('PeakModel.postViewHero', { id, uid, heroNo });
    if (!heroNo || clickType !== CLUB || !seq || !clubId || !uid) return;
    call('SelectionCtrl.sendViewHeroMsg', feature('SelectionModel')?.round, clubId, uid, seq, pos);
  }
}
