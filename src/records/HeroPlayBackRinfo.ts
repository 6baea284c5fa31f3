/** A reward that giving a hero back would bring, in the form in which the server names rewards. */
export class HeroPlayBackRinfo {
  constructor(
    readonly tagtype: string,
    readonly no: number,
    readonly count: number,
    readonly rare = 0,
    readonly FashionNo = 0,
  ) {}
}
