/*
 * Lays out the kit's controls on one screen, so that a change to the kit can be judged by eye. A
 * titled card holds the single controls in rows, and a second card below it holds a table. The
 * second card has `grow: 1`, so it takes the height that the first one leaves. Captions given as
 * `key` or as `common_` names are text keys, while the `labels` of the drop-down are plain words.
 * Nothing here reacts to input.
 */
import * as kit from "../kit";

/**
 * Only these three are taken out by name. The rest are reached through `kit.`, so another control
 * can be added without touching the import. Names such as `image` or `input` also stay free for
 * local use.
 */
const { button, label, row } = kit;

/** Every control of the kit, on a full screen. */
export default kit.fullScreen(
  [
    kit.titledCard(
      {
        titleKey: "common_more",
        padding: 24,
        gap: 16,
        tools: [
          button("btn_claim", {
            kind: "claim",
            size: "small",
            key: "common_claim",
            dot: "spt_dot",
          }),
        ],
      },
      [
        kit.segments("tab_range", ["common_all", "common_season", "common_club"]),
        row({}, [
          kit.input("elb_name", { promptKey: "common_search" }),
          kit.dropDown("cmb_sort", { width: 200, labels: ["Newest", "Oldest"], selectedIndex: 0 }),
          kit.iconButton("btn_search", "magnifying-glass"),
        ]),
        row({}, [
          kit.checkBox("chk_all", { key: "common_all", selected: true }),
          kit.radioGroup("rdo_answer", ["common_yes", "common_no"], { grow: 2 }),
          kit.switchButton("btn_on", { selected: true }),
          kit.switchButton("btn_off"),
        ]),
        row({}, [
          kit.iconButton("btn_less", "minus"),
          kit.slider("sld_bid"),
          kit.iconButton("btn_more", "plus"),
        ]),
        kit.well({}, [
          kit.field("common_salary", "lb_salary"),
          row({}, [
            kit.amount("lb_gold", "gold"),
            kit.amount("lb_gems", "diamond"),
            kit.amount("lb_skill", "skillMoney"),
            kit.amount("lb_energy", "energy"),
          ]),
        ]),
        row({}, [
          button("btn_delete", { kind: "danger", size: "medium", key: "common_delete" }),
          kit.costButton("btn_pay", { size: "medium", currency: "gold", caption: "rlb_120K" }),
          kit.costButton("btn_buy", { size: "small", label: "20" }),
          kit.spacer(),
          kit.badge("lb_new"),
        ]),
      ],
    ),
    kit.card({ grow: 1, padding: 0 }, [
      kit.table(
        "lst_rank",
        [
          { title: "common_rank", cell: "lb_no", width: 56, align: "center", role: "strong" },
          { title: "common_club", cell: [kit.clubLogo("spt_logo", 48), label("rlb_club_name")] },
          { title: "common_level", cell: kit.stars("lst_stars", { width: 120 }), width: 120 },
          { cell: button("btn_view", { size: "small", key: "common_view" }), width: 112 },
        ],
        { head: { dark: true } },
      ),
    ]),
  ],
  { padding: 24, gap: 16 },
);
