/** Unused: nothing sets or reads these fields. */
export class MgrStartGame {
  readonly gameServerId: number = 0;
  readonly gameUid: string = "";
  readonly gameKey: number = 0;
  readonly roleKey: number = 0;
}
