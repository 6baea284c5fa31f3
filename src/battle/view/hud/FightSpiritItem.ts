/*
 * Shows one spirit's place as locked, empty or in use, with the cost and the wait of his next
 * cast. init sets what stays the same for a battle; after that data brings the changing numbers. A
 * cast turns on a light through onRunElfSkill, and tickElfSkill turns it off again. While it
 * shines, dataChanged shows neither wait nor mask, so the three share effSkillTime.
 */
import { type Parts, Widget } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { PathUtil } from '../../../framework/util/PathUtil';
import { full, onPicture } from '../../../ui/kit/look';
import type { ElfSlot } from '../../sim/elf/ElfSide';
import type { FightElfMgr } from '../../sim/elf/FightElfMgr';

export const SLOT_SIZE = 48;
/** So many milliseconds of the battle a slot shines after its spirit has cast. */
const LIGHT_MS = 2000;

const FightSpiritItemSkin = {
  self: { is: 'Self', width: SLOT_SIZE, height: SLOT_SIZE, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/hud-slot', in: { empty: { alpha: 0.5 }, lock: { alpha: 0.5 } } },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 20, height: 24, source: 'kit/lock', alpha: 0.6, visible: false, in: { lock: { visible: true } } },
  gpUse: { is: 'Group', ...full, visible: false, in: { use: { visible: true } }, parts: {
    item: { is: 'Picture', left: 3, right: 3, top: 3, bottom: 3 },
    imgGray: { is: 'Picture', left: 2, right: 2, top: 2, bottom: 2, source: 'kit/hud-mask' },
    imgAwa: { is: 'Picture', right: -3, top: -3, width: 17, height: 17, source: 'kit/star-on', visible: false },
    gpMc: { is: 'Group', x: SLOT_SIZE / 2, y: SLOT_SIZE / 2, width: 0, height: 0, visible: false },
    lblTime: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, midY: -2 },
    lblCnt: { is: 'Label', ...onPicture.note, size: 18, bold: true, colour: 0x8fe6ff, right: 1, bottom: -5 },
  } },
} satisfies Parts<'lock' | 'use' | 'empty'>;

/** A place for a spirit: what his next cast costs, and how long he still waits. */
export class FightSpiritItem extends Widget<typeof FightSpiritItemSkin> {
  static override skin: object = FightSpiritItemSkin;
  isMonster = false;
  elfMgr: FightElfMgr | null = null;
  /** Battle milliseconds since the light came on; 0 while it is off. */
  effSkillTime = 0;
  private row: ElfSlot | undefined;
  /**
   * The cost and the seconds written last, kept to tell whether a text has to change.
   */
  private need = -1;
  private seconds = 0;

  init(row: ElfSlot | undefined, isMonster: boolean): void {
    this.isMonster = isMonster;
    this.row = row;
    // Neither value can match a shown number, so the next data writes both texts and nothing stays
    // from an earlier spirit.
    this.need = this.seconds = -1;
    this.setLightEff(false);
    this.effSkillTime = 0;
    // A missing row counts as locked. A row that is open but has no itemNo is empty.
    this.state = (!row || row.isLock ? 'lock' : row.itemNo ? 'use' : 'empty') as 'lock' | 'use';
    // The old picture may stay, as gpUse is seen only in the use state.
    if (!row?.itemNo) return;
    const { item, imgAwa } = this.ui;
    item.source = PathUtil.getIconPath(row.itemNo);
    imgAwa.visible = !!row.confVo?.AwakenSkill?.length;
  }

  setLightEff(on: boolean): void {
    const { gpMc } = this.ui;
    // The effect is made at the first cast and then only shown and hidden, so later casts do not
    // pile up copies.
    if (on && !gpMc.count) createDB({ dbName: 'cwzd_quan', invisibleClean: false }, 0, 0, gpMc);
    gpMc.visible = on;
  }

  onRunElfSkill(isRun: boolean): void {
    if (!isRun) return;
    // Starts at 1, because 0 means off and tickElfSkill would never count. Another cast during the
    // light starts its time anew.
    this.effSkillTime = 1;
    this.setLightEff(true);
  }

  /** Lets so many milliseconds of the battle pass. */
  tickElfSkill(ms: number): void {
    if (!this.effSkillTime) return;
    this.effSkillTime += ms;
    if (this.effSkillTime < LIGHT_MS) return;
    this.effSkillTime = 0;
    this.setLightEff(false);
  }

  set data(row: ElfSlot | undefined) {
    this.row = row;
    this.dataChanged();
  }

  /** Runs each frame: only changes are written. */
  private dataChanged() {
    const { row, elfMgr, isMonster, ui: { lblCnt, lblTime, imgGray } } = this;
    // Without a manager the common wait and the soul fire are unknown, so nothing is drawn before
    // it is set.
    if (!row?.itemNo || !elfMgr) return;
    const { needSoul, skillCD, curSkillTime } = row, isLit = this.effSkillTime > 0;
    // The longer of his own wait and the one that the side shares. With a skillCD of 8000 and a
    // curSkillTime of 5500 his own is 2; if the side still waits 3, the slot shows 3.
    const wait = Math.max(Math.floor((skillCD - curSkillTime) / 1000), elfMgr.getComSkillLeftSec(isMonster));
    // A wait below zero counts as none, and so does one during the light.
    const seconds = isLit || wait < 0 ? 0 : wait;
    if (needSoul !== this.need) lblCnt.text = `${(this.need = needSoul)}`;
    if (seconds !== this.seconds) {
      this.seconds = seconds;
      lblTime.text = seconds ? `${seconds}` : '';
    }
    // The mask can lie there without a number: with no wait left, a cost of 3 and a soul fire of
    // 2, he still cannot cast.
    imgGray.visible = !isLit && (wait > 0 || elfMgr.getSoulFire(isMonster) < needSoul);
  }
}
