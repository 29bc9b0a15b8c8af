namespace Fernreach.Client.Modes.League.Adjustment;

/// <summary>Picks the move that a league creature forgets. None is chosen at first.</summary>
public sealed class JxUISkillReplaceControl_FairBattle(SceneObject root, jxSkillInfoPanel infoPanel)
    : JxUISkillReplaceControl(root, infoPanel)
{
    protected override bool StartsOnNewMove => true;

    protected override void OnClickCancel() => JxUISkillStudyWindow.CloseOpenWindow();

    protected override void Request(Card card, int skillId, int forgottenId) =>
        JxUISkillStudyWindow_FairBattle.RequestChange(card, skillId, forgottenId);
}
