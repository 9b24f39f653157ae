// The labels on the home screen that the introduction reveals to a new user, group by group.
import { home } from "./steps";

const cells = (count: number) => Array.from({ length: count }, (_, index) => `item${index}`);

export const MARKET_LABELS = [home("rlb_market_name")];

export const TRAINING_LABELS = [
  home("lb_training"),
  ...cells(3).flatMap((cell) =>
    ["rlb_name", "lb_project"].map((label) => home("lst_training", `${cell}/${label}`)),
  ),
];

export const CHALLENGE_LABELS = [
  home("lb_challenge_name"),
  home("lb_challenge_progress_val"),
  home("lb_challenge_progress_name"),
];

export const BAR_LABELS = ["btn_activity", "btn_economy", "btn_roster", "btn_forum"].map((button) =>
  home(button, "rlb_name"),
);

export const FOLD_LABELS = cells(5).map((cell) => home("list_exbtn", `${cell}/btn_fun/rlb_text`));
