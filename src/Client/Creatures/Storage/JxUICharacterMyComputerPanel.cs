namespace Fernreach.Client.Creatures.Storage;

/// <summary>The storage page.</summary>
public partial class JxUICharacterMyComputerPanel : JxUICharacterWindowBase
{
    [Bound]
    public SceneObject m_hatchBtnRedPoint = null!;

    public override void F_Update(Card card) => Pending.Feature();

    public void RefreshSlotGoListAndClick(long serId) => Pending.Feature();
}
