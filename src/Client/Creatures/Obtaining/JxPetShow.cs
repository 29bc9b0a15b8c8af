namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>The showcase for one creature.</summary>
public partial class JxPetShow : Component
{
    public static void Create(Card card, PetPanelType typePanel, bool isSendToEmail, bool isHideFreeBtn) =>
        Pending.Feature();
}
