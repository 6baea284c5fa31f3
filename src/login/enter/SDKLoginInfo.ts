/** How the host's kit logged the player in. */
export class SDKLoginInfo {
  readonly isSuccess: boolean;
  /** Selects how the web service is shown who this is. */
  readonly channelName: string;
  readonly access_token: string;
  readonly userName: string;
  readonly age: number | string;
  readonly uid: string;
  readonly errcode: number | string;
  readonly timestamp: number | string;
  readonly codeVersion: number | string;
  readonly packageName: string;
  readonly channelId: number | string;
  readonly ext: string;
  readonly player_id: string;
  readonly login_account: string;
  readonly session_id: string;
  readonly sdkParam: string;

  constructor(answer: Record<string, any>) {
    const text = (key: string) => `${answer[key] ?? ''}`;
    this.isSuccess = !!answer['isOk'];
    this.channelName = text('channelName');
    this.access_token = text('token');
    this.userName = text('userName');
    this.age = answer['age'] ?? '';
    this.uid = text('uid');
    this.errcode = answer['errcode'] ?? 0;
    this.timestamp = answer['timestamp'] ?? '';
    this.codeVersion = answer['codeVersion'] ?? 0;
    this.packageName = text('packageName');
    this.channelId = answer['channelId'] ?? 0;
    this.ext = text('ext');
    this.player_id = text('player_id');
    this.login_account = text('login_account');
    this.session_id = text('session_id');
    this.sdkParam = text('sdkParam');
  }
}
