namespace Fernreach.Client.Modes.Bosses;

/// <summary>The difficulty reached in one raid.</summary>
public class DragonDate2
{
    public int id;
    public int difficultyLevel;
}
