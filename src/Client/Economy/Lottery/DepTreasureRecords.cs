namespace Fernreach.Client.Economy.Lottery;

/// <summary>Names the window of the deposit treasure, an event that this game does not run.</summary>
public class WP_DepTreasureData : WindowPopupModeBase
{
    public override string v_PrefabPath => "JxDepTreasure/JxDepTreasureWin";
}

/// <summary>Names the deposit treasure's buy popup.</summary>
public class WP_DepTreasureWinBuyData : WindowPopupModeBase
{
    public int v_consumeNum;
    public int v_residueNum;

    public override string v_PrefabPath => "Windows/DepTreasureWinBuyPopup";
}
