/** The refusals that the client reacts to, besides showing them. */
export enum EUnionError {
  CreateWhileMember = 12606,
  ListWhileMember = 12701,
  NoLongerMember = 12802,
  JoinWhileMember = 12901,
  ApplicationWithdrawn = 13004,
  ApplicantJoinedOther = 13005,
}
