import { BaseController } from '../../framework/event/BaseController';
import { BulletChatModel } from './BulletChatModel';

/** The questions by kind; all others ask like the first. */
const PUBLISH = { 2: 709, 3: 848, 4: 989 } as const;
const GET = { 2: 711, 3: 849, 4: 990 } as const;
type Own = keyof typeof PUBLISH;

/** Lets words fly over the screens of others, and asks for theirs. */
export class BulletChatCtrl extends BaseController<BulletChatModel> {
  constructor() {
    super(BulletChatModel.ins());
  }

  bulletChatPublish(kind: number, msg: string, area_no?: number): void {
    this.send(PUBLISH[kind as Own] ?? 708, { msg, area_no }, (reply) => void this.model.postBulletchatPublish(reply, kind));
  }

  bulletChatGet(kind: number, no = 0, area_no?: number): void {
    this.send(GET[kind as Own] ?? 710, { no, area_no }, (reply) => void this.model.postBulletchatGet(reply, kind, no <= 0));
  }
}
