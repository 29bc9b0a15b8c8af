namespace Fernreach.Client.World.City;

/// <summary>A grid of the main screen's buttons that closes its gaps, whoever shows or hides one.</summary>
public sealed class ButtonShelf : Component
{
    /// <summary>How many buttons fit. The others stand after those of <see cref="SpillsBehind"/>, if there is one.</summary>
    public int Room;
    public Grid? SpillsBehind;

    private int _shown;

    protected override void OnCreate() => Require<Grid>().Arranged = Spill;

    protected override void OnEnable()
    {
        this.WhileEnabled.Add(JxMacro.CST_UPDATE_PLAYER_DATA, ShowOpened);
        ShowOpened();
    }

    protected override void OnLateUpdate()
    {
        int shown = HashCode.Combine(ShownIn(Object), SpillsBehind == null ? 0 : ShownIn(SpillsBehind.Object));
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

    private void Spill()
    {
        if (SpillsBehind == null)
            return;
        var start = SpillsBehind.Object.LocalPosition - Object.LocalPosition;
        int place = SpillsBehind.Items().Count;
        foreach (var button in Require<Grid>().Items().Skip(Room))
            button.LocalPosition = start + new Vector3(SpillsBehind.CellWidth * place++, 0, 0);
    }
}
