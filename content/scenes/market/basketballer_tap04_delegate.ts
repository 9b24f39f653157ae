/*
 * Gives typedCodeDialog the content to show: a question, a well with two captioned values, and a
 * warning. The stars and the skillMoney amount have no value here, just a name through which they
 * can be filled.
 */
import { amount, field, label, stars, well } from "../../kit";
import { typedCodeDialog } from "../common/parts/typedCode";

export default typedCodeDialog([
  label("rlb_content", { key: "Departure_confirm_text", role: "heading", align: "center" }),
  well({ padding: [16, 24] }, [
    field(label("rlb_title1", { key: "Departure_confirm_text1" }), stars("lst_star", { size: 28 })),
    field(
      label("rlb_title2", { key: "Departure_confirm_text2" }),
      amount("rlb_num", "skillMoney", { width: 11 * 28 }),
    ),
  ]),
  label("rlb_content1", { key: "Departure_confirm_alert", tone: "warning", align: "center" }),
]);
