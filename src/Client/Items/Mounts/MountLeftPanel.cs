/*
 * Draws the chosen mount and sends the player's requests about it. F_SetMode keeps the mode, shows
 * the lower panel that fits whether the mount is owned, and then sets the name, speed and model.
 * The button handlers act on the kept mode. They send requests or open windows and leave the mode
 * itself unchanged.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>The chosen mount with its rider, above the panel that unlocks it or the one that rides and trains it.</summary>
public class MountLeftPanel
{
    private const float ModelScale = 115;
    private const float FirstHeading = -38;
    /// <summary>
    /// A horizontal drag of 100 units turns the stage by -50 degrees about its vertical axis.
    /// </summary>
    private const float DegreesPerUnit = -0.5f;

    private readonly SceneObject m_root;
    private readonly UILockPanel m_lockPanel;
    private readonly UIUnlockPanel m_unlockPanel;

    /// <summary>Set before either panel, and so any button, is shown.</summary>
    private MountMode m_mode = null!;

    /// <summary>The species that the model shows.</summary>
    private JxLocalCharacterInfo? v_LastLocalCardInfo;

    public MountLeftPanel(SceneObject root)
    {
        m_root = root;
        m_unlockPanel = new(root.Child("UnLock"), OnClickRiding, OnClickTrain);
        m_lockPanel = new(root.Child("Lock"), OnClickUnlock);
        root.Child("Texture").OnDrag(OnDragMount);
    }

    private SceneObject Stage => m_root.Child("Pet");

    public void F_SetMode(MountMode mode)
    {
        m_mode = mode;
        bool isOwned = mode.v_ServerMount != null;
        m_unlockPanel.F_SetVisible(isOwned);
        m_lockPanel.F_SetVisible(!isOwned);
        if (isOwned)
            m_unlockPanel.F_SetMode(mode);
        else
            m_lockPanel.F_SetMode(mode);

        JxCharacterDataMgr.SetNameByPetRank(
            JxPersonalityDataMgr.getCard(mode.v_MountInfo.m_petId),
            m_root.Child<Label>("Title/Name")
        );
        // The table holds a factor and the label a rounded percentage: 1.25 is shown as 125.
        m_root.Child<Label>("Title/Label").Text = Localization.Format(
            "MOUNT_SPEED",
            MathF.Round(mode.v_MountInfo.m_moveArgs * 100)
        );
        SetMountModel(mode, new(ModelScale));
    }

    /// <summary>Forgets the model, so that the next one is made afresh.</summary>
    public void F_Clear() => v_LastLocalCardInfo = null;

    /// <summary>Puts the follower away, unless the player's VIP level lets it run beside a mount.</summary>
    private static void HandlerFollowPet()
    {
        // With no team card following there is nothing to put away, so no request is sent.
        if (
            !JxCommon.F_CanRideFollowPet()
            && JxTeamsData.SharedInstance.GetPveTeamCardList().Exists(card => card.following)
        )
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_FOLLOW_2008, new ChangeFollowingPetCS());
    }

    private void OnClickRiding()
    {
        // Mounting may put the follower away, and that request goes out before the ride request.
        // Dismounting skips it.
        if (!m_mode.IsRidden)
            HandlerFollowPet();
        // The id 0 asks to dismount. Tapping while mount 12 is ridden sends 0; tapping when it
        // isn't sends 12.
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_MOUNT_RIDE_MOUNT_1441,
            new MountCS { mountId = m_mode.IsRidden ? 0 : m_mode.Id }
        );
    }

    private void OnClickTrain() => WindowPopupBase.F_Create<UIMountUpgrade>(new WP_MountUpgrade { v_Mode = m_mode });

    private void OnClickUnlock()
    {
        // Built before the question is asked, so a later answer unlocks the mount that was shown
        // at the tap, even if another has been chosen since.
        MountUnlockCS request = new() { mountId = m_mode.Id, cardId = m_mode.v_CardId };
        // Kinds other than Items ask with an empty cost list. Purchase sends no unlock request
        // from here: it needs a creature of the species at level 1 or more, and then buys the mall
        // entry whose id is m_specialCost.
        if (m_mode.Unlock != UnlockKind.Purchase)
            CollectionParts.AskToUnlock(m_mode.Unlock == UnlockKind.Items ? m_mode.Costs : [], () =>
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MOUNT_UNLOCK_MOUNT_1442, request)
            );
        else if (m_mode.v_MaxLevel < 1)
            JxPopupWindow.ShowText("Mount_7");
        else
            JxCrystalMallDataMgr.SharedInstance.Purchase(m_mode.v_ConditionInfo.m_specialCost);
    }

    private void OnDragMount(SceneObject go, Vector2 delta) =>
        Stage.LocalRotation *= Quaternion.Euler(0, delta.X * DegreesPerUnit, 0);

    private void SetMountModel(MountMode mode, Vector3 scale)
    {
        // Showing the same species again, as after a new sort, keeps the model and the angle to
        // which the player has dragged it.
        if (v_LastLocalCardInfo == mode.v_LocalCardInfo)
            return;
        v_LastLocalCardInfo = mode.v_LocalCardInfo;
        Stage.DestroyChildren();
        Stage.LocalRotation = Quaternion.Euler(0, FirstHeading, 0);

        var rider = new SceneObject("Rider", Stage).Add<JxPlayerControllerBase>();
        rider.CreateAvatar(JxPlayer.sharedInstance.m_avatarName ?? "", 0, isUI: true);
        rider.Ride(mode.v_MountInfo.m_petId, isUI: true);
        SetObj(rider.Object, scale);
    }

    private void SetObj(SceneObject model, Vector3 scale)
    {
        // The half turn adds to the stage's heading, so a fresh model faces -38 + 180 = 142
        // degrees relative to the stage's parent.
        model.AttachTo(Stage);
        (model.LocalScale, model.LocalRotation) = (scale, Quaternion.Euler(0, 180, 0));
        JxUtils.SetLayer(model, JxAvatarMgr.UiLayer);
    }
}
