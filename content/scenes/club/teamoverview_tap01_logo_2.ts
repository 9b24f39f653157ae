/*
 * Offers the logo's frames in a grid; at 132 a picture stays within its tile of 160.
 */
import { designGrid, editorPage, logoPart } from "./parts/editor";

export default editorPage([designGrid("lst_frame_logo", 4, 160, logoPart("back", 132))]);
