/*
 * Shows the chat faces of one emoji group as pictures in a centred grid.
 */
import { grid, Group, type Parts, Picture, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';

const SIDE = 76;
const COLUMNS = 6;

const skin = { self: { is: 'Self', width: 560, column: { alignX: 'middle' } } } satisfies Parts;

/** The faces for the chat that an item unlocks, by their group. */
export class EleItemLits3 extends Widget<typeof skin> {
  static override skin = skin;

  constructor(emoticons: number) {
    super();
    const faces = this.add(new Group());
    // At most 6 × 2 = 12 faces are shown; an unknown group gives none. A full row takes 6 × 76 + 5
    // × 16 = 536 of 560.
    const photos = Object.values(Conf.ChatEmojiData[emoticons] ?? {}).slice(0, COLUMNS * 2);
    faces.arrange = grid({ columns: COLUMNS, gap: 16, gapY: 12 });
    for (const { Photo } of photos) {
      faces.add(Object.assign(new Picture(`icon/chat/emoji/chat_emoji_${Photo}.png`), { width: SIDE, height: SIDE }));
    }
  }
}
