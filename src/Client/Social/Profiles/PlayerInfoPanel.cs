/*
 * Fills one template with a rival's details, either laid over the open window
 * (CreatePlayerInfoWin) or as a window of its own (CreatePetInfoWin). Both end in SetLocalUIData,
 * which stores the rival in JxUIDataMgr before drawing; the button handlers read the rival back
 * from there through Target. As a window, the panel also turns the scene camera on and hides the
 * main screen, and OnDisable makes that screen visible again.
 */
using static Fernreach.Client.Social.Profiles.PlayerInfoModuleLabelDes;
using static Fernreach.Client.Social.Profiles.PlayerInfoModuleObjDes;
using static Fernreach.Client.Social.Profiles.PlayerInfoModuleSpriteDes;
using static Fernreach.Client.Social.Profiles.PlayerInfoModuleTransformDes;

namespace Fernreach.Client.Social.Profiles;

/// <summary>The details of an arena rival, with buttons to befriend, block or talk to them.</summary>
public sealed class PlayerInfoPanel : Component
{
    private const float GrowSeconds = 0.2f;

    [Bound]
    private Dictionary<PlayerInfoModuleObjDes, SceneObject> m_Obj = [];

    [Bound]
    private Dictionary<PlayerInfoModuleLabelDes, Label> m_Label = [];

    [Bound]
    private Dictionary<PlayerInfoModuleTransformDes, SceneObject> m_Tran = [];

    [Bound]
    private Dictionary<PlayerInfoModuleSpriteDes, Sprite> m_Sprite = [];

    /// <summary>
    /// Held by the data manager and not by the panel, so the handlers act on whichever rival was
    /// stored there last.
    /// </summary>
    private static ChallengeTarget Target => JxUIDataMgr.Instance.m_challengeTargetData;

    /// <summary>Lays the panel over the open window.</summary>
    public static void CreatePlayerInfoWin(ChallengeTarget info, bool hidePrivateBtn = false)
    {
        var panel = JxUISystem.Instance.GetResourcesObj(
            "JxArenaRoleDetailed",
            JxUIWindowMgr.SharedInstance?.m_childRootTrans
        );
        // Despite its name, hidePrivateBtn takes away the friend and block buttons too, since
        // SetLocalUIData switches the three together.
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

    /// <summary>
    /// Runs on every enabling and not just the first, so a window that is shown again gets the
    /// world behind it again.
    /// </summary>
    protected override void OnEnable() => StartRoutine(MainCameraActive);

    /// <summary>
    /// Also reached from OnClickCloseBtn, which deactivates the object, so closing the panel gives
    /// the main screen back.
    /// </summary>
    protected override void OnDisable() => JxCityMainUICtrl.GetInstance()?.SetUnseen(false);

    /// <summary>Without the main screen, whose purse would lie under the window's.</summary>
    private static void ShowWorld()
    {
        Messenger.Broadcast(JxMacro.E_ACTIVE_SCENE_CAMERA, true);
        JxCityMainUICtrl.GetInstance()?.SetUnseen(true);
    }

    /// <summary>
    /// A Card does not say here whose it is, so the rival's name goes along with it.
    /// </summary>
    private static void OnClickPetBtn(Card card) => JxUIDataMgr.Instance.ShowElf(card, Target.name);

    private static void OnClickFriendBtn() => FriendRequests.Apply(Target.playerId);

    private static void BlackListBtnListen() => FriendRequests.SetBlocked(Target.playerId, Target.name, true);

    /// <summary>The window stack switches the world off behind a window that it shows.</summary>
    private IEnumerator MainCameraActive()
    {
        // Waits one frame, so that ShowWorld has the last word over the window stack, which would
        // otherwise switch the camera off after it.
        yield return null;
        // A JxUIWindow on the same object tells a window of its own from a panel laid over
        // another, which must leave camera and main screen as they are.
        if (Object.Get<JxUIWindow>() != null)
            ShowWorld();
    }

    private void SetLocalUIData(ChallengeTarget info, bool withButtons)
    {
        // Stored before anything is drawn, because taps and buttons find the rival only through
        // Target.
        JxUIDataMgr.Instance.m_challengeTargetData = info;
        m_Tran[TRAN_PetPos].ShowHero(info.modelName);
        m_Sprite[SPRITE_Icon].ShowPortrait(PlayerViews.SummaryOf(info));
        m_Label[LABEL_Name].Text = info.name;
        m_Label[LABEL_Vip].ShowVip(info.vipLevel);
        m_Label[LABEL_Lv].Text = $"{info.level}";
        m_Label[LABEL_Fright].Text = Amounts.Grouped(info.fightingCapacity);
        m_Label[LABEL_MapGet].Text = $"{info.petsGetCount}";
        m_Label[LABEL_ArenaPvpNum].Text = Amounts.Grouped(info.arenaScore);
        m_Label[LABEL_RealPvpNum].Text = Amounts.Grouped(info.pvpScore);
        m_Label[LABEL_GulidName].Text = PlayerViews.GuildOf(info);
        // Adding an index to an enum value gives the member that many places on: 0 is OBJ_PetPos1
        // and 5 is OBJ_PetPos6. A place that the template does not bind throws when ShowTeam
        // reaches it.
        var places = Enumerable.Range(0, PlayerViews.TeamSize).Select(index => m_Obj[OBJ_PetPos1 + index]);
        // Cards go to places by position. With four cards, the fifth and sixth places get a slot
        // without a card and no tap handler.
        PlayerViews.ShowTeam(places, info.defCards, OnClickPetBtn);
        foreach (var button in (PlayerInfoModuleObjDes[])[OBJ_Friends, OBJ_PrivateChat, OBJ_Black])
            m_Obj[button].SetActive(withButtons);
        JxUISystem.Instance.AddTweenSprint("TweenScale", Object, GrowSeconds);
    }

    private void OnClickPrivateChatBtn()
    {
        // Closing comes first, because it makes the main screen visible through OnDisable and
        // would undo the hiding done by the chat. Target can still be read afterwards, as it does
        // not live in the panel.
        OnClickCloseBtn();
        JxChatPanel.TalkTo(PlayerViews.SummaryOf(Target));
    }

    private void OnClickCloseBtn()
    {
        // A panel laid over another window has no JxUIWindow of its own, so the call is skipped
        // and only its object goes.
        Object.Get<JxUIWindow>()?.CloseThisWindow();
        // At once, as the chat that may follow hides the main screen for itself.
        Object.SetActive(false);
        Object.Destroy();
    }
}
