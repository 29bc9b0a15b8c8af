namespace Fernreach.Client.Quests.Tasks;

/// <summary>The choice of the creatures that a task asks for.</summary>
public partial class JxTaskSubmitWindow : Component
{
    public static void Create(int cardId, int count, long taskId) => Pending.Feature();
}
