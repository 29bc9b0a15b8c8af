/*
 * Runs the lock and follow switches of the panel. A click changes the card at once, stores in
 * _undoSwitch how to put it back, and sends a request; NetworkProc hands the reply to
 * SettleSwitch, which drops the undo or runs it. ShowSwitches redraws the icons from the card.
 */
namespace Fernreach.Client.Creatures.Details;

public partial class JxCharacterShowPanel
{
    [Bound]
    public Sprite m_LockIcon = null!;

    [Bound]
    public SceneObject m_followSprite = null!;

    [Bound]
    public SceneObject m_megaFollowBtn = null!;

    [Bound]
    public SceneObject m_megaFollowBtnTrue = null!;

    /// <summary>Puts back the switch whose request is unanswered.</summary>
    private Action? _undoSwitch;

    private static JxPlayer Player => JxPlayer.sharedInstance;
    /// <summary>
    /// The card only says that it follows; the form is told by whether the player's follower id is
    /// among this species' mega ids.
    /// </summary>
    private bool FollowsAsMega => Card.following && Store.GetMegaIdList(Card.cardId).Contains(Player.GetFollowPetId());

    public void OnClickLock()
    {
        // The card is captured in a local, so the undo reaches the creature that was clicked even
        // if another is on show by then.
        var (card, wasLocked) = (Card, Card.locked);
        (card.locked, _undoSwitch) = (!wasLocked, () => card.locked = wasLocked);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_ELF_CENTER_1421, new CardLockCS { cardId = { card.id } });
    }

    public void CheckPetFollow() => SwitchFollow(isMega: false);

    public void CheckPetMegaFollow() => SwitchFollow(isMega: true);

    private static bool CanRideFollowPet() => Player.GetMountPetId() == 0 || JxCommon.F_CanRideFollowPet();

    private void SwitchFollow(bool isMega)
    {
        var (card, wasFollowing) = (Card, Card.following);
        var followsThisWay = isMega
            ? card.megaCardId > 0 && Player.GetFollowPetId() == card.megaCardId
            : !FollowsAsMega;
        // A click stops the creature only if it already follows in the chosen form. One following
        // in its normal form stops on the normal button, but changes form on the mega button.
        var follows = !wasFollowing || !followsThisWay;
        // The first refusal that applies is shown. Riding matters only when the creature is to
        // follow, so stopping is never refused for it.
        var refusal =
            !JxTeamsData.SharedInstance.IsInPveFormation(card.id) ? "FOLLOW_NO_FORMATION"
            : isMega && (card.megaCardId == 0 || card.megaInfo.Count == 0) ? "MegaFollowTips"
            : follows && !CanRideFollowPet() ? "Ride_And_Follow"
            : null;
        if (refusal != null)
        {
            JxPopupWindow.ShowText(refusal);
            return;
        }
        // A copy, so that later changes to the player's list cannot alter what the undo restores.
        List<long> followers = [.. Player.GetPetFollowSerdId()];
        _undoSwitch = () =>
        {
            card.following = wasFollowing;
            Player.SetPetFollowSerdId(followers);
        };
        card.following = follows;
        SetFollowActive(follows, isMega);
        if (follows)
            Player.SetPetFollowSerdId([card.id]);
        // Card id 0 tells the server that nobody is to follow.
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_PET_FOLLOW_2008,
            new ChangeFollowingPetCS { cardId = follows ? card.id : 0, isMega = isMega }
        );
    }

    private void SettleSwitch(RspMsgCntx msg)
    {
        if (!msg.Accept())
        {
            // The undo must come before the redraw, which reads the card.
            _undoSwitch?.Invoke();
            ShowSwitches();
        }
        _undoSwitch = null;
    }

    private void ShowSwitches()
    {
        m_LockIcon.SpriteName = Card.locked ? "icon_lock" : "icon_unlock";
        m_megaFollowBtn.SetActive(Store.F_IsHaveMega(Card.cardId));
        SetFollowActive(Card.following, FollowsAsMega);
    }

    private void SetFollowActive(bool following, bool mega)
    {
        // At most one of the two marks is lit, and neither if the creature does not follow.
        m_followSprite.SetActive(following && !mega);
        m_megaFollowBtnTrue.SetActive(following && mega);
    }
}
