import { designGrid, editorPage, logoPart } from "./parts/editor";

// A mark fills only the middle of its picture, so the picture may be larger than the tile.
export default editorPage([designGrid("lst_head_logo", 6, 120, logoPart("fore", 152))]);
