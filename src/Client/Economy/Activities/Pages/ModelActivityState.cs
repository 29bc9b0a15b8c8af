namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>The latest state of each activity that the tabbed window has been told of.</summary>
public static class ModelActivityState
{
    private static readonly Dictionary<int, ActivityStateClass> m_ListMode = [];

    public static void Clear() => m_ListMode.Clear();

    public static void AddState(ActivityStateClass data) => m_ListMode[data.activityId] = data;

    public static ActivityStateClass? GetState(int activeId)
    {
        if (!m_ListMode.TryGetValue(activeId, out var state))
            Log.Info($"The state of activity {activeId} has not arrived.");
        return state;
    }
}
