namespace Fernreach.Client.World.Npcs;

/// <summary>The statue of a top player, with their creature beside it, which passers-by can like.</summary>
public sealed class JxStatueController : JxStatueBase
{
    private const int CreatureOnTheLeft = 1;
    private const int AsFriend = 1;
    private const float CreatureSetBack = 2;

    public void Init(StatueInfo info)
    {
        if (info.playerSceneInfo is not { } player)
            return;
        (m_data, m_playerInfo) = (info, player);
        CreateAvatar(player.modelName ?? "", 0, false);
        ChangeFollowPet(player.followingPetId);
        if (!m_isRide)
            SetTitleShowPoint();
        ChangeLayer(PlayerType.Statue);
        (Object.Position, Object.EulerAngles, Object.LocalScale) = (
            new(info.x, info.y, info.z),
            Vector3.Up * info.direction,
            Vector3.One
        );
        ShowName(false, info.titleId);
        ChangeRide(player.mountingPetId);
        if (GetNameController is { } plate)
            JxCommon.ChangedAllChildrenLayer(plate.Object, JxTagLayer.Layer_Statue, JxTagLayer.InteractiveTitle);
        CallLater(SetPetIdlePos, 0.05f);
    }

    public void CheckInfo() =>
        WindowPopupBase.F_Create<JxPlayerInfoPopup>(
            new WP_PlayerInfoData { v_PlayerInfo = m_data.target, v_BtnState = AsFriend }
        );

    protected override void OnAwake()
    {
        base.OnAwake();
        ParkAgent();
    }

    protected override void OnTriEnter(Collider other)
    {
        if (
            other.Object.Tag == JxTagLayer.PlayerTag
            && JxMainPlayerController.SharedInstance?.CheckState(CharacterState.PATHFINDING) != true
        )
            GetNameController?.ShowInteractionTwo(
                JxShowNameController.InteractionType.CheckPoint,
                MakePoint,
                JxShowNameController.InteractionType.CheckPlayerInfo,
                CheckInfo,
                isHide: true,
                autoHide: false
            );
    }

    protected override void OnTriExit(Collider other)
    {
        if (other.Object.Tag == JxTagLayer.PlayerTag)
            GetNameController?.HideInteractionBtn(true);
    }

    protected override void ShowLike()
    {
        var burst = Object.Find("RB_Eff_CommonEff_StatueLike");
        burst?.SetActive(false);
        burst?.SetActive(true);
    }

    /// <summary>Larger creatures stand further back.</summary>
    private void SetPetIdlePos()
    {
        if (m_petController == null)
            return;
        var spot = Object.Child(m_data.dir == CreatureOnTheLeft ? "LeftPos" : "RightPos");
        var size = JxCharacterDataMgr
            .SharedInstance.GetLocalCharacter(m_data.playerSceneInfo!.followingPetId)
            ?.m_cityModelScale
            ?? 1;
        spot.LocalPosition = spot.LocalPosition.WithZ(-CreatureSetBack - size);
        m_petController.SetStatueState(spot.Position);
    }
}
