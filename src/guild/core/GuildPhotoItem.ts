import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';

export const GuildPhotoItemSkin = {
  self: { is: 'Self', width: 96, height: 96 },
  imgBtm: { is: 'Picture', ...full },
  imgHead: { is: 'Picture', left: 12, right: 12, top: 12, bottom: 12 },
} satisfies Parts;

/** An emblem: a picture on its frame. */
interface Emblem {
  headId?: number | undefined;
  headBtmId?: number | undefined;
}

/** The emblem of a guild. A tap shows the guild, once it is known which one that is. */
export class GuildPhotoItem extends BaseItemRender<unknown, typeof GuildPhotoItemSkin> {
  static override skin: object = GuildPhotoItemSkin;
  private guild: Parameters<GuildCtrl['sendGuildDetail']> | null = null;

  /** What is not given stays as it was. Large and small ones look the same. */
  setGuildHead({ headId, headBtmId }: Emblem, _isSmall = false): void {
    const { imgHead, imgBtm } = this.ui;
    if (headId) imgHead.source = PathUtil.getGuildHeadPath(headId);
    if (headBtmId) imgBtm.source = PathUtil.getGuildHeadBtmPath(headBtmId);
  }

  setGuildId(id: number, serverId?: number, kind?: number): void {
    this.guild = [id, serverId, kind];
    this.tapSound = SoundId.TAP;
    this.on('tap', this.onTap, this);
  }

  /** Does a tap show the guild? */
  getIsShowGuild(): boolean {
    return true;
  }

  /** From now on a tap does nothing. */
  cancelEve(): void {
    this.tapSound = 0;
    this.off('tap', this.onTap, this);
  }

  private onTap() {
    if (this.guild && this.getIsShowGuild()) GuildCtrl.ins().sendGuildDetail(...this.guild);
  }
}
