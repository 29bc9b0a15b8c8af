/*
 * Builds one toggle for each entry of a fixed table and keeps its selection, lock and red point up
 * to date. A click only reports the tab to the owner's callback; the owner then calls F_SetTab,
 * which updates the toggles and their locks. Red points arrive over the bus until F_Clear drops
 * the listener. The static MissingLevel answers from the same table and also serves the task list.
 */
namespace Fernreach.Client.Quests.Ledger;

/// <summary>The tab strip of the tabbed task screen.</summary>
public sealed class JxUITaskTab : LedgerControl
{
    /// <summary>
    /// Number is the suffix of the toggle's name in the prefab, such as Toggle_12 for the catch
    /// tab, so it has to match the asset and needn't be consecutive. A null Function means that the
    /// tab has no opening level.
    /// </summary>
    private static readonly (int Number, enTaskTab Tab, SystemType? Function)[] Tabs =
    [
        (2, enTaskTab.DAY_TASK_TAB, SystemType.E_DAYTASK),
        (3, enTaskTab.AREA_TASK_TAB, null),
        (4, enTaskTab.REWARD_TASK_TAB, SystemType.E_BOUNTY_MISSION),
        (5, enTaskTab.ACH_TASK_TAB, SystemType.E_ACHTASK),
        (6, enTaskTab.COM_TASK_TAB, null),
        (12, enTaskTab.PET_CATCH_TAB, SystemType.E_PET_CATCH),
    ];

    /// <summary>How far a locked tab's caption makes way for the line below it.</summary>
    private const int LockedCaptionRise = 9;

    private readonly List<TaskTab> m_AllTaskTab;
    private readonly BusListeners _listeners = new();

    public JxUITaskTab(SceneObject root, Action<enTaskTab> onClick)
        : base(root)
    {
        m_AllTaskTab = [.. Tabs.Select(tab => new TaskTab(At($"Tabs/Toggle_{tab.Number}"), tab.Tab, onClick))];
        _listeners.Add<Dictionary<enTaskTab, bool>>(JxMacro.E_UPDATE_TASK_RED_POINT, SetRedPoint);
    }

    /// <summary>The level that the player still needs for a tab; 0 once it is open.</summary>
    public static int MissingLevel(enTaskTab tab)
    {
        // A tab that isn't in the table yields the default tuple, whose Function is null, and so
        // counts as open.
        var function = Array.Find(Tabs, known => known.Tab == tab).Function;
        int needed = function == null ? 0 : JxTaskController.OpeningLevel(function.Value);
        // Returns the required level itself, not the difference: with 20 needed, level 19 gives 20
        // and level 20 gives 0.
        return JxPlayer.sharedInstance.GetLv() < needed ? needed : 0;
    }

    public void F_SetTab(enTaskTab tab) => m_AllTaskTab.ForEach(each => each.F_SetState(tab));

    public void F_Clear() => _listeners.Clear();

    /// <summary>
    /// A tab that the message doesn't mention loses its red point, since the lookup falls back to
    /// false.
    /// </summary>
    private void SetRedPoint(Dictionary<enTaskTab, bool> points) =>
        m_AllTaskTab.ForEach(tab => tab.F_SetRed(points.GetValueOrDefault(tab.F_GetTabType())));

    private sealed class TaskTab : LedgerControl
    {
        private readonly enTaskTab m_Tab;
        private readonly Action<enTaskTab> m_OnClickCallback;

        public TaskTab(SceneObject root, enTaskTab tab, Action<enTaskTab> onClick)
            : base(root)
        {
            (m_Tab, m_OnClickCallback) = (tab, onClick);
            root.OnClick(OnClickTab);
        }

        public enTaskTab F_GetTabType() => m_Tab;

        public void F_SetState(enTaskTab tab)
        {
            // Has to be set before SetLockState, which reads the toggle to leave the lock off the
            // chosen tab.
            m_SelfObj.Require<Toggle>().Value = tab == m_Tab;
            SetLockState();
        }

        public void F_SetRed(bool visible) => At("Sprite_Red").SetActive(visible);

        private void OnClickTab() => m_OnClickCallback(m_Tab);

        private void SetLockState()
        {
            // The chosen tab's page says it itself.
            int missing = m_SelfObj.Require<Toggle>().Value ? 0 : MissingLevel(m_Tab);
            At("Lock").SetActive(missing > 0);
            At<Label>("Lock/Label").Text = Localization.Format("Task_OpenLevel_Tip", missing);
            // Written in both cases, so the caption drops back once the tab opens or is chosen.
            At("Label").LocalPosition = new(0, missing > 0 ? LockedCaptionRise : 0, 0);
        }
    }
}
