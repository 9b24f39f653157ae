/*
 * Maps roster screens to the taps that open them and the control that closes them. The entries are
 * chained: the tactics tab extends the roster window, and its tips extend that tab. The rival's
 * editor starts from `rivalClub` instead.
 */
import {
  ARRANGE_RIVAL,
  CHOOSER,
  CLOSE,
  MATCHUP,
  OPEN_ROSTER,
  RIVAL,
  TACTICS,
  THEIR_FIVE,
  tab,
} from "../roster";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";
import { rivalClub } from "./club";

const roster = beyond(HOME, OPEN_ROSTER, CLOSE);
const tactics = beyond(roster, tab(1), []);
const rival = beyond(rivalClub, ARRANGE_RIVAL, `${RIVAL.window}/btn_close`);
/**
 * Opens the `THEIR_FIVE` tip, whose own `btn_ok` leads on to `MATCHUP`.
 */
const PREVIEW = `${TACTICS}/btn_matchup`;

export default {
  UIRosterMain: roster,
  UIRosterTacticTip1: beyond(tactics, `${TACTICS}/btn_atk_in1`, `${CHOOSER}/btn_cancel`),
  UIRosterPickRoll: beyond(tactics, `${TACTICS}/btn_atk_pickroll1`, "gameteam_pickroll/btn_cancel"),
  UIRosterTacticTip2: beyond(tactics, PREVIEW, `${THEIR_FIVE}/btn_cancel`),
  UIRosterTacticTip3: beyond(tactics, [PREVIEW, `${THEIR_FIVE}/btn_ok`], `${MATCHUP}/btn_close`),
  UIRoleRosterMain: rival,
  UIRoleRosterTacticTip1: beyond(
    rival,
    [tab(1, RIVAL.window), `${RIVAL.tactics}/btn_atk_in1`],
    `${CHOOSER}/btn_cancel`,
  ),
} satisfies ScreenEntries;
