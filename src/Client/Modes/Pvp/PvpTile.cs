namespace Fernreach.Client.Modes.Pvp;

/// <summary>What is counted on a contest's tile, such as the tries that are left. Every class derived from this is found.</summary>
public abstract class PvpTile(GameSystem system)
{
    public GameSystem System => system;

    /// <summary>The page is shown and the mode is open: the moment to ask for the tries that are left.</summary>
    public virtual void Refresh(JxEnterWinInfo tile) { }

    /// <summary>Gets every reply while the page exists.</summary>
    public virtual void Hear(RspMsgCntx msg, JxEnterWinInfo tile) { }

    protected static void ShowTries(JxEnterWinInfo tile, int left) =>
        tile.m_TotallLabel.Text = Localization.Format("PVP_TRIES_TODAY", left);
}
