namespace Fernreach.Client.Modes.Stages;

/// <summary>Shows its mark while the server pays a kind of prize twice.</summary>
public sealed class DoubleMark : Component
{
    /// <summary>The switch for that kind; see <see cref="ChallengeRules"/>.</summary>
    public int m_switch;

    [Bound]
    private SceneObject m_mark = null!;

    protected override void OnCreate() =>
        this.WhileAlive.AddReplies(msg =>
        {
            if (msg.msgType == ProtocolId.E_ACTIVITY_SWITCH_7140)
                Show();
        });

    protected override void OnEnable() => Show();

    private void Show() =>
        m_mark.IsActive = JxUIEnterWinPVE.CheckDoubleDrop(
            JxLocalActivityDataMgr.Instance().GetActivitySwitchInfo(),
            m_switch
        );
}
