/*
 * Fills a popup with the players of a battle message and closes it after four seconds without any
 * input. The opener passes the message in WP_RealTimeFightData, which SetData unpacks.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>The inputs of <see cref="JxRealPvpTimeFightSetoutPanel"/>.</summary>
public sealed class WP_RealTimeFightData : WindowPopupModeBase
{
    public PVPGetBattleSC v_cmdData = new();

    public override string v_PrefabPath => "Windows/NG_RealTimeFightSetoutPanel";
}

/// <summary>Shows the two sides of a duel for a moment.</summary>
public sealed class JxRealPvpTimeFightSetoutPanel : WindowPopupBase
{
    private const float Seconds = 4;

    public override void SetData(WindowPopupModeBase data)
    {
        SetFightShow(((WP_RealTimeFightData)data).v_cmdData);
        CallLater(F_Close, Seconds);
    }

    public void SetFightShow(PVPGetBattleSC battle)
    {
        // The player's own id decides the side, not the order of the teams, so the local player is
        // on the left whichever team comes first.
        foreach (var player in battle.teams.SelectMany(team => team.players))
            new FightShowInfo(
                Object.Child(player.playerId == JxPlayer.sharedInstance.GetId() ? "Left" : "Right")
            ).SetRuleInfo(player);
    }
}
