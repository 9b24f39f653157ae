import type { CommandId, RequestInput, ResponseOf } from "../proto/commands";

/** The request that refreshes a data manager. */
export interface DataRequest<Command extends CommandId = CommandId> {
  sendCmd: Command;
  sendMsg: RequestInput<Command>;
}

/**
 * What `RequestGameData` needs to refresh a data manager. There is no base class, and a manager
 * that is never refreshed needs neither method.
 */
export interface DataManager<Command extends CommandId = CommandId> {
  /** Answers undefined when no refresh is needed now. */
  ReqData(): DataRequest<Command> | undefined;
  /** Applies the successful reply to that request. */
  UpdateFromMessage(response: ResponseOf<Command>): void;
}
