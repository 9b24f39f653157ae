import {
  type Children,
  COVER,
  clubLogo,
  color,
  glyph,
  HEAD_HEIGHT,
  helpButton,
  LARGE_WINDOW,
  label,
  largeWindow,
  type PageOptions,
  type Piece,
  radius,
  type SceneSource,
  sprite,
  stack,
  TAB_HEIGHT,
  tabPage,
} from "../../../kit";

/** Taller than other windows, to hold a court and a bench. */
export const ROSTER_WINDOW = { ...LARGE_WINDOW, height: 1248 } as const;
export const NOTICE_HEIGHT = 104;
/** The height of a tab that lies under the notice. */
export const PAGE_HEIGHT = ROSTER_WINDOW.height - HEAD_HEIGHT - TAB_HEIGHT - NOTICE_HEIGHT;
export const COURT_HEIGHT = 740;
export const PLAY_TILE = { width: 152, height: 116 };
export const TACTIC_TILE = { width: 204, height: 172 } as const;

/** The frame of a lineup's editor, headed by the club's logo and name. */
export function rosterWindow(children: Children): Piece {
  const club = [
    clubLogo("spt_icon", 60),
    label("rlb_team_name", { role: "title", overflow: "hidden", tone: "light" }),
  ];
  return largeWindow({ ...ROSTER_WINDOW, heading: club, tools: [helpButton()] }, children);
}

export function rosterTab(options: PageOptions, children: Children): SceneSource {
  const { above = TAB_HEIGHT + NOTICE_HEIGHT } = options;
  const height = ROSTER_WINDOW.height - HEAD_HEIGHT - above;
  return tabPage({ above, height, ...options }, children);
}

export function sectionTitle(name: string, key: string): Piece {
  return label(name, { key, role: "heading", color: color.head, caps: true, height: 56 });
}

/** A frame with a tick, over the option that is chosen. */
export function chosenMark(name: string): Piece {
  const tick = {
    width: 36,
    height: 36,
    radius: 18,
    fill: color.accent,
    at: { right: -4, top: -6 },
  };
  return sprite(
    name,
    { borderColor: color.accent, borderWidth: 5, radius: radius.button, at: COVER },
    [stack(tick, [glyph("check", { size: 24 })])],
  );
}
