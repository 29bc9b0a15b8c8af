namespace Fernreach.Client.Modes.Pvp;

/// <summary>
/// A mode's tile on the contests page of the hub. Every class derived from this is found there, and shown if the unlock
/// table has its row.
/// </summary>
/// <param name="lockedKey">What a tap says until the mode opens; it takes the level.</param>
public abstract class PvpTile(int systemId, enEnterWinStyle style, string lockedKey)
{
    public int SystemId => systemId;
    public enEnterWinStyle Style => style;
    public string LockedKey => lockedKey;

    /// <summary>The tile has been tapped, and the mode is open.</summary>
    public abstract void Open();

    /// <summary>The page is shown and the mode is open: the moment to ask for the tries that are left.</summary>
    public virtual void Refresh(JxEnterWinInfo tile) { }

    /// <summary>Gets every reply while the page exists.</summary>
    public virtual void Hear(RspMsgCntx msg, JxEnterWinInfo tile) { }

    protected static void ShowTries(JxEnterWinInfo tile, int left) =>
        tile.m_TotallLabel.Text = Localization.Format("PVP_TRIES_TODAY", left);
}
