/** The layers that lie on the stage above every screen. */
export enum EStageOrder {
  MessageBox = 10000,
  WaittingMask = 20000,
  SystemMessageBox = 30000,
  MessageTip = 31000,
}
