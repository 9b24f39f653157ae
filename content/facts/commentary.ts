/*
 * Holds the wording of the live match commentary in English and Chinese. COMMENTARY maps an event
 * or remark id to the parameters its sentences take and to a set of interchangeable sentences, and
 * a number in braces points into those parameters by position, counted from zero. SHOT_NAMES
 * supplies wording for shots that fits the sentences with a Shot parameter. commentaryKey turns an
 * id and a variant into the text key for one sentence. The tables are plain constants built once
 * when the module loads, so the meaning of a sentence rests on the order of its parameters and not
 * on any later processing here.
 */
import { EParamKind, EventMap, type ShotType } from "../../src/qz/match/MatchEventMap";
import type { Translations } from "../define";

/** Commentary rows that the client only shows. Their ids follow those of the named events. */
export enum Remark {
  /**
   * The members after this one count up from it, so FastBreak is 102 and FinalHorn is 113.
   * Inserting a member in the middle would renumber those below it, and with them the keys that
   * commentaryKey builds from these ids, so a new remark belongs at the end. The numbers must also
   * stay clear of the EventMap values, because both sets are keys of the one COMMENTARY object and
   * a shared number would make the later entry replace the earlier.
   */
  BringUp = 101,
  FastBreak,
  Screen,
  DriveAndKick,
  Run,
  LeadChange,
  Level,
  BigNight,
  Injury,
  QuarterOver,
  HalfTime,
  Overtime,
  FinalHorn,
}

/**
 * Both languages of a line draw on the same `params`, but each may place them in its own order:
 * for QuarterStart, "Quarter {1}: {0} to inbound" names the quarter first and its Chinese partner
 * names the team first. Where a kind occurs twice, position is the one thing that tells the two
 * apart. Swapping the players of PassBall would turn passer into receiver, and the compiler would
 * not notice because both are Player.
 */
export interface Commentary {
  /** The parameters of the lines. A line has the colour of its last player's side. */
  params: readonly EParamKind[];
  /** One is chosen each time. */
  lines: readonly Translations[];
}

/**
 * Short names keep the table below readable. ShotType becomes Shot to keep it apart from the
 * imported type of that name, which SHOT_NAMES uses. Destructuring needs EParamKind to exist as an
 * object at run time, so it can be neither a type-only import nor a const enum.
 */
const { Player, Team, Value, ShotType: Shot, InjuryType } = EParamKind;

/**
 * The rest parameter gathers however many sentences follow into `lines`, in the order written.
 * Nothing compares the numbers in braces with the length of `params`: with two parameters, {0} and
 * {1} are valid and {2} would compile but refer to nothing. An entry with no sentences at all
 * would also pass the type check.
 */
function say(params: readonly EParamKind[], ...lines: Translations[]): Commentary {
  return { params, lines };
}

/**
 * The English names bring their own article, and the sentences with a Shot parameter write none
 * before it: "{0} misses {1}" with a layup becomes "misses a layup", and with an elbow jumper
 * "misses an elbow jumper". A new name needs its article too. The Chinese names directly follow
 * the player's name in many sentences, so they have to read well there. The Record type makes a
 * shot type without an entry a compile error.
 */
export const SHOT_NAMES: Record<ShotType, Translations> = {
  layup: ["a layup", "上篮"],
  drivingLayup: ["a driving layup", "突破上篮"],
  reverseLayup: ["a reverse layup", "反手上篮"],
  fingerRoll: ["a finger roll", "挑篮"],
  floater: ["a floater", "抛投"],
  hook: ["a hook shot", "勾手"],
  putback: ["a putback", "补篮"],
  dunk: ["a dunk", "扣篮"],
  jumper: ["a jumper", "中距离跳投"],
  elbowJumper: ["an elbow jumper", "肘区跳投"],
  baselineJumper: ["a baseline jumper", "底线跳投"],
  pullUp: ["a pull-up", "急停跳投"],
  fadeaway: ["a fadeaway", "后仰跳投"],
  bankShot: ["a bank shot", "打板投篮"],
  cornerThree: ["a corner three", "底角三分"],
  wingThree: ["a wing three", "侧翼三分"],
  topThree: ["a three from the top", "弧顶三分"],
  stepBackThree: ["a step-back three", "后撤步三分"],
  deepThree: ["a deep three", "超远三分"],
};

/**
 * The Record type demands an entry for every event and remark. In the entries with two players and
 * an opponent, such as Steal, Block and FoulNormal, {0} has or had the ball and {1} is the
 * defender who acts; being last, the defender gives the line its colour. For free throws {1} is
 * the number of the throw and {2} the total, as in "free throw 1 of 2". A sentence may leave a
 * parameter out, as HalfTime does with its Value. The QuarterEnd sentences describe the teams
 * returning after the break, while Remark.QuarterOver announces that a quarter has ended.
 */
