/*
 * Decides whether a mail is about a trophy and, if it is, sends the mail along with an event that
 * opens the reward. `MgrMailBox.OnlyOpenMatchAward` looks the functions up by mail type for cup
 * mails and by sub-type for the rest, so the keys mix two enums.
 */
import { g_game } from "../../../game/globals";
import { EMailType, EMatchType, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CCupMailParam } from "./CCupMailParam";
import type { CMail } from "./CMail";
import type { MailFunTable } from "./CMailFunTables";

const RUNNER_UP = 2;

/** Makes the functions that show the trophy which a mail awards to a champion or runner-up. */
export function make_excute_mail_fun(): MailFunTable<EMailType.Cup | ENewsType> {
  const presentIf = (isEarned: (mail: CMail) => boolean) => (mail: CMail) => {
    if (isEarned(mail)) g_game.message.Send(EGameEvent.MailGetLeagueRewardOpen, mail);
  };
  return new Map<EMailType.Cup | ENewsType, (mail: CMail) => void>([
    [EMailType.Cup, presentIf(isAboutFinal)],
    [ENewsType.RegularSeason_Rank, presentIf(isAtTheTop)],
  ]);
}

export function isNationalCupResult({ mail_sub_type }: CMail): boolean {
  return [ENewsType.Cup_Nation_Win, ENewsType.Cup_Nation_Lose].includes(mail_sub_type);
}

/**
 * In the national cup the round alone is not enough: the match must also belong to the knockout
 * stage.
 */
function isAboutFinal(mail: CMail): boolean {
  const tie = new CCupMailParam(mail);
  if (!isNationalCupResult(mail)) return tie.IsCupLastRound();
  return tie.match_type === EMatchType.COUNTRY_CUP_KNOCKOUT && tie.IsNationCupLastRound();
}

function isAtTheTop(mail: CMail): boolean {
  // Read with `GetN32`, as `Numbers` would turn a missing rank into 0, which passes the test
  // below.
  const rank = mail.GetN32(0);
  return rank !== undefined && rank <= RUNNER_UP;
}
