/*
 * Draws one side of a battle: name, power, five heroes with a helper, and a strip of wares and
 * spirits. dataChanged picks the state by whether there is a lineup, then fills the strip and,
 * unless the lineup is hidden, the hero slots. The owner has to set isRightCom before data,
 * because the strip is arranged while the data is taken in.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Func } from '../../gate/Func';
import { GuildRelicHeroInfo } from '../../records/GuildRelicHeroInfo';
import { SHOWN_ASSIST } from '../../records/places';
import { RoleHelper } from '../../role/RoleHelper';
import { AssistFightHelp } from '../../ui/head/AssistFightHelp';
import { GuildRelicConst } from '../../ui/head/GuildRelicConst';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onPaper } from '../../ui/kit/look';
import type { TeamLineup } from './TeamArenaHelp';

const { HAVE_HERO, NOT_HERO } = GuildRelicConst.HERO_ITEM_TYPE;
/**
 * The skin and fitWords share these numbers, so the label starts at the size from which it is
 * fitted.
 */
const NAME = { size: 22, width: 280, height: 30 };

const shown = { visible: true };
const slot = { is: 'TeamAreHeroItem' } as const;

/**
 * Without a state labNone is on view and grpHero is not; the state hero turns both round.
 */
const skin = {
  self: { is: 'Self', width: 288, height: 300 },
  grpHero: {
    is: 'Group', ...full, visible: false, in: { hero: shown }, parts: {
      labName: { is: 'Label', ...onPaper.strong, size: NAME.size, midX: 0, top: 0 },
      labPower: { is: 'Label', ...onPaper.note, size: 20, midX: 0, top: 32 },
      grpSlots: {
        is: 'Group', x: 14, y: 64, scale: 0.84, grid: { columns: 3, gap: 10, gapY: 8 }, touchable: false, parts: {
          slot1: slot, slot2: slot, slot3: slot, slot4: slot, slot5: slot, slot6: slot,
        },
      },
      labHide: { is: 'Label', ...onPaper.heading, midX: 0, top: 130, text: '阵容已隐藏' },
      grpStrips: {
        is: 'Group', midX: 0, top: 246, height: 40, row: { gap: 4, alignY: 'middle' }, parts: {
          magicSlot: { is: 'ArrayMagicItemCon', scale: 0.66 },
          imgLine: { is: 'Plate', width: 2, height: 30, colour: 0xc7a56b },
          spiritSlot: { is: 'ArraySpirtItemCon', scale: 0.66 },
        },
      },
    },
  },
  labNone: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '无人出战', in: { hero: { visible: false } } },
} satisfies Parts<'hero'>;

/** A player in a battle of teams: his heroes, and the wares and spirits beside them. */
export class TeamArePrePlayerItem extends BaseItemRender<TeamLineup | undefined, typeof skin> {
  static override skin: object = skin;
  /** Does he stand on the right? */
  isRightCom = false;

  protected override dataChanged(): void {
    const { labName, labPower, grpSlots, labHide } = this.ui, { data } = this;
    this.state = data ? 'hero' : '';
    // Nothing below can be read for a missing player, and the empty state already hides the group.
    if (!data) return;
    const { serName, name, score, is_hide = false } = data;
    labName.text = RoleHelper.serAndName(serName, name);
    fitWords(labName, NAME.size, NAME.width, NAME.height);
    // Comes before the check for a hidden lineup: wares and spirits are shown even then, while
    // heroes and power are withheld.
    this.showStrips(data);
    labHide.visible = is_hide;
    grpSlots.visible = !is_hide;
    labPower.text = is_hide ? '' : Lang.SCORE + CommonUtils.transNum(score);
    // The slots are not emptied for a hidden lineup; they keep what they had and are merely
    // invisible.
    if (!is_hide) this.showHeroes(data);
  }

  private showHeroes({ hero_info, assist }: TeamLineup) {
    const { slot1, slot2, slot3, slot4, slot5, slot6 } = this.ui;
    // The first five slots follow the order of hero_info. With three heroes, the fourth and fifth
    // index give undefined, which inPlace turns into an empty slot.
    [slot1, slot2, slot3, slot4, slot5].forEach((place, i) => (place.data = inPlace(hero_info[i])));
    // The sixth slot is for the helper, who comes from his own field and gets an icon that marks
    // him.
    slot6.data = inPlace(assist);
    AssistFightHelp.setAssitIcon(slot6, SHOWN_ASSIST);
  }

  /** The wares stand alone where there are no spirits, or until the player knows some. */
  private showStrips({ magics = [], spirits = [] }: TeamLineup) {
    const { magicSlot, spiritSlot, imgLine, grpStrips } = this.ui;
    // Needs the feature to be open and at least one spirit that has an itemNo or is secret. A list
    // of gaps and entries with itemNo 0 counts as none.
    const isOpen = ActivateUtils.checkIsOpen(Func.SPIRITS) && spirits.some((one) => one?.itemNo || one?.isSecret);
    magicSlot.data = { isRight: true, data: magics };
    spiritSlot.data = { isRight: true, data: spirits };
    // Taken out of the layout as well as hidden, or the row would keep room for them and the wares
    // would stand off centre.
    for (const part of [spiritSlot, imgLine]) part.visible = part.inLayout = isOpen;
    // Mirrors the strip by moving parts to the end: wares, line, spirits becomes spirits, line,
    // wares. Doing it again gives the same order, so the row can take new data freely.
    if (this.isRightCom) for (const part of [imgLine, magicSlot]) grpStrips.add(part);
  }
}

/**
 * Writes ItemType onto the hero that was passed in, not onto a copy. An empty slot gets a fresh
 * object of its own.
 */
const inPlace = (hero: GuildRelicHeroInfo | undefined) =>
  Object.assign(hero ?? new GuildRelicHeroInfo(), { ItemType: hero ? HAVE_HERO : NOT_HERO });
