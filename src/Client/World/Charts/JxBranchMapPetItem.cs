/*
 * Fills one row of the branch map window: Create makes the row from its prefab under the given
 * parent and hands straight over to Init, which writes portrait, name and level.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>A wild creature of a branch map.</summary>
public sealed class JxBranchMapPetItem : Component
{
    [Bound]
    private JxUICharacterBaseSlot PetSlot = null!;

    [Bound]
    private Label NameLabel = null!,
        LvLabel = null!;

    public static void Create(SceneObject parent, BranchMapPetInfo petInfo) =>
        ResourceMgr.CreateUiPrefab<JxBranchMapPetItem>("BranchMapPetItem", parent).Init(petInfo);

    public void Init(BranchMapPetInfo petInfo)
    {
        WildCreature.Show(petInfo.LocalInfo.m_id, PetSlot, NameLabel);
        LvLabel.Text = Localization.Format("LEVEL", petInfo.Lv);
    }
}
