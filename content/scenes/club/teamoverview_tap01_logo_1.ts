import { designGrid, editorPage, logoPart } from "./parts/editor";

// A mark takes up only the middle of its picture.
export default editorPage([designGrid("lst_head_logo", 6, 120, logoPart("fore", 152))]);
