/*
 * Collects what a player reads before the game starts: loading tips, sign-in progress and forms,
 * the privacy consent, and messages about a closed server or a lost connection. Tips are kept as a
 * plain list and turned into numbered keys when the table is built, next to the entries written
 * out by name. Texts that are to stay Chinese in both languages go through chineseOnly. The
 * finished table is handed to texts together with the word "startup".
 */
import { type Translations, texts } from "../define";

/**
 * A tip's position decides its key, counting from one: the first becomes Lodding_tip1 and the
 * thirtieth, about club legends, Lodding_tip30. Adding a tip at the end leaves the other keys
 * alone, while inserting or removing one in the middle renumbers all that follow. Code that picks
 * a tip by number has to stay within the length of this list. The type annotation makes the
 * compiler check each entry as a pair of translations.
 */
const TIPS: Translations[] = [
  [
    "Set your lineup before tip-off: the game is played with or without you.",
    "开赛前记得排好阵容，比赛不会等你。",
  ],
  [
    "Every starter needs a rest. Share minutes with your bench.",
    "首发也需要休息，把上场时间分一些给替补。",
  ],
  ["A player is at his best in his own position.", "球员在自己擅长的位置上发挥最好。"],
  [
    "Strong big men? Go inside. Sharpshooters? Play outside.",
    "内线强就主攻篮下，射手准就多投外线。",
  ],
  ["See where a rival scores most, and defend there.", "看清对手主要从哪里得分，就重点防守哪里。"],
  [
    "Young players grow fastest. Give them time on the court.",
    "年轻球员成长最快，多给他们上场机会。",
  ],
  ["Potential shows how far training can take a player.", "潜力决定了球员的能力上限。"],
  [
    "Daily training goes on while you are away. Come back to collect it.",
    "离线时日常训练也在进行，记得回来领取。",
  ],
  ["Minutes played become training time.", "比赛中的上场时间会变成训练时间。"],
  ["A better coach gets more out of every session.", "教练越好，训练效果越好。"],
  [
    "Scout prospects before the draft to see what they can do.",
    "选秀前先考察新秀，看清他们的实力。",
  ],
  [
    "Rank your draft targets: others may take your favorite.",
    "排好目标名单，心仪的新秀可能被别人选走。",
  ],
  ["Auto bid keeps you in an auction up to your max bid.", "自动竞拍会在上限内替你出价。"],
  [
    "Filter the market by position to fill the gap in your lineup.",
    "按位置筛选转会市场，补上阵容短板。",
  ],
  ["Watch your payroll: high salaries bring the luxury tax.", "留意薪资总额，过高就要缴纳奢侈税。"],
  ["A bigger arena sells more tickets.", "球馆越大，门票收入越多。"],
  [
    "Send players to business activities to earn extra rewards.",
    "派球员参加商业活动，可以获得额外奖励。",
  ],
  ["Medals give a player an edge of his own.", "徽章能让球员拥有独特的优势。"],
  ["Injured players need time. Keep a deep bench.", "伤员需要时间恢复，板凳深度很重要。"],
  [
    "Finish near the top of the standings to make the playoffs.",
    "常规赛名列前茅，才能打进季后赛。",
  ],
  ["Higher leagues raise your players' training limits.", "联赛等级越高，球员的训练上限也越高。"],
  [
    "Once you make the National Cup's bracket, one bad night and you're out.",
    "国家杯进入淘汰赛后，一场也不能松懈。",
  ],
  ["Friendlies are the place to try a new lineup.", "友谊赛是试验新阵容的好机会。"],
  ["Energy comes back over time. Spend it on challenges.", "体力会随时间恢复，用它去完成挑战。"],
  ["Missed a game? Watch the replay.", "错过了比赛？可以观看回放。"],
  [
    "The box score tells you why you won, or why you lost.",
    "赢在哪里、输在哪里，技术统计都会告诉你。",
  ],
  ["Daily missions bring new rewards every day.", "每日任务每天都有新的奖励。"],
  ["Check your mail: rewards and market news arrive there.", "常看邮件，奖励和转会消息都在那里。"],
  ["Join a union to team up with other managers.", "加入公会，与其他经理结为盟友。"],
  ["Club legends live on in your hall of fame.", "球队的传奇会在名人堂留名。"],
];

