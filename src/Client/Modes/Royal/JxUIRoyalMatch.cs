/*
 * Switches a lobby seat between a player's data and a waiting text. F_MacthingState chooses which
 * half is visible and restarts the dots, while the F_SetPlayerInfo methods write the data without
 * revealing it. F_Update moves the dots by one step per call, so its caller sets the pace.
 */
namespace Fernreach.Client.Modes.Royal;

/// <summary>One of the lobby's four seats.</summary>
public sealed class JxUIRoyalMatch
{
    private const int DotSteps = 4;

    private readonly SceneObject m_hasPlayer,
        m_noPlayer,
        m_avatarParent;
    private readonly Label m_playerName,
        m_matchTipsLabel,
        m_serverLabel,
        m_rankingLabel,
        m_intergralLabel;
    private int m_TimeTick;

    /// <summary>The seat is the player's own, or holds somebody who was matched.</summary>
    private bool m_isShow;

    public JxUIRoyalMatch(SceneObject m_selfObj)
    {
        (m_hasPlayer, m_noPlayer) = (m_selfObj.Child("Player"), m_selfObj.Child("NoPlayer"));
        m_avatarParent = m_hasPlayer.Child("Model");
        m_playerName = m_hasPlayer.Child<Label>("Label_name");
        m_serverLabel = m_hasPlayer.Child<Label>("Info/Label_server");
        m_rankingLabel = m_hasPlayer.Child<Label>("Info/Label_ranking");
        m_intergralLabel = m_hasPlayer.Child<Label>("Info/Label_integral");
        m_matchTipsLabel = m_noPlayer.Child<Label>("Matching");
        F_Init();
    }

    public void F_Init() => m_serverLabel.Text = m_rankingLabel.Text = m_intergralLabel.Text = m_playerName.Text = "";

    public void F_SetPlayerInfo(string pName, string serverName, int rank, int intergral, string modelName)
    {
        (m_playerName.Text, m_serverLabel.Text, m_rankingLabel.Text) = (pName, serverName, PvpViews.PlaceText(rank));
        F_SetIntergral(intergral);
        // An empty model name means the player's own avatar, but only on a seat already marked as
        // shown, so F_MacthingState must have run before for the own seat.
        SetModel(m_isShow && modelName == "" ? JxPlayer.sharedInstance.m_avatarName : modelName);
    }

    public void F_SetPlayerInfo(PVPTeam pTeamInfo)
    {
        // The seat shows the first player of the team, which must therefore have at least one.
        var player = pTeamInfo.players[0];
        F_SetPlayerInfo(player.name, $"{player.serverId}", player.ranking, player.score, player.modelName);
    }

    public void SetModel(string? modelName) => m_avatarParent.ShowHero(modelName);

    public void F_SetIntergral(int pIntergral) => m_intergralLabel.Text = Amounts.Grouped(pIntergral);

    public void F_SetMatching(bool isMatching, bool isSelfplayer) => F_MacthingState(isMatching, isSelfplayer);

    public void F_MacthingState(bool isMatching, bool isShow)
    {
        m_isShow = isShow;
        (m_hasPlayer.IsActive, m_noPlayer.IsActive) = (isShow, !isShow);
        // The waiting text belongs to a seat that is still empty during a search.
        m_matchTipsLabel.SetActive(isMatching && !isShow);
        m_TimeTick = 0;
    }

    public void F_Update()
    {
        // From the reset to 0, successive calls give one, two, three and then no dots.
        m_TimeTick = (m_TimeTick + 1) % DotSteps;
        m_matchTipsLabel.Text = Localization.Get("ROYAL_MATCHING") + new string('.', m_TimeTick);
    }
}
