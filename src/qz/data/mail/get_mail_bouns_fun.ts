/*
 * Turns the parameters of a collected mail into an award, reports it to the material list and
 * shows it in a box. `MgrMailBox.ExecuteMail` runs the entry for the mail's sub-type once the
 * server has agreed and the mail and currencies are updated.
 */
import { g_game } from "../../../game/globals";
import type { Award } from "../../common/awardBox";
import { CBonusGroup } from "../../common/QBonusGroup";
import { ENewsType } from "../../QGameEnum";
import type { CMail } from "./CMail";
import type { MailFunTable } from "./CMailFunTables";

/** Makes the functions that show what a collected mail has paid. */
export function make_get_mail_bouns_fun(): MailFunTable<ENewsType> {
  const awards: [ENewsType, (mail: CMail) => Award][] = [
    [ENewsType.BonusPack_Platform, platformGift],
    [ENewsType.BonusPack_CeShiFu, testersGift],
    [ENewsType.FriendlyMatch_AppearanceAward, (mail) => ({ gold: mail.GetN32(0) })],
    [ENewsType.Cup_Win, competitionPrize],
    [ENewsType.Cup_Lose, competitionPrize],
    [ENewsType.Cup_Nation_Win, competitionPrize],
    [ENewsType.Cup_Nation_Lose, competitionPrize],
    [ENewsType.RegularSeason_Rank, competitionPrize],
    [ENewsType.InvitionBonus, diamondPrize],
    [ENewsType.Bet_Rank_Reward, diamondPrize],
    [ENewsType.Bet_Reward, winnings],
    [ENewsType.Bet_RDistribute_Remaining_Bonus, winnings],
  ];
  // Every kind of mail ends here, so a new kind only needs a function that reads its award.
  const present = (award: Award) => {
    g_game.mgr_material_list.OnAward(award);
    g_game.MessageBoxAward(award);
  };
  return new Map(awards.map(([kind, awardOf]) => [kind, (mail) => present(awardOf(mail))]));
}

function platformGift(mail: CMail): Award {
  // Skips the first four numbers, the last of which is the expiry time that `CMail` checks.
  const [, , , , gold, diamond, skill_money, special_training, bonusId] = mail.Numbers();
  // A bonus id takes precedence over the single amounts. Without one, or if it is missing and so
  // read as 0, the amounts count. An id that yields no group gives an empty award.
  if (bonusId === 0) return { gold, diamond, skill_money, special_training };
  return CBonusGroup.NewBonusGroupByBonusId(bonusId)?.GetMessageBoxAwardParam() ?? {};
}

function testersGift(mail: CMail): Award {
  const [diamond, gold, special_training] = mail.Numbers();
  return { gold, diamond, special_training };
}

/**
 * The same positions as `money` and `diamond` in `CCupMailParam`. Position 0 holds the round or
 * the rank.
 */
function competitionPrize(mail: CMail): Award {
  return { gold: mail.GetN32(1), diamond: mail.GetN32(2) };
}

function diamondPrize(mail: CMail): Award {
  return { diamond: mail.GetN32(2) };
}

function winnings(mail: CMail): Award {
  return { gold: mail.GetLargeNumber() };
}
