/** The seats of cycle training that every club has. Paying members have more. */
export const FREE_CYCLE_SEATS = 5;

export enum ECycleSeatType {
  None = 0,
  Free = 1,
  Supporter = 2,
}

/** Seats count from 1. */
export function typeOfSeat(seat: number): ECycleSeatType {
  return seat <= FREE_CYCLE_SEATS ? ECycleSeatType.Free : ECycleSeatType.Supporter;
}

/** The receive status of a report whose gains have not been collected. */
export const REPORT_WAITING = 1;
