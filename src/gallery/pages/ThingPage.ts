/*
 * Lists items, skills, chat faces and scenes on four tabs, each picture beside the name that finds
 * it. The first three lists share ThingCell and one grid, so their sources are all brought into
 * the shape of a Thing; the scenes are bare names for SceneCell.
 */
import { grid, type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { Page } from './Page';
import { SceneCell } from './SceneCell';
import { room, sheet } from './sheet';
import { ThingCell } from './ThingCell';
import { scenes, things } from './things';

const FACES = 24;

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '物品|技能|表情|场景' },
      tab0: { is: 'ListBox', ...room, parts: { items: { is: 'List' } } },
      tab1: { is: 'ListBox', ...room, parts: { skills: { is: 'List' } } },
      tab2: { is: 'ListBox', ...room, parts: { faces: { is: 'List' } } },
      tab3: { is: 'ListBox', ...room, parts: { views: { is: 'List' } } },
    },
  },
} satisfies Parts;

/** Things, skills, faces and scenes side by side: whoever reads a name should find its picture. */
export class ThingPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { items, skills, faces, views } = this.ui;
    for (const list of [items, skills, faces]) {
      list.rowClass = ThingCell;
      // Five cells of 120 and four gaps of 6 make a row 624 wide.
      list.arrange = grid({ columns: 5, gap: 6, gapY: 10, pad: { top: 8, bottom: 8 } });
    }
    // Ranks run from 1 to 5 and start again, so the sixth item has rank 1.
    items.rows.replaceAll(things.map((name, i) => ({ icon: `icon/item/${name}.png`, name, rank: 1 + (i % 5) })));
    // Names are cut to five characters to fit under the slot.
    skills.rows.replaceAll(Object.values(Conf.HeroSkillDes).map((row) => ({ icon: PathUtil.getSkillImgPath(row!.SkillIcon),
      name: row!.SkillName.slice(0, 5) })));
    // Faces are numbered from 1, so index 0 asks for chat_emoji_1.
    faces.rows.replaceAll(Array.from({ length: FACES }, (_, i) => ({ icon: PathUtil.getChatEmojiImg(`chat_emoji_${i + 1}`), name: `${i + 1}` })));
    views.rowClass = SceneCell;
    views.arrange = grid({ columns: 3, gap: 8, gapY: 8, pad: { top: 8, bottom: 8 } });
    views.rows.replaceAll(scenes);
  }
}
