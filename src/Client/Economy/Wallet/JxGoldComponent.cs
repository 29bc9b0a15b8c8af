namespace Fernreach.Client.Economy.Wallet;

/// <summary>The gold counter in the corner of a window. Its button opens the crystal mall.</summary>
public class JxGoldComponent : Component
{
    private static int s_shown;

    [Bound]
    public Label GoldLabel = null!;

    [Bound]
    public SceneObject AddBtn = null!;

    public static SceneObject Create(SceneObject parent, Vector3 localPos, bool hideAddBtn)
    {
        var counter = ResourceMgr.CreateUiPrefab<JxGoldComponent>("goldcomponent", parent);
        // Its anchor has moved it already where the screen is wider than the design.
        counter.Object.LocalPosition += localPos;
        counter.AddBtn.SetActive(!hideAddBtn);
        return counter.Object;
    }

    protected override void OnCreate()
    {
        UpdateGold(ItemId.E_GOLD, 0);
        this.WhileAlive.Add<ItemId, int>(JxMacro.CST_UPDATE_CURRENCY, UpdateGold);
    }

    protected override void OnEnable() => JxCurrencyController.YieldGold(++s_shown > 0);

    protected override void OnDisable() => JxCurrencyController.YieldGold(--s_shown > 0);

    private void OnClickAdd() => JxCrystalMallWindow.Create();

    private void UpdateGold(ItemId id, int oldValue) =>
        GoldLabel.Text = Amounts.Grouped(JxPlayer.sharedInstance.GetGold());
}
