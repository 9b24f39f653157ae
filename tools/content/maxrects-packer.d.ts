/** The package's main file cannot be loaded by Node, and its module build comes without types. */
declare module "maxrects-packer/dist/maxrects-packer.mjs" {
  export { MaxRectsPacker } from "maxrects-packer";
}
