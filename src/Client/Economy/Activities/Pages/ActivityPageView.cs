namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>A page of the tabbed window. It asks for the states whenever it is shown, and draws that of its own activity.</summary>
public abstract class ActivityPageView : ViewManager
{
    [Bound]
    private ActivityBanner m_banner = null!;

    protected ModelActivity Model { get; private set; } = null!;

    protected int activityId => Model.activityId;

    public override void SetViewData(ViewBase data)
    {
        Model = ((ActivityPageData)data).Model;
        m_banner.Show(
            ModelFactory.GetIconNameForID(activityId),
            Model.activityName,
            Model.activityIntro,
            Model.activityDateDescription
        );
    }

    /// <summary>Hands a list of states to one receiver, and the answer to a claim or an exchange to the other.</summary>
    protected static void Route(RspMsgCntx msg, Action<RspMsgCntx> onStates, Action<RspMsgCntx>? onReward = null)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506)
            onStates(msg);
        else if (
            msg.msgType is ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6505 or ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7160
        )
            onReward?.Invoke(msg);
    }

    protected static bool OnCheckNetCode(RspMsgCntx msg) => msg.Accept();

    /// <summary>Replaces a grid's rows by one for each record.</summary>
    protected static void ShowRows<T>(Grid grid, IEnumerable<ViewBase> rows)
        where T : ViewManager, new()
    {
        grid.Object.DestroyChildren();
        foreach (var row in rows)
            CreateItem<T>(row, grid.Object)?.Name = typeof(T).Name;
        grid.Arrange();
    }

    /// <summary>Draws this page's state, if the reply has it. The UI system shows the reply's error.</summary>
    protected void DrawFromStates(RspMsgCntx msg, Action<ActivityStateClass> draw)
    {
        if (
            msg.Ok
            && msg.Read<GetActivityStateSC>().activityState.Find(state => state.activityId == activityId) is { } own
        )
            this.KeepPlaces(() => draw(new(own)));
    }

    /// <summary>Has the window ask for the states again, and draws the held one meanwhile.</summary>
    protected void DrawAfterClaim(RspMsgCntx msg, Action<ActivityStateClass> draw)
    {
        Messenger.Broadcast(JxMacro.E_ACTIVE_UPDATE_STATE, Model.activityType);
        if (OnCheckNetCode(msg) && ModelActivityState.GetState(activityId) is { } held)
            this.KeepPlaces(() => draw(held));
    }

    /// <summary>For a page that has nothing of its own to do with the replies.</summary>
    protected void Follow(Action<ActivityStateClass> draw)
    {
        this.WhileEnabled.AddReplies(msg =>
            Route(msg, states => DrawFromStates(states, draw), claim => DrawAfterClaim(claim, draw))
        );
        ActivityClaims.RequestStates();
    }
}
