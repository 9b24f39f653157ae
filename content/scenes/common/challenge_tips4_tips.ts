import { overlay, richLabel, tipCard } from "../../kit";

export default overlay(
  tipCard({ name: "box_tip", padding: [17, 20], at: { left: 0, top: 0 } }, [
    // Most tips ask for no leading, and lines of Chinese would then touch.
    richLabel("rlb_text", { tone: "light", lines: 1, lineGap: 6 }),
  ]),
);
