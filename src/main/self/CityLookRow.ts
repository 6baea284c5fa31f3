/*
 * Shows one look of the city as a small picture, with the sky behind, the buildings in front and
 * the name below. Both pictures are found by the number of the look alone.
 */
import type { Parts } from '../../engine';
import { onPaper, rowBack } from '../../ui/kit/look';
import { SoundTabItemRender } from '../../ui/tab/SoundTabItemRender';

const skin = {
  self: { is: 'Self', width: 280, height: 210 },
  imgBack: rowBack,
  grpCity: { is: 'Group', left: 12, top: 12, width: 256, height: 146, clip: 'box', parts: {
    imgSky: { is: 'Picture', left: 0, top: 0, width: 256, height: 146 },
    imgCity: { is: 'Picture', left: 0, bottom: 0, width: 256, height: 120 },
  } },
  labName: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 12 },
} satisfies Parts;

/** The city as it can look. */
export class CityLookRow extends SoundTabItemRender<{ name: string; look: number }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgSky, imgCity, labName } = this.ui;
    const { name, look } = this.data;
    // Look 1 has no suffix: 1 gives `img_zhucheng_beijing4_jpg`, 3 gives
    // `img_zhucheng_beijing4_3_jpg`. A new look needs both pictures under such names.
    const suffix = look > 1 ? `_${look}` : '';
    imgSky.source = `img_zhucheng_beijing4${suffix}_jpg`;
    imgCity.source = `img_zhucheng_beijing2${suffix}_png`;
    labName.text = name;
  }
}
