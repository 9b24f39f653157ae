export * from "./common_func";
export * from "./EColorType";
export * from "./numbers";
export * from "./QColorRGBA";
export * from "./UIFinder";
export * from "./vectors";
