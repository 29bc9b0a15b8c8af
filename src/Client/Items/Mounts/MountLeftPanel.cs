namespace Fernreach.Client.Items.Mounts;

/// <summary>The chosen mount with its rider, and the buttons to unlock, ride and train it.</summary>
public class MountLeftPanel
{
    private const float ModelScale = 115;
    private const float FirstHeading = -38;
    private const float DegreesPerUnit = -0.5f;

    private readonly SceneObject m_root;
    private JxLocalCharacterInfo? m_shownSpecies;

    public MountLeftPanel(SceneObject root)
    {
        m_root = root;
        root.Child("Texture")
            .OnDrag((_, delta) => Stage.LocalRotation *= Quaternion.Euler(0, delta.X * DegreesPerUnit, 0));
    }

    private SceneObject Stage => m_root.Child("Pet");

    public void F_SetMode(MountMode mode)
    {
        m_root.Child("UnLock").SetActive(mode.v_ServerMount != null);
        m_root.Child("Lock").SetActive(mode.v_ServerMount == null);
        if (mode.v_ServerMount is { } mount)
            ShowOwned(mode, mount);
        else
            ShowLocked(mode);
        JxCharacterDataMgr.SetNameByPetRank(
            JxPersonalityDataMgr.getCard(mode.v_MountInfo.m_petId),
            m_root.Child<Label>("Title/Name")
        );
        m_root.Child<Label>("Title/Label").Text = Localization.Format(
            "MOUNT_SPEED",
            MathF.Round(mode.v_MountInfo.m_moveArgs * 100)
        );
        SetMountModel(mode);
    }

    /// <summary>Forgets the model, so that the next one is made afresh.</summary>
    public void F_Clear() => m_shownSpecies = null;

    private static void OnClickRiding(Mount mount)
    {
        if (
            !mount.mounting
            && !JxCommon.F_CanRideFollowPet()
            && JxTeamsData.SharedInstance.GetPveTeamCardList().Exists(card => card.following)
        )
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_FOLLOW_2008, new ChangeFollowingPetCS());
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_MOUNT_RIDE_MOUNT_1441,
            new MountCS { mountId = mount.mounting ? 0 : mount.mountId }
        );
    }

    private static void OnClickUnlock(MountMode mode)
    {
        if (mode.Unlock != UnlockKind.Purchase)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_MOUNT_UNLOCK_MOUNT_1442,
                new MountUnlockCS { mountId = mode.Id, cardId = mode.v_CardId }
            );
        else if (mode.v_MaxLevel < 1)
            JxPopupWindow.ShowText("Mount_7");
        else
            JxCrystalMallDataMgr.SharedInstance.Purchase(mode.v_ConditionInfo.m_specialCost);
    }

    private void ShowOwned(MountMode mode, Mount mount)
    {
        m_root.Child<Label>("UnLock/Btn_Riding/Label").Text = Localization.Get(mount.mounting ? "Mount_2" : "Mount_1");
        m_root.Child("UnLock/Btn_Riding").OnClick(() => OnClickRiding(mount));
        m_root
            .Child("UnLock/Btn_train")
            .OnClick(() => WindowPopupBase.F_Create<UIMountUpgrade>(new WP_MountUpgrade { v_Mode = mode }));
    }

    private void ShowLocked(MountMode mode)
    {
        var (panel, asked) = (m_root.Child("Lock"), mode.v_ConditionInfo.m_specialCost);
        string? conditionKey = mode.Unlock switch
        {
            UnlockKind.Purchase => "Mount_5",
            UnlockKind.Task => "Mount_6",
            UnlockKind.Area => "Mount_8",
            UnlockKind.Handbook => "Mount_9",
            UnlockKind.PvpWins => "MOUNT_10",
            _ => null,
        };
        panel.Child("unLockCondition").SetActive(conditionKey != null);
        if (conditionKey != null)
            panel.Child<Label>("unLockCondition/Label").Text =
                $"{Localization.Get("Mount_3")} {Localization.Format(conditionKey, asked)}";
        panel.Child<Grid>("unLockItem/Grid").ShowCosts(mode.Unlock == UnlockKind.Items ? mode.Costs : []);
        panel.Child<Label>("Btn_UnLock/Label").Text = (
            mode.Unlock == UnlockKind.Purchase ? CollectionParts.PriceText(asked) : null
        ) ?? Localization.Get("UnLock_Mount_0");
        panel.Child("Btn_UnLock").OnClick(() => OnClickUnlock(mode));
    }

    private void SetMountModel(MountMode mode)
    {
        if (m_shownSpecies == mode.v_LocalCardInfo)
            return;
        m_shownSpecies = mode.v_LocalCardInfo;
        Stage.DestroyChildren();
        Stage.LocalRotation = Quaternion.Euler(0, FirstHeading, 0);
        var rider = new SceneObject("Rider", Stage).Add<JxPlayerControllerBase>();
        rider.CreateAvatar(JxPlayer.sharedInstance.m_avatarName ?? "", 0, isUI: true);
        rider.Ride(mode.v_MountInfo.m_petId, isUI: true);
        rider.Object.AttachTo(Stage);
        (rider.Object.LocalScale, rider.Object.LocalRotation) = (new(ModelScale), Quaternion.Euler(0, 180, 0));
        JxUtils.SetLayer(rider.Object, JxAvatarMgr.UiLayer);
    }
}
