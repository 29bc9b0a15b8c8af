namespace Fernreach.Client.Economy.Activities;

/// <summary>The widgets of the activity centre. <see cref="JxActivityIngMgr"/> drives them.</summary>
public sealed class JxActivityIng : JxUIWindow
{
    public const string UIName = "JxActivityIng";

    [Bound]
    public SceneObject m_CloseButton = null!,
        m_entry = null!;

    /// <summary>The grid of the centre's own activities, and that of all the others.</summary>
    [Bound]
    public Grid m_ShowScreenList1 = null!,
        m_ShowScreenList2 = null!;

    [Bound]
    public JxBigActiveType m_bigActiveType = null!;

    [Bound]
    public ActivityPage m_ActivityIngObj = null!;
}
