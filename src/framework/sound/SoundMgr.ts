import { assets, clamp, random, storage, type Visual } from '../../engine';
import { Conf } from '../config/Conf';
import { Lang } from '../config/Lang';
import { delayFrame } from '../event/marks';
import { Singleton } from '../event/Singleton';
import { genv } from '../res/genv';
import { CommonUtils } from '../util/CommonUtils';
import { Log } from '../util/Log';
import { SNo } from '../util/PathUtil';
import { RES_DIR_SOUND } from '../util/resDirs';
import { StringUtils } from '../util/StringUtils';
import { layers } from '../view/layers';
import { viewHooks } from '../view/viewHooks';
import { soundHooks } from './soundHooks';
import { SoundBg } from './SoundBg';
import { SoundEffects } from './SoundEffects';
import * as kinds from './soundKinds';
import { CViewSounds, type CViewSound, voices } from './voices';

/** Volumes in percent: music, effects, voices. */
export interface SoundSettings {
  volume: number;
  etVolume: number;
  ftVolume: number;
}

/** Who is heard in a battle. */
export interface Speaker {
  readonly heroNo: number | string;
  readonly skin: number;
}

/** A battle on the fight layer. */
interface Battle {
  getFightType?(): number;
  /** It runs on while the player is elsewhere. */
  isCutOut?: boolean;
}

const STORED = 'cacheSettingVolumes_';
const USE_JAPANESE = '_Sound_UseJapanese';
const MAIN_SCENE = 2;
const BATTLE_MUSIC = 3;
const BOSS_MUSIC = 4;
const BOSS_FIGHTS = [6, 36];
/** The idle battle of the campaign keeps the music of the chapter. */
const IDLE_FIGHT = 101;
const INAUDIBLE = 0.01;

/** By the kind of the skill. */
const skillSounds = {
  1: ['CommonAttackSound', 'fight/eff_ack/'],
  2: ['SkillSound', 'fight/eff_skill/'],
  3: ['BigSkillSound', 'fight/eff_rageSkill/'],
} as const;

/** Percent to a volume of three decimals. */
const part = (percent: number) => Math.round(percent * 10) / 1000;

/** All music, effects and voices. */
export class SoundMgr extends Singleton {
  readonly bg = new SoundBg(0.5);
  readonly effect = new SoundEffects(0.35);
  readonly rageSound = new SoundEffects(0.35);
  readonly guideSound = new SoundEffects(0.35);
  readonly heroEffect = new SoundEffects(0.35);
  /** Opening remarks play at volume 0 too: the login waits for their end. */
  readonly startSound = new SoundEffects(0.35, false);
  private bgOn = true;
  private effectOn = true;
  /** The chosen music, which may be silent now. */
  private currBg = '';
  private loops = 0;
  private useJapanese = false;
  private lastRandomArrIndex = -1;
  /** What was on when the game went to the background; null while it is on the screen. */
  private before: { bgOn: boolean; effectOn: boolean } | null = null;

  constructor() {
    super();
    this.setSettingInfo(this.getCachedSettingVolumes());
  }

  /** The name of the resource where it is listed, else its address. */
  static parseSoundResName(name: string, byAddress = false): string {
    const file = name.replace(/_mp3$/, '');
    const key = `${file}_mp3`;
    return byAddress || genv.isWxGame || !assets.has(key) ? `${RES_DIR_SOUND}${file}.mp3` : key;
  }

  // By number

  /** Plays a sound of the table `MusicCnfs`; 0 and less are silent. */
  playSoundById(id: number): void {
    if (id <= 0) return;
    const { Res, PreLoad } = Conf.MusicCnfs[id] ?? {};
    if (!Res) {
      console.error(Log.LangLog[1002], id);
      return;
    }
    const key = SoundMgr.parseSoundResName(Res, !PreLoad);
    const kind = Res.split('_')[0]!;
    const channel = this.channelOf(kind);
    if (kind === kinds.SoundPlayType_Bg) this.playBg(key, 0, true);
    else if (kind === kinds.SoundPlayType_Bg1) this.playBg(key, 1);
    else if (kind === kinds.SoundPlayType_Hero) this.playByAddress(`${this.language}hv/${Res}`);
    else if (channel === this.startSound) this.playByAddress(`OpeningRemarks/${Res}`, channel);
    else if (channel) this.playEffect(key, channel);
  }