/**
 * Puts one Chinese text in both places of the pair, so a player using English reads the Chinese
 * wording too. It serves the four Privacy_ entries of the consent dialog.
 */
function chineseOnly(text: string): Translations {
  // The first place is the English one; filling it with the same text keeps the pair complete, so
  // these entries have the same shape as the rest of the table.
  return [text, text];
}

/**
 * The tip keys are computed at run time, so the compiler can't list them or catch a misspelt one.
 * They are spread in first, which means that an entry written below under the same key would
 * replace the tip. Login_notice1 and Login_notice2 say different things in the two languages, so
 * don't align them as translations. Privacy_text tells the player to press 【同意】, the label in
 * Privacy_agree, so the two must change together. In Login_note_down {0} and {1} stand on lines of
 * their own for the account name and the password.
 */
export default texts(
  {
    ...Object.fromEntries(TIPS.map((tip, index) => [`Lodding_tip${index + 1}`, tip])),
    Login_subtitle: ["BUILD YOUR BASKETBALL DYNASTY", "硬木俱乐部 · 打造你的篮球王朝"],
    Login_notice1: [
      "All clubs, players and leagues are fictional.",
      "抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。",
    ],
    Login_notice2: [
      "Play in moderation, and take a break now and then.",
      "适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。",
    ],

    Login_process1: ["Signing in…", "正在登录…"],
    Login_process2: ["Creating your account…", "正在创建账号…"],
    Login_process3: ["Setting up your account…", "正在设置账号…"],
    Login_process4: ["Checking your account…", "正在验证账号…"],
    Login_process5: ["Reading your account…", "正在读取账号…"],
    Login_process6: ["Contacting the league office…", "正在连接平台…"],
    Login_process7: ["Collecting your pass…", "正在获取登录凭证…"],
    Login_process8: ["Looking for your server…", "正在获取服务器…"],
    Login_process9: ["Checking the server…", "正在检查服务器…"],

    Login_account_hint: [
      "Sign in, or leave the name empty to start a new club.",
      "请输入账号密码, 账号为空建新号",
    ],
    Login_title: ["Sign in", "登录"],
    Login_account: ["Account name", "账号"],
    Login_password: ["Password", "密码"],
    Login_password_needed: [
      "Enter the password for {0}, or clear the account name to start a new club.",
      "请输入{0}的密码，\n或清空账号创建新球队。",
    ],
    Login_note_down: [
      "This device can't keep your password. Write down your account name and password, or you'll lose access to your club.\n\n{0}\n{1}",
      "本设备无法保存密码，\n请记下账号和密码，否则将无法找回球队。\n\n{0}\n{1}",
    ],
    Login_copy: ["Copy", "复制"],
    Login_copied: ["Copied to the clipboard.", "已复制到剪贴板。"],
    Login_remembered: ["Accounts on this device", "本机登录过的账号"],
    Login_none_yet: ["No accounts on this device yet", "本机还没有登录过的账号"],
    Login_play: ["Play", "进入游戏"],
    Login_choose: ["Sign in with", "选择登录方式"],
    Login_qq: ["QQ", "QQ登录"],
    Login_wechat: ["WeChat", "微信登录"],

    Privacy_title: chineseOnly("服务协议和隐私政策"),
    Privacy_text: chineseOnly(
      "请你务必审慎阅读并充分理解服务协议和隐私政策。\n为了向你提供游戏服务，我们需要收集你的设备信息\n和操作日志。如你同意，请点击【同意】开始游戏。",
    ),
    Privacy_refuse: chineseOnly("暂不使用"),
    Privacy_agree: chineseOnly("同意"),

    Server_start_notice: [
      "The arena isn't open yet. Doors open in {0}.",
      "服务器尚未开放，距离开服还有{0}。",
    ],
    Reconnect_tips: [
      "The connection to the server was lost. Reconnect to continue.",
      "与服务器的连接已断开，请重新连接。",
    ],
    Network_disconnected_Tips2: [
      "Your session has ended. Please sign in again. ",
      "登录已失效，请重新登录。",
    ],
  },
  "startup",
);
