namespace Fernreach.Harness;

/// <summary>Steps through challenges, rings and the halls.</summary>
public static class SparringSteps
{
    /// <summary>Challenges a player, as the button over them or in the friend list does.</summary>
    public static Game SendChallenge(this Game game, int playerId) =>
        game.Run(() => JxInteractionDataMgr.SendFriendFightMessage(playerId));

    public static Game OpenChallenges(this Game game) => game.Click("Company/Sparring").WaitFor("ChallengeTab");

    public static Game OpenRings(this Game game) => game.OpenChallenges().Click("RingTab");

    public static Game ConfirmRingDialog(this Game game) => game.Click("ArenaHandleWindow_UIRoot/Confirm");

    /// <summary>Gives the halls a team of those of the player's creatures that their hall admits.</summary>
    public static Game FieldHallTeam(this Game game, int size = FormationText.Places)
    {
        game.Edit(player =>
            player
                .Get<Formations>()
                .Set(
                    TeamType.E_TYPE_ROAD_MUSEUM_PVP,
                    [.. player.Get<Halls>().BestTeam().Take(size).Select(card => card.id)]
                )
        );
        return game.FetchPushes();
    }
}