  stopSoundById(id: number): void {
    const kind = Conf.MusicCnfs[id]?.Res?.split('_')[0];
    if (!kind) return;
    if (kind === kinds.SoundPlayType_Bg || kind === kinds.SoundPlayType_Bg1) this.stopBg();
    else this.channelOf(kind)?.stopSound();
  }

  // Music

  /** Plays music that many times, 0 for ever. With `goOn`, the music that plays already is not begun anew. */
  playBg(key: string, loops = 0, goOn = false): void {
    if (goOn && this.bg.isPlaying(key, loops)) return;
    this.currBg = key;
    this.loops = loops;
    if (this.bgOn) this.bg.play(key, loops);
  }

  /** Silences the music; it stays the chosen one. */
  stopBg(): void {
    this.bg.stop();
  }

  setBgOn(on: boolean): void {
    this.bgOn = on;
    if (!on) this.stopBg();
    else if (this.currBg && !this.loops) this.bg.play(this.currBg, 0);
  }

  setBgVolume(volume: number): void {
    this.bg.setVolume(clamp(volume, 0, 1));
  }

  getBgVolume(): number {
    return this.bg.getVolume();
  }

  /** Plays music by its number, where music can be heard. */
  playBgSoundById(id: number): void {
    if (this.getBgVolume() > INAUDIBLE) this.playSoundById(id);
  }

  /** False where that kind of battle has no music of its own. */
  playBattleSoundBg(fightType: number): boolean {
    if (fightType === IDLE_FIGHT) return false;
    this.playBgSoundById(BOSS_FIGHTS.includes(fightType) ? BOSS_MUSIC : BATTLE_MUSIC);
    return true;
  }

  /** The music of the chapter in the campaign. */
  playMianScene(): void {
    const music = soundHooks.chapterMusic();
    if (typeof music === 'number') this.playBgSoundById(music);
  }

  /** The music of the window in front; without one, that of the battle or of the campaign. */
  @delayFrame(3)
  playTopWinSound(soundId?: number): void {
    if (soundId && soundId !== MAIN_SCENE) this.playBgSoundById(soundId);
    else if (soundId || !this.playBattle()) this.playMianScene();
  }

  // Effects and voices

  /** Plays an effect where effects are on. It ends when its owner leaves the stage. */
  playEffect(key: string, channel = this.effect, owner?: Visual): void {
    if (channel === this.startSound || (this.effectOn && key)) channel.play(key, owner);
  }

  playGuideEffect(n: number | string, owner?: Visual): void {
    this.stopGuideEffect();
    this.stopHeroEffect();
    this.playByAddress(`guide/guide_${n}`, this.guideSound, owner);
  }

  playGodSkillVoice(n: number | string): boolean {
    this.playByAddress(`et_god${n}`, this.rageSound);
    return true;
  }

  /** The sound of an attack (1), a skill (2) or the greatest skill (3). */
  playSkillEffect(heroNo: number | string, skin: number, kind: number): void {
    const name = SoundMgr.skillSoundOf(heroNo, skin, kind);
    if (name) this.playByAddress(name);
  }

  private static skillSoundOf(heroNo: number | string, skin: number, kind: number): string | undefined {
    const [field, folder] = skillSounds[kind as keyof typeof skillSounds] ?? [];
    const name = field && Conf.AttacksoundData[heroNo + SNo(skin)]?.[field];
    return name && folder + name;
  }

