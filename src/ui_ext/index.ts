export { EListPanelDirection } from "./EListPanelDirection";
export { UGridPanel } from "./UGridPanel";
export { UList } from "./UList";
export { UListPanel } from "./UListPanel";
export { URichLabel } from "./URichLabel";
