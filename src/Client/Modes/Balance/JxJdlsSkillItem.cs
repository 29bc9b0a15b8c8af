namespace Fernreach.Client.Modes.Balance;

/// <summary>A move in the draft's editor.</summary>
public sealed class JxJdlsSkillItem : MoveEntry
{
    public void Show(int skillId) => Show(skillId, NoLevel, 0);
}
