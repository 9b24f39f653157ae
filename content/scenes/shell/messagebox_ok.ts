/*
 * Builds a message box whose only button is btn_ok.
 */
import { button } from "../../kit";
import { messageBox } from "./parts/messageBox";

export default messageBox([button("btn_ok", { width: 280 })]);
