/*
 * Shows a given list of creatures beside the materials that each would leave, and releases them
 * together on confirmation. The two grids are filled in step: Grid_2 gets one picture for a
 * creature and Grid_1 one full line of its materials. The window closes as soon as the request is
 * sent.
 */
namespace Fernreach.Client.Creatures.Storage;

public class WP_PropertyDeComposeData : WindowPopupModeBase
{
    public List<Card> cards = [];

    public override string v_PrefabPath => "MaterialCompound/JxPetDecompose_UIRoot";
}

/// <summary>Releases a given few creatures, after showing the chances of what they leave.</summary>
public class JxPetDecomposeOnePanel : WindowPopupBase
{
    [Bound]
    public Grid Grid_1 = null!;

    [Bound]
    public Grid Grid_2 = null!;
    private List<Card> m_DecompoundList = [];

    public override void SetData(WindowPopupModeBase data)
    {
        m_DecompoundList = ((WP_PropertyDeComposeData)data).cards;
        var yields = m_DecompoundList.ConvertAll(card => DecompoundPetInfo.Of(card)?.materialItem ?? []);
        // The longest material list sets the line length. The appended 1 keeps Max from throwing
        // on an empty list and the line from being zero long. Lists of 3 and 1 give lines of 3,
        // the second with two blanks.
        Grid_1.PerLine = yields.Select(materials => materials.Count).Append(1).Max();
        foreach (var (card, materials) in m_DecompoundList.Zip(yields))
        {
            JxOneDecomposePet.Create(Grid_2.Object, card, null);
            foreach (var material in materials)
                JxOneDecomposeMaterialItem.Create(
                    Grid_1.Object,
                    material.m_materialId,
                    material.m_materialRate,
                    material.m_materialNum
                );
            // The next creature's materials begin beside its picture.
            for (int i = materials.Count; i < Grid_1.PerLine; i++)
                new SceneObject("Blank").AttachTo(Grid_1.Object);
        }
        Grid_1.Arrange();
        Grid_2.Arrange();
    }

    private void OnClickConfirm()
    {
        // One busy creature stops the whole release, and the window stays open.
        if (m_DecompoundList.Find(card => !CreatureDuties.IsFreeOffTeam(card, CreatureUse.Release)) is { } busy)
            JxPopupWindow.ShowPopupWindow(CreatureDuties.WhyNot(busy, CreatureUse.Release));
        else if (m_DecompoundList.Count > 0)
        {
            DecompoundPetInfo.Release(m_DecompoundList);
            F_Close();
        }
    }
}
