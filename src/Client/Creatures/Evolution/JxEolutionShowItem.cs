/*
 * Draws one species of a line, or a shadow with a substitute name when the local data does not
 * know the species. Show does the drawing and keeps the species in m_CurrentId, which the buttons
 * pass to the windows they open. The marks for the current and the next form are set separately.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>One form of a line, with a model that can be turned.</summary>
public class JxEolutionShowItem : Component
{
    [Bound]
    public Label nameLabel = null!;

    [Bound]
    public Label m_nextUpgradeLv = null!;

    [Bound]
    public SceneObject avatarCreatePoint = null!;

    [Bound]
    public SceneObject m_CurrentObj = null!;

    [Bound]
    public SceneObject m_NextSpriteObj = null!;

    [Bound]
    public SceneObject m_ShadowPetObj = null!;

    [Bound]
    public SceneObject m_specialBtn = null!;

    [Bound]
    private SceneObject _movesButton = null!;

    public Vector3 m_BaseRotate = new(0, 45, 0);
    public long m_Id;

    private int m_CurrentId;
    private SceneObject? m_AvatarGo;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public void Show(int petId, long id)
    {
        // The creature's id is stored before the early return, so a second creature of the same
        // species replaces the id while the model stays.
        m_Id = id;
        Object.SetActive(true);
        if (petId == m_CurrentId)
            return;
        m_CurrentId = petId;
        var species = Store.GetLocalCharacter(petId);
        avatarCreatePoint.DestroyChildren();
        m_AvatarGo =
            species == null ? null : GrowthViews.ShowModel(avatarCreatePoint, petId, enScaleUI.scalePetEvolution);
        m_AvatarGo?.LocalEulerAngles = m_BaseRotate;
        m_ShadowPetObj.SetActive(species == null);
        _movesButton.SetActive(species != null);
        // One of the two is enough: move 0 with characteristic 12 shows the button. An unknown
        // species matches neither pattern and hides it.
        m_specialBtn.SetActive(species is { m_exclusiveSkill: > 0 } or { m_exclusiveAbility: > 0 });
        nameLabel.Text = species?.m_name ?? Localization.Get("SHADOW_PET_NAME");
        SetRBNeedUpgradeLevel(Store.GetEvolutionNeedLv(petId));
    }

    public void SetRBNeedUpgradeLevel(int Lv) => m_nextUpgradeLv.Text = Localization.Format("LvConstom1", Lv);

    public void F_SetCurrentVisible(bool isVisible) => m_CurrentObj.SetActive(isVisible);

    public void F_SetNextVisible(bool isVisible) => m_NextSpriteObj.SetActive(isVisible);

    public void OnDragPet(Vector2 delta) => m_AvatarGo.TurnBy(delta);

    public void Mega2BtnClick() => JxEvoSpecialMegaWin.Create(m_CurrentId);

    private void ShowMoves() => SkillShowWindow.Open(m_CurrentId);

    /// <summary>
    /// Undoes the player's turning each time the item is enabled. There may be no model yet, before
    /// the first Show or for an unknown species.
    /// </summary>
    protected override void OnEnable() => m_AvatarGo.OrNull()?.LocalEulerAngles = m_BaseRotate;
}
