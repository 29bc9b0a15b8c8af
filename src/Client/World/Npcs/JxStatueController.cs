/*
 * Dresses a statue from a player's record and offers two buttons, a like and a look at the
 * profile, to whoever walks up or clicks. Init stores the record and then builds the avatar,
 * creature, name and mount from it. The like is sent by MakePoint in the base class, which calls
 * ShowLike here once the server accepts it. CheckInfo works the same way for the profile: it
 * listens, asks, and opens the popup from the reply.
 */
using static Fernreach.Client.World.Plates.JxShowNameController;

namespace Fernreach.Client.World.Npcs;

/// <summary>The statue of a top player, with their creature beside it, which passers-by can like.</summary>
public sealed class JxStatueController : JxStatueBase
{
    private const int CreatureOnTheLeft = 1;
    private const float CreatureSetBack = 2;

    private SceneObject m_leftPos = null!,
        m_rightPos = null!,
        m_pointEff = null!;
    private BusListeners? _profile;

    /// <summary>
    /// A record without a player leaves the statue as it was. The data is stored first, since the
    /// like, the profile and the creature's place are read from it later.
    /// </summary>
    public void Init(StatueInfo info)
    {
        if (info.playerSceneInfo is not { } player)
            return;
        (m_data, m_playerInfo) = (info, player);
        Placement.Of(info).Apply(Object, null);
        CreateAvatar(player.modelName ?? "", 0, false);
        ChangeFollowPet(player.followingPetId);
        if (!m_isRide)
            SetTitleShowPoint();
        ShowName(false, info.titleId);
        ChangeRide(JxSceneMgr.MountCreatureOf(player.mountingPetId));
        if (GetNameController is { } plate)
            JxCommon.ChangedAllChildrenLayer(plate.Object, JxTagLayer.Layer_Statue, JxTagLayer.InteractiveTitle);
        // The creature is placed after a short delay, and SetPetIdlePos gives up quietly if there
        // is none by then.
        CallLater(SetPetIdlePos, 0.05f);
    }

    /// <summary>Asks for the profile, since only the server knows whether that player is a friend.</summary>
    public void CheckInfo()
    {
        // Drops the listener of an earlier request, so that asking twice does not open the popup
        // twice for one reply.
        _profile?.Clear();
        _profile = this.WhileAlive.AddReplies(OnProfile);
        JxPlayerInfoPopup.Ask(m_data.target?.playerId ?? 0);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_playerType = PlayerType.Statue;
        (m_leftPos, m_rightPos) = (Object.Child("LeftPos"), Object.Child("RightPos"));
        m_pointEff = Object.Child("RB_Eff_CommonEff_StatueLike");
        this.WhileAlive.Add<SceneObject?>(JxMacro.ON_CLICK_TARGET, OnTouched);
    }

    protected override void OnTriEnter(Collider other)
    {
        // Somebody who is only being led past gets no buttons. Without a main player the state is
        // null, which differs from true, so the buttons are offered.
        if (
            other.Object.Tag == JxTagLayer.PlayerTag
            && JxMainPlayerController.SharedInstance?.CheckState(CharacterState.PATHFINDING) != true
        )
            OfferInteraction();
    }

    protected override void OnTriExit(Collider other)
    {
        if (other.Object.Tag == JxTagLayer.PlayerTag)
            GetNameController?.HideInteractionBtn(true);
    }

    /// <summary>
    /// A click on either button hides both; otherwise they stay until the player leaves.
    /// </summary>
    private void OfferInteraction() =>
        GetNameController?.ShowInteractionTwo(
            InteractionType.CheckPoint,
            MakePoint,
            InteractionType.CheckPlayerInfo,
            CheckInfo,
            isHide: true,
            autoHide: false
        );

    /// <summary>The player has clicked the statue, and has walked up to it.</summary>
    private void OnTouched(SceneObject? touched)
    {
        // The click may land on a part of the statue, hence the test for being inside it.
        if (touched?.IsInside(Object) == true)
            OfferInteraction();
    }

    protected override void ShowLike()
    {
        // Switching the effect off first makes it start again when it is already on from an
        // earlier like.
        m_pointEff.SetActive(false);
        m_pointEff.SetActive(true);
    }

    private void OnProfile(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_PLAYER_INFO_8100)
            return;
        // Stops listening before the reply is judged, so a refused request ends here too.
        _profile?.Clear();
        if (msg.Accept(out HPSeeOtherPlayerInfoSC profile))
            JxPlayerInfoPopup.Open(profile);
    }

    /// <summary>Larger creatures stand further back.</summary>
    private void SetPetIdlePos()
    {
        if (m_petController.OrNull()?.GetLocalInfo() is not { } species)
            return;
        var spot = m_data.dir == CreatureOnTheLeft ? m_leftPos : m_rightPos;
        // The depth is set outright and not added to, so repeated calls do not push the spot
        // further away. A scale of 1.5 gives -2 - 1.5 = -3.5.
        spot.LocalPosition = spot.LocalPosition.WithZ(-CreatureSetBack - species.m_cityModelScale);
        m_petController!.SetStatueState(spot.Position);
    }
}
