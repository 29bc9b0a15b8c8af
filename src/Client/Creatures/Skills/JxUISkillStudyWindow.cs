namespace Fernreach.Client.Creatures.Skills;

/// <summary>Teaches a move.</summary>
public partial class JxUISkillStudyWindow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
