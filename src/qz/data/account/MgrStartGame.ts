/** The values that a game starts with. Nothing changes them. */
export class MgrStartGame {
  readonly gameServerId: number = 0;
  readonly gameUid: string = "";
  readonly gameKey: number = 0;
  readonly roleKey: number = 0;
}
