/*
 * Describes the ways to the club window, for the user's own club and for the next opponent's, and
 * to the screens that open from it. Both clubs close with the same button, as they share one
 * window.
 */
import { g_game } from "../../../src/game/globals";
import { nextOpponentId } from "../roster";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

const PROFILE = "teamoverview_tap01";

export const ownClub = beyond(HOME, "gamescene_main1/spt_head", "teamoverview/btn_close");

/** The details of the next opponent. */
export const rivalClub = beyond(
  HOME,
  () => g_game.mgr_team_info.OpenTeamDetails(nextOpponentId()),
  "teamoverview/btn_close",
);

/**
 * For example, "btn_change_name" and "rename" give a tap on teamoverview_tap01/btn_change_name,
 * and teamoverview_tap01_rename/btn_close to close.
 */
const editor = (button: string, scene: string) =>
  beyond(ownClub, `${PROFILE}/${button}`, `${PROFILE}_${scene}/btn_close`);

const history = beyond(ownClub, `${PROFILE}/btn_history`, "teamoverview_history/btn_close");
/**
 * The tabs count from 0 but the scenes of their contents from 1, so item0 goes with tap01 and
 * item2 with tap03.
 */
const historyTab = (tab: number) => `teamoverview_history/switch_tab/item${tab}`;

export default {
  UIRole: rivalClub,
  UIRename: editor("btn_change_name", "rename"),
  UIChangeCountry: editor("btn_nation_change", "nation"),
  UIChangeLogo: editor("btn_change_head", "logo"),
  UIChangeJerseyLogo: editor("btn_change_clothes", "jersey"),
  UIteamHistory: history,
  UITransferHistory: beyond(
    history,
    [historyTab(0), "teamoverview_history_tap01/btn_transfer"],
    "teamoverview_history_transfer/btn_close",
  ),
  UIHallOfFameCanditate: beyond(
    history,
    [historyTab(2), "teamoverview_history_tap03/btn_candidate"],
    "teamoverview_history_tap03_candidate/btn_close",
  ),
  UIRank: beyond(HOME, [...ownClub.open, `${PROFILE}/btn_world_rank`], "rank/btn_close"),
} satisfies ScreenEntries;
