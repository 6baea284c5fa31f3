import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseView } from '../../framework/view/BaseView';
import { full, onInk } from '../../ui/kit/look';

const WHOLE = 100;

/** The boss of a battle, and what is left of him. */
export interface BossHead {
  /** 100 where it is none. */
  HPPercent?: number;
  MonsterId: number;
  /** So many bars make up his hit points. */
  HPBarConut: number;
  maxHp?: number | undefined;
  hp?: number | undefined;
}

const skin = {
  self: { is: 'Self', width: 324, height: 96 },
  imgBack: { is: 'Ink', ...full },
  imgRing: { is: 'Picture', x: 8, y: 8, width: 80, height: 80, source: 'kit/round-gold' },
  imgMask: { is: 'Picture', x: 13, y: 13, width: 70, height: 70, source: 'kit/round-gold' },
  imgFace: { is: 'Picture', x: 13, y: 13, width: 70, height: 70 },
  lblName: { is: 'Label', ...onInk.strong, x: 100, y: 14 },
  barHp: { is: 'Bar', x: 98, y: 52, width: 212, height: 28, colour: 'red', showText: false },
  lblHp: { is: 'Label', ...onInk.body, bold: true, size: 20, x: 98, width: 212, alignX: 'middle', y: 54 },
} satisfies Parts;

/** "66.67%" */
const percent = (value: number) => `${Number(value.toFixed(2))}%`;

/** The boss who waits for a line-up: his face, his name and the hit points that he has left. */
export class TowerFightBossHead extends BaseView<typeof skin> {
  static override skin: object = skin;

  init({ HPPercent = WHOLE, MonsterId, maxHp, hp }: BossHead): void {
    const { imgFace, imgMask, lblName, barHp, lblHp } = this.ui, { Name, Icon } = Conf.MonsterData[MonsterId] ?? {};
    lblName.text = Name ?? '';
    imgFace.source = Icon ? PathUtil.getAvatarSmallImgPath(Icon) : null;
    imgFace.clip = imgMask;
    lblHp.text = percent(Number.isNaN(HPPercent) ? WHOLE : HPPercent);
    barHp.max = maxHp || WHOLE;
    if (maxHp) this.setHPBarProgress((WHOLE * (hp || 0)) / maxHp);
    else barHp.value = WHOLE;
  }

  setHPBarProgress(value: number): void {
    const { barHp, lblHp } = this.ui;
    barHp.value = (barHp.max * value) / WHOLE;
    lblHp.text = percent(value);
  }
}
