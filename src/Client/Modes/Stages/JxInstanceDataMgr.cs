namespace Fernreach.Client.Modes.Stages;

/// <summary>The player's progress through the chapters.</summary>
public partial class JxInstanceDataMgr
{
    public static JxInstanceDataMgr SharedInstance { get; } = new();

    public void SetPbChapterList(GetChaptersSC chapters) => Pending.Feature();
}
