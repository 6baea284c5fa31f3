/*
 * Draws one picture the player could wear, with its name, a badge on the one in use, and grey for
 * those he doesn't have. It only reads the flags in its data; VisualizeView changes them and tells
 * the list which rows to draw again.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { SoundTabItemRender } from '../../../ui/tab/SoundTabItemRender';
import { type Avatar, SPECIAL } from './Avatar';

/** The plain frame of pictures that nobody wears yet. */
export const PLAIN_FRAME = 1001;

const skin = {
  self: { is: 'Self', width: 146, height: 172 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', midX: 0, top: 14, touchable: false, scale: 1.3 },
  labName: { is: 'Label', ...onPaper.body, size: 22, midX: 0, bottom: 14 },
  imgChoose: { is: 'Badge', left: -4, top: -4, height: 30, text: '使用中', colour: 'green', visible: false },
} satisfies Parts;

/** A picture that the player could wear. */
export class VisualizeHeroItem extends SoundTabItemRender<Avatar, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { comHead, labName, imgChoose } = this.ui;
    const { IsGet, IsChoose, Photo, HeroNo, HeadType, SpecialNo, FashionNo } = this.data;
    // SpecialNo is looked up only for the SPECIAL type; for other types this stays undefined and
    // the name comes from elsewhere.
    const special = HeadType === SPECIAL ? Conf.ItemHeroIcon[SpecialNo]?.Name : undefined;
    comHead.setHeadPhoto(Photo, PLAIN_FRAME, FashionNo);
    comHead.greyed = !IsGet;
    imgChoose.visible = IsChoose;
    // The most exact name wins: fashion, then special picture, then hero. If the config has none
    // of them, the label is left empty.
    labName.text = Conf.FashionData[HeroNo]?.[FashionNo]?.FashionName ?? special ?? Conf.HeroData[HeroNo]?.Name ?? '';
    fitWords(labName, 22, 132);
  }
}
