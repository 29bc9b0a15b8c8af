/*
 * Shows the model, name, stars and salvage amount of one species in a window made from a prefab.
 * Both Create overloads lead to Show, which fills the window and starts a routine that passes from
 * the greeting animation to the idle one. The callback given to Create is held until CloseWindow,
 * which calls it and then destroys the window.
 */
namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>Presents the creature that came out of an item.</summary>
public class JxCharacterDropWindow : Component
{
    private const string TemplateName = "CharacterDropWindow_UI Root";

    [Bound]
    public SceneObject m_avatarRootTrans = null!;

    [Bound]
    public SceneObject m_starSprite = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_tipLabel = null!;

    [Bound]
    public Grid m_starGrid = null!;

    private SceneObject? m_avatar;
    private Callback? m_closeWindowCB;

    public static void Create(int cardId)
    {
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(cardId) is { } species)
            Create(species, null);
    }

    /// <summary>Null for a species that is only a material.</summary>
    public static JxCharacterDropWindow? Create(JxLocalCharacterInfo info, Callback? finishedCB)
    {
        // Without a window finishedCB is not called either, so a caller that waits for it must
        // check for null.
        if (JxCharacterDataMgr.IsImprMat(info))
            return null;
        var window = ResourceMgr.CreateUiPrefab<JxCharacterDropWindow>(TemplateName);
        window.Object.Name = TemplateName;
        window.Show(info, finishedCB);
        return window;
    }

    public void Show(JxLocalCharacterInfo info, Callback? finishedCB)
    {
        m_closeWindowCB = finishedCB;
        m_avatar = JxAvatarMgr.SharedInstance.SetAvatarToUi(
            JxAvatarMgr.SharedInstance.CreateAvatarAndPlaySpeact(info.m_modelName, info.m_isFlash)
        );
        m_avatar?.SetParent(m_avatarRootTrans, false);
        m_avatar?.LocalScale =
            Vector3.One
            * JxCharacterDataMgr.SharedInstance.F_GetScaleByCardIdAndUI(info.m_id, enScaleUI.scaleGashaponShop);
        m_nameLabel.Text = JxCharacterDataMgr.GetNameByQuality(info);
        // A missing drop entry and an empty drop list both end as null, which leaves the tip
        // blank.
        var salvage = JxItemDataMgr.SharedInstance.GetDropInfo(info.m_salvageDropId)?.m_dropInfoList.FirstOrDefault();
        m_tipLabel.Text = salvage == null ? "" : Localization.Format("SALVAGE_CARD_TIP", salvage.m_amount);
        if (info.m_summonStar == 0)
            JxStringUtils.LogError($"{info.m_name} has no stars for its summoning.");
        // A species with 0 stars is logged above and still drawn with one.
        for (int stars = info.m_summonStar == 0 ? 1 : info.m_summonStar; stars > 0; stars--)
            m_starSprite.ShowCopy(m_starGrid.Object);
        m_starGrid.Arrange();
        StartRoutine(RestAfterGreeting);
        JxLockScreenWindow.Hide();
    }

    public void CloseWindow()
    {
        // Runs before Destroy, so the window still exists while the callback works.
        m_closeWindowCB?.Invoke();
        Object.Destroy();
    }

    private IEnumerator RestAfterGreeting()
    {
        var clips = m_avatar?.GetInChildren<ClipPlayer>();
        // Without this wait the idle animation would cut off the greeting that
        // CreateAvatarAndPlaySpeact started.
        yield return Wait.Until(() => !JxGameEntityUtils.AnimationIsPlaying(clips, JxAvatarMgr.Speact));
        JxUtils.PlayAnimation(clips, JxAvatarMgr.Idle, true);
    }
}
