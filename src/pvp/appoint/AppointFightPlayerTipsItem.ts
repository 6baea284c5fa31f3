/*
 * Draws one line-up in a fixed space: up to five heroes and a helper in a grid, with two strips
 * for magics and spirits. The data decides between three pictures: no team at all, a team that is
 * hidden, and a team that is shown. dataChanged picks the picture, and showHeroes fills the slots
 * for the last case.
 */
import type { Parts } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Func } from '../../gate/Func';
import { GuildRelicHeroInfo } from '../../records/GuildRelicHeroInfo';
import { SHOWN_ASSIST } from '../../records/places';
import { AssistFightHelp } from '../../ui/head/AssistFightHelp';
import { GuildRelicConst } from '../../ui/head/GuildRelicConst';
import { full, onPaper } from '../../ui/kit/look';
import type { ShownTeam } from './teamOf';

const { HERO_ITEM_TYPE: { NOT_HERO }, TEAM_HERO_NUM } = GuildRelicConst;
const slot = { is: 'TeamAreHeroItem' } as const;

const skin = {
  self: { is: 'Self', width: 292, height: 280 },
  grpTeam: {
    is: 'Group', ...full, in: { notTeam: { visible: false } }, parts: {
      grpSlots: {
        is: 'Group', x: 14, y: 0, scale: 0.84, grid: { columns: 3, gap: 10, gapY: 8 }, touchable: false, parts: {
          slot1: slot, slot2: slot, slot3: slot, slot4: slot, slot5: slot, slotAssist: slot,
        },
      },
      labHide: { is: 'Label', ...onPaper.heading, midX: 0, top: 70, text: '阵容已隐藏', visible: false },
      grpStrips: {
        is: 'Group', midX: 0, top: 182, column: { gap: 6, alignX: 'middle' }, parts: {
          magicSlot: { is: 'ArrayMagicItemCon', scale: 0.88 }, spiritSlot: { is: 'ArraySpirtItemCon', scale: 0.88 },
        },
      },
    },
  },
  labNone: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '无人出战', visible: false, in: { notTeam: { visible: true } } },
} satisfies Parts<'notTeam'>;

/**
 * Each call makes a new object, so slots without a hero don't share one. The ItemType marks it as
 * no hero.
 */
const empty = () => Object.assign(new GuildRelicHeroInfo(), { ItemType: NOT_HERO });

/** A line-up beside another one: heroes, wares and spirits. */
export class AppointFightPlayerTipsItem extends BaseItemRender<ShownTeam | undefined, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { grpSlots, labHide, magicSlot, spiritSlot } = this.ui, { data } = this;
    // The state notTeam hides grpTeam and shows labNone through the in entries of the skin; the
    // empty state brings back the ordinary look.
    this.state = data ? '' : 'notTeam';
    if (!data) return;
    // Both are set on each change, since the same item may get an open team after a hidden one.
    grpSlots.visible = !data.is_hide;
    labHide.visible = !!data.is_hide;
    if (data.is_hide) return;
    this.showHeroes(data);
    magicSlot.data = { isRight: true, data: data.magics };
    spiritSlot.data = { isRight: true, data: data.spirits };
    // Taken out of the layout as well as hidden, so that the column closes up and leaves no gap
    // where spirits aren't open yet.
    spiritSlot.visible = spiritSlot.inLayout = ActivateUtils.checkIsOpen(Func.SPIRITS);
  }

  private showHeroes({ hero_info, assist }: ShownTeam) {
    const { slot1, slot2, slot3, slot4, slot5, slotAssist } = this.ui;
    // The place in hero_info decides the slot, not a hero's own pos. With two heroes the first two
    // slots get them and the following ones get an empty entry, which also clears what stood there
    // before.
    [slot1, slot2, slot3, slot4, slot5].slice(0, TEAM_HERO_NUM).forEach((place, i) => (place.data = hero_info[i] ?? empty()));
    slotAssist.visible = !!assist;
    // The slot is hidden without a helper, yet still gets an empty entry, so that no former helper
    // stays in it.
    slotAssist.data = assist ?? empty();
    AssistFightHelp.setAssitIcon(slotAssist, SHOWN_ASSIST);
  }
}
