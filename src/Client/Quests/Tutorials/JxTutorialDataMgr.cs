namespace Fernreach.Client.Quests.Tutorials;

/// <summary>The tutorial table and the player's progress through it.</summary>
public partial class JxTutorialDataMgr
{
    public static JxTutorialDataMgr SharedInstance { get; } = new();

    public static void Clear() => Pending.Feature();

    public void LoadData() => Pending.Feature();

    public void ClearData() => Pending.Feature();

    public void UpdateFinishedList(GuideInfoSC info) => Pending.Feature();

    public JxTutorialInfo? GetInfo(int id) => Pending.Feature<JxTutorialInfo?>(null);
}
