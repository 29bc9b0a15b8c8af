/*
 * Fills one panel according to the mount's unlock kind: a condition line, a row of item costs, and
 * a button text that is a price for a purchase. The constructor ties the button once, and
 * F_SetMode can then be called for one mount after another.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>What a mount that is not owned yet asks for, and the button that unlocks or buys it.</summary>
public class UILockPanel
{
    private readonly SceneObject m_root;

    public UILockPanel(SceneObject root, Action onUnlock)
    {
        m_root = root;
        root.Child("Btn_UnLock").OnClick(onUnlock);
    }

    public void F_SetVisible(bool isVisible) => m_root.SetActive(isVisible);

    public void F_SetMode(MountMode mode)
    {
        int asked = mode.v_ConditionInfo.m_specialCost;
        string? conditionKey = mode.Unlock switch
        {
            UnlockKind.Purchase => "Mount_5",
            UnlockKind.Task => "Mount_6",
            UnlockKind.Area => "Mount_8",
            UnlockKind.Handbook => "Mount_9",
            UnlockKind.PvpWins => "MOUNT_10",
            _ => null,
        };
        // With 12 creatures in the handbook and 20 asked for, this adds " (12/20)"; kinds without
        // a counter add nothing.
        string progress = mode.Unlock switch
        {
            UnlockKind.Handbook => $" ({mode.v_handBookCount}/{asked})",
            UnlockKind.PvpWins => $" ({mode.v_pvpWinCount}/{asked})",
            _ => "",
        };
        m_root.Child("unLockCondition").SetActive(conditionKey != null);
        if (conditionKey != null)
            m_root.Child<Label>("unLockCondition/Label").Text =
                $"{Localization.Get("Mount_3")} {Localization.Format(conditionKey, asked)}{progress}";
        m_root.Child("unLockItem").SetActive(mode.Unlock == UnlockKind.Items);
        // The call is made for the other kinds too, with an empty list, so their Costs do not
        // reach the grid.
        m_root.Child<Grid>("unLockItem/Grid").ShowCosts(mode.Unlock == UnlockKind.Items ? mode.Costs : []);

        string? price = mode.Unlock == UnlockKind.Purchase ? CollectionParts.PriceText(asked) : null;
        // The general text is used whenever price is null, as it is for every kind but Purchase.
        m_root.Child<Label>("Btn_UnLock/Label").Text = price ?? Localization.Get("UnLock_Mount_0");
    }
}
