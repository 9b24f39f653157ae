/** The id that stands for no club: nobody has bid, a player has retired, a search found nothing. */
export const NO_CLUB = "0";
