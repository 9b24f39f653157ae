/*
 * Types the arguments of the mail events by declaration merging. Both windows can be opened with
 * no argument.
 */
import type { CMail } from "../../data/mail/CMail";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MailMainOpen]: [tabIndex?: number];
    [EGameEvent.MailGetLeagueRewardOpen]: [mail?: CMail];
    [EGameEvent.MAILS_BOX_LEAGUE_LEVEL_SKIP_SUCCESS]: [leagueLevel: number];
  }
}
