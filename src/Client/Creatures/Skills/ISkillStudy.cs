namespace Fernreach.Client.Creatures.Skills;

/// <summary>One of the two faces of the study window.</summary>
public interface ISkillStudy
{
    /// <param name="showSkillInfo">The move to learn, once it has been chosen.</param>
    void F_Show(Card card, JxLocalActiveSkillInfo? showSkillInfo, bool isPetComment);

    void F_SetVisible(bool isVisible);
}
