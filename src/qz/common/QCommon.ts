export * from "./bitFlags";
export * from "./boxScore";
export * from "./durations";
export * from "./layout";
export * from "./positions";
export * from "./values";
