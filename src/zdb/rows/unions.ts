import { ZdbData } from "../ZdbData";

/** A rank in a union. A 1 in a column such as `Kick` grants that right. */
export class CZdbUnionPosition extends ZdbData {
  Id = 0;
  Arrange = 0;
  Approve = 0;
  Invite = 0;
  Kick = 0;
  Post = 0;
  Setting = 0;
  Position_key = "";
}

/** A rule for joining a union. */
export class CZdbUnionRequire extends ZdbData {
  Id = 0;
  IsManual = 0;
  Key = "";
}