export const COMMENTARY: Record<EventMap | Remark, Commentary> = {
  [EventMap.StartGameJump]: say(
    [Team],
    ["The ball is up, and the tip goes to {0}", "比赛开始，{0}赢得跳球"],
    ["We're underway, and it's {0} ball", "跳球！{0}率先获得球权"],
  ),
  [EventMap.JumpBallOverTime]: say(
    [Team],
    ["Overtime! The tip goes to {0}", "加时赛开始，{0}赢得跳球"],
  ),
  [EventMap.QuarterStart]: say(
    [Team, Value],
    ["Quarter {1} begins: {0} ball", "第{1}节开始，{0}发球"],
    ["Quarter {1}: {0} to inbound", "{0}发球，第{1}节打响"],
  ),
  [EventMap.QuarterEnd]: say(
    [Value],
    ["The huddles break and the teams come back out", "休息结束，双方球员回到场上"],
    ["Last words from the coaches, and back to work", "教练布置完毕，比赛即将继续"],
  ),
  [EventMap.GameOver]: say(
    [Team],
    ["It's all over: a win for {0}!", "全场结束，{0}获胜！"],
    ["The night belongs to {0}!", "胜利属于{0}！"],
  ),
  [EventMap.TimeOut]: say(
    [Team],
    ["Timeout, {0}", "{0}请求暂停"],
    ["Time for {0} to talk it over", "{0}叫出暂停，重新部署"],
    ["The {0} coach calls a timeout", "{0}的教练叫了暂停"],
  ),
  [EventMap.TimeOutOver]: say(
    [Team],
    ["Back from the timeout, {0} ball", "暂停结束，{0}发球"],
    ["A fresh play drawn up for {0}", "暂停回来，看{0}如何进攻"],
  ),
  [EventMap.Substitution]: say(
    [Team, Player, Player],
    ["{1} comes in for {2}", "{1}换下{2}"],
    ["{1} checks in, {2} sits", "{1}登场，{2}下场休息"],
    ["A breather for {2}; {1} is in", "{2}下场，{1}顶上"],
  ),

  [EventMap.PassBall]: say(
    [Player, Player],
    ["{1} swings it to {0}", "{1}把球转移给{0}"],
    ["{1} looks inside, then finds {0}", "{1}观察后传给{0}"],
    ["Patient play: {1} to {0}", "耐心传导，{1}交给{0}"],
  ),
  [EventMap.Shot]: say([Player, Shot], ["{0} goes up for {1}", "{0}{1}出手"]),
  [EventMap.ShotIn]: say(
    [Player, Shot],
    ["{0} scores with {1}", "{0}{1}命中"],
    ["{0} drops in {1}", "{0}抓住机会，{1}得手"],
    ["{0} delivers {1}", "{0}挺身而出，{1}得手"],
    ["Good! {0} with {1}", "好球！{0}{1}得分"],
    ["{0} gets {1} to drop", "{0}{1}，球进了"],
    ["No stopping {0}: {1}!", "{0}无人能挡，{1}命中"],
    ["{0} converts {1} under pressure", "{0}顶着防守，{1}命中"],
    ["Soft touch from {0} on {1}", "{0}手感柔和，{1}入网"],
  ),
  [EventMap.ShotInByAst]: say(
    [Player, Shot, Player],
    ["{2} finds {0} for {1}", "{2}助攻，{0}{1}得手"],
    ["{0} with {1}, set up by {2}", "{0}接{2}传球，{1}得分"],
    ["{2} feeds {0}: {1}, good!", "{2}送出妙传，{0}{1}得手"],
    ["What a pass by {2}! {0} with {1}", "{2}传得漂亮！{0}{1}得手"],
    ["{2} to {0} for {1}. Yes!", "{2}分球，{0}{1}，有了！"],
    ["{0} gets open, {2} finds him: {1}!", "{0}跑出空位，接{2}传球{1}得手"],
    ["{2} spots {0} for {1}", "{2}找到{0}，{1}稳稳得手"],
  ),
  [EventMap.ShotNotIn]: say(
    [Player, Shot],
    ["{0} misses {1}", "{0}{1}不中"],
    ["{0} comes up short on {1}", "{0}{1}，短了"],
    ["{0} tries {1}: off the rim", "{0}{1}，磕筐而出"],
    ["In and out for {0} on {1}", "{0}{1}，涮筐而出"],
    ["{0} can't get {1} to fall", "{0}{1}没能打进"],
    ["{0} forces {1}. No good", "{0}{1}出手勉强，偏了"],
    ["{0} is a little long on {1}", "{0}{1}，力量大了"],
  ),
  [EventMap.SlumDunkNormal]: say(
    [Player],
    ["{0} throws it down!", "{0}暴扣得手！"],
    ["{0} takes off and hammers it home!", "{0}腾空而起，大力灌篮！"],
    ["Look out below! {0} with the slam", "{0}杀入禁区，单手劈扣！"],
  ),
  [EventMap.DunkInNotAst]: say([Player], ["{0} goes it alone and dunks", "{0}单骑闯关，扣篮得分"]),
  [EventMap.Block]: say(
    [Player, Player],
    ["{1} blocks {0}!", "{1}盖掉了{0}的投篮！"],
    ["Rejected! {1} swats {0}'s shot", "大帽！{1}扇飞{0}的出手"],
    ["{0} goes up, but {1} says no", "{0}起跳出手，被{1}封盖"],
  ),

  [EventMap.GetRebound]: say(
    [Player],
    ["{0} grabs the rebound", "{0}摘下篮板"],
    ["{0} cleans the glass", "{0}保护好防守篮板"],
    ["{0} boxes out and gathers it", "{0}卡住位置，收下篮板"],
    ["Rebound, {0}", "{0}拿到篮板"],
    ["{0} goes up and pulls it down", "{0}高高跃起，抓下篮板"],
  ),
  [EventMap.DefRebound]: say([Player], ["Defensive rebound, {0}", "{0}拿下防守篮板"]),
  [EventMap.OffRebound]: say(
    [Player],
    ["{0} grabs the offensive rebound", "{0}抢下进攻篮板"],
    ["{0} keeps it alive!", "{0}拼下进攻篮板！"],
    ["A second chance, thanks to {0}", "{0}冲抢得手，二次进攻"],
  ),

  [EventMap.DrawFoul]: say([Player], ["{0} draws the foul", "{0}造成犯规"]),
  [EventMap.FoulNormal]: say(
    [Player, Player],
    ["{1} fouls {0}", "{1}对{0}犯规"],
    ["{1} reaches in on {0}: foul", "{1}掏球，打到{0}的手"],
    ["{1} is whistled for holding {0}", "{1}拉拽{0}，哨响"],
    ["Blocking foul: {1} on {0}", "{1}阻挡{0}，犯规"],
  ),
  [EventMap.FoulOnShot]: say(
    [Player, Player],
    ["And one! {1} fouled {0}", "加罚！{1}对{0}犯规"],
    ["The basket counts, and a foul on {1}", "进球有效，{1}还被吹了犯规"],
  ),
  [EventMap.FoulOnAtk]: say(
    [Player],
    ["Offensive foul on {0}", "{0}进攻犯规"],
    ["{0} lowers the shoulder: a charge", "{0}带球撞人"],
  ),
  [EventMap.ShotNotInFoul]: say(
    [Player, Player],
    ["{1} fouls {0} on the way up", "{0}出手时被{1}犯规"],
    ["{1} catches {0} on the arm", "{1}打手，{0}获得罚球"],
    ["{1} makes {0} earn it at the line", "{1}用犯规拦下{0}"],
  ),
  [EventMap.DunkNotInFoul]: say(
    [Player, Player],
    ["{1} fouls {0} to stop the dunk", "{1}犯规阻止{0}扣篮"],
  ),
  [EventMap.FoulShot]: say(
    [Player],
    ["{0} steps to the line", "{0}站上罚球线"],
    ["{0} takes a breath at the line", "{0}调整呼吸，准备罚球"],
  ),
  [EventMap.FreeThrowIn]: say(
    [Player, Value, Value],
    ["{0} makes free throw {1} of {2}", "{0}第{1}罚命中（共{2}罚）"],
    ["{0} swishes free throw {1} of {2}", "{0}第{1}罚空心入网（共{2}罚）"],
    ["{0} sinks free throw {1} of {2}", "{0}稳稳罚进第{1}罚（共{2}罚）"],
  ),
  [EventMap.FreeThrowNotIn]: say(
    [Player, Value, Value],
    ["{0} misses free throw {1} of {2}", "{0}第{1}罚不中（共{2}罚）"],
    ["{0} bricks free throw {1} of {2}", "{0}第{1}罚打铁（共{2}罚）"],
  ),

  [EventMap.Steal]: say(
    [Player, Player],
    ["{1} steals it from {0}!", "{1}抢断{0}！"],
    ["{1} reads {0} and takes it away", "{1}看穿{0}的意图，把球断下"],
    ["{0} gets careless, and {1} pounces", "{0}大意了，{1}断球成功"],
  ),
  [EventMap.StealTouchBall]: say(
    [Player, Player],
    ["{1} pokes it away from {0}", "{1}把{0}的球捅掉"],
  ),
  [EventMap.OutOfBound]: say(
    [Player],
    ["{0} throws it out of bounds", "{0}传球出界"],
    ["{0}'s pass sails into the front row", "{0}把球传上了观众席"],
  ),
  [EventMap.OutOfBoundBySomeBody]: say(
    [Player],
    ["{0} loses it over the sideline", "{0}运球失误，球出边线"],
    ["Off {0}'s foot and out", "{0}把球运到脚上，出界"],
  ),
  [EventMap.ThrowInVio]: say([Player], ["Five seconds: {0} can't get it in", "{0}发球五秒违例"]),
  [EventMap.ShotTimeVio]: say(
    [Player],
    ["The shot clock runs out on {0}", "{0}没能出手，24秒违例"],
    ["{0} can't find a shot in 24 seconds", "防守滴水不漏，{0}进攻超时"],
  ),
  [EventMap.ShotTimeVioText2]: say([Team], ["Shot-clock violation by {0}", "{0}24秒违例"]),
  [EventMap.EightSecondVioText1]: say([Team], ["Eight-second violation by {0}", "{0}八秒未过半场"]),
  [EventMap.Atk3S]: say([Player], ["Three seconds in the lane on {0}", "{0}进攻三秒违例"]),
  [EventMap.Def3S]: say([Player], ["Defensive three seconds on {0}", "{0}防守三秒违例"]),

  [Remark.BringUp]: say(
    [Player],
    ["{0} brings it up the floor", "{0}运球推进"],
    ["{0} calls out the play", "{0}打出战术手势"],
    ["{0} sets the tempo", "{0}控制着进攻节奏"],
  ),
  [Remark.FastBreak]: say(
    [Player],
    ["{0} is off and running!", "{0}发动快攻！"],
    ["{0} pushes the break", "{0}加速推进，打反击"],
    ["Here comes {0} in transition", "{0}带球直奔前场"],
  ),
  [Remark.Screen]: say(
    [Player, Player],
    ["{0} sets a screen for {1}", "{0}上提为{1}掩护"],
    ["{1} comes off {0}'s pick", "{1}借{0}的掩护摆脱"],
    ["Pick and roll: {1} and {0}", "{1}与{0}打挡拆"],
  ),
  [Remark.DriveAndKick]: say(
    [Player, Player],
    ["{0} drives and kicks to {1}", "{0}突破分球给{1}"],
    ["{0} draws a crowd, out to {1}", "{0}吸引包夹，回传{1}"],
  ),
  [Remark.Run]: say(
    [Team, Value],
    ["That's {1} in a row for {0}!", "{0}连得{1}分！"],
    ["{1} unanswered points for {0}", "{0}打出一波{1}比0"],
  ),
  [Remark.LeadChange]: say(
    [Team],
    ["A new leader: {0}!", "{0}反超比分！"],
    ["That puts {0} in front", "{0}取得领先"],
  ),
  [Remark.Level]: say(
    [Team],
    ["Tie game, thanks to {0}!", "{0}追平比分！"],
    ["We're all tied up", "双方战成平手"],
  ),
  [Remark.BigNight]: say(
    [Player, Value],
    ["{0} is up to {1} points", "{0}已经拿到{1}分"],
    ["{1} points for {0}. What a night!", "{0}手感火热，砍下{1}分！"],
  ),
  [Remark.Injury]: say(
    [Player, InjuryType],
    ["{1} for {0}, but he plays on", "{0}{1}，带伤坚持比赛"],
  ),
  [Remark.QuarterOver]: say([Value], ["That's the end of quarter {0}", "第{0}节比赛结束"]),
  [Remark.HalfTime]: say(
    [Value],
    ["Halftime. Off to the locker rooms", "半场结束，双方返回更衣室"],
  ),
  [Remark.Overtime]: say([Value], ["All tied up: overtime!", "难分胜负，进入加时赛！"]),
  [Remark.FinalHorn]: say([Value], ["The final horn sounds", "终场哨响"]),
};

/**
 * Variants count from zero on the way in and from one in the key, so commentaryKey(101, 0) gives
 * "live_text_101_1" and commentaryKey(101, 2) gives "live_text_101_3". Neither argument is checked
 * against COMMENTARY, so an id or variant without a sentence still yields a key.
 */
export function commentaryKey(id: number | string, variant: number): string {
  return `live_text_${id}_${variant + 1}`;
}