  /** Brings what those can be heard with in a battle, and some effects by their numbers, before they are needed. */
  async prepare(speakers: readonly Speaker[], ids: readonly number[]): Promise<void> {
    const coming: Promise<void>[] = [];
    const bring = (name: string | undefined, channel = this.effect, byAddress = true) => {
      if (name && this.effectOn) coming.push(channel.prepare(SoundMgr.parseSoundResName(name, byAddress)));
    };
    for (const { heroNo, skin } of speakers) {
      for (const kind of Object.keys(skillSounds)) bring(SoundMgr.skillSoundOf(heroNo, skin, +kind));
      bring(this.getCViewSoundPath(CViewSounds.indexOf('bigskill'), heroNo, skin), this.heroEffect);
    }
    for (const id of ids) {
      const { Res = '', PreLoad } = Conf.MusicCnfs[id] ?? {};
      bring(Res, this.channelOf(Res.split('_')[0]!), !PreLoad);
    }
    await Promise.all(coming);
  }

  /** A hero speaks. With `checkSkip`, only one whose voice of that kind is not to be left out. */
  playCViewSound(kind: CViewSound | number, heroNo: number | string, skin = 0, owner?: Visual, checkSkip = false): void {
    const index = typeof kind === 'number' ? kind : CViewSounds.indexOf(kind);
    if (!CViewSounds[index] || (checkSkip && SoundMgr.isSkipSound(heroNo, index))) return;
    this.playByAddress(this.getCViewSoundPath(index, heroNo, skin), this.heroEffect, owner);
  }

  /** A hero says something, and something else than the last one did. */
  playHeroRandomSound(heroNo: number | string, skin = 0, owner?: Visual, noLose = false): void {
    this.stopHeroEffect();
    const said = SoundMgr.getCViewSoundTitles(heroNo, false, noLose);
    let index = 0;
    if (said.length > 1) {
      do index = random.whole(0, said.length - 1);
      while (index === this.lastRandomArrIndex);
      this.lastRandomArrIndex = index;
    }
    const kind = said[index];
    if (kind) this.playCViewSound(kind, heroNo, skin, owner);
  }

  getCViewSoundPath(index: number, heroNo: number | string, skin = 0): string {
    return this.language + voices[CViewSounds[index]!].path + heroNo + SNo(skin);
  }

  static getCViewCnfs() {
    return SoundMgr.ins().useJapanese ? Conf.MusicHeroCViewCnfs_JP : Conf.MusicHeroCViewCnfs_CN;
  }

  /** The kinds of voices that a hero has; `needTitles`: only those whose words can be read. */
  static getCViewSoundTitles(heroKey: number | string, needTitles = false, noLose = false): CViewSound[] {
    const row = SoundMgr.getCViewCnfs()[heroKey] ?? {};
    const has = (kind: CViewSound) => kind in row && (!needTitles || `${kind}_tans` in row);
    return CViewSounds.filter((kind) => has(kind) && !(noLose && kind === 'lose'));
  }

  static isSkipSound(heroNo: number | string, index: number): boolean {
    const kind = CViewSounds[index];
    return !!kind && !!Conf[voices[kind].skipped][+heroNo];
  }

  static getCViewSoundsTitle(kind: CViewSound): string {
    return voices[kind].title();
  }

  stopEffect(): void {
    this.effect.stopSound();
  }

  stopHeroEffect(): void {
    this.heroEffect.stopSound();
  }

  stopGuideEffect(): void {
    this.guideSound.stopSound();
  }

  stopStartSound(): void {
    this.startSound.stopSound();
  }

  stopBattleEffects(): void {
    for (const channel of [this.heroEffect, this.rageSound, this.effect]) channel.stopSound();
  }

  setEffectOn(on: boolean): void {
    this.effectOn = on;
  }

  setEffectVolume(volume: number): void {
    for (const channel of [this.effect, this.rageSound]) channel.setVolume(clamp(volume, 0, 1));
  }

  getEffectVolume(): number {
    return this.effect.getVolume();
  }

