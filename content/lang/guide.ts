/*
 * Gives the assistant coach her lines for the guided tour, along with the texts of the dialogs
 * around it. The main tour runs from naming the club through an auction, training, a first
 * challenge and a mission reward to the league and its replay. Further groups introduce sponsors,
 * the rookie camp, the lineup, video analysis and scouting. Many lines refer to what is on screen
 * or to what the player has just done, so their wording depends on the step at which they appear.
 * The last entries cover adding the app to the home screen and asking for a rating.
 */
import { texts } from "../define";

/**
 * Some lines quote labels defined elsewhere: Guidance_league_entry names “Competitions” and
 * 【赛事中心】, the two halves of match_title in the home texts, so a renamed label must be changed here
 * too. Others state a result as fact. Guidance_finance4 says that the players are already selected
 * and Guidance_finance5 that the gold has arrived, which holds only if the step has done so by
 * then. The numbers in the keys are not a full sequence, since named keys stand between them, so
 * don't build keys by counting. guide_agree and user_agreement_button read as one sentence, but
 * neither string contains the blank between them.
 */
export default texts({
  guide_coach_name: ["Mia, assistant coach", "助理教练 米娅"],
  Guidance_next_button: ["Next", "继续"],

  guide_introduce1: [
    "Welcome, boss! I'm Mia, your assistant coach. The club is all yours now.",
    "欢迎你，老板！我是助理教练米娅，这支球队现在归你了。",
  ],
  guide_introduce2: [
    "You sign the players, train them and pick the lineup. Together we'll take them to the top.",
    "签球员、抓训练、排阵容都由你做主，我们一起冲向冠军吧。",
  ],
  Guidance_changename: ["First, a name that the fans can chant!", "先给球队起个响亮的名字吧！"],

  Change_name_tip: ["You can change the name again later.", "以后还可以再修改名称。"],
  guide_country: ["Your club's country", "球队所属国家"],
  common_change: ["Change", "更改"],
  guide_invitation_code: ["Invitation code", "邀请码"],
  guide_invitation_prompt: ["Your friend's code", "好友的邀请码"],
  guide_agree: ["I agree to the", "已阅读并同意"],
  user_agreement_button: ["user agreement", "用户协议"],
  user_agreement_details: [
    "[b]User agreement[/b]\nPlay fair: one club for each manager, and no deals that move gold between clubs.\nKeep names and messages decent.\nClubs that break these rules may be renamed, muted or closed.",
    "[b]用户协议[/b]\n请公平游戏：每位经理只能拥有一支球队，不得借交易转移金币。\n名称与发言须文明得体。\n违规球队可能被改名、禁言或封停。",
  ],

  // The coach says this at two steps, so it has to fit both.
  Guidance_transfer_open: [
    "There's more to show you. Tap where the light is and follow me!",
    "还有好东西给你看，点击亮起的地方，跟我来！",
  ],
  Guidance_transfer1: [
    "This is the market, where players are auctioned. I like the look of this one.",
    "这里是转会市场，球员都在这里拍卖。我看这位就不错。",
  ],
  Guidance_transfer2: [
    "When the time runs out, the highest bid wins the player.",
    "倒计时结束时，出价最高者签下球员。",
  ],
  Guidance_transfer3: ["He's a bargain. Place your bid!", "签他很划算，快出价吧！"],
  Guidance_transfer4: ["We're in the lead! Just a few seconds to go...", "我们领先了！再等几秒……"],
  Guidance_training_open: [
    "That's how an auction is won. Close the market: the team is waiting in the gym.",
    "竞拍就是这么简单。关闭市场吧，队员们在训练馆等你。",
  ],

  Guidance_training1: [
    "The team has been training hard. Collect what they have gained.",
    "队员们练得很卖力，领取训练成果吧。",
  ],
  Guidance_training2: [
    "Every point makes a player better. Now let's plan what they train next.",
    "每一点成长都让球员更强。现在我们来安排接下来的训练。",
  ],
  Guidance_training_panel: [
    "Here you can see how training is going. Tap the panel to choose the drills.",
    "这里能看到训练进度，\n点进去选择训练项目吧。",
  ],
  Guidance_training3: [
    "This drill does little for him. Tap it to choose a better one.",
    "这项对他提升不大，点一下换一项。",
  ],
  Guidance_training4: ["He learns this one fast. Pick it.", "他练这个项目进步很快，就选它吧。"],
  Guidance_training5: [
    "Good choice! With this plan confirmed, he trains even while you're away.",
    "选得好！计划确认后，你不在的时候他也会坚持训练。",
  ],
  Guidance_training6: [
    "Come back now and then to collect what your players have gained.",
    "记得常回来领取球员的训练成果。",
  ],
  Guidance_training7: [
    "That's it for training. Close the window and follow me!",
    "训练就介绍到这里。\n关闭窗口，跟我来！",
  ],

  Guidance_challenge1: [
    "Enough practice. Let's see what they can do in a real game!",
    "练得差不多了，到赛场上见真章吧！",
  ],
  Guidance_challenge2: [
    "You can play a challenge at any time. Wins bring rewards and unlock new things to do.",
    "挑战赛随时都能打，\n获胜有奖励，还能解锁更多玩法。",
  ],
  Guidance_challenge3: [
    "Every legend starts somewhere. Open the first chapter.",
    "传奇从这里开始，进入第一章吧。",
  ],
  Guidance_challenge4: ["Here's our first opponent.", "这就是我们的第一个对手。"],
  Guidance_challenge5: ["Each goal that we meet earns a star.", "每完成一个目标就能得到一颗星。"],
  Guidance_challenge6: ["Ready? Let's play!", "准备好了就开赛吧！"],

  Guidance_mission_open: [
    "Well played! A mission's reward is waiting for us on the home screen.",
    "打得漂亮！\n主界面有份任务奖励等着我们。",
  ],
  Guidance_mission_list: [
    "This is where your missions are. Let's claim the reward!",
    "任务都在这里，去领取奖励吧！",
  ],
  Guidance_mission1: [
    "Missions pay well and show you what to do next. Claim this one.",
    "任务奖励丰厚，还会指明下一步。\n领取这份奖励吧。",
  ],

  Guidance_league1: [
    "Now for the big stage: the league, where we meet other managers' clubs.",
    "接下来才是大舞台：\n联赛里的对手，都是其他经理的球队。",
  ],
  Guidance_league_entry: ["The league is under “Competitions”.", "联赛就在【赛事中心】里。"],
  Guidance_league_card: ["The league is the heart of the season.", "联赛是整个赛季的重头戏。"],
  Guidance_league2: [
    "Its games are played on schedule, even while you're away. Let's see the standings.",
    "联赛按赛程自动开打，你不在线也照常进行。去看看排名吧。",
  ],
  Guidance_league4: [
    "Tap any club to size it up. Try this one.",
    "点击任意球队就能了解它的情况，试试这一支。",
  ],
  Guidance_league5: ["Let's see how we compare.", "看看我们和他们的实力对比。"],
  Guidance_league6: [
    "No need to wait for the schedule. For a small fee, we can challenge them now!",
    "不用等赛程，花一点金币，现在就能向他们发起挑战！",
  ],
  guide_league_video: [
    "The replay is ready. Enjoy it, boss: from here on, you're in charge!",
    "回放准备好了，好好欣赏吧。\n老板，接下来就看你的了！",
  ],

  Guidance_finance1: [
    "Sponsors want to meet our players, and they pay for it.",
    "赞助商想请我们的球员出席活动，还会付报酬。",
  ],
  Guidance_finance2: [
    "Each offer asks for some players and some of their time.",
    "每个活动都会占用几名球员的时间。",
  ],
  Guidance_finance3: ["Let's take this one.", "就接下这个活动吧。"],
  Guidance_finance4: [
    "I've selected the best players for it. Just tap Send.",
    "最合适的人选已经勾好，派出去吧。",
  ],
  Guidance_finance5: [
    "The gold is ours already. We can take more offers while today's business time lasts.",
    "金币已经到账。\n今天的活动时间没用完，就能继续接。",
  ],

  Guidance_campus1: [
    "The rookie camp finds young players. A few of them will be stars.",
    "训练营能发掘年轻球员，其中就有未来之星。",
  ],
  Guidance_campus2: [
    "Sign those with high potential, and sell or release the rest.",
    "签下潜力高的，其余可出售或放弃。",
  ],

  Guidance_roster: [
    "This is your lineup. Let me show you how to change it.",
    "这是你的阵容，我来教你怎么调整。",
  ],
  Guidance_roster_press: [
    "Press this player and hold until he lifts.",
    "按住这名球员的卡片，直到它被提起。",
  ],
  Guidance_roster_drag: [
    "Keep holding, and drag him onto the lit spot.",
    "别松手，把他拖到亮起的位置上。",
  ],
  Guidance_roster5: [
    "That's it! The lineup is saved when you close the window. New signings wait under “Inactive”.",
    "很简单吧？关闭窗口时阵容自动保存。\n新签下的球员在【未进名单】里。",
  ],

  Guidance_cycle1: [
    "Video analysis turns minutes on court into big gains on training days. Let's fill a slot.",
    "上场时间越多，训练日的录像分析收获越大。先安排一名球员吧。",
  ],
  Guidance_cycle2: [
    "Give him plenty of minutes, and collect after the next training day.",
    "多给他上场时间，\n下个训练日之后来领取成果。",
  ],

  Guidance_scout1: [
    "These are the draft's prospects. Send a scout to look at this one.",
    "这些是本届选秀的新秀，派球探去考察这一位吧。",
  ],
  Guidance_scout2: [
    "Here is the report. His name is a secret until draft day. Let's target him!",
    "这是球探报告，选秀日才揭晓姓名。\n把他列为目标吧！",
  ],
  Guidance_scout3: [
    "The prospects that you want go on your target list. Open it.",
    "看中的新秀都在目标名单里，看看吧。",
  ],
  Guidance_scout4: [
    "Hold a prospect and drag him to change the order.",
    "按住新秀拖动，可以调整顺序。",
  ],
  Guidance_scout5: [
    "On draft day we pick the first on this list who is still available.",
    "选秀日当天，我们会选走名单上最靠前且未被选中的新秀。",
  ],

  rukou_kolp_title: ["Find us again", "快速回到游戏"],
  rukou_kolp_detail: [
    "Open the menu at the top of the page and add the app to your home screen.",
    "打开页面顶部的菜单，把游戏添加到桌面。",
  ],
  rukou_kolp_title2: ["Your club is safe", "进度不会丢失"],
  rukou_kolp_detail2: [
    "It belongs to your account on this platform, so it is there on any phone.",
    "球队跟随你的平台账号，换手机也能继续。",
  ],
  rukou_kolp_tip: ["The season goes on while you're away.", "你不在的时候，赛季也在继续。"],

  guide_rate_title: ["Rate the app", "给游戏评分"],
  guide_rate_question: [
    "Enjoying your club? A rating helps other managers find the app.",
    "喜欢你的球队吗？打个分，让更多经理发现这款游戏。",
  ],
  Rate_now: ["Rate now", "现在评分"],
  Rate_later: ["Later", "以后再说"],
  Rate_never: ["No, thanks", "不再提醒"],
});
