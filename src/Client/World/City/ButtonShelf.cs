namespace Fernreach.Client.World.City;

/// <summary>A row of the main screen's buttons that closes its gaps, whoever shows or hides one. Drawers place their own.</summary>
public sealed class ButtonShelf : Component
{
    /// <summary>The row whose end this one continues, if there is one.</summary>
    public Grid? Continues;

    private int _shown;

    protected override void OnCreate()
    {
        var grid = Require<Grid>();
        (grid.TakesPart, grid.Arranged) = (button => button.Get<InDrawer>() is null, Append);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add(JxMacro.CST_UPDATE_PLAYER_DATA, ShowOpened);
        ShowOpened();
    }

    protected override void OnLateUpdate()
    {
        int shown = HashCode.Combine(ShownIn(Object), Continues == null ? 0 : ShownIn(Continues.Object));
        if (shown != _shown)
            Require<Grid>().Arrange();
        _shown = shown;
    }

    /// <summary>A bit for each active child.</summary>
    private static long ShownIn(SceneObject shelf)
    {
        long bits = 0;
        for (int i = 0; i < shelf.Children.Count; i++)
            bits = bits << 1 | (shelf.Children[i].IsActive ? 1L : 0);
        return bits;
    }

    private void ShowOpened()
    {
        foreach (var button in Object.Children)
            button.Get<AwaitsFunction>()?.ShowIfDue();
    }

    private void Append()
    {
        if (Continues == null)
            return;
        var start = Continues.Object.LocalPosition - Object.LocalPosition;
        int place = Continues.Items().Count;
        foreach (var button in Require<Grid>().Items())
            button.LocalPosition = start + new Vector3(Continues.CellWidth * place++, 0, 0);
    }
}
