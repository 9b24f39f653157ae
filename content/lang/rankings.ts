/*
 * Words the union ranking: its labels, the empty list and how the order is decided.
 */
import { texts } from "../define";

export default texts({
  rank_union: ["Unions", "公会排名"],
  rank_order: ["Ordered by", "排序方式"],
  rank_tip: ["Nobody is ranked here yet.", "暂无排名。"],
  rank_union_con: [
    "Unions are ranked by their clubs' average overall rating.",
    "公会按成员球队的平均总评排名。",
  ],
});
