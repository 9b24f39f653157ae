/** The events that the framework itself sends. `EGameEvent` continues the numbering. */
export enum EGameBaseEvent {
  UIStackChanged = 0,
  GuideUIOpened = 1,
  GuideUIClosed = 2,
  MessageBoxOpen = 3,
  MessageBoxClose = 4,
  EGameBaseEvent_END = 5,
}

/**
 * The argument list of every event, by its number, so that a sender and a listener cannot
 * disagree. The game layer adds its events by module augmentation.
 */
export interface GameEventArgs {
  [EGameBaseEvent.UIStackChanged]: [screenCount: number];
  [EGameBaseEvent.GuideUIOpened]: [sceneName: string];
  [EGameBaseEvent.GuideUIClosed]: [sceneName: string];
  [EGameBaseEvent.MessageBoxOpen]: [];
  /** False if the user has declined, and always false for a box without a cancel button. */
  [EGameBaseEvent.MessageBoxClose]: [hasAgreed: boolean];
}
