namespace Fernreach.Client.Creatures.Skills;

/// <summary>One of the two faces of a study window. A face without a list ignores what only concerns the list.</summary>
public interface ISkillStudy
{
    /// <param name="showSkillInfo">The move to learn, once it has been chosen.</param>
    void F_Show(Card card, JxLocalActiveSkillInfo? showSkillInfo, bool isPetComment);

    void F_SetVisible(bool isVisible);

    /// <summary>Leaves the list only to be looked at.</summary>
    void F_Setkill() { }

    /// <summary>Tells which slates have been studied.</summary>
    void F_SetData(TechnicalMachineInfoSC inst) { }

    /// <summary>Chooses the tab that the next showing opens.</summary>
    void F_TurnToBtnType(int idx) { }

    /// <summary>The window is going.</summary>
    void F_Close() { }
}
