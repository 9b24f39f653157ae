export { CHtml5Plus } from "./CHtml5Plus";
export { CHtml5Plus_Update } from "./CHtml5Plus_Update";
export { CZvHttpRequest } from "./CZvHttpRequest";
export { CZvLoaderHook } from "./CZvLoaderHook";
export { isTrustedAddress } from "./updateList";
