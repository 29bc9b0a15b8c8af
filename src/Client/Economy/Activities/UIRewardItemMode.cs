namespace Fernreach.Client.Economy.Activities;

/// <summary>What a <see cref="UIRewardItem"/> shows.</summary>
public class UIRewardItemMode
{
    public enBtnState v_State;
    public List<ItemMsg> v_ItemList = [];
    public bool v_IsNeedExchange;
    public string v_ExchangeContent = "";
    public string v_Title = "";
    public Activity? v_ActivityMode;

    /// <summary>The states of a tier's claim button.</summary>
    public enum enBtnState
    {
        DontGet,
        CanGet,
        HaveGet,
        Max,
    }
}
