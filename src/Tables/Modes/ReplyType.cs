namespace Fernreach.Tables.Modes;

/// <summary>The answers to a friendly challenge, which are also its statuses.</summary>
public enum ReplyType
{
    WaittingReply = 0,
    Refuse = 1,
    Accept = 2,
    Cancel = 4,

    /// <summary>It lapsed.</summary>
    Busy = 5,
    EnterBattle = 6,
    Ready = 7,
    CancelReady = 8,
    QuitFight = 9,
}
