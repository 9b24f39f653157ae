import type { CommandId, RequestInput, ResponseOf } from "../proto/commands";

/** The request with which a data manager has itself refreshed. */
export interface DataRequest<Command extends CommandId = CommandId> {
  sendCmd: Command;
  sendMsg: RequestInput<Command>;
}

/**
 * What `RequestGameData` asks of a data manager. There is no base class, and a data manager that
 * never refreshes needs neither operation.
 */
export interface DataManager<Command extends CommandId = CommandId> {
  /** Answers undefined when no refresh is needed now. */
  ReqData(): DataRequest<Command> | undefined;
  /** Applies the successful reply to that request. */
  UpdateFromMessage(response: ResponseOf<Command>): void;
}
