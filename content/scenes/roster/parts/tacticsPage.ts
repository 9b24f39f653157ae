import {
  box,
  button,
  COVER,
  color,
  column,
  image,
  label,
  type Piece,
  panel,
  radius,
  row,
  space,
  stack,
  tapArea,
} from "../../../kit";
import { chosenMark, sectionTitle, TACTIC_TILE } from "./rosterWindow";

const CHANGE = "player_traning_VideoBottonBtnChange";

function tiles(button: string, picture: string, keys: string[]): Piece {
  const tile = (key: string, index: number) =>
    tapArea(
      `${button}${index + 1}`,
      { ...TACTIC_TILE, skin: `ui/teammanager/button_${picture}_0${index + 1}.png` },
      [
        label("lb_title", {
          key,
          role: "heading",
          fontSize: 26,
          tone: "light",
          align: "center",
          height: 40,
          at: { left: 4, right: 4, bottom: 0 },
        }),
        chosenMark("spt_check_icon"),
      ],
    );
  return row({ justify: "between", gap: 0 }, keys.map(tile));
}

/** Only outlined, as the page has 21 of these buttons. */
const changeButton = (name: string) =>
  button(name, {
    size: "small",
    width: 100,
    key: CHANGE,
    skin: undefined,
    fill: color.white,
    radius: radius.button,
    borderColor: color.action,
    borderWidth: 2,
    labelColor: color.action,
    labelPadding: [0, space.tight, 0, space.tight],
  });

/** The player in a slot, and the button that replaces him. */
function slot(labelName: string, buttonName: string, name?: string): Piece {
  return row(
    {
      name,
      height: 68,
      padding: [0, space.tight, 0, 14],
      gap: 4,
      fill: color.stripe,
      radius: radius.button,
    },
    [
      label(labelName, { role: "heading", overflow: "hidden", fontSize: 26 }),
      changeButton(buttonName),
    ],
  );
}

function caption(name: string, key: string, icon?: string): Piece {
  return row({ height: 40, gap: space.tight }, [
    icon !== undefined && image(undefined, { skin: icon, size: 30 }),
    label(name, { key, role: "small", tone: "muted" }),
  ]);
}

function attackers(kind: "in" | "out", key: string, icon: string): Piece[] {
  return [
    caption(`lb_atk_${kind}_title`, key, icon),
    row(
      {},
      [1, 2].map((n) => slot(`lb_atk_${kind}${n}_title`, `btn_atk_${kind}${n}`)),
    ),
  ];
}

function defenceMode(name: string, key: string): Piece {
  return stack({ name, grow: 1, height: space.row, fill: color.action, radius: radius.button }, [
    label("lb_title", { key, role: "heading", tone: "light", align: "center" }),
    chosenMark("spt_check_icon"),
    tapArea("btn_change", { at: COVER }),
  ]);
}

function keyDefence(group: number): Piece {
  const icon = `ui/basic/icon_def${group}.png`;
  return box(`box_key_def${group}`, { gap: 12, padding: [0, 0, 32, 0] }, [
    row({}, [
      caption("lb_title", `defence_focus_${group}`, icon),
      caption("lb_title2", `defend_player_${group}`, icon),
    ]),
    [1, 2, 3, 4].map((n) =>
      row({}, [slot("lb", "btn", `box_key${n}`), slot("lb", "btn", `box_def${n}`)]),
    ),
  ]);
}

export function tacticsPage(): Piece {
  return panel("pl_main", { padding: [0, space.margin] }, [
    sectionTitle("lb_atk_title", "Tactics_attack_title"),
    tiles("btn_atk", "off", [
      "Tactics_attack_balance",
      "Tactics_attack_outside",
      "Tactics_attack_inside",
    ]),
    row({ margin: [space.gap, 0, 0, 0] }, [
      caption("lb_atk_pickroll_title", "pickroll_set", "ui/teammanager/pickroll.png"),
      column({ width: 420 }, [slot("lb_atk_pickroll1_title", "btn_atk_pickroll1")]),
    ]),
    attackers("in", "Tactics_Postup_option", "ui/training/icons/training_1.png"),
    attackers("out", "Tactics_Isolation_option", "ui/training/icons/training_4.png"),
    sectionTitle("lb_def_title", "Tactics_defend_title"),
    tiles("btn_def", "def", ["Tactics_defend_balance", "Tactics_defend_A", "Tactics_defend_B"]),
    row({ height: 80 }, [
      sectionTitle("lb_def_set_title", "Tactics_defend_matchup"),
      button("btn_matchup", {
        size: "small",
        width: 200,
        key: "roster_preview_matchup",
        visible: false,
      }),
    ]),
    row({}, [
      defenceMode("box_def_default", "Tactics_default"),
      defenceMode("box_def_primary", "Tactics_advanced"),
    ]),
    label("lb_def_set_desc", {
      role: "small",
      tone: "muted",
      lines: 2,
      valign: "middle",
      height: 72,
    }),
    keyDefence(1),
    keyDefence(2),
  ]);
}
