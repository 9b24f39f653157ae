/*
 * Describes the ways to the medal screens, which start from the medals tab of the veteran's player
 * window. The notice about missing resources lies one step deeper, behind the upgrade dialog.
 */
import { EPlayerTab } from "../../../src/qz/QGameEnum";
import { VETERAN } from "../playerWindow";
import { beyond, type ScreenEntries } from "../screenEntry";
import { playerWindow } from "./players";

const MEDALS = "basketballer_tap02";

const medals = playerWindow(VETERAN, EPlayerTab.Medals);
/**
 * Both this and the details use row #1, the second medal, but tap different parts of it.
 */
const upgrade = beyond(
  medals,
  `${MEDALS}/list_medal/#1/img_upgrade_skill`,
  "medal_tips02/btn_close",
);

export default {
  UISkillMoneyExchange: beyond(medals, `${MEDALS}/btn_add`, "buygold_tips01/btn_close"),
  UITeamPlayerMedalList: beyond(medals, `${MEDALS}/btn_medal_all`, "medal_list_bg/btn_close"),
  UITeamPlayerMedalDetails: beyond(
    medals,
    `${MEDALS}/list_medal/#1/spt_icon`,
    "basketballer_tips01/btn_close",
  ),
  UITeamPlayerExpMedalCost: upgrade,
  UIResourceNotEnough: beyond(
    upgrade,
    "medal_tips02/btn_confirm",
    "messagebox_skillresources/btn_ok",
  ),
} satisfies ScreenEntries;
