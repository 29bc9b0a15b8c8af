/*
 * Fills one row of the friends window from a friend, a bare player or an application. The public
 * Show overloads unpack their record and meet in the private Show, which writes the labels and has
 * ShowBtn turn on the buttons of the role. Handlers whose reply concerns the row call Select,
 * which puts it into the static curSelectItem. JxFriendListWindow reads that field when a reply
 * comes, to find the record and the row to drop.
 */
using static Fernreach.Client.Social.Friends.FriendItemShowStates;

namespace Fernreach.Client.Social.Friends;

/// <summary>A player in the friends window, with the buttons of their role. A tap elsewhere opens their profile.</summary>
public sealed class JxFriendItem : Component
{
    /// <summary>The row that was acted on last, which the reply concerns.</summary>
    public static JxFriendItem? curSelectItem;

    [Bound]
    private Sprite m_portrait = null!;

    [Bound]
    private Label m_friendNameLabel = null!,
        m_levelLabel = null!,
        m_teamNameLabel = null!,
        m_onLineLb = null!,
        m_offTimeLabel = null!;

    [Bound]
    private SceneObject m_privateFightBtn = null!,
        m_privateTalkBtn = null!,
        m_detailsBtn = null!,
        m_applyBtn = null!,
        m_hasApplyBtn = null!,
        m_agreeBtn = null!,
        m_disAgreeBtn = null!,
        m_removeBtn = null!;

    private PlayerInfo m_playerInfo = new();
    private FriendData? m_friendData;
    private FriendMsg? m_friendMsg;

    public int PlayerId { get; private set; }

    public string PlayerName => m_playerInfo.name ?? "";

    public FriendData? GetFriendData() => m_friendData;

    public FriendMsg? GetFriendMsg() => m_friendMsg;

    public PlayerInfo GetPlayerInfo() => m_playerInfo;

    public void Show(FriendData friend, FriendItemShowStates role)
    {
        m_friendData = friend;
        Show(friend.friendId, friend.friendInfo ?? new(), friend.offtime, friend.serverId, role);
    }

    /// <summary>
    /// Passes 0 as the server id, so ShowOffTime leaves the plain online text and names no realm.
    /// </summary>
    public void Show(PlayerInfo player, FriendItemShowStates role) => Show(player.id, player, player.offtime, 0, role);

    public void Show(FriendMsg application, FriendItemShowStates role)
    {
        // A new row has no application yet, so null differs from any id and its answers rest as
        // well. Showing the same application again leaves the buttons usable.
        if (application.msgId != m_friendMsg?.msgId)
            MoveUp();
        m_friendMsg = application;
        var applicant = application.friendInfo ?? new();
        Show(application.friendId, applicant, applicant.offtime, application.serverId, role);
    }

    /// <summary>
    /// Swaps the two buttons, so that one of them shows at a time. ShowBtn hides the mark again, so
    /// it has to be set after Show.
    /// </summary>
    public void SetHasApply(bool hasApplied = true)
    {
        m_hasApplyBtn.SetActive(hasApplied);
        m_applyBtn.SetActive(!hasApplied);
    }

    /// <summary>Its answers wait until the player can have seen that it has taken another's place.</summary>
    public void MoveUp()
    {
        // Both answers rest together: when a row above is removed, a second tap could otherwise
        // land on this player.
        m_agreeBtn.Require<HitBox>().Rest();
        m_disAgreeBtn.Require<HitBox>().Rest();
    }

    private void Show(int id, PlayerInfo player, int offTime, int serverId, FriendItemShowStates role)
    {
        (PlayerId, m_playerInfo) = (id, player);
        m_portrait.ShowPortrait(player);
        (m_friendNameLabel.Text, m_levelLabel.Text) = (player.name, $"Lv.{player.lv}");
        m_teamNameLabel.Key = "TeamName_Null";
        ShowOffTime(offTime, serverId);
        ShowBtn(role);
    }

    /// <summary>Somebody who is online in another realm shows that realm.</summary>
    private void ShowOffTime(int time, int serverId)
    {
        m_onLineLb.Object.SetActive(time == 0);
        m_offTimeLabel.Object.SetActive(time != 0);
        // Writes the label that is visible: time 0 goes to the online label, anything else to the
        // offline one.
        JxFriendListWindow.SetFriendTimeState(time, time == 0 ? m_onLineLb : m_offTimeLabel);
        // Has to follow the call above, which writes the online text into the same label that the
        // realm name replaces.
        if (serverId != 0 && JxLoginWindow.GetSeverNameById(serverId) is not "" and var realm)
            m_onLineLb.Text = realm;
    }

    private void ShowBtn(FriendItemShowStates role)
    {
        m_privateFightBtn.SetActive(role == E_MyFriend && JxInteractionDataMgr.OffersChallenges);
        m_privateTalkBtn.SetActive(role == E_MyFriend);
        m_detailsBtn.SetActive(role == E_MyFriend);
        m_applyBtn.SetActive(role == E_AddFriend);
        // Hidden in every role; SetHasApply brings it up once an application is known to be out.
        m_hasApplyBtn.SetActive(false);
        m_agreeBtn.SetActive(role == E_ApplyFriend);
        m_disAgreeBtn.SetActive(role == E_ApplyFriend);
        m_removeBtn.SetActive(role == E_RemoveBlack);
    }

    private void HandleHeadClick() => JxPlayerInfoPopup.Ask(Select());

    private void ShowDetails() => JxFriendListWindow.GetInstance()?.ShowDetails(this);

    private void PrivateTalk() => JxChatPanel.TalkTo(m_playerInfo);

    private void PrivateFight()
    {
        // Zero stands for online. Anything else ends in the popup and a fresh read of the list,
        // without a challenge.
        if (m_playerInfo.offtime != 0)
        {
            JxPopupWindow.ShowText("CANT_PRIVATE_FIGHT");
            // They may have come since the list was read.
            JxFriendDataManager.GetInstance().GetFriendsMsg(waits: false);
        }
        else
            JxInteractionDataMgr.SendFriendFightMessage(Select());
    }

    private void AddFriend()
    {
        // The check shows its own popup when the list is full, and the row is then not selected
        // either.
        if (JxFriendDataManager.GetInstance().F_CheckCanAddFriend())
            FriendRequests.Apply(Select());
    }

    /// <summary>
    /// Needs a row filled from a FriendMsg, as only that overload sets m_friendMsg. The button
    /// shows only in the E_ApplyFriend role.
    /// </summary>
    private void AgreeApply() => FriendRequests.Confirm(m_friendMsg!.msgId, Select());

    private void DisAgreeApply()
    {
        Select();
        FriendRequests.Reject(m_friendMsg!.msgId);
    }

    /// <summary>
    /// Unblocking sends at once, without a question. Select runs while the arguments are evaluated,
    /// so the row is marked before the request leaves.
    /// </summary>
    private void RemoveFromBlack() => FriendRequests.SetBlocked(Select(), m_playerInfo.name, false);

    /// <returns>The player's id.</returns>
    private int Select() => (curSelectItem = this).PlayerId;
}
