import type { bulletchat } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** What the server told last. */
export interface BulletNews {
  kind: number;
  bullets: readonly bulletchat.Bullet[];
  isFirst: boolean;
}

/** What others have let fly over the screen, by kind. */
export class BulletChatModel extends BaseModel {
  private readonly pages = new Map<number, bulletchat.Bullet[]>();

  getBullets(kind: number): readonly bulletchat.Bullet[] {
    return this.pages.get(kind) ?? [];
  }

  /** The player's own has arrived. */
  @post
  postBulletchatPublish({ bullet }: bulletchat.S2c_bulletchat_publish, kind: number): BulletNews {
    this.add([bullet], kind);
    return { kind, bullets: [bullet], isFirst: false };
  }

  /** A page has come; the first one begins anew. */
  @post
  postBulletchatGet({ bullets = [] }: Partial<bulletchat.S2c_bulletchat_get>, kind: number, isFirst: boolean): BulletNews {
    if (isFirst) this.pages.delete(kind);
    this.add(bullets, kind);
    return { kind, bullets, isFirst };
  }

  private add(bullets: readonly bulletchat.Bullet[], kind: number) {
    this.pages.set(kind, [...this.getBullets(kind), ...bullets]);
  }
}
