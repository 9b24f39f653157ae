import type { CommandId, RequestInput, ResponseOf } from "../proto/commands";

/** The request that refreshes a data manager. */
export interface DataRequest<Command extends CommandId = CommandId> {
  sendCmd: Command;
  sendMsg: RequestInput<Command>;
}

/**
 * The methods with which `RequestGameData` refreshes a data manager. A manager that is never
 * refreshed doesn't need them.
 */
export interface DataManager<Command extends CommandId = CommandId> {
  /** Answers undefined when no refresh is needed now. */
  ReqData(): DataRequest<Command> | undefined;
  /** Applies the successful reply to that request. */
  UpdateFromMessage(response: ResponseOf<Command>): void;
}
