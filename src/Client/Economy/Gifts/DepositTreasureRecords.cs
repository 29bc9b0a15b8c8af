namespace Fernreach.Client.Economy.Gifts;

// The deposit treasure is an activity of the protocol that has no windows: these only reserve its templates' names.

public class WP_DepTreasureData : WindowPopupModeBase
{
    private const string ReservedPath = "JxDepTreasure/JxDepTreasureWin";

    public override string v_PrefabPath => ReservedPath;
}

public class WP_DepTreasureWinBuyData : WindowPopupModeBase
{
    private const string ReservedPath = "Windows/DepTreasureWinBuyPopup";

    [Unused]
    public int v_consumeNum;

    [Unused]
    public int v_residueNum;

    public override string v_PrefabPath => ReservedPath;
}
