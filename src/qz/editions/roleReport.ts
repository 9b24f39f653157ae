import { shell } from "../../shell";

/** "1" on entering the game, "2" after naming the new club. */
export type RoleReportType = "1" | "2";

/**
 * Reports the user's club to a store edition's shell. The stores also ask for things such as a VIP
 * level, for which it sends constants.
 */
export function reportRole(type: RoleReportType, club: { role_id: string; roleName: string }) {
  shell.native?.SubmitLoginGameRole?.(
    JSON.stringify({
      data_type: type,
      role_id: club.role_id,
      role_name: club.roleName,
      role_level: "1",
      zond_id: "1",
      zone_name: "1",
      balance: "1",
      party_name: "1",
      vip_level: "1",
      role_ctime: "-1",
      role_level_mtime: "-1",
    }),
  );
}
