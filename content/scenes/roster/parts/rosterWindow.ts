import {
  type Children,
  clubLogo,
  color,
  HEAD_HEIGHT,
  iconButton,
  LARGE_WINDOW,
  label,
  largeWindow,
  type PageOptions,
  type Piece,
  type SceneSource,
  TAB_HEIGHT,
  tabPage,
} from "../../../kit";

/** Taller than other windows, to hold a court and a bench. */
export const ROSTER_WINDOW = { ...LARGE_WINDOW, height: 1248 } as const;
export const NOTICE_HEIGHT = 104;
/** Of a tab that lies under the notice. */
export const PAGE_HEIGHT = ROSTER_WINDOW.height - HEAD_HEIGHT - TAB_HEIGHT - NOTICE_HEIGHT;

/** The frame of a lineup's editor, headed by the club's logo and name. */
export function rosterWindow(children: Children): Piece {
  const club = [clubLogo("spt_icon", 60), label("rlb_team_name", { role: "title", tone: "light" })];
  const help = iconButton("btn_help", "question", { fill: color.white, visible: false });
  return largeWindow({ ...ROSTER_WINDOW, heading: club, tools: [help] }, children);
}

export function rosterTab(options: PageOptions, children: Children): SceneSource {
  const { above = TAB_HEIGHT + NOTICE_HEIGHT } = options;
  const height = ROSTER_WINDOW.height - HEAD_HEIGHT - above;
  return tabPage({ above, height, ...options }, children);
}
