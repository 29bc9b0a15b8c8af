namespace Fernreach.Client.Creatures.Skills;

/// <summary>Recommends moves.</summary>
public partial class JxUISkillCommendWindow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
