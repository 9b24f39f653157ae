/*
 * Sends the club's list of materials at login and again whenever the client asks for it.
 */
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Feature } from "../feature";
import { materialList } from "../world/materials";

export const materialBag: Feature = {
  login: (at) => ({ HaveMaterialList: materialList(at) }),
  commands: {
    [Command.GetMaterial]: (_, at) => ({ HaveMaterialList: materialList(at) }),
  },
};
