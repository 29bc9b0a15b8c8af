/*
 * Holds the attempt counters of the challenge modes, together with the dragon raid data that
 * DungeonCases refreshes while the JxActivity window is not open.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>Drives the challenge modes and counts their attempts.</summary>
public partial class JxActivityMgr() : JxBaseUIMgr("JxActivity")
{
    public int m_DrogTimes;
    public int m_DragonfreeTimes;
    /// <summary>
    /// Created along with the manager, so DungeonCases can call Set on it without a null check.
    /// </summary>
    public DragonDate1 m_DragonDate1 = new();
    public Callback? m_ActivityBack;

    public override void Init() => Pending.Feature();

    public override void Close() => Pending.Feature();

    public void CloseUI() => Pending.Feature();

    public void InitVipData() => Pending.Feature();

    public void InitFourKingData() => Pending.Feature();

    public void GoPveGame(string str, int OpenStyle) => Pending.Feature();
}
