namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The player's party, and the figures' walking as one once it has set out.</summary>
public sealed class JxTeamDataMgr : JxSingleton<JxTeamDataMgr>
{
    private const float MateAside = 1.5f;

    /// <summary>The partner whose figure leads or follows, or 0.</summary>
    private int _companionId;

    /// <summary>The mate is still busy on the last map, where the captain has left them, and has no figure here yet.</summary>
    private bool _isMateLate;

    /// <summary>What the player is told once the server has let them go.</summary>
    private string? _farewell;

    /// <summary>The party, its readiness or its applicants have changed.</summary>
    public event Action? Changed;

    [Unused]
    public static JxTeamDataMgr SharedInstance => Instance;

    /// <summary>Null from the building of a map until the server has said whether there is a party.</summary>
    public TeamInfoSC? TeamInfoSC { get; private set; }

    public bool IsMateReady { get; private set; }
    public List<TeamPlayer> Applicants { get; private set; } = [];

    /// <summary>The captain has formed the party for invited players only.</summary>
    public bool IsSecret { get; set; }

    /// <summary>The captain has proposed another run, and waits for this player's word.</summary>
    public bool IsAsked { get; set; }

    /// <summary>The real time from which the captain waits.</summary>
    public float AskedAt { get; set; }

    /// <summary>The door at which the party stands, while neither has turned away.</summary>
    public DoubleZoneEnterReadySC? Gate { get; set; }

    public TeamInfo? Party => TeamInfoSC?.info;
    public bool IsCaptain => Party?.masterId == OwnId;
    public TeamPlayer? Partner => Party?.players.Find(player => player.id != OwnId);

    private static int OwnId => JxPlayer.sharedInstance.GetId();

    [Unused]
    public TeamInfoSC? GetData() => TeamInfoSC;

    public void SetDataNull() => TeamInfoSC = null;

    public void SetData(TeamInfoSC team)
    {
        (TeamInfoSC, IsMateReady, _isMateLate) = (team, false, false);
        if (Party is not { players.Count: 1, start: false })
            Applicants = [];
        if (Party != null)
            Messenger.Broadcast(JxMacro.E_TEAM_EXIST_STATE);
        else
            Gate = null;
        UpdateFollow();
        Changed?.Invoke();
    }

    /// <summary>Says what becomes of the party, and leaves it only if the player still wants to.</summary>
    public void AskToLeave(Callback leave) =>
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("TEAM_LEAVE_TITLE"),
            Partner is not { } partner ? Localization.Get("TEAM_LEAVE_ALONE")
                : IsCaptain ? Localization.Format("TEAM_LEAVE_CAPTAIN", partner.name)
                : Localization.Format("TEAM_LEAVE_MATE", partner.name),
            Localization.Get("TEAM_LEAVE"),
            Localization.Get("DUP_END_STAY"),
            leave,
            null,
            isBgClose: true
        );

    /// <summary>Leaves the party, or withdraws the application to one.</summary>
    public void Leave()
    {
        _farewell = Party == null ? "TEAM_APPLY_WITHDRAWN" : "TEAM_LEFT_TIP";
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_DISSOLVE_251023, new TeamOverCS());
    }

    public void ConfirmLeaving()
    {
        if (_farewell is { } farewell)
            JxPopupWindow.ShowText(farewell);
        _farewell = null;
    }

    /// <summary>Tells the captain that this player cannot come just now.</summary>
    public void TellBusy()
    {
        if (Party is { start: true } && !IsCaptain)
            HttpMgr.HttpCmdRequest(
                ProtocolId.E_DUP_CHANGE_FORMATION_251063,
                new DoubleZoneStatusBroadcastCS { id = OwnId, status = true }
            );
    }

    /// <summary>The captain goes ahead. The server sends the party anew when the mate has come.</summary>
    public void GoAhead()
    {
        _isMateLate = true;
        UpdateFollow();
    }

    public void SetMateReady(bool isReady)
    {
        IsMateReady = isReady;
        Changed?.Invoke();
    }

    public void SetApplicants(List<TeamPlayer> applicants)
    {
        Applicants = applicants;
        Changed?.Invoke();
    }

    /// <summary>Brings the figures in line with the party. The captain's figure may appear only with a later poll.</summary>
    public void UpdateFollow()
    {
        if (
            TeamInfoSC == null
            || !JxMainPlayerController.m_finishTransmit
            || JxMainPlayerController.SharedInstance is not { } self
            || JxSceneMgr.Instance is not { } scene
        )
            return;
        if (Party is { start: true } && Partner is { } partner)
            JoinFollow(self, scene, partner.id);
        else
            CancelFollow(self, scene);
    }

    private void JoinFollow(JxMainPlayerController self, JxSceneMgr scene, int partnerId)
    {
        _companionId = partnerId;
        if (IsCaptain)
        {
            if (!self.Captain)
                self.SetTeamState(true, true, null);
            if (scene.GetTeamMeberById(partnerId) == null && scene.CreateAddTeamMeber(self, partnerId) is { } mate)
                StandAside(mate, self);
            ShowMate(scene, !_isMateLate);
        }
        else if (
            scene.GetControllerById(partnerId) is var captain
            && (!self.IsTeamMember() || !ReferenceEquals(self.GetCurCaptain, captain))
        )
            self.SetTeamState(true, false, captain);
    }

    private void ShowMate(JxSceneMgr scene, bool isShown)
    {
        if (scene.GetTeamMeberById(_companionId) is not { } mate || mate.Object.IsActive == isShown)
            return;
        mate.Object.SetActive(isShown);
        mate.HideFollowPet(!isShown);
    }

    /// <summary>A new figure appears where the captain stands, and would hide them.</summary>
    private static void StandAside(JxOtherPlayerController mate, JxMainPlayerController captain)
    {
        var (here, aside) = (captain.Object.Position, captain.Object.Position + Vector3.Right * MateAside);
        if (mate.Object.Position == here && NavGrid.Current?.IsClear(here, aside) == true)
            mate.Object.Position = aside;
    }

    private void CancelFollow(JxMainPlayerController self, JxSceneMgr scene)
    {
        if (_companionId == 0)
            return;
        ShowMate(scene, true);
        self.SetTeamState(false, false, null);
        (scene.MoveMemberToSceneList(_companionId) ?? scene.GetControllerById(_companionId))?.SetTeamState(
            false,
            false,
            null
        );
        _companionId = 0;
    }
}
