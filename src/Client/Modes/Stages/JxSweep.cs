/*
 * Lists the runs of a sweep, each in a row with its number, gold, experience and items. SetData
 * reads the runs from its WP_SweepData and has ShowRun fill a row for each, adding up that run
 * alone.
 */
namespace Fernreach.Client.Modes.Stages;

public sealed class WP_SweepData : WindowPopupModeBase
{
    public List<WipeResult> v_Runs { get; init; } = [];

    public override string v_PrefabPath => "SweepRuns";
}

/// <summary>What each run of a sweep has brought.</summary>
public sealed class JxSweep : WindowPopupBase
{
    [Bound]
    private Grid _runs = null!;

    [Bound]
    private SceneObject _run = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        // The cast throws for any other kind of window data, so this window has to be opened with
        // WP_SweepData.
        foreach (var (index, run) in ((WP_SweepData)data).v_Runs.Index())
            ShowRun(_runs.AddRow(_run, $"Run{index + 1}"), index + 1, run.reward);
        _runs.Arrange();
    }

    /// <summary>
    /// Gold and experience have labels of their own and are kept out of the grid. Descending order
    /// puts true before false and leaves equals in the order of the reply.
    /// </summary>
    private static void ShowRun(SceneObject row, int number, List<ItemMsg> reward)
    {
        row.Child<Label>("Number").Text = $"{number}";
        row.Child<Label>("Gold").Text = Localization.Format("SWEEPTIPS2", Sum(ItemId.E_GOLD));
        row.Child<Label>("Exp").Text = Localization.Format("SWEEP_EXP", Sum(ItemId.E_PLAYER_EXP));

        // Creatures come before things.
        row.Child<Grid>("Items")
            .ShowRewards(
                reward
                    .Where(stack => (ItemId)stack.itemId is not (ItemId.E_GOLD or ItemId.E_PLAYER_EXP))
                    .OrderByDescending(stack => JxItemDataMgr.SharedInstance.IsCard(stack.itemId))
            );

        // A run may hold several stacks of one id, hence a sum; an id that is absent gives 0.
        int Sum(ItemId id) => reward.Where(stack => stack.itemId == (int)id).Sum(stack => stack.itemCount);
    }
}
