/*
 * Draws one pillar of an area: its base, its score, and either a guard or the hero and name of the
 * player who holds it. New data leads to dataChanged, which takes sizes and offsets from PLACES by
 * the spot's idx and then settles the animations one by one. All four animations go through
 * shown(), which keeps a running one when its name is unchanged. A tap opens the details of the
 * spot, and a success event lets the player's own figure appear out of a light.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { STAND } from '../../../framework/anim/stand';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleHelper } from '../../../role/RoleHelper';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { colours, onPicture } from '../../../ui/kit/look';
import { OreConst } from '../OreConst';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';

/** A spot of an area, and the place of the layout at which it stands. */
export interface OreSpot {
  readonly tierNum: number;
  readonly areaNum: number;
  readonly roleInfo: ore_battle.Spot;
  readonly idx: number;
}

/**
 * A role_type of GUARD draws the guard's picture without a name or hero; every other value is
 * drawn as a player. MATE differs from those only in the colour of the name.
 */
const GUARD = 0;
const MATE = 2;
const HEIGHT = 300;
/**
 * The model for a holder whose hero number has no Qmod in the table.
 */
const NOBODY = '1001qb';
const ARRIVES = 208;
const NAME = 22;
const OWN = 0x8fd0ff;

/** The nearer a place, the larger is who stands there. */
interface Place {
  readonly width: number;
  readonly modelY: number;
  readonly nameY: number;
  readonly scale: number;
  readonly baseX: number;
  readonly baseY: number;
}
/**
 * Keyed by OreSpot.idx, which runs from 1 to 4; the view picks it from the number of spots in the
 * tier, so it need not equal the position in the list.
 */
const PLACES: Readonly<Record<number, Place>> = {
  1: { width: 227, modelY: 224, nameY: -12, scale: 1, baseX: 124, baseY: -162 },
  2: { width: 198, modelY: 200, nameY: -28, scale: 0.95, baseX: -106, baseY: 190 },
  3: { width: 172, modelY: 210, nameY: -8, scale: 0.9, baseX: -14, baseY: 406 },
  4: { width: 169, modelY: 216, nameY: 8, scale: 0.85, baseX: 190, baseY: 520 },
};
/**
 * Multiplied by the scale of the place: a hero at place 3 is drawn at 0.54 × 0.9 = 0.486.
 */
const MODEL = 0.54;
/** The light of the own pillar ends below the one above it. */
const BEAM = 0.62;

/**
 * The state 'role' hides the guard and 'robot' hides the name. The width given here lasts only
 * until data arrives, when the width of the place replaces it.
 */
const skin = {
  self: { is: 'Self', width: 200, height: HEIGHT, touchable: true, childrenTouchable: false },
  grpBase: { is: 'Group' },
  grpModel: { is: 'Group', midX: 0, width: 0, scale: 1.4, parts: {
    imgGuard: { is: 'Picture', midX: 0, y: -98, width: 82, height: 98, source: 'ore_guard_png', in: { role: { visible: false } } },
  } },
  grpScore: { is: 'Group', midX: 0, parts: {
    labScore: { is: 'Label', ...onPicture.note, size: 20, midX: 0, y: 38 },
  } },
  grpName: { is: 'Group', midX: 0, width: 0, in: { robot: { visible: false } }, parts: {
    grpLines: { is: 'Group', midX: 0, y: 44, column: { gap: 0, alignX: 'middle' }, parts: {
      labClub: { is: 'Label', ...onPicture.note, size: 18 },
      labName: { is: 'Label', ...onPicture.strong, size: NAME },
    } },
  } },
} satisfies Parts<'robot' | 'role'>;

