/** The request with which a data manager has itself refreshed. */
export interface DataRequest<Response extends object = object> {
  sendCmd: number;
  sendMsg: object;
  respMsgClass: new () => Response;
}

/**
 * What `RequestGameData` asks of a data manager. There is no base class, and a data manager that
 * never refreshes needs neither operation.
 */
export interface DataManager<Response extends object = object> {
  /** Answers undefined when no refresh is needed now. */
  ReqData(): DataRequest<Response> | undefined;
  /** Applies the successful reply to that request. */
  UpdateFromMessage(response: Response): void;
}
