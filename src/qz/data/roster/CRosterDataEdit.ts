import { ProtoRoster } from "../../../proto/msgprotoclass_qz";
import { CRosterData } from "./CRosterData";

/** The copy of a roster that the screens change. */
export class CRosterDataEdit extends CRosterData {
  /** Copies by way of a message, which also repairs impossible minutes. */
  CopyFrom(source: CRosterData): void {
    this.InitFromMsg(source.FillMsg(new ProtoRoster()));
  }
}