/** A pillar of an area with who holds it. What does not change stays as it is. */
export class OreItem extends BaseItemRender<OreSpot, typeof skin> {
  static override skin: object = skin;
  /**
   * These four are held so that the next data can be compared with the names now playing; null
   * means that nothing is shown.
   */
  private base: BaseUIEntity | null = null;
  private glow: BaseUIEntity | null = null;
  private beam: BaseUIEntity | null = null;
  private model: BaseUIEntity | null = null;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      // Read at the tap and not when the listener is added, because the view gives the same item
      // new data with every update.
      const { tierNum, areaNum, roleInfo } = this.data;
      Vopen('OreView', tierNum, areaNum, roleInfo.index);
    });
    OreModel.ins().onEv('CHALLENGE_SUCCESS_EFFECT', this.appear, this);
  }

  /**
   * Can be asked before there is data; the uid is then undefined.
   */
  private get isOwn(): boolean {
    return RoleModel.checkSelfUid(this.data?.roleInfo.uid);
  }

  private get place(): Place {
    return PLACES[this.data.idx]!;
  }

  protected override dataChanged(): void {
    const { place, isOwn, ui: { grpBase, grpModel, grpScore, grpName, labScore } } = this, { tierNum, idx, roleInfo } = this.data;
    const { width, modelY, nameY, baseX, baseY, scale } = place, type = OreHelper.getTierType(tierNum) - 1;
    // dragon/ui/shengjingzhengduo_{lv,lan,zi,cheng}_{ditai1,ditai2,ditai3,ditai4,liuguang}
    const word = `shengjingzhengduo_${OreConst.TierDBColorArr2[type]}`, isRole = roleInfo.role_type !== GUARD;
    // Comes before showWho, which fits the name to this width.
    this.width = width;
    grpModel.y = grpScore.y = modelY;
    grpName.y = nameY;
    labScore.text = Lang.SCORE + CommonUtils.transNum(roleInfo.score);
    // Switches guard and name lines through the skin, so neither needs to be hidden by hand.
    this.state = isRole ? 'role' : 'robot';
    // The name holds both the colour of the tier and the place, so a change of either brings
    // another base.
    this.base = shown(this.base, `${word}_ditai${idx}`, () => createDB(`${word}_ditai${idx}`, 0, 0, grpBase));
    // A new base is made at 0, 0, and a kept one may belong to changed data, so the offset is set
    // in both cases.
    Object.assign(this.base!, { x: baseX, y: baseY });
    // For a guard the name becomes false, which makes shown() release the glow and return null.
    // The beam below works the same way for pillars that are not the player's.
    this.glow = shown(this.glow, isRole && `${word}_liuguang`, () => createDB(`${word}_liuguang`, 0, -55, grpModel, 1, 1, 0));
    if (this.glow) this.glow.scale = scale;
    this.beam = shown(this.beam, isOwn && 'bentiguangzhu', () => createDB('bentiguangzhu', 0, -16, grpModel, 1, 1, 0));
    if (this.beam) this.beam.scaleY = BEAM;
    this.showModel(isRole);
    if (isRole) this.showWho();
  }

  private showModel(isRole: boolean) {
    const { adventureHeroNo: no = 0, adventureFishonNo: fashion } = this.data.roleInfo, { Qmod } = Conf.HeroData[no] ?? {};
    // A fashion adds a suffix: Qmod 'a' with fashion 3 gives 'a_s3', and with fashion 0 or none
    // just 'a'.
    const dbName = Qmod ? `${Qmod}${fashion ? `_s${fashion}` : ''}` : NOBODY;
    this.model = shown(this.model, isRole && dbName, () => createDB({ dbName, aniName: STAND }, 0, 0, this.ui.grpModel));
    const size = MODEL * this.place.scale;
    // A negative scaleX mirrors the figure, so the player's own hero faces the other way from all
    // others. At place 1 his is 0.54 and theirs −0.54.
    if (this.model) Object.assign(this.model, { scaleX: this.isOwn ? size : -size, scaleY: size });
  }

  private showWho() {
    const { labClub, labName } = this.ui, { club_name, server_name, name, role_type } = this.data.roleInfo;
    labClub.text = `${Lang.NEW_SETTING_TIP10}：${club_name}`;
    // A holder without a club shows no club line, instead of a label with nothing after the colon.
    DisplayUtils.setVisibleAndLayout(labClub, !!club_name);
    labName.text = RoleHelper.serAndName(server_name, name);
    // Being the player himself goes before being a mate.
    labName.colour = this.isOwn ? OWN : role_type === MATE ? colours.ink.good : colours.ink.word;
    // The name may stand out a little beyond the pillar: at place 4, 169 wide, it has 199.
    fitWords(labName, NAME, this.width + 30);
  }

  /** The player has fought, and comes to his place out of the light. */
  private appear() {
    // Each item hears the event, but only the one that the player holds answers it.
    if (!this.data || !this.isOwn) return;
    const { grpModel, grpScore, grpName } = this.ui;
    const show = (isShown: boolean) => {
      for (const part of [grpModel, grpScore, grpName]) part.visible = isShown;
    };
    show(false);
    // The parts return at the cue 'in', in the middle of the light. The end shows them once more,
    // so they do not stay hidden if the cue does not come; doing it twice changes nothing.
    playOnce(this, { dbName: 'chuxianguang', x: this.width / 2, y: ARRIVES, cue: (name) => name === 'in' && show(true), done: () => show(true) });
  }
}

/** That animation, or another one in its place; none without a name. */
function shown(old: BaseUIEntity | null, name: string | false, make: () => BaseUIEntity): BaseUIEntity | null {
  // Keeping the old one lets it play on without starting over at each update. Otherwise it is
  // released before the new one is made, so two never stand in the same place.
  if (old && old.dbName === name) return old;
  old?.release();
  return name ? make() : null;
}
