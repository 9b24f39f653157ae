/*
 * Builds a page with a grid of shirt designs, each cell stacking two sprites of which only the
 * second is tinted.
 */
import { color, sprite, stack } from "../../kit";
import { designGrid, editorPage } from "./parts/editor";

export default editorPage([
  designGrid("lst_jersey_logo", 4, 160, [
    stack({ name: "box_logo", width: 128, height: 128 }, [
      sprite("spt_uniforms_1"),
      sprite("spt_uniforms_2", { tint: color.accent }),
    ]),
  ]),
]);
