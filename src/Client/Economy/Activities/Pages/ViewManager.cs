namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>What a page or row of the tabbed window shows, and the template that shows it.</summary>
public abstract record ViewBase(string viewPath);

/// <summary>A page or row of the tabbed window.</summary>
public abstract class ViewManager : Component
{
    public ViewBase viewBase { get; set; } = null!;

    /// <summary>Null if the record's template is missing.</summary>
    public static SceneObject? CreateItem<T>(ViewBase data, SceneObject? parent = null)
        where T : ViewManager, new()
    {
        if (ResourceMgr.CreateUiPrefab(data.viewPath)?.AttachTo(parent) is not { } created)
            return null;
        var view = created.GetOrAdd<T>();
        view.viewBase = data;
        view.SetViewData(data);
        return created;
    }

    public abstract void SetViewData(ViewBase data);

    /// <summary>Unlike the centre's buttons, one here takes presses only while there is something to claim.</summary>
    public static void ShowClaim(Button button, ClaimState state, string textKey)
    {
        ClaimButton.Dress(button, state, textKey);
        button.Require<HitBox>().Enabled = state == ClaimState.Ready;
    }

    protected static void ShowExchange(Button button, Label count, int left, int limit, bool canPay)
    {
        count.Text = $"({Math.Max(left, 0)}/{limit})";
        ShowClaim(button, left > 0 && canPay ? ClaimState.Ready : ClaimState.Unmet, "ACTIVITY_TITLE_218");
    }
}
