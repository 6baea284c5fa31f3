import type { source_ware } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { HeroModel } from '../HeroModel';
import { SourceWareModel } from './SourceWareModel';
import { WareState } from './WareState';

/** Asks the server about source wares, their cube, their chips and the research of new ones. */
export class SourceWareCtrl extends BaseController<SourceWareModel> {
  /** The full list is filed in silence: whoever asked for it announces it. */
  stopUpdateAll = false;

  constructor() {
    super(SourceWareModel.ins());
    this.listen(1832, ({ hero_id, source_info = [] }) => {
      const hero = HeroModel.ins().heroInfo[hero_id];
      if (hero) hero.sourceInfo = source_info;
      this.model.postHeroOnOrOff();
    });
    this.listen(2595, (info) => this.model.onCopyInfo(info));
  }

  /** All that stands behind the tabs but the research. */
  sendMainUI(): void {
    this.sendWares();
    this.sendCubeInfo();
    this.sendCopyInfo();
  }

  // Wares

  sendWares(): void {
    this.send(1820, {}, (reply) => this.fileAll(reply));
  }

  /** Copies that are not in the full list are gone. */
  private fileAll(reply: Partial<source_ware.S2c_wareinfo>) {
    const { listInfoMap } = this.model, there = new Set(reply.ware_info?.map(({ s_source_no }) => s_source_no));
    for (const no of [...listInfoMap.keys()]) if (!there.has(no)) listInfoMap.delete(no);
    this.model.postInitInfo(reply);
  }

  /** `old` falls asleep for it. */
  sendActivate(s_source_no: number, old?: number): void {
    this.send(1821, { s_source_no, old }, (reply) => {
      this.file(reply);
      this.model.postUnLockWare();
    });
  }

  /** `old` makes room for it. */
  sendUse(s_source_no: number, old?: number): void {
    this.send(1822, { s_source_no, state: WareState.IN_USE, old }, (reply) => this.file(reply));
  }

  sendTakeOut(s_source_no: number): void {
    this.send(1822, { s_source_no, state: WareState.AWAKE }, (reply) => this.file(reply));
  }

  /** What the heroes of both would be worth if the two changed all that they carry. */
  sendPreview(s_source_no: number, old: number, refused?: (code: number) => void): void {
    this.send(1989, { s_source_no, old }, (reply) => this.model.postPowerChange(reply), refused);
  }

  sendChange(s_source_no: number, old: number): void {
    this.send(1990, { s_source_no, old }, () => {
      this.send(1820, {}, (reply) => {
        this.stopUpdateAll = true;
        this.fileAll(reply);
        this.stopUpdateAll = false;
        this.model.postUpdateWearChip({ s_source_no });
        this.model.postHeroOnOrOff();
      });
    });
  }

  private file({ ware, old }: source_ware.S2c_ware) {
    if (old) this.model.postUpdateOneInfo(old);
    this.model.postUpdateOneInfo(ware);
  }

  // What they hold, and who carries them

  sendWearChip(s_source_no: number, item_ids: readonly number[]): void {
    this.send(1823, { s_source_no, item_ids: [...item_ids] }, (reply) => this.model.postUpdateWearChip(reply));
  }

  sendTakeOffChip(s_source_no: number, item_id: number): void {
    this.send(1824, { s_source_no, item_id }, (reply) => this.model.postUpdateWearChip(reply));
  }

  /** The push before the answer tells what the hero carries now. */
  sendHeroOn(s_source_no: number, hero_id: number, pos_no: number): void {
    this.send(1825, { s_source_no, hero_id, pos_no });
  }

  sendHeroOff(s_source_no: number, hero_id: number, pos_no: number): void {
    this.send(1826, { s_source_no, hero_id, pos_no });
  }

  // Copies

  /** They open by themselves with the first ware that allows it; who had it before asks for that. */
  sendCopyInfo(): void {
    this.send(2591, {}, (reply) => {
      this.model.onCopyInfo(reply);
      if (this.model.canOpenCopies) this.send(2592, {}, (info) => this.model.onCopyInfo(info));
    });
  }

  sendCopy(s_source_no: number): void {
    this.send(2593, { s_source_no }, (reply) => {
      this.file(reply);
      this.model.postInitInfo();
    });
  }

  sendDissolve(s_source_no: number): void {
    this.send(2594, { s_source_no }, () => {
      this.model.listInfoMap.delete(s_source_no);
      this.model.postInitInfo();
    });
  }

  // The cube

  sendCubeInfo(): void {
    this.send(1827, {}, (reply) => this.model.postCubeInfo(reply));
  }

  sendCubeUp(): void {
    this.send(1828, {}, () => this.model.postCubeUpGrade());
  }

  sendCubeUnlock(unlock_no: number): void {
    this.send(1829, { unlock_no }, (reply) => {
      this.fileSkill(reply);
      this.model.onCubeSkillUnlock(reply);
    });
  }

  sendCubeSkillUp(unlock_no: number): void {
    this.send(1831, { unlock_no }, (reply) => {
      this.fileSkill(reply);
      this.model.onCubeSkillUpgrade(reply);
    });
  }

  private fileSkill(skill: source_ware.CubeSkill) {
    const { skillInfo } = this.model;
    this.model.postCubeInfo({ skill_info: [...new Map(skillInfo).set(skill.unlock_no, skill).values()] });
  }

  // Chips

  /** The chip rises by a rarity, and eats the others. */
  sendCompound(item_id: number, item_ids: readonly number[]): void {
    this.send(1833, { item_id, item_ids: [...item_ids] }, (reply) => this.model.onChipCompound(reply));
  }

  sendRecycle(item_ids: readonly number[]): void {
    this.send(1885, { item_ids: [...item_ids] }, (reply) => this.model.postDelChip(reply));
  }

  // Research

  sendResearch(): void {
    this.send(1901, {}, (reply) => this.model.getChipMainUiCB(reply));
  }

  sendDraw(cnt: number): void {
    this.send(1902, { cnt }, ({ main, rinfo }) => {
      this.model.getChipMainUiCB(main);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  sendProgress(progress: number): void {
    this.send(1903, { progress }, (reply) => this.model.getRewardCB(reply));
  }

  sendRecords(): void {
    this.send(1904, {}, (reply) => this.model.researchRecordCB(reply));
  }
}
