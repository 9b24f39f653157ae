import { column, jersey, label, row } from "../../kit";
import { editorWindow } from "./parts/editor";

/** The shirt, and beside it the marker that stands for a player during a match. */
const kit = (side: "home" | "away") =>
  column({ width: 288, gap: 8 }, [
    row({ gap: 0, items: "end" }, [
      jersey(`box_${side}_jersey`, 216),
      jersey(`box_${side}_live_jersey`, 72),
    ]),
    label(`lb_${side}`, {
      key: `Custom_jersey_${side}`,
      role: "heading",
      tone: "light",
      align: "center",
      width: 216,
    }),
  ]);

export default editorWindow(
  {
    title: "Custom_jersey_title",
    tabs: ["Custom_jersey_pattern", "Custom_arena_color"],
    confirm: "Button_confirm",
  },
  [kit("home"), kit("away")],
);
