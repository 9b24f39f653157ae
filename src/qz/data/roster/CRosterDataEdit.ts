import { ProtoRoster } from "../../../proto/msgprotoclass_qz";
import { CRosterData } from "./CRosterData";

/** The copy of a roster that the screens change. */
export class CRosterDataEdit extends CRosterData {
  /** Goes by way of a message, so the minutes are repaired as those from the server are. */
  CopyFrom(source: CRosterData): void {
    this.InitFromMsg(source.FillMsg(new ProtoRoster()));
  }
}
