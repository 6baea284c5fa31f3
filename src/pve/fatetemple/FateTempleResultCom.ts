import { type Parts, Widget } from '../../engine';
import { onPicture } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', row: { gap: 14, alignY: 'middle' } },
  imgLevel: { is: 'Picture', height: 60 },
  labTime: { is: 'Label', ...onPicture.body },
  imgBox: { is: 'Picture', width: 72, height: 72 },
} satisfies Parts;

/** How well a battle of the fate temple was won, and the box for it. */
export class FateTempleResultCom extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor(grade: string, seconds: string) {
    super();
    const { imgLevel, imgBox, labTime } = this.ui;
    // img_sstz_{level,box}_{SSS,SS,S,A,B}_png
    imgLevel.source = `img_sstz_level_${grade}_png`;
    imgBox.source = `img_sstz_box_${grade}_png`;
    labTime.text = seconds;
  }
}
