import { ZdbData } from "../ZdbData";

/** A bulletin and its switches. */
export class CZdbAnnouncement extends ZdbData {
  Id = 0;
  Type = 0;
  Switch = 0;
  Key = "";
  Key1 = "";
  Switch_rukou = 0;
}

/** A reminder on the home screen. */
export class CZdbNewreminder extends ZdbData {
  Id = 0;
  Desc = "";
  Order = 0;
  Key = "";
}

/** Whether mails of a sub-type get a red corner, and which tab of the mailbox lists them. */
export class CZdbNoticeNotification extends ZdbData {
  ID = 0;
  Desc = "";
  Notify = 0;
  Type = 0;
  ClearRule = 0;
}

/** The body text of a platform gift mail. */
export class CZdbPingtailibaotip extends ZdbData {
  ID = 0;
  TipKey = "";
}

/** The title of a platform gift mail. */
export class CZdbPingtailibaotype extends ZdbData {
  ID = 0;
  TypeIDKey = "";
}

/** The prompt to rate the app. */
export class CZdbRate extends ZdbData {
  ID = 0;
  Open = 0;
  Url = "";
  Key1 = "";
  Key2 = "";
  Key3 = "";
}

/** A help topic with its video. */
export class CZdbGuidance extends ZdbData {
  Id = 0;
  Name = "";
  Consequence = 0;
  Key = "";
  Video = "";
}
