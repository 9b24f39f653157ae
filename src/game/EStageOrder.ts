/**
 * The z-orders of what lies above the ordinary screens. A few popups lie just below one of the
 * message boxes.
 */
export enum EStageOrder {
  GuideMask = 9000,
  GuideTalk = 9100,
  GuideHand = 9200,
  /** A lineup card that the user is dragging, or the gauge that fills while he holds one. */
  Carried = 9500,
  MessageBox = 10000,
  WaittingMask = 20000,
  SystemMessageBox = 30000,
  MessageTip = 31000,
}
