import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

export const CityGroundSkin = {
  imgBg: { is: 'Picture', ...full, source: 'ui_1/commonBg/airship_bg.jpg' },
  lblName: { is: 'Label', ...onPicture.heading, midX: 0, midY: -30 },
  lblText: { is: 'Label', ...onPicture.body, midX: 0, midY: 20, text: '主城尚未建成' },
} satisfies Parts;
