/*
 * Translates a club of the world into the small club messages: its public profile, its entry as a
 * contact and its balance.
 */
import type { Contact, Currency, PlayerInfo } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import type { Club } from "../world/types";

export function clubInfo(club: Club): MessageInit<PlayerInfo> {
  return {
    RoleId: club.id,
    Name: club.name,
    Logo: club.logo,
    LeagueLevel: club.leagueLevel,
    ArenaStyle: club.court,
    Jersey: club.jersey,
  };
}

export function contact(club: Club) {
  return {
    TeamId: club.id,
    Name: club.name,
    Country: club.country,
    Icon: club.logo,
  } satisfies MessageInit<Contact>;
}

/**
 * The two balances differ in type: gold goes out as a string, diamonds as a number.
 */
export function currency(club: Club) {
  return { Money: String(club.gold), Diamond: club.diamonds } satisfies MessageInit<Currency>;
}
