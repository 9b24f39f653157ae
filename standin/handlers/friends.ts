/*
 * Keeps each club's contacts, blocked clubs and incoming messages, and passes messages between
 * clubs. A message to a user's club lands in that club's inbox. A club without a user sends a
 * stock answer instead, which is put straight into the sender's inbox with a later time. Login and
 * polling empty the inbox of what has arrived by then, so the time on a message decides when it
 * shows.
 */
import type { Translations } from "../../content/define";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Message } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { ENewsType } from "../../src/qz/QGameEnum";
import { type Feature, refuse } from "../feature";
import { inLanguageOf } from "../language";
import { contact } from "../messages/clubs";
import { randomFor } from "../random";
import { visit } from "../world/lookups";
import { mailOf, sendMail } from "../world/mail";
import { type ClubMoment, clubOf, clubState, isOwned, leagueClubs } from "../world/state";
import type { Club } from "../world/types";

const BLOCKED_BY_RECEIVER = 8102;
const FIRST_FRIENDS = 4;
const RECOMMENDED = 6;
const ANSWER_SECONDS = 20;

const ANSWERS: Translations[] = [
  ["Good to hear from you! 🏀", "很高兴收到你的消息！🏀"],
  [
    "We're busy with training, but ask us for a friendly when the next window opens.",
    "我们正忙着训练，下次友谊赛开放时记得约我们。",
  ],
  ["See you on the court!", "球场上见！"],
];

interface ContactBook {
  friendIds: string[];
  blockedIds: string[];
  /**
   * Messages that the client hasn't fetched yet. Answers are stored here before the time at which
   * they arrive.
   */
  inbox: (MessageInit<Message> & { SendTime: number })[];
  /**
   * Counted for the club that answers, across all who write to it.
   */
  answersGiven: number;
}

export const contactBook = clubState(
  "contacts",
  (): ContactBook => ({ friendIds: [], blockedIds: [], inbox: [], answersGiven: 0 }),
);

export const friends: Feature = {
  seedClub(at) {
    const others = leagueClubs(at.world).filter((club) => club !== at.club);
    if (at.club.established)
      contactBook(at).friendIds = others.slice(0, FIRST_FRIENDS).map(({ id }) => id);
  },
  login(at) {
    const list = (ids: string[]) => ({
      ContactArray: ids.map((id) => contact(clubOf(at.world, id))),
    });
    const { friendIds, blockedIds } = contactBook(at);
    return {
      ContactList: list(friendIds),
      BlackList: list(blockedIds),
      MessageArray: takeMessages(at),
    };
  },
  commands: {
    [Command.GetAllMessage]: (_, at) => ({ MessageArray: takeMessages(at) }),

    [Command.SendMessage]: ({ Message: { Receiver, Content } }, at) => {
      const other = visit(at, Receiver.TeamId);
      // The receiver's list counts, not the sender's, so this must look in the other club's book.
      if (contactBook(other).blockedIds.includes(at.club.id)) refuse(BLOCKED_BY_RECEIVER);
      // Otherwise the answer goes to the sender: `at` becomes the receiver, moved 20 seconds
      // ahead. A message sent at 100 is answered at 120.
      if (isOwned(at.world, other.club.id)) deliver(other, at.club, Content);
      else deliver({ ...at, now: at.now + ANSWER_SECONDS }, other.club, answerTo(other, Content));
      return { Message: message(other, Content) };
    },

    [Command.AddContact]: ({ TeamId }, at) => {
      const other = visit(at, TeamId);
      const book = contactBook(at);
      // Taking the id out first prevents duplicates and moves it to the end: adding a to [a, b]
      // gives [b, a].
      book.friendIds = [...without(book.friendIds, TeamId), TeamId];
      if (isOwned(at.world, TeamId)) {
        sendMail(
          other,
          mailOf(ENewsType.Social_Be_Added_Friend, { ids: [at.club.id], texts: [at.club.name] }),
        );
      }
      return { Contact: contact(other.club) };
    },

    [Command.DeleteContact]: ({ TeamId }, at) => {
      const book = contactBook(at);
      // An id that isn't on the list leaves it as it was.
      book.friendIds = without(book.friendIds, TeamId);
      return { TeamId };
    },

    [Command.AddToBlackList]: ({ Sender: { TeamId } }, at) => {
      const { club } = visit(at, TeamId);
      const book = contactBook(at);
      book.friendIds = without(book.friendIds, TeamId);
      book.blockedIds = [...without(book.blockedIds, TeamId), TeamId];
      // Drops what the client hasn't fetched, including an answer still on its way.
      book.inbox = book.inbox.filter(({ Sender }) => Sender?.TeamId !== TeamId);
      return { Sender: contact(club) };
    },

    [Command.RemoveFromBlackList]: ({ TeamId }, at) => {
      const book = contactBook(at);
      book.blockedIds = without(book.blockedIds, TeamId);
      return { TeamId };
    },

    [Command.GetFriendRecommenList]: (_, at) => {
      const { friendIds, blockedIds } = contactBook(at);
      const known = [at.club.id, ...friendIds, ...blockedIds];
      const strangers = at.world.clubs.filter(
        ({ id, isComputerRun }) => !isComputerRun && !known.includes(id),
      );
      // The upper bound leaves room for a full page: with 20 strangers it is 14, and 14 to 19 are
      // six clubs. With six or fewer it is 0, and all are shown.
      const first = randomFor(at.world.seed, `strangers at ${at.now}`).int(
        0,
        Math.max(0, strangers.length - RECOMMENDED),
      );
      return {
        RecommendTeamArray: strangers
          .slice(first, first + RECOMMENDED)
          .map(({ id, name, logo, country }) => ({
            TeamId: id,
            Name: name,
            Logo: logo,
            Country: country,
          })),
      };
    },
  },
};

/** Sends a message to the club of `to`. */
export function deliver(to: ClubMoment, sender: Club, Content: string): void {
  // SendTime comes from `to.now`, so a caller delays a message by passing a later moment.
  contactBook(to).inbox.push({ Sender: contact(sender), ...message(to, Content) });
}

function message({ club, now }: ClubMoment, Content: string) {
  return { Receiver: contact(club), Content, SendTime: now };
}

/** Hands out each new message once. The user's device keeps them. */
function takeMessages(at: ClubMoment): MessageInit<Message>[] {
  const book = contactBook(at);
  const arrived = book.inbox.filter(({ SendTime }) => SendTime <= at.now);
  // At 100 a message for 120 stays in the inbox; at 120 it is handed out.
  book.inbox = book.inbox.filter((it) => !arrived.includes(it));
  return arrived;
}

/** A club without a user answers in the language in which it was addressed. */
function answerTo(at: ClubMoment, text: string): string {
  // The count rises after use, so answers run 0, 1, 2 and then 0 again.
  return inLanguageOf(text, ANSWERS[contactBook(at).answersGiven++ % ANSWERS.length]);
}

function without(ids: string[], id: string): string[] {
  return ids.filter((it) => it !== id);
}
