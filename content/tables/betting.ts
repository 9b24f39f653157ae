import { numbered, range, tables } from "./lib/tables";

const MOST_MATCHES = 16;

export default tables({
  // A betting mail names the row of the number of right picks.
  gaming: range(0, MOST_MATCHES).map((right) => ({
    Id: right,
    Games: right,
    Email: "gaming_details1",
  })),
  // The last row is for everybody else who took part.
  gaming_rewards: numbered([
    { Rank1: 1, Rank2: 1, Diamonds: 300 },
    { Rank1: 2, Rank2: 3, Diamonds: 200 },
    { Rank1: 4, Rank2: 10, Diamonds: 100 },
    { Rank1: 11, Rank2: 100, Diamonds: 50 },
    { Rank1: 101, Rank2: 1000, Diamonds: 20 },
    { Rank1: 1001, Rank2: 1001, Diamonds: 5 },
  ]),
});
