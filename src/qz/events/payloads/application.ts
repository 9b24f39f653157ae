/*
 * Types the arguments of events about application states, login and its dialogs. The imports make
 * this a module, which lets `declare module` extend the existing interface.
 */
import type { SwitchUserArgs } from "../../account/UISwitchUser";
import type { EGameState } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.LeaveState]: [state: EGameState];
    [EGameEvent.EnterState]: [state: EGameState];
    [EGameEvent.LoginStepDesc]: [text: string];
    [EGameEvent.EnterGameProgress]: [fraction: number];
    [EGameEvent.ActivationCodeGetRewardFail]: [stateCode: number];
    [EGameEvent.SwitchUserOpen]: SwitchUserArgs;
    /**
     * The choice comes back through the callback, as one of two literals.
     */
    [EGameEvent.YybLoginOpen]: [onChosen: (method: "qq" | "wx") => void];
    [EGameEvent.PrivacyPolicyBoxOpen]: [onAccepted: () => void];
  }
}
