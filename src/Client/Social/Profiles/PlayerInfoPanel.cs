namespace Fernreach.Client.Social.Profiles;

/// <summary>The details of an arena rival, with buttons to befriend, block or talk to them.</summary>
public sealed class PlayerInfoPanel : Component
{
    private const float GrowSeconds = 0.2f;

    [Bound]
    private ProfileSheet m_sheet = null!;

    [Bound]
    private Label m_collectLabel = null!,
        m_arenaLabel = null!,
        m_ladderLabel = null!,
        m_guildLabel = null!;

    [Bound]
    private SceneObject m_avatarRoot = null!,
        m_buttons = null!;

    private static ChallengeTarget Target => JxUIDataMgr.Instance.m_challengeTargetData;

    /// <summary>Lays the panel over the open window.</summary>
    public static void CreatePlayerInfoWin(ChallengeTarget info, bool hidePrivateBtn = false)
    {
        var panel = JxUISystem.Instance.GetResourcesObj(
            "JxArenaRoleDetailed",
            JxUIWindowMgr.SharedInstance?.m_childRootTrans
        );
        panel?.Require<PlayerInfoPanel>().SetLocalUIData(info, !hidePrivateBtn);
    }

    /// <summary>Opens it as a window of its own, over the world.</summary>
    public static void CreatePetInfoWin(ChallengeTarget info)
    {
        JxUIWindowMgr
            .CreateWindow(JxWindowID.E_WINDOW_ID_PET_LOOK)
            ?.Require<PlayerInfoPanel>()
            .SetLocalUIData(info, true);
        ShowWorld();
    }

    protected override void OnEnable() => StartRoutine(MainCameraActive);

    private static void ShowWorld() => Messenger.Broadcast(JxMacro.E_ACTIVE_SCENE_CAMERA, true);

    private static void OnClickFriendBtn() => FriendRequests.Apply(Target.playerId);

    private static void BlackListBtnListen() => FriendRequests.SetBlocked(Target.playerId, true);

    /// <summary>The window stack switches the world off behind a window that it shows.</summary>
    private IEnumerator MainCameraActive()
    {
        yield return null;
        if (Object.Get<JxUIWindow>() != null)
            ShowWorld();
    }

    private void SetLocalUIData(ChallengeTarget info, bool withButtons)
    {
        JxUIDataMgr.Instance.m_challengeTargetData = info;
        m_sheet.Show(info);
        m_avatarRoot.ShowHero(info.modelName);
        (m_collectLabel.Text, m_arenaLabel.Text) = ($"{info.petsGetCount}", $"{info.arenaScore}");
        (m_ladderLabel.Text, m_guildLabel.Text) = ($"{info.pvpScore}", PlayerViews.GuildOf(info));
        m_buttons.SetActive(withButtons);
        JxUISystem.Instance.AddTweenSprint("TweenScale", Object, GrowSeconds);
    }

    private void OnClickPrivateChatBtn()
    {
        OnClickCloseBtn();
        JxChatPanel.TalkTo(PlayerViews.SummaryOf(Target));
    }

    private void OnClickCloseBtn()
    {
        Object.Get<JxUIWindow>()?.CloseThisWindow();
        Object.Destroy();
    }
}
