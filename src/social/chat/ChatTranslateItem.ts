import { type Parts, Widget } from '../../engine';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', row: { gap: 6, alignY: 'middle' }, touchable: false },
  imgIcon: { is: 'Picture', width: 20, height: 20, source: 'kit/check-on' },
  lblDone: { is: 'Label', ...onPaper.note, size: 18, text: '翻译完成' },
} satisfies Parts;

/** Says below a message that the words over it are a translation. */
export class ChatTranslateItem extends Widget<typeof skin> {
  static override skin: object = skin;
}