  setHeroVolume(volume: number): void {
    for (const channel of [this.heroEffect, this.guideSound]) channel.setVolume(clamp(volume, 0, 1));
  }

  getHeroVolume(): number {
    return this.heroEffect.getVolume();
  }

  setStartEffectV(volume: number): void {
    this.startSound.setVolume(clamp(volume, 0, 1));
  }

  get BgOn(): boolean {
    return this.bgOn;
  }

  get EffectOn(): boolean {
    return this.effectOn;
  }

  // Settings

  /** What the device remembers. */
  getCachedSettingVolumes(): SoundSettings {
    const read = (field: keyof SoundSettings, volume: number) => {
      const percent = parseFloat(storage.read(STORED + field) ?? '');
      return Number.isNaN(percent) ? volume * 100 : percent;
    };
    return {
      volume: read('volume', this.getBgVolume()),
      etVolume: read('etVolume', this.getEffectVolume()),
      ftVolume: read('ftVolume', this.getHeroVolume()),
    };
  }

  setSettingInfo({ volume, etVolume, ftVolume }: SoundSettings): void {
    this.setBgVolume(part(volume));
    this.setEffectVolume(part(etVolume));
    this.setHeroVolume(part(ftVolume));
    this.setStartEffectV(part(ftVolume));
  }

  /** Applies the volumes and keeps them on the device. */
  cacheSettingVolumes(settings: SoundSettings): void {
    const { volume, etVolume, ftVolume } = settings;
    for (const [field, percent] of Object.entries({ volume, etVolume, ftVolume })) {
      storage.write(STORED + field, `${percent}`);
    }
    this.setSettingInfo(settings);
  }

  /** Whether heroes speak Japanese; each role remembers its own choice. */
  setUseJapanese(on: boolean): void {
    if (on !== this.useJapanese) {
      viewHooks.toast(StringUtils.format(Lang.SOUND_CHANG_LAN_TIPS, on ? Lang.SOUND_LAN_JAP : Lang.SOUND_LAN_CHN));
    }
    this.useJapanese = on;
    CommonUtils.saveCheckBState(USE_JAPANESE, on);
  }

  /** Reads what the role chose; called when the role is known. */
  initLocalStorage(): void {
    this.useJapanese = CommonUtils.getCheckBState(USE_JAPANESE);
  }

  /** The game left the screen: nothing is to be heard. */
  onBackGround(): void {
    if (this.before) return;
    this.before = { bgOn: this.bgOn, effectOn: this.effectOn };
    this.setBgOn(false);
    this.setEffectOn(false);
    this.setStartEffectV(0);
  }

  /** It is back, and so is its music. */
  onFrontGround(): void {
    if (!this.before) return;
    const { bgOn, effectOn } = this.before;
    this.before = null;
    this.setBgOn(bgOn);
    this.setEffectOn(effectOn);
    this.setStartEffectV(this.getHeroVolume());
  }

  private get language() {
    return this.useJapanese ? 's_jp/' : 's_cn/';
  }

  private playByAddress(name: string, channel?: SoundEffects, owner?: Visual) {
    this.playEffect(SoundMgr.parseSoundResName(name, true), channel, owner);
  }

  private channelOf(kind: string): SoundEffects | undefined {
    return {
      [kinds.SoundPlayType_Effect]: this.effect,
      [kinds.SoundPlayType_Rage]: this.rageSound,
      [kinds.SoundPlayType_Guide]: this.guideSound,
      [kinds.SoundPlayType_Start]: this.startSound,
    }[kind];
  }

  /** The music of the battle that the player sees. */
  private playBattle(): boolean {
    const { LAYER_FIGHT: layer } = layers;
    for (let i = 0; i < layer.count; i++) {
      const { getFightType, isCutOut } = layer.at(i) as Battle;
      if (getFightType && !isCutOut) return this.playBattleSoundBg(getFightType.call(layer.at(i)));
    }
    return false;
  }
}
